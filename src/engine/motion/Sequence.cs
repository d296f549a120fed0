namespace Orvane.Engine;

/// <summary>Tweens and calls on one time line. What is due in one frame comes in its order, however long the frame.</summary>
public sealed class Sequence : Tween
{
    public Sequence() : base(Host.Current.Tweens.BeginLine()) { }

    private TimeLine? Line => Motion as TimeLine;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween t)
    {
        if (Take(t) is { } motion)
            Line?.Append(motion);
        return this;
    }

    /// <summary>Together with what was appended last.</summary>
    public Sequence Join(Tween t)
    {
        if (Take(t) is { } motion)
            Line?.Join(motion);
        return this;
    }

    public Sequence Insert(float at, Tween t)
    {
        if (Take(t) is { } motion)
            Line?.Insert(at, motion);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        Line?.Wait(seconds);
        return this;
    }

    public Sequence Call(Action action)
    {
        Line?.Call(action);
        return this;
    }

    private Motion? Take(Tween t)
    {
        // What joins a sequence that is over never runs.
        if (Line is null)
            t.Kill();
        else if (t.Motion is { Inside: false } motion)
            return motion;
        else
            Log.Error("a tween that is over, or part of another sequence, can't join one");
        return null;
    }
}
