namespace Orvane;

/// <summary>Makes repeating timers, on any scene object or, for the whole run, on its own.</summary>
public sealed class ZTimerManager : Singleton<ZTimerManager>
{
    /// <summary>The function is called first one interval (seconds of real time) from now, last when it answers true.</summary>
    public static LoopedCallback ScheduleTimedCallback(SceneObject host, float interval, Func<bool> function)
    {
        var timer = host.Add<LoopedCallback>();
        timer.ScheduleTimedCallback(interval, function);
        return timer;
    }

    /// <inheritdoc cref="ScheduleTimedCallback(SceneObject, float, Func{bool})"/>
    public LoopedCallback ScheduleTimedCallback(float interval, Func<bool> function) =>
        ScheduleTimedCallback(Object, interval, function);

    /// <summary>Runs the action once, in one of the next frames.</summary>
    public void ScheduleCallback(Action? action) =>
        ScheduleTimedCallback(0, () =>
        {
            // A timer goes on after an error; this one must not do it all again in each frame.
            var once = action;
            action = null;
            once?.Invoke();
            return true;
        });
}
