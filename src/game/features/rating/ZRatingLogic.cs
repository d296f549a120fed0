namespace Orvane;

/// <summary>Asks for a rating at good moments.</summary>
public sealed class ZRatingLogic : ZLogicBase;
