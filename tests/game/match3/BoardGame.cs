namespace Orvane.Game.Tests;

/// <summary>A drawn board, played by its rules without a screen: make a move, look at the board.</summary>
internal sealed class BoardGame : IEraseFlowListener
{
    // Far beyond any honest chain.
    private const int LongestChain = 50000;

    private readonly string _start;

    private BoardGame(string drawing, ZEraseMapData page, int seed, bool falls, ZEraseMapExtraData? extra, IEraseEffects? effects, ZAnimationPlayer? player)
    {
        ZEraseRandom.Seed(seed);
        _start = drawing;
        // Old enough for everything that helps a player.
        extra ??= new(page, playerLevel: 100);
        Map = new(page, extra, true);
        Runtime = new(GameTables.Level, [page], null, extra, ZGameMode.NORMAL, isEditor: true);
        Flow = new(Runtime, effects ?? SilentEffects.Instance, player, this);
        if (!falls)
            Flow.DisableDrop();
        Flow.Start(Map, true);
        Settle();
    }

    public ZEraseMap Map { get; }
    public ZEraseRuntimeData Runtime { get; }
    public ZEraseFlow Flow { get; }

    /// <summary>How the play ended; none while it goes on.</summary>
    public bool? Won { get; private set; }

    /// <summary>The level is won and its bonus time may begin.</summary>
    public bool IsBonusOffered { get; private set; }

    /// <param name="drawing">See <see cref="Boards"/>. It must offer a move, or the game shuffles it.</param>
    /// <param name="falls">False keeps every piece where it is: what a move erases stays empty.</param>
    /// <param name="drops">What enters from above; nothing by default.</param>
    /// <param name="setUp">Gives the page what can't be drawn.</param>
    /// <param name="effects">Who is told what to show; with a player the bus hears of the game too.</param>
    public static BoardGame Start(string drawing, bool falls = false, string drops = "", string targets = "NORMAL_F 9999", int limit = 20,
        int seed = 1, ZEraseMapExtraData? extra = null, Action<ZEraseMapData>? setUp = null, IEraseEffects? effects = null, ZAnimationPlayer? player = null)
    {
        GameTables.Load();
        var page = Boards.Page(drawing, drops, targets, limit);
        setUp?.Invoke(page);
        return new(drawing, page, seed, falls, extra, effects, player);
    }

    /// <summary>Makes the move marked in the drawing and waits until the board is stable again.</summary>
    public BoardGame Move()
    {
        var (from, to) = Boards.Move(_start);
        return to == ZCoordinate.invalid ? Tap(from.x, from.y) : Swap(from.x, from.y, to.x, to.y);
    }

    public BoardGame Swap(int fromX, int fromY, int toX, int toY)
    {
        Assert.True(Flow.Swap(new(fromX, fromY), new(toX, toY)), $"the swap is refused on\n{Boards.Draw(Map)}");
        return Settle();
    }

    /// <summary>Sets off a special piece.</summary>
    public BoardGame Tap(int x, int y)
    {
        Assert.True(Flow.DoubleTap(new(x, y)), $"the tap is refused on\n{Boards.Draw(Map)}");
        return Settle();
    }

    /// <summary>The board looks so now.</summary>
    public BoardGame Shows(string drawing)
    {
        Assert.Equal(Boards.Tidy(drawing), Boards.Draw(Map));
        return this;
    }

    /// <summary>Runs the timeline until the board waits with nothing left to do, or the play is over.</summary>
    public BoardGame Settle()
    {
        for (var tick = 0; tick < LongestChain; tick++)
        {
            Flow.timeline.Tick();
            if (Won is not null || IsBonusOffered || (Flow.isWaitingForInput && Flow.timeline.AllSegmentCount() <= 1))
                return this;
        }
        Assert.Fail($"the chain never ends:\n{Boards.Draw(Map)}");
        return this;
    }

    /// <summary>Plays the bonus time to its end.</summary>
    public BoardGame PlayBonus()
    {
        IsBonusOffered = false;
        Assert.True(Flow.EnterBonusMode());
        return Settle();
    }

    void IEraseFlowListener.EraseEnd(bool success) => Won = success;
    void IEraseFlowListener.WaitForEnterBonusMode() => IsBonusOffered = true;
    void IEraseFlowListener.WaitForInput() { }
    void IEraseFlowListener.MapClear() => Flow.MapClearDone();
}
