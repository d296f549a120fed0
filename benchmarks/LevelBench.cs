using System.Diagnostics;
using Orvane.Desktop;

namespace Orvane.Benchmarks;

/// <summary>The game itself with a busy level: 9 × 9 cells in little more than two colours, so that one move sets off chain
/// after chain, with all effects, counters and sounds.</summary>
internal static class LevelBench
{
    private const int Frames = 1800;

    public static IEnumerable<Row> Measure()
    {
        using var folder = new TrialFolder();
        foreach (var row in (Row[])[.. Seen(folder.Path), Unseen(folder.Path)])
            yield return row;
    }

    private static Row[] Seen(string folder)
    {
        using var host = new DesktopHost(new HostOptions("Main", ContentFolder.Find(), folder));
        host.SetWindow(1280, 720);
        var player = BusyPlayer.Make();
        player.Begun += () => player.Object.Add<Meter>().Frames = Frames;
        host.Loop();
        var meter = player.Object.Get<Meter>()!;
        return
        [
            new($"matches in the longest chain of {player.Moves} moves", player.LongestChain, 10, "", AtLeast: true),
            new("median frame, at 60 a second", meter.Median, 17, "ms"),
            new("99 of 100 frames", meter.NinetyNine, 25, "ms"),
            new("work in a frame, drawing included", meter.Work, 16, "ms"),
            new("memory allocated in a frame", meter.Bytes, 1024, "B"),
            new("memory in use", Process.GetCurrentProcess().WorkingSet64 / 1048576.0, 360, "MB"),
        ];
    }

    /// <summary>The same without drawing: what is left is the game's own work.</summary>
    private static Row Unseen(string folder)
    {
        using var host = new HeadlessHost(new HostOptions("Main", ContentFolder.Find(), folder));
        var player = BusyPlayer.Make();
        while (player.Moves < BusyPlayer.WarmUpMoves)
            host.Step();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < Frames; i++)
            host.Step();
        return new("the game's own work in a frame", watch.Elapsed.TotalMilliseconds / Frames, 4, "ms");
    }
}

/// <summary>Opens the busy level and plays the best move as soon as the board waits.</summary>
internal sealed class BusyPlayer : Component
{
    // By then most effects have been seen once.
    public const int WarmUpMoves = 4;

    // The game may be on its way somewhere else: then it does not listen.
    private const float AskAgain = 2;

    private readonly ZEraseMapData page = EndlessLevel.Make(12, 12, 1);
    private double nextAsk;

    public event Action? Begun;
    public int Moves { get; private set; }
    public int LongestChain { get; private set; }

    public static BusyPlayer Make()
    {
        var holder = new SceneObject("player");
        Scene.Keep(holder);
        return holder.Add<BusyPlayer>();
    }

    protected override void OnFrame()
    {
        if (ZGameRuntime.Instance.GetLogic<ZNetCheckLogic>() is null)
            return;
        var level = ZEraseManager.Instance.eraseController;
        if (level?.eraseRuntime.mapDatas[0] != page)
        {
            Ask();
            return;
        }
        if (level.appearAnimPlaying || level.eraseFlow is not { } flow)
            return;
        LongestChain = Math.Max(LongestChain, flow.autoEraseRound);
        if (!flow.isWaitingForInput || !level.canOperate || flow.timeline.AllSegmentCount() > 1)
            return;
        if (FindMove(level) is not { } move)
            return;
        var done = move.cos.Count == 1 ? level.DoubleTap(move.cos[0]) : level.Swap(move.from, move.to);
        if (done && ++Moves == WarmUpMoves)
            Begun?.Invoke();
    }

    private HintMove? FindMove(ZEraseMapController level)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        var move = level.eraseMap.GetHintMove(level.eraseRuntime);
        if (Object.Get<Meter>() is { } meter)
            meter.OwnBytes += GC.GetAllocatedBytesForCurrentThread() - before;
        return move;
    }

    private void Ask()
    {
        if (Clock.Time < nextAsk)
            return;
        nextAsk = Clock.Time + AskAgain;
        ZEraseRandom.Seed(1);
        ZEventManager.Instance.Send(EraseStartGame.Create(1, [page], new ZEraseMapExtraData(page, 1), null, ZGameMode.NORMAL, true));
    }
}
