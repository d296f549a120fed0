namespace Orvane;

/// <summary>Asks for the permission to track.</summary>
public sealed class ZIosIdfaLogic : ZLogicBase;
