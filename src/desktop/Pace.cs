using System.Diagnostics;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>Waits between two frames. At rest, when there is nothing new to see or nobody to see it, the next one comes later, or
/// as soon as somebody touches something.</summary>
internal sealed unsafe class Pace
{
    // Frames without anything new to see, or seconds in which nobody has touched anything and little has moved: whoever thinks
    // about a move takes less.
    private const int CalmAfter = 60, AloneAfter = 60;

    // Enough for a fire and a breathing owl that nobody looks at closely.
    private const int RestingFrameRate = 20;

    private int calm;
    private long due, lively = Stopwatch.GetTimestamp();

    private bool IsAtRest => calm > CalmAfter || Stopwatch.GetElapsedTime(lively).TotalSeconds > AloneAfter;

    /// <summary>Somebody touched something, or much of the picture changed.</summary>
    public void Enliven() => lively = Stopwatch.GetTimestamp();

    /// <summary>Each frame that could be shown says whether it looked otherwise than the last one.</summary>
    public void Count(bool isNew) => calm = isNew ? 0 : calm + 1;

    /// <summary>A display's own rhythm serves where it fits; a virtual screen has none.</summary>
    public void WaitForNextFrame(int frameRate)
    {
        if (IsAtRest)
        {
            var longer = Math.Max(due + Stopwatch.Frequency / RestingFrameRate - Stopwatch.GetTimestamp(), 0);
            SDL_WaitEventTimeout(null, (int)(longer * 1000 / Stopwatch.Frequency));
        }
        var now = Stopwatch.GetTimestamp();
        due = Math.Max(due + Stopwatch.Frequency / Math.Clamp(frameRate, 1, 60), now);
        SDL_DelayNS((ulong)((due - now) * 1_000_000_000 / Stopwatch.Frequency));
    }
}
