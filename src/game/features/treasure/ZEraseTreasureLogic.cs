namespace Orvane;

/// <summary>The levels of the treasure map.</summary>
public sealed class ZEraseTreasureLogic : ZLogicBase;
