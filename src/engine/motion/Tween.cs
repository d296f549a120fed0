namespace Orvane.Engine;

/// <summary>A change over game time. It runs by itself from the next frame on, unless it is paused or becomes part of a
/// sequence; it reads its start value in its first step.</summary>
public class Tween
{
    private readonly float length;
    // Reads the start value.
    private readonly Action? begin;
    // Sets the value at a share of the way.
    private readonly Action<float>? apply;
    private Action? onStep, onDone;
    private int loops = 1;
    private bool begun, playing = true, killed, completing;
    // Since the start, delay included.
    private double time;
    // It doesn't move in the frame in which it was made or released.
    private int restingFrame = Clock.Frame;

    internal Tween(float length, Action? begin, Action<float>? apply)
    {
        this.length = Math.Max(0, length);
        this.begin = begin;
        this.apply = apply;
        Host.Current.Tweens.Add(this);
    }

    /// <summary>From one number to another, both fixed.</summary>
    public static Tween Run(float from, float to, float seconds, Action<float> step) =>
        new(seconds, null, u => step(from + (to - from) * u));

    public static Tween Run(long from, long to, float seconds, Action<long> step) =>
        new(seconds, null, u => step(u >= 1 ? to : from + (long)Math.Round((to - from) * (double)u)));

    /// <summary>From the value that <paramref name="get"/> answers in the first step.</summary>
    public static Tween To(Func<float> get, Action<float> set, float end, float seconds)
    {
        float start = 0;
        return new(seconds, () => start = get(), u => set(start + (end - start) * u));
    }

    /// <summary>Quadratic out without one.</summary>
    public Tween Eased(Func<float, float> ease)
    {
        OwnEase = ease;
        return this;
    }

    /// <summary>Delays the start.</summary>
    public Tween After(float delay)
    {
        Delay = Math.Max(0, delay);
        return this;
    }

    /// <summary>Plays it so many times from the start value; -1: endless.</summary>
    public Tween Looped(int times)
    {
        loops = times;
        return this;
    }

    /// <summary>For <see cref="KillTarget"/>; once the target is removed the tween ends silently.</summary>
    public Tween On(object target)
    {
        Target = target;
        return this;
    }

    public Tween Named(string id)
    {
        Id = id;
        return this;
    }

    /// <summary>After each change of the value.</summary>
    public Tween OnStep(Action step)
    {
        onStep += step;
        return this;
    }

    public Tween OnDone(Action done)
    {
        onDone += done;
        return this;
    }

    /// <summary>Goes on with the next frame.</summary>
    public Tween Play()
    {
        if (!playing) restingFrame = Clock.Frame;
        playing = true;
        return this;
    }

    public Tween Pause()
    {
        playing = false;
        return this;
    }

    /// <summary>Ends it where it is and calls nothing more.</summary>
    /// <param name="complete">First sets the end values and makes all calls still due; an endless one goes to the end of
    /// its present round.</param>
    public void Kill(bool complete = false)
    {
        if (!Alive) return;
        if (complete)
        {
            // One of the calls that this makes may ask for it again.
            if (completing) return;
            completing = true;
            if (loops < 0) loops = Length > 0 ? (int)((time - Delay) / Length) + 1 : 1;
            StepTo(End);
        }
        Alive = false;
        killed = true;
    }

    /// <summary>Neither ended nor killed.</summary>
    public bool Alive { get; private set; } = true;
    public float Delay { get; private set; }

    /// <summary>With all loops, without the delay.</summary>
    public float Duration => loops < 0 ? float.PositiveInfinity : Length * loops;

    public static void KillTarget(object target, bool complete = false) => Host.Current.Tweens.KillTarget(target, complete);
    public static void KillNamed(string id) => Host.Current.Tweens.KillNamed(id);
    public static void KillAllBut(params string[] ids) => Host.Current.Tweens.KillAllBut(ids);

    /// <summary>Of one round.</summary>
    internal virtual float Length => length;
    internal object? Target { get; private set; }
    internal string? Id { get; private set; }

    /// <summary>Part of a sequence, which alone moves it from then on.</summary>
    internal bool Inside { get; set; }
    private protected Func<float, float>? OwnEase { get; private set; }
    private protected int Loops => loops;

    /// <summary>When all is over, delay included.</summary>
    internal double End => Delay + (double)Duration;

    /// <summary>Its turn in a frame.</summary>
    internal void Advance(float delta)
    {
        if (!Alive || !playing || Inside || restingFrame == Clock.Frame) return;
        if (Target is ILiving { Removed: true } or Node { Object.Removed: true }) Alive = false;
        else StepTo(time + delta);
    }

    /// <summary>Goes on to a time since the start, delay included.</summary>
    internal void StepTo(double to)
    {
        if (!Alive) return;
        bool last = to >= End - Clock.Tolerance;
        time = last ? End : to;
        if (time < Delay - Clock.Tolerance) return;
        if (!begun)
        {
            begun = true;
            Safely.Call(begin);
        }
        MoveTo(Math.Max(0, time - Delay), last);
        if (Alive) Safely.Call(onStep);
        if (!last || !Alive) return;
        Alive = false;
        Safely.Call(onDone);
    }

    /// <summary>The next moment, delay included, that a longer step would have to stop at to keep everything in order.</summary>
    internal virtual double NextStop() => Alive ? End : double.PositiveInfinity;

    /// <summary>Shows the state at a time since the end of the delay.</summary>
    private protected virtual void MoveTo(double local, bool last)
    {
        double rounds = length > 0 ? local / length : 1;
        float share = last || length <= 0 ? 1 : (float)(rounds - Math.Floor(rounds));
        Apply(share);
    }

    private void Apply(float share)
    {
        try
        {
            apply?.Invoke((OwnEase ?? Ease.OutQuad)(share));
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }

    /// <summary>Back to the start, for another round of the sequence that it belongs to.</summary>
    internal virtual void Rewind()
    {
        if (killed) return;
        if (begun) Apply(0);
        time = 0;
        Alive = true;
    }
}
