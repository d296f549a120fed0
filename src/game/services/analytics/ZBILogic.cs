namespace Orvane;

/// <summary>Passes what happens in the game on to analytics.</summary>
public sealed class ZBILogic : ZLogicBase;
