namespace Orvane;

/// <summary>The levels of the main road.</summary>
public sealed class ZEraseGameLogic : ZLogicBase;
