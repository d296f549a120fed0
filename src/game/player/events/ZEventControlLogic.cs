namespace Orvane;

/// <summary>Opens and closes the live events.</summary>
public sealed class ZEventControlLogic : ZLogicBase;
