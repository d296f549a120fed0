namespace Orvane;

/// <summary>The treasure map.</summary>
public sealed class ZOrvaneTreasureLogic : ZLogicBase;
