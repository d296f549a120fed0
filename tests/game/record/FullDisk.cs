using System.Runtime.InteropServices;

namespace Orvane.Game.Tests;

/// <summary>While it lives no file of this process can grow beyond a few bytes, as on a full disk. Linux only.</summary>
internal sealed class FullDisk : IDisposable
{
    private const int FileSize = 1;
    private const int TooLargeSignal = 25;

    private readonly Limit _before;

    public FullDisk()
    {
        signal(TooLargeSignal, 1);
        getrlimit(FileSize, out _before);
        var full = _before with { Soft = 100 };
        setrlimit(FileSize, full);
    }

    public void Dispose() => setrlimit(FileSize, _before);

    private readonly record struct Limit(nuint Soft, nuint Hard);

    [DllImport("libc")] private static extern int getrlimit(int resource, out Limit limit);
    [DllImport("libc")] private static extern int setrlimit(int resource, in Limit limit);
    [DllImport("libc")] private static extern nint signal(int number, nint handler);
}
