namespace GameEvents;

/// <summary>Pretends a memory size (MB) from the next start on.</summary>
public sealed class DebugSetRAM : ZGameEventBase<DebugSetRAM>
{
    public int ram;

    public static DebugSetRAM Create(int ram)
    {
        var e = Create();
        e.ram = ram;
        return e;
    }
}

/// <summary>The player's record has been made and read from the save.</summary>
public sealed class StartLoading : ZGameEventBase<StartLoading>;

/// <summary>The start-up queue is empty.</summary>
public sealed class LoadingFinish : ZGameEventBase<LoadingFinish>;
