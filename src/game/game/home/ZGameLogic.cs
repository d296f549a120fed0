namespace Orvane;

/// <summary>The way of the game between home and levels.</summary>
public sealed class ZGameLogic : ZLogicBase;
