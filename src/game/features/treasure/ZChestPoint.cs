namespace Orvane;

/// <summary>A chest on the treasure map.</summary>
public sealed class ZChestPoint : ZComponentBase;
