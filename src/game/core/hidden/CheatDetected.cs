namespace GameEvents;

/// <summary>A hidden value was found altered in memory.</summary>
public sealed class CheatDetected : ZGameEventBase<CheatDetected>;
