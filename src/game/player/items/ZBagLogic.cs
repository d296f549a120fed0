namespace Orvane;

/// <summary>The player's bag: sells, combines and opens what lies in it.</summary>
public sealed class ZBagLogic : ZLogicBase;
