namespace ZMatch3Editor;

/// <summary>Plays one page from start to end at once, with a bot choosing every move.</summary>
public class ZBotTask : ZHeadlessGame
{
    private readonly ZBotAI _ai;

    public ZBotTask(ZEraseMapData mapData, ZEraseMapExtraData? extMapData, string[]? boosters, bool aiSuccessMode)
        : base(mapData, extMapData, boosters)
    {
        this.mapData = mapData;
        _ai = new(aiSuccessMode);
    }

    /// <summary>A careless player: makes the move that the game's own hint shows.</summary>
    public bool followsHints { get; init; }

    public ZEraseMapData mapData { get; }
    public ZEraseGoal eraseGoal => runtimeData.goal;
    public float leftMoveOrTime => Math.Max(0, runtimeData.mode == ZMapMode.TIME ? runtimeData.timeLeft : runtimeData.moveLeft);

    /// <summary>How often the board ran out of moves.</summary>
    public int shuffCount => runtimeData.autoShuffCount;
    public int normalErased => runtimeData.EraseStatisticsData.erasedNormalCount;

    /// <summary>The level score of a finished game; 0 when the bot had to give up.</summary>
    public int score { get; set; }

    /// <param name="cancel">Breaks the game off between two steps.</param>
    public void Run(CancellationToken cancel = default)
    {
        using var _ = Begin();
        _eraseFlow.ReplaceBoosterItems(true, runtimeData.usedItems, null, false);
        _ai.Init(_eraseFlow);
        var round = -1;
        while (!isEnded && !cancel.IsCancellationRequested && Tick())
        {
            if (IsReady)
            {
                // A move that led to nothing would be chosen again for ever.
                if (round == _eraseFlow.operationRound)
                    break;
                BeforeMove();
                if (!Move())
                    break;
                round = _eraseFlow.operationRound;
            }
            _eraseFlow.DecreaseTime(ZEraseConfig.segConfig.SecPerSeg);
        }
        if (isEnded)
            score = runtimeData.levelScore;
    }

    /// <summary>The board waits for a move.</summary>
    protected virtual void BeforeMove() { }

    private bool Move()
    {
        if (!followsHints)
            return _ai.GetMove() is { } move && (move.type == ZBotAI.AIMoveType.TAP ? _eraseFlow.DoubleTap(move.coFrom) : _eraseFlow.Swap(move.coFrom, move.coTo));
        return _eraseMap.GetHintMove(runtimeData) is { } hint
            && (hint.cos.Count == 1 ? _eraseFlow.DoubleTap(hint.cos[0]) : _eraseFlow.Swap(hint.from, hint.to));
    }
}
