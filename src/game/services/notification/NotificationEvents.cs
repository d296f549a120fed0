namespace GameEvents;

/// <summary>Plans the notifications anew.</summary>
public sealed class DebugNotification : ZGameEventBase<DebugNotification>;
