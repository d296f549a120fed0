namespace Orvane;

/// <summary>Rolls the drops.</summary>
public sealed class ZDropLogic : ZLogicBase;
