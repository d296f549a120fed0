namespace Orvane;

/// <summary>What an <see cref="UpdateTimer"/> can wait for.</summary>
public enum WaitType
{
    Delay = 0,
    SyncRate = 1,
    ParticleDelay = 2,
    DelayToContinue = 3,
    HeartBeat = 4,
    ReconnectTimeOut = 5,

    /// <summary>How many there are.</summary>
    Max = 6,
}

/// <summary>A set of stopwatches in game time that can be paused together.</summary>
public sealed class UpdateTimer
{
    private readonly Dictionary<WaitType, float> waitDurations = [];
    private readonly Dictionary<WaitType, double> startTimestamps = [];
    private double pauseTimestamp;
    private bool isPause;

    public bool IsPause => isPause;

    /// <summary>Starts a stopwatch that is due after the given time, or after a random one. Ends a pause of all.</summary>
    public void SetStartTime(WaitType key, float waitTime, bool isRandom = false, float randomWaitMin = 0, float randomWaitMax = 0)
    {
        TimePause(false);
        startTimestamps[key] = Clock.Time;
        waitDurations[key] = isRandom ? SharedRandom.Range(randomWaitMin, randomWaitMax) : waitTime;
    }

    /// <summary>Whether the stopwatch is due. While paused, none is.</summary>
    public bool OnUpdateTime(WaitType key) =>
        !isPause
        && startTimestamps.TryGetValue(key, out var start)
        && waitDurations.TryGetValue(key, out var wait)
        && start + wait < Clock.Time;

    public void TimePause(bool isPause)
    {
        if (this.isPause == isPause)
            return;
        this.isPause = isPause;
        if (isPause)
        {
            pauseTimestamp = Clock.Time;
            return;
        }
        var pause = Clock.Time - pauseTimestamp;
        foreach (var key in startTimestamps.Keys)
            startTimestamps[key] += pause;
    }

    public void ClearTimeValue(WaitType key)
    {
        waitDurations.Remove(key);
        startTimestamps.Remove(key);
    }

    public void Clear()
    {
        waitDurations.Clear();
        startTimestamps.Clear();
    }
}
