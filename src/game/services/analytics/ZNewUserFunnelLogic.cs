namespace Orvane;

/// <summary>Reports how far new players come.</summary>
public sealed class ZNewUserFunnelLogic : ZLogicBase;
