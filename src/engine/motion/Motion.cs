using System.Numerics;

namespace Orvane.Engine;

/// <summary>What goes on behind a <see cref="Tween"/>. Once it is over it serves another one: <see cref="Use"/> tells
/// them apart.</summary>
internal class Motion
{
    private Action? onStep, onDone;
    private float length;
    private bool begun, playing, killed, completing;
    // Since the start, delay included.
    private double time;
    // It doesn't move in the frame in which it was made or released.
    private int restingFrame;

    /// <summary>Rises each time it is over for good.</summary>
    public int Use { get; private set; }

    // What a tween changes, and how. The two calls know the types of the others and keep nothing themselves.

    public object? Subject, Getter, Setter;
    public Vector4 Start, Goal;

    /// <summary>Reads the start value.</summary>
    public Action<Motion>? Read;

    /// <summary>Sets the value at a share of the way.</summary>
    public Action<Motion, float>? Show;

    /// <summary>An ease may lead beyond both ends.</summary>
    public Vector4 At(float share) => Start + (Goal - Start) * share;

    /// <summary>Of one round.</summary>
    public virtual float Length => length;
    public float Delay { get; set; }
    public Func<float, float>? Ease { get; set; }
    public object? Target { get; set; }
    public string? Id { get; set; }

    /// <summary>-1: endless.</summary>
    public int Loops { get; set; }

    /// <summary>Neither ended nor killed.</summary>
    public bool Alive { get; private set; }

    /// <summary>Part of a sequence, which alone moves it from then on.</summary>
    public bool Inside { get; set; }

    /// <summary>With all loops, without the delay.</summary>
    public float Duration => Loops < 0 ? float.PositiveInfinity : Length * Loops;

    /// <summary>When all is over, delay included.</summary>
    public double End => Delay + (double)Duration;

    /// <summary>A new use begins.</summary>
    public void Begin(float seconds)
    {
        length = Math.Max(0, seconds);
        Loops = 1;
        Alive = playing = true;
        restingFrame = Clock.Frame;
    }

    /// <summary>The use is over: nothing of it is kept.</summary>
    public virtual void Forget()
    {
        Use++;
        onStep = onDone = null;
        begun = playing = killed = completing = Alive = Inside = false;
        time = 0;
        Subject = Getter = Setter = Target = null;
        Start = Goal = default;
        (Read, Show, Ease, Id) = (null, null, null, null);
        Delay = 0;
    }

    public void OnStep(Action step) => onStep += step;
    public void OnDone(Action done) => onDone += done;

    public void Play()
    {
        if (!playing)
            restingFrame = Clock.Frame;
        playing = true;
    }

    public void Pause() => playing = false;

    public void Kill(bool complete)
    {
        if (!Alive)
            return;
        if (complete)
        {
            // One of the calls that this makes may ask for it again.
            if (completing)
                return;
            completing = true;
            if (Loops < 0)
                Loops = Length > 0 ? (int)(Math.Max(0, time - Delay) / Length) + 1 : 1;
            StepTo(End);
        }
        Alive = false;
        killed = true;
        KillInside();
    }

    /// <summary>One of the parts may be at work just now.</summary>
    private protected virtual void KillInside() { }

    /// <summary>Its turn in a frame.</summary>
    public void Advance(float delta)
    {
        if (!Alive || Inside)
            return;
        // Also while it is paused: nobody may ever play it again, and it would hold on to all that it knows.
        if (Target is ILiving { Removed: true } or Node { Object.Removed: true })
            Alive = false;
        else if (playing && restingFrame != Clock.Frame)
            StepTo(time + delta);
    }

    /// <summary>Goes on to a time since the start, delay included.</summary>
    public void StepTo(double to)
    {
        if (!Alive)
            return;
        var last = to >= End - Clock.Tolerance;
        time = last ? End : to;
        if (time < Delay - Clock.Tolerance)
            return;
        if (!begun)
        {
            begun = true;
            Safely.Call(Read, this);
        }
        MoveTo(Math.Max(0, time - Delay), last);
        if (Alive)
            Safely.Call(onStep);
        // One of the calls may have made it longer.
        if (!last || !Alive || time < End - Clock.Tolerance)
            return;
        Alive = false;
        Safely.Call(onDone);
    }

    /// <summary>The next moment, delay included, that a longer step would have to stop at to keep everything in order.</summary>
    public virtual double NextStop() => Alive ? End : double.PositiveInfinity;

    /// <summary>Shows the state at a time since the end of the delay.</summary>
    private protected virtual void MoveTo(double local, bool last)
    {
        var rounds = Length > 0 ? local / Length : 1;
        Apply(last || Length <= 0 ? 1 : (float)(rounds - Math.Floor(rounds)));
    }

    private void Apply(float share)
    {
        try
        {
            Show?.Invoke(this, (Ease ?? Engine.Ease.OutQuad)(share));
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }

    /// <summary>Back to the start, for another round of the sequence that it belongs to. <see cref="ShowStart"/> follows when
    /// all of it is ready: what that calls may end everything.</summary>
    public void Rewind()
    {
        if (killed)
            return;
        time = 0;
        Alive = true;
        RewindInside();
    }

    private protected virtual void RewindInside() { }

    public virtual void ShowStart()
    {
        if (begun && Alive)
            Apply(0);
    }
}
