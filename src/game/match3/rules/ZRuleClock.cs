using System.Diagnostics;

namespace ZMatch3;

/// <summary>Where the time of the rules goes; measured only while somebody asks.</summary>
internal static class ZRuleClock
{
    internal enum Work
    {
        Matching,
        Messages,
        Drops,
        COUNT,
    }

    private static readonly long[] _times = new long[(int)Work.COUNT];

    /// <summary>Off while the rules are only asked, as a bot does.</summary>
    public static bool IsRunning { get; set; }

    public static void Reset() => Array.Clear(_times);

    /// <summary>"matching 30 %, messages 20 %, ..." of the given seconds.</summary>
    public static string Report(double seconds) => string.Join(", ", Enumerable.Range(0, (int)Work.COUNT).Select(
        i => $"{((Work)i).ToString().ToLowerInvariant()} {100 * _times[i] / (double)Stopwatch.Frequency / seconds:F0} %"));

    /// <summary>Counts the time until the end of the block.</summary>
    public static Block Count(Work work) => new(work, IsRunning ? Stopwatch.GetTimestamp() : 0);

    internal readonly ref struct Block(Work work, long start)
    {
        public void Dispose()
        {
            if (start != 0)
                _times[(int)work] += Stopwatch.GetTimestamp() - start;
        }
    }
}
