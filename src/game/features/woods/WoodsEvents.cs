namespace GameEvents;

/// <summary>The player has started to sweep passed levels.</summary>
public sealed class StartSweep : ZGameEventBase<StartSweep>;
