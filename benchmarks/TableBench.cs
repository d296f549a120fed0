using System.Diagnostics;

namespace Orvane.Benchmarks;

/// <summary>What the tables add to the start of the game.</summary>
internal static class TableBench
{
    public static IEnumerable<Row> Measure()
    {
        var start = Stopwatch.GetTimestamp();
        ZTableManager.Instance.LoadFolder(Path.Combine(ContentFolder.Find(), "Resources", "Tables", "0"));
        yield return new("all of them, for the first time", Stopwatch.GetElapsedTime(start).TotalMilliseconds, 150, "ms");
    }
}
