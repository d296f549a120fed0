namespace Orvane;

/// <summary>
/// Calls a function again and again at an interval of real time, at most once a frame, until it answers true, is
/// stopped, or its object is switched off or destroyed.
/// </summary>
public sealed class LoopedCallback : Component
{
    private Wait _pause = Wait.Frame;
    private Func<bool>? mAction;
    private bool mStop;
    private Routine? _routine;

    public void ScheduleTimedCallback(float interval, Func<bool> function)
    {
        _pause = interval > 0 ? Wait.RealSeconds(interval) : Wait.Frame;
        mAction = function;
        mStop = false;
    }

    public void Stop() => mStop = true;

    public bool IsRunning() => !mStop && !Removed && _routine is not { Running: false };

    protected override void OnStart() => _routine = StartRoutine(Loop());

    private IEnumerator<Wait> Loop()
    {
        while (!mStop)
        {
            yield return _pause;
            if (!mStop && IsFinished())
                mStop = true;
        }
        Destroy();
    }

    private bool IsFinished()
    {
        try
        {
            return mAction?.Invoke() ?? true;
        }
        catch (Exception error)
        {
            // One bad tick must not end the energy recovery or the day check for the rest of the run.
            Log.Error(error);
            return false;
        }
    }
}
