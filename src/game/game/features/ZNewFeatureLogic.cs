namespace Orvane;

/// <summary>Unlocks features as the player's level grows.</summary>
public sealed class ZNewFeatureLogic : ZLogicBase;
