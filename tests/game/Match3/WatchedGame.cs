namespace Orvane.Game.Tests.Match3;

/// <summary>
/// A drawn board played with all its effects on the screen, but without counters and dialogs. Whenever it waits for the
/// player, everything on it must be where the rules say.
/// </summary>
internal sealed class WatchedGame : IEraseFlowListener, IPlayedLevel, IDisposable
{
    /// <summary>Runs the rules step by step, as a level's controller does.</summary>
    private sealed class Steps : Component
    {
        public ZEraseFlow? Flow;
        protected override void OnFixedStep() => Flow?.timeline.Tick();
    }

    // A minute and a half: far beyond any honest chain.
    private const int LongestChain = 5400;

    // Pieces bounce and sparks fade after the rules have come to rest.
    private const float RestTime = 3;

    private readonly ShownBoard _shown;

    public WatchedGame(string drawing, string drops = "a b c d e", string targets = "NORMAL_F 9999", int seed = 1, Action<ZEraseMapData>? setUp = null)
    {
        ZEraseRandom.Seed(seed);
        _shown = new(drawing, page =>
        {
            page.limit = 1000;
            setUp?.Invoke(page);
        }, drops, targets);
        RuleTables.Load();
        var page = _shown.Page;
        eraseRuntime = new(RuleTables.Level, [page], null, null, ZGameMode.NORMAL, isEditor: true);
        eraseFlow = new(eraseRuntime, Board.prefinedAnim, Board.animPlayer, this) { isEditor = true };
        ZPlayedLevel.current = this;
        Board.prefinedAnim.Init(null, eraseRuntime);
        Board.prefinedAnim.SetCurrentMap(Map);
        eraseFlow.Start(Map, true);
        new SceneObject("steps").Add<Steps>().Flow = eraseFlow;
    }

    public ZEraseRuntimeData eraseRuntime { get; }
    public ZEraseFlow eraseFlow { get; }
    public ZEraseMap Map => _shown.Map;
    public ZEraseMapBoard Board => _shown.Board;
    public GameRun Game => _shown.Game;
    public bool IsOver { get; private set; }

    /// <summary>Makes so many of the moves that the board offers, seldom the best, and looks at the board after each.</summary>
    public void Play(int moves)
    {
        Settle();
        for (var i = 0; i < moves && !IsOver; i++)
        {
            var hints = Map.GetAllHintMoves();
            Assert.NotEmpty(hints);
            var move = hints[SharedRandom.Range(0, hints.Count)];
            var before = Boards.Draw(Map);
            Assert.True(move.cos.Count == 1 ? eraseFlow.DoubleTap(move.cos[0]) : eraseFlow.Swap(move.from, move.to), "the move is refused");
            Settle($"after move {i + 1}, {(move.cos.Count == 1 ? $"a tap on {move.cos[0]}" : $"{move.from} to {move.to}")}, on the board\n{before}");
        }
    }

    /// <summary>The same for a player who doesn't wait: swaps and taps while pieces still fall, wherever the rules allow it.</summary>
    public void PlayHastily(int moves)
    {
        Settle();
        for (var i = 0; i < moves && !IsOver; i++)
        {
            var hints = Map.GetAllHintMoves();
            if (hints.Count > 0 && eraseFlow.operatableWhileSegmentsNotEmpty)
            {
                var move = hints[SharedRandom.Range(0, hints.Count)];
                if (move.cos.Count == 1) eraseFlow.DoubleTap(move.cos[0]);
                else eraseFlow.Swap(move.from, move.to);
            }
            Game.Host.Play(SharedRandom.Range(0.05f, 0.5f));
        }
        Settle("after a hasty play");
    }

    /// <summary>Runs until the board waits with nothing left to do, then checks it.</summary>
    public void Settle(string after = "at the start")
    {
        for (var frame = 0; !IsOver && !(eraseFlow.isWaitingForInput && eraseFlow.timeline.AllSegmentCount() <= 1); frame++)
        {
            Assert.True(frame < LongestChain, $"the chain never ends {after}\nnow\n{Boards.Draw(Map)}");
            Game.Host.Step();
        }
        Game.Host.Play(RestTime);
        var faults = BoardViews.FindFaults(Map, Board);
        Assert.True(faults.Count == 0, $"{string.Join('\n', faults)}\n{after}\nnow\n{Boards.Draw(Map)}");
        Assert.True(Game.Errors.Count == 0, $"{string.Join('\n', Game.Errors)}\n{after}");
    }

    void IEraseFlowListener.EraseEnd(bool success) => IsOver = true;
    void IEraseFlowListener.WaitForEnterBonusMode() => eraseFlow.EnterBonusMode();
    void IEraseFlowListener.WaitForInput() { }
    void IEraseFlowListener.MapClear() => eraseFlow.MapClearDone();

    public void Dispose()
    {
        ZPlayedLevel.current = null;
        _shown.Dispose();
    }
}
