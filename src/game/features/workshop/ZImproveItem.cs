namespace Orvane;

/// <summary>The card of a target that can be improved.</summary>
public sealed class ZImproveItem : ZComponentBase;
