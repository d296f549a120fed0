namespace ZMatch3;

/// <summary>Starts and ends played levels and passes input and time on to them.</summary>
public sealed class ZEraseLogic : ZLogicBase;
