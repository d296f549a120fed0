using System.Diagnostics.CodeAnalysis;

namespace Orvane.Engine;

/// <summary>Tweens and calls on one time line, itself a tween. What is due in one frame comes in its order, however long
/// the frame.</summary>
public readonly struct Sequence
{
    private readonly Tween whole;

    public Sequence() => whole = new(Host.Current.Tweens.BeginLine());

    public static implicit operator Tween(Sequence sequence) => sequence.whole;

    private TimeLine? Line => whole.Motion as TimeLine;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween t)
    {
        if (CanTake(t, out TimeLine? line, out Motion? motion)) line.Append(motion);
        return this;
    }

    /// <summary>Together with what was appended last.</summary>
    public Sequence Join(Tween t)
    {
        if (CanTake(t, out TimeLine? line, out Motion? motion)) line.Join(motion);
        return this;
    }

    public Sequence Insert(float at, Tween t)
    {
        if (CanTake(t, out TimeLine? line, out Motion? motion)) line.Insert(at, motion);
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

    public Tween Eased(Func<float, float> ease) => whole.Eased(ease);
    public Tween After(float delay) => whole.After(delay);
    public Tween Looped(int times) => whole.Looped(times);
    public Tween On(object target) => whole.On(target);
    public Tween Named(string id) => whole.Named(id);
    public Tween OnStep(Action step) => whole.OnStep(step);
    public Tween OnDone(Action done) => whole.OnDone(done);
    public Tween Play() => whole.Play();
    public Tween Pause() => whole.Pause();
    public void Kill(bool complete = false) => whole.Kill(complete);
    public bool Alive => whole.Alive;
    public float Delay => whole.Delay;
    public float Duration => whole.Duration;

    private bool CanTake(Tween t, [NotNullWhen(true)] out TimeLine? line, [NotNullWhen(true)] out Motion? motion)
    {
        (line, motion) = (Line, t.Motion);
        if (line != null && motion is { Inside: false }) return true;
        // What joins a sequence that is over never runs.
        if (line == null) t.Kill();
        else Log.Error("a tween that is over, or part of another sequence, can't join one");
        return false;
    }
}
