namespace Orvane;

/// <summary>Opens the level chests.</summary>
public sealed class ZLevelChestLogic : ZLogicBase;
