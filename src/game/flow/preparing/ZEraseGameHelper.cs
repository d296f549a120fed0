namespace Orvane;

/// <summary>What screens ask about the levels of the main road.</summary>
public static class ZEraseGameHelper
{
    private static readonly PerRun<int> _lastEnterLevel = new(static () => 0);

    /// <summary>The level that was entered last; the level list marks its point.</summary>
    public static int lastEnterLevel
    {
        get => _lastEnterLevel.Value;
        set => _lastEnterLevel.Value = value;
    }

    /// <summary>A level was asked for and is on its way: no other may start or be left meanwhile.</summary>
    public static bool IsLevelStarting() => ZGameRuntime.Instance.GetLogic<ZEraseLogic>() is { isStarting: true };
}
