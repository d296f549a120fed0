namespace Orvane;

/// <summary>The tutorial.</summary>
public sealed class ZIntroLogic : ZLogicBase;
