namespace Orvane;

/// <summary>The mushroom event.</summary>
public sealed class ZEventMushroomLogic : ZLogicBase;
