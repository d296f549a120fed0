using System.Numerics;

namespace Orvane.Engine;

/// <summary>A change over game time. It runs by itself from the next frame on, unless it is paused or becomes part of a
/// sequence; it reads its start value in its first step.</summary>
/// <remarks>This is only a handle. What it leads to serves other tweens later; an old handle then does nothing.</remarks>
public class Tween
{
    private readonly Motion motion;
    private readonly int use;

    internal Tween(Motion motion)
    {
        this.motion = motion;
        use = motion.Use;
    }

    /// <summary>None once the tween is over.</summary>
    internal Motion? Motion => motion.Use == use ? motion : null;

    /// <summary>From one number to another, both fixed.</summary>
    public static Tween Run(float from, float to, float seconds, Action<float> step)
    {
        var motion = Host.Current.Tweens.Begin(seconds);
        (motion.Start.X, motion.Goal.X, motion.Setter) = (from, to, step);
        motion.Show = static (m, u) => ((Action<float>)m.Setter!)(m.At(u).X);
        return new(motion);
    }

    /// <summary>The same for what happens often: a static step, which gets its subject each time, needs no memory.</summary>
    public static Tween Run<T>(T subject, float from, float to, float seconds, Action<T, float> step) where T : class
    {
        var motion = Host.Current.Tweens.Begin(seconds);
        (motion.Start.X, motion.Goal.X, motion.Subject, motion.Setter) = (from, to, subject, step);
        motion.Show = static (m, u) => ((Action<T, float>)m.Setter!)((T)m.Subject!, m.At(u).X);
        return new(motion);
    }

    public static Tween Run(long from, long to, float seconds, Action<long> step) =>
        Run(0f, 1f, seconds, u => step(u >= 1 ? to : from + (long)Math.Round((to - from) * (double)u)));

    /// <summary>From the value that <paramref name="get"/> answers in the first step.</summary>
    public static Tween To(Func<float> get, Action<float> set, float end, float seconds)
    {
        var motion = Host.Current.Tweens.Begin(seconds);
        (motion.Getter, motion.Setter, motion.Goal.X) = (get, set, end);
        motion.Read = static m => m.Start.X = ((Func<float>)m.Getter!)();
        motion.Show = static (m, u) => ((Action<float>)m.Setter!)(m.At(u).X);
        return new(motion);
    }

    /// <summary>The same for what happens often, with static methods that get their subject each time.</summary>
    public static Tween To<T>(T subject, Func<T, Vector3> get, Action<T, Vector3> set, Vector3 end, float seconds) where T : class
    {
        var motion = Host.Current.Tweens.Begin(seconds);
        (motion.Subject, motion.Getter, motion.Setter, motion.Goal) = (subject, get, set, new(end, 0));
        motion.Read = static m => m.Start = new(((Func<T, Vector3>)m.Getter!)((T)m.Subject!), 0);
        motion.Show = static (m, u) => ((Action<T, Vector3>)m.Setter!)((T)m.Subject!, m.At(u).AsVector3());
        return new(motion);
    }

    /// <summary>Quadratic out without one.</summary>
    public Tween Eased(Func<float, float> ease)
    {
        Motion?.Ease = ease;
        return this;
    }

    /// <summary>Delays the start.</summary>
    public Tween After(float delay)
    {
        Motion?.Delay = Math.Max(0, delay);
        return this;
    }

    /// <summary>Plays it so many times from the start value; -1: endless.</summary>
    public Tween Looped(int times)
    {
        Motion?.Loops = times;
        return this;
    }

    /// <summary>For <see cref="KillTarget"/>; once the target is removed the tween ends silently.</summary>
    public Tween On(object target)
    {
        Motion?.Target = target;
        return this;
    }

    public Tween Named(string id)
    {
        Motion?.Id = id;
        return this;
    }

    /// <summary>After each change of the value.</summary>
    public Tween OnStep(Action step)
    {
        Motion?.OnStep(step);
        return this;
    }

    public Tween OnDone(Action done)
    {
        Motion?.OnDone(done);
        return this;
    }

    /// <summary>Goes on with the next frame.</summary>
    public Tween Play()
    {
        Motion?.Play();
        return this;
    }

    public Tween Pause()
    {
        Motion?.Pause();
        return this;
    }

    /// <summary>Ends it where it is and calls nothing more.</summary>
    /// <param name="complete">First sets the end values and makes all calls still due; an endless one goes to the end of
    /// its present round.</param>
    public void Kill(bool complete = false) => Motion?.Kill(complete);

    /// <summary>Neither ended nor killed.</summary>
    public bool Alive => Motion is { Alive: true };
    public float Delay => Motion?.Delay ?? 0;

    /// <summary>With all loops, without the delay.</summary>
    public float Duration => Motion?.Duration ?? 0;

    public static void KillTarget(object target, bool complete = false) => Host.Current.Tweens.KillTarget(target, complete);
    public static void KillNamed(string id) => Host.Current.Tweens.KillNamed(id);
    public static void KillAllBut(params string[] ids) => Host.Current.Tweens.KillAllBut(ids);
}
