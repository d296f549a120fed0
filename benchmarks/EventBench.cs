/*
 * Times one send on the event bus to ten listeners and counts the bytes it allocates. Twenty
 * rounds of 200,000 sends run against handlers that add up the scores. The fastest round gives the
 * nanoseconds, the last one the bytes.
 */
using System.Diagnostics;
using Orvane.Desktop;

namespace Orvane.Benchmarks;

/// <summary>What it costs to tell the game something.</summary>
internal static class EventBench
{
    private const int Listeners = 10;
    private const int Sends = 200_000;

    public static IEnumerable<Row> Measure()
    {
        using var folder = new TrialFolder();
        using var host = new HeadlessHost(new HostOptions("", ".", folder.Path));
        var sum = 0L;
        var bus = ZGameEventComponent.Create(new SceneObject("bench"));
        for (var i = 0; i < Listeners; i++)
            bus.Listen<EraseAddLevelScoreDisplay>(e => sum += e.score);

        // The first rounds let the runtime compile the way; the best of the others knows no disturbance.
        var best = double.MaxValue;
        var bytes = 0L;
        for (var round = 0; round < 20; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < Sends; i++)
                bus.Send(EraseAddLevelScoreDisplay.Create(i));
            var time = Stopwatch.GetElapsedTime(start).TotalNanoseconds / Sends;
            // Overwritten by each round, so that only the last one counts, when what is allocated
            // once at the beginning lies behind it.
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            best = Math.Min(best, time);
        }
        // Still zero means that no handler added a score: the times would be those of sends
        // without effect.
        if (sum == 0)
            throw new InvalidOperationException("nobody has heard anything");

        yield return new($"an event with {Listeners} listeners", best, 1000, "ns");
        yield return new("memory allocated by it", (double)bytes / Sends, 0, "B");
    }
}
