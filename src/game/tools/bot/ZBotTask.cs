namespace ZMatch3Editor;

/// <summary>Plays one page from start to end at once, with the bot choosing every move.</summary>
public sealed class ZBotTask : ZHeadlessGame
{
    private readonly ZBotAI _ai;

    public ZBotTask(ZEraseMapData mapData, ZEraseMapExtraData? extMapData, string[]? boosters, bool aiSuccessMode)
        : base(mapData, extMapData, boosters)
    {
        this.mapData = mapData;
        _ai = new(aiSuccessMode);
    }

    public ZEraseMapData mapData { get; }
    public ZEraseGoal eraseGoal => runtimeData.goal;
    public float leftMoveOrTime => Math.Max(0, runtimeData.mode == ZMapMode.TIME ? runtimeData.timeLeft : runtimeData.moveLeft);

    /// <summary>How often the board ran out of moves.</summary>
    public int shuffCount => runtimeData.autoShuffCount;
    public int normalErased => runtimeData.EraseStatisticsData.erasedNormalCount;

    /// <summary>The level score of a finished game; 0 when the bot had to give up.</summary>
    public int score { get; set; }

    public void Run()
    {
        using var _ = Begin();
        _eraseFlow.ReplaceBoosterItems(true, runtimeData.usedItems, null, false);
        _ai.Init(_eraseFlow);
        var round = -1;
        while (!isEnded && Tick())
        {
            if (IsReady)
            {
                // A move that led to nothing would be chosen again for ever.
                if (round == _eraseFlow.operationRound || _ai.GetMove() is not { } move || !Play(move))
                    break;
                round = _eraseFlow.operationRound;
            }
            _eraseFlow.DecreaseTime(ZEraseConfig.segConfig.SecPerSeg);
        }
        if (isEnded)
            score = runtimeData.levelScore;
    }

    private bool Play(ZBotAI.AIMove move) => move.type == ZBotAI.AIMoveType.TAP
        ? _eraseFlow.DoubleTap(move.coFrom)
        : _eraseFlow.Swap(move.coFrom, move.coTo);
}
