namespace Orvane;

/// <summary>Improves the level targets.</summary>
public sealed class ZTarImproveLogic : ZLogicBase;
