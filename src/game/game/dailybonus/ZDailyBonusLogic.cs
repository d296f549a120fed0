namespace Orvane;

/// <summary>The seven-day bonus.</summary>
public sealed class ZDailyBonusLogic : ZLogicBase;
