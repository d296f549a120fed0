namespace Orvane;

/// <summary>When ads may be shown and what they pay.</summary>
public sealed class ZAdLogic : ZLogicBase;
