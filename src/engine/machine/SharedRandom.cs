using System.Numerics;

namespace Orvane.Engine;

/// <summary>The game's one source of chance. Effects that only look random never draw from it, so that a run can be
/// repeated from its seed.</summary>
public static class SharedRandom
{
    [ThreadStatic] private static ulong state;

    /// <summary>Can be kept and put back. Each thread has its own: games without a screen run on several.</summary>
    public static ulong State { get => state; set => state = value; }

    public static void Seed(int seed) => State = (ulong)seed;

    /// <summary>The upper end is left out; equal ends answer it.</summary>
    public static int Range(int from, int below)
    {
        if (from == below)
            return from;
        var span = (ulong)Math.Abs((long)below - from);
        var way = (int)(uint)((Next() >> 32) * span >> 32);
        return below > from ? from + way : from - way;
    }

    /// <summary>Both ends are possible.</summary>
    public static float Range(float from, float to) => from + (to - from) * ((Next() >> 40) / (float)0xFFFFFF);

    /// <summary>A point of the unit circle's area, each as likely as any other.</summary>
    public static Vector2 InCircle()
    {
        var length = MathF.Sqrt(Range(0f, 1f));
        (var sin, var cos) = MathF.SinCos(Range(0f, MathF.Tau));
        return new Vector2(cos, sin) * length;
    }

    private static ulong Next()
    {
        var x = state += 0x9E3779B97F4A7C15;
        x = (x ^ (x >> 30)) * 0xBF58476D1CE4E5B9;
        x = (x ^ (x >> 27)) * 0x94D049BB133111EB;
        return x ^ (x >> 31);
    }
}
