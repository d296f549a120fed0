using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Time since the machine started, time asleep included: the runtime's own counter stands still meanwhile on
/// Linux and macOS.</summary>
internal static partial class BootClock
{
    // The clock that goes on while the machine sleeps.
    private static readonly int clock = OperatingSystem.IsLinux() ? 7 : OperatingSystem.IsMacOS() ? 6 : -1;

    public static long Milliseconds =>
        clock >= 0 && ReadClock(clock, out var now) == 0 ? now.Seconds * 1000 + now.Nanoseconds / 1_000_000 : Environment.TickCount64;

    private struct Moment
    {
        public nint Seconds, Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment now);
}
