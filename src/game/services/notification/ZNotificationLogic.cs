namespace Orvane;

/// <summary>Plans the notifications that invite the player back.</summary>
public sealed class ZNotificationLogic : ZLogicBase;
