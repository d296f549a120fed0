namespace ZMatch3Editor;

/// <summary>
/// One game in which nobody does anything but follow the hand of a tutorial: tells whether each move can be made, and what
/// it leads to. It counts as the level being played until it is disposed.
/// </summary>
public sealed class LessonTrial : ZHeadlessGame, IDisposable
{
    private readonly IDisposable _place;
    private readonly HashSet<(ZEraseElement, ZElementName, int)> _obstacles;

    /// <summary>A step on the board, as its template writes it.</summary>
    /// <param name="Hand">The cell that the hand points at.</param>
    /// <param name="Lit">The cells that stay bright.</param>
    /// <param name="Booster">What the step before has armed; empty when it was nothing.</param>
    public sealed record Move(HandAnim Gesture, ZCoordinate Hand, IReadOnlySet<ZCoordinate> Lit, string Booster)
    {
        /// <summary>Where a drag leads.</summary>
        public ZCoordinate Target => Hand + (Gesture switch
        {
            HandAnim.MoveLeft => ZDirection.LEFT,
            HandAnim.MoveRight => ZDirection.RIGHT,
            HandAnim.MoveUp => ZDirection.TOP,
            HandAnim.MoveDown => ZDirection.BOTTOM,
            _ => ZDirection.NONE,
        });
    }

    /// <param name="page">The board of the lesson.</param>
    /// <param name="level">The level of the player, who meets it for the first time.</param>
    /// <param name="isMeterCharged">The lesson is about the paper plane: the next match starts it.</param>
    public LessonTrial(ZEraseMapData page, int level, bool isMeterCharged) : base(page, new(page, level), null)
    {
        _place = Begin();
        Rest();
        _obstacles = Obstacles();
        if (isMeterCharged)
            runtimeData.IncreasePower(runtimeData.fullPower - 1);
    }

    /// <summary>Matches that followed the last move by themselves.</summary>
    public int followers { get; private set; }

    /// <summary>The moves were worth it: something that the level asks for was gained, or an obstacle was hit.</summary>
    public bool hasPaidOff => runtimeData.levelScore > 0 || runtimeData.goal.targets[0].current > 0 || !_obstacles.SetEquals(Obstacles());

    /// <summary>Makes the move and waits until the board has come to rest. Answers what is wrong with it, if anything is.</summary>
    public string? Make(Move move)
    {
        if (DarkMatch(move) is { Length: > 0 } dark)
            return $"the match takes {dark} as well, where it is dark";
        var round = _eraseFlow.operationRound;
        var accepted = Act(move);
        Rest();
        return accepted && (move.Booster != "" || _eraseFlow.operationRound > round) ? null : $"{move.Gesture} at {move.Hand} leads to nothing";
    }

    public void Dispose() => _place.Dispose();

    private bool Act(Move move) => move switch
    {
        { Booster: var booster } when booster.StartsWith("in", StringComparison.Ordinal) => _eraseFlow.UseBooster(booster, move.Hand),
        { Gesture: HandAnim.DoubleTap } => _eraseFlow.DoubleTap(move.Hand),
        _ => _eraseMap.CanSwap(move.Hand, move.Target) && _eraseFlow.Swap(move.Hand, move.Target),
    };

    /// <summary>The cells that the drag matches though the player isn't shown them.</summary>
    private string DarkMatch(Move move)
    {
        if (move.Target == move.Hand || !_eraseMap.CanSwap(move.Hand, move.Target))
            return "";
        _eraseMap.SwapElement(move.Hand, move.Target);
        var pair = new[] { PieceAt(move.Hand), PieceAt(move.Target) };
        var cells = ZPatternUtil.FindErasePatterns(_eraseMap, pair).SelectMany(match => match.elements).Distinct().Where(cell => !move.Lit.Contains(cell)).ToList();
        _eraseMap.SwapElement(move.Hand, move.Target);
        return string.Join(" ", cells);
    }

    private HashSet<(ZEraseElement, ZElementName, int)> Obstacles()
    {
        var found = new HashSet<(ZEraseElement, ZElementName, int)>();
        foreach (var cell in _eraseMap.cells)
        {
            for (var layer = ZElementLayer.FLAP; cell is not null && layer <= ZElementLayer.SAND; layer++)
            {
                if (cell.Get(layer, ZCellShape.CENTER) is { } element && element.name is not (>= ZElementName.NORMAL_A and <= ZElementName.SQUARE_ERASE))
                    found.Add((element, element.name, element.GetCommonValue(ZEraseElement.CommonIntKey.LEVEL)));
            }
        }
        return found;
    }

    private ZEraseElement PieceAt(ZCoordinate cell) => _eraseMap.GetCell(cell)!.pieceOrEmpty;

    private void Rest()
    {
        followers = 0;
        do
            followers = Math.Max(followers, _eraseFlow.autoEraseRound);
        while (Tick() && !isEnded && !IsReady);
    }
}
