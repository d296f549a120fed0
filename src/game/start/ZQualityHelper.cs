namespace Orvane;

/// <summary>What the machine's memory allows.</summary>
public static class ZQualityHelper
{
    private sealed class State
    {
        public bool UnloadSound, EnableNotify, EnableAnalytics;
    }

    private static readonly PerRun<State> _state = new(static () => new State());

    /// <summary>Sounds are released when a level starts or ends.</summary>
    public static bool unloadSound
    {
        get => _state.Value.UnloadSound;
        set => _state.Value.UnloadSound = value;
    }

    /// <summary>Notifications may be planned.</summary>
    public static bool enableNotify
    {
        get => _state.Value.EnableNotify;
        set => _state.Value.EnableNotify = value;
    }

    /// <summary>Analytics may run.</summary>
    public static bool enableAnalytics
    {
        get => _state.Value.EnableAnalytics;
        set => _state.Value.EnableAnalytics = value;
    }
}
