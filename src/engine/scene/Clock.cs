namespace Orvane.Engine;

/// <summary>Game time. Every value stays the same all frame long.</summary>
public static class Clock
{
    public const float FixedStep = (float)ExactStep;

    /// <summary>Two times that differ by less are the same: sums of frame times never meet a length exactly.</summary>
    internal const double Tolerance = 1e-5;

    private const double ExactStep = 0.02;
    private const double LongestFrame = 0.1;
    private const int MostFixedSteps = 5;
    private static readonly float[] recent = new float[10];
    private static double unspent;

    /// <summary>Seconds of game time since the start; stands still while <see cref="Scale"/> is 0.</summary>
    public static double Time { get; private set; }
    public static float Delta { get; private set; }

    /// <summary>Mean of the last ten <see cref="Delta"/>.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>Seconds since the start, neither scaled nor capped.</summary>
    public static double RealTime { get; private set; }

    /// <summary>How fast game time passes. Above 1 it is rounded: so many frames for each picture, none of them longer, and all
    /// goes the way that it would have gone, only sooner.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Number of the frame that runs, or ran last; the first is 1.</summary>
    internal static int Frame { get; private set; }

    internal static int FramesForPicture => Math.Max(1, (int)MathF.Round(Scale));

    /// <summary>Fixed steps due in this frame.</summary>
    internal static int DueSteps { get; private set; }

    internal static void Reset()
    {
        Time = RealTime = unspent = 0;
        Delta = SmoothDelta = 0;
        Frame = DueSteps = 0;
        Scale = 1;
        Array.Clear(recent);
    }

    /// <param name="seconds">The length of the frame.</param>
    /// <param name="real">What has really passed.</param>
    internal static void Advance(double seconds, double real)
    {
        var passed = Math.Min(seconds, LongestFrame) * Math.Min(1, Scale);
        Delta = (float)passed;
        Time += passed;
        RealTime += real;

        recent[Frame % recent.Length] = Delta;
        Frame++;
        float sum = 0;
        var count = Math.Min(Frame, recent.Length);
        for (var i = 0; i < count; i++)
            sum += recent[i];
        SmoothDelta = sum / count;

        unspent += passed;
        var due = (int)((unspent + Tolerance) / ExactStep);
        unspent -= due * ExactStep;
        DueSteps = Math.Min(due, MostFixedSteps);
    }
}
