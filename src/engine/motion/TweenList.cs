namespace Orvane.Engine;

/// <summary>All running tweens, oldest first, and the motions that wait for another use.</summary>
internal sealed class TweenList
{
    private readonly List<Motion> running = [];
    private readonly Stack<Motion> free = [];
    private readonly Stack<TimeLine> freeLines = [];

    public Motion Begin(float seconds) => Begin(free.TryPop(out var motion) ? motion : new Motion(), seconds);

    public TimeLine BeginLine() => Begin(freeLines.TryPop(out var line) ? line : new TimeLine(), 0);

    private T Begin<T>(T motion, float seconds) where T : Motion
    {
        motion.Begin(seconds);
        running.Add(motion);
        return motion;
    }

    public void Run()
    {
        if (Clock.Delta > 0)
        {
            var count = running.Count;
            for (var i = 0; i < count; i++)
                running[i].Advance(Clock.Delta);
        }
        // Those inside a sequence are released with it.
        running.RemoveAll(static m => m.Inside);
        foreach (var motion in running)
        {
            if (!motion.Alive)
                Release(motion);
        }
        running.RemoveAll(static m => !m.Alive);
    }

    /// <summary>Its use is over: the next tween may have it.</summary>
    public void Release(Motion motion)
    {
        if (motion is TimeLine line)
        {
            line.Release(this);
            freeLines.Push(line);
        }
        else
            free.Push(motion);
        motion.Forget();
    }

    public void KillTarget(object target, bool complete)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (ReferenceEquals(running[i].Target, target) && !running[i].Inside)
                running[i].Kill(complete);
        }
    }

    public void KillNamed(string id)
    {
        foreach (var motion in running)
        {
            if (motion.Id == id && !motion.Inside)
                motion.Kill(complete: false);
        }
    }

    public void KillAllBut(string[] ids)
    {
        foreach (var motion in running)
        {
            if (!motion.Inside && (motion.Id is null || !ids.Contains(motion.Id)))
                motion.Kill(complete: false);
        }
    }

    /// <summary>The run is over: whoever still holds a tween holds one that has ended.</summary>
    public void Clear()
    {
        foreach (var motion in running)
            motion.Kill(complete: false);
        running.Clear();
    }
}
