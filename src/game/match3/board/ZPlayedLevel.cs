namespace ZMatch3;

/// <summary>The level being played, as the board and its rules see it.</summary>
public interface IPlayedLevel
{
    ZEraseRuntimeData eraseRuntime { get; }

    /// <summary>None until the level is built.</summary>
    ZEraseFlow? eraseFlow { get; }
}

/// <summary>Where the board and its rules find the running level: the player's, or a game played without a screen.</summary>
public static class ZPlayedLevel
{
    /// <summary>None between levels. Each thread has its own.</summary>
    public static IPlayedLevel? current
    {
        get => ZRulesPerThread.Current.playedLevel;
        set => ZRulesPerThread.Current.playedLevel = value;
    }
}
