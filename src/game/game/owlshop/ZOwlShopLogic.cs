namespace Orvane;

/// <summary>The owl shop.</summary>
public sealed class ZOwlShopLogic : ZLogicBase;
