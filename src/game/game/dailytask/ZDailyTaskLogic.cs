namespace Orvane;

/// <summary>The daily and weekly tasks.</summary>
public sealed class ZDailyTaskLogic : ZLogicBase;
