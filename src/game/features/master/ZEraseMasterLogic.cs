namespace Orvane;

/// <summary>The master levels.</summary>
public sealed class ZEraseMasterLogic : ZLogicBase;
