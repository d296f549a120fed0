namespace Orvane;

/// <summary>Marks a part of a stepping stone on the treasure map.</summary>
public sealed class ZLevelPointItem : Component;
