namespace ZAntiCheat;

/// <summary>Counts how often a hidden value was found altered in memory.</summary>
public sealed class ZAntiCheatManager : Singleton<ZAntiCheatManager>
{
    private double _lastReport = double.NegativeInfinity;

    /// <summary>Every read of an altered value comes here, many a frame; a report a second is enough, each saves the game.</summary>
    internal static void Report()
    {
        var manager = Instance;
        if (!manager.Exists() || Clock.RealTime - manager._lastReport < 1)
            return;
        manager._lastReport = Clock.RealTime;
        manager.OnCheatDetected();
    }

    public void OnCheatDetected()
    {
        Log.Error("cheat detected!");
        ZEventManager.Instance.Send(CheatDetected.Create());
    }
}
