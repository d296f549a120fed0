namespace Orvane.Game.Tests;

/// <summary>
/// A drawn board on the screen with its rules and effects at work, but without a level around it. The rules advance
/// with the fixed steps of the frames, as in the game.
/// </summary>
internal sealed class PlayedBoard : IEraseFlowListener, IPlayedLevel, IDisposable
{
    /// <summary>Hands the fixed steps on to the rules.</summary>
    private sealed class Ticker : Component
    {
        public ZEraseFlow? Flow { get; set; }

        protected override void OnFixedStep() => Flow?.timeline.Tick();
    }

    private readonly string _start;

    /// <param name="frameRate">Frames a second.</param>
    /// <param name="makePage">Called once the tables are there.</param>
    public PlayedBoard(int frameRate, Func<ZEraseMapData> makePage, int seed = 1, ZEraseMapExtraData? extra = null, string drawing = "")
    {
        _start = drawing;
        FrameTime = 1f / frameRate;
        Game = GameRun.Empty();
        GameTables.Load();
        ZEraseRandom.Seed(seed);
        new SceneObject("Camera").Add<Camera>();
        var page = makePage();
        // Old enough for everything that helps a player.
        extra ??= new(page, playerLevel: 100);
        Map = new(page, extra, true);
        Runtime = new(GameTables.Level, [page], null, extra, ZGameMode.NORMAL, isEditor: true);

        Board = Assets.Load<Template>("Dialogs/Game_Map_Board")!.Copy().Add<ZEraseMapBoard>();
        Board.InitMap([page]);
        Board.FullFillMap([Map]);
        Board.dropDriver.Init(Map, Board);
        Board.predefinedAnim.Init(null, Runtime);
        Board.predefinedAnim.SetCurrentMap(Map);
        Flow = new(Runtime, Board.predefinedAnim, Board.animPlayer, this);
        Board.Object.Add<Ticker>().Flow = Flow;
        ZPlayedLevel.current = this;
        Flow.Start(Map, true);
        Settle();
    }

    /// <param name="drawing">See <see cref="Boards"/>. It must offer a move, or the game shuffles it.</param>
    /// <param name="setUp">Gives the page what can't be drawn.</param>
    public static PlayedBoard Start(string drawing, string drops = "", string targets = "NORMAL_F 9999", int frameRate = 60, int limit = 20,
        ZEraseMapExtraData? extra = null, Action<ZEraseMapData>? setUp = null) => new(frameRate, () =>
        {
            var page = Boards.Page(drawing, drops, targets, limit);
            setUp?.Invoke(page);
            return page;
        }, 1, extra, drawing);

    public GameRun Game { get; }
    public ZEraseMap Map { get; }
    public ZEraseMapBoard Board { get; }
    public ZEraseRuntimeData Runtime { get; }
    public ZEraseFlow Flow { get; }
    public ZPredefinedAnim Effects => Board.predefinedAnim;
    public float FrameTime { get; }
    public bool? Won { get; private set; }
    public bool IsBonusOffered { get; private set; }

    /// <summary>Makes the move marked in the drawing. It is only begun.</summary>
    public PlayedBoard Begin()
    {
        var (from, to) = Boards.Move(_start);
        Assert.True(to == ZCoordinate.invalid ? Flow.DoubleTap(from) : Flow.Swap(from, to), "the move is refused");
        return this;
    }

    /// <summary>Makes the move marked in the drawing and waits until the board is stable again.</summary>
    public PlayedBoard Move() => Begin().Settle();

    public PlayedBoard Play(float seconds)
    {
        for (var time = 0f; time < seconds - FrameTime / 2; time += FrameTime)
            Game.Host.Step(FrameTime);
        return this;
    }

    /// <summary>Runs frames until the rules wait for the player, or the play is over.</summary>
    public PlayedBoard Settle()
    {
        for (var time = 0f; time < 120; time += FrameTime)
        {
            Game.Host.Step(FrameTime);
            if (Won is not null || IsBonusOffered || (Flow.isWaitingForInput && Flow.timeline.AllSegmentCount() <= 1))
                return this;
        }
        throw new TimeoutException($"the chain never ends:\n{Boards.Draw(Map)}");
    }

    /// <summary>Plays the bonus time to its end.</summary>
    public PlayedBoard PlayBonus()
    {
        IsBonusOffered = false;
        Assert.True(Flow.EnterBonusMode());
        return Settle();
    }

    /// <summary>The board looks so now.</summary>
    public PlayedBoard Shows(string drawing)
    {
        Assert.Equal(Boards.Tidy(drawing), Boards.Draw(Map));
        return this;
    }

    public void Dispose()
    {
        ZPlayedLevel.current = null;
        Game.Dispose();
    }

    ZEraseRuntimeData IPlayedLevel.eraseRuntime => Runtime;
    ZEraseFlow IPlayedLevel.eraseFlow => Flow;

    void IEraseFlowListener.EraseEnd(bool success) => Won = success;
    void IEraseFlowListener.WaitForEnterBonusMode() => IsBonusOffered = true;
    void IEraseFlowListener.WaitForInput() { }
    void IEraseFlowListener.MapClear() => Flow.MapClearDone();
}
