using ZMatch3Editor;

namespace Orvane.Game.Tests;

/// <summary>
/// A page played with random moves, taps and boosters to its very end, often with skills and a bought continue, and with a
/// look at the whole board after each chain.
/// </summary>
internal sealed class RandomGame(ZEraseMapData page, int seed)
    : ZHeadlessGame(page, RandomPages.Extra(page, seed), ["pre_double_bomb", "pre_line_erase", "pre_color_erase"], playsBonus: true)
{
    // A board so full of obstacles that no order of its few free pieces gives a move is lost, not broken.
    private const string HopelessBoard = "shuffleRound";

    private readonly Random _random = new(seed);
    private readonly ZBotAI _ai = new(seed % 2 == 0);
    private readonly bool _isHasty = seed % 3 == 0;
    private bool _isContinued;

    /// <summary>Plays the game of a seed and answers what went wrong, errors of the log included, or null.</summary>
    public static string? Play(int seed, out RandomGame game)
    {
        string? error = null;
        void Listen(string text, string stack, LogKind kind)
        {
            if (kind > LogKind.Warning && !text.StartsWith(HopelessBoard, StringComparison.Ordinal))
                error ??= text + "\n" + stack;
        }
        var page = RandomPages.Make(seed);
        ZEraseRandom.Seed(seed);
        SharedRandom.Seed(seed);
        Log.Written += Listen;
        game = new(page, seed);
        var fault = game.Play() ?? error;
        Log.Written -= Listen;
        return fault is null ? null : $"game {seed}, move {game.moves}: {fault}";
    }

    public int moves { get; private set; }

    /// <summary>What the board looked like whenever it waited.</summary>
    public List<int> trace { get; } = [];

    private string? Play()
    {
        using var _ = Begin();
        _eraseFlow.ReplaceBoosterItems(true, runtimeData.usedItems, null, _random.Next(2) == 0);
        _ai.Init(_eraseFlow);
        while (true)
        {
            if (isEnded)
            {
                if (Fault() is { } fault)
                    return "at the end: " + fault;
                if (!Continue())
                    return null;
            }
            if (!Tick())
                return "the chain never ends";
            if (IsReady)
            {
                if (Fault() is { } fault)
                    return fault;
                Note();
                if (!Move())
                    return "the board waits for a move, but there is none";
            }
            else if (_isHasty && _random.Next(12) == 0 && CanAct)
            {
                Hurry();
            }
            _eraseFlow.DecreaseTime(ZEraseConfig.segConfig.SecPerSeg);
        }
    }

    /// <summary>A lost level goes on once in a while, with more moves or seconds and some special pieces.</summary>
    private bool Continue()
    {
        if (isSuccess || _isContinued || _random.Next(2) == 0)
            return false;
        _isContinued = true;
        isEnded = false;
        runtimeData.AddMove(5, true);
        runtimeData.AddTime(15, true);
        runtimeData.Continue();
        _eraseFlow.Continue();
        _eraseFlow.ReplaceBoosterItems(false, ["line_r", "bomb", "square_erase"], null, _random.Next(2) == 0);
        return true;
    }

    private bool Move()
    {
        moves++;
        var co = new ZCoordinate(_random.Next(_eraseMap.width), _random.Next(_eraseMap.height));
        switch (_random.Next(20))
        {
            case 0 when _eraseFlow.Spade(co):
            case 1 when _eraseFlow.BoomSet(co):
            case 2 when _eraseFlow.LineEraseH(co):
            case 3 when _eraseFlow.LineEraseV(co):
            case 4 when _random.Next(10) == 0 && _eraseFlow.Shuffle():
                return true;
            // Also swaps that lead to nothing, and two at a time.
            case 5 when _eraseMap.IsInside(co) && _eraseFlow.Swap(co, co + ZDirection.TOP):
                _eraseFlow.Swap(co + ZDirection.TOP, co + ZDirection.TOP + ZDirection.RIGHT);
                return true;
        }
        if (_random.Next(4) == 0 && _ai.GetMove() is { } move)
            return move.type == ZBotAI.AIMoveType.TAP ? _eraseFlow.DoubleTap(move.coFrom) : _eraseFlow.Swap(move.coFrom, move.coTo);
        return Hurry();
    }

    /// <summary>Any move that the board offers just now. Some players don't wait until it rests.</summary>
    private bool Hurry()
    {
        var hints = _eraseMap.GetAllHintMoves();
        if (hints.Count == 0)
            return false;
        var hint = hints[_random.Next(hints.Count)];
        return hint.cos.Count == 1 && hint.patternName == PatternName.NONE ? _eraseFlow.DoubleTap(hint.cos[0]) : _eraseFlow.Swap(hint.from, hint.to);
    }

    private bool CanAct => !isEnded && !runtimeData.IsLevelEnded() && !runtimeData.goal.IsTargetFinished() && !_eraseFlow.isInBonusMode
        && _eraseFlow.operatableWhileSegmentsNotEmpty;

    private void Note()
    {
        trace.Add(ticks);
        trace.Add(runtimeData.levelScore);
        trace.AddRange(Elements().Select(e => (int)e.name));
    }

    private IEnumerable<ZEraseElement> Elements()
    {
        for (var x = 0; x < _eraseMap.width; x++)
        {
            for (var y = 0; y < _eraseMap.height; y++)
            {
                for (var layer = ZElementLayer.FLAP; layer <= ZElementLayer.SAND; layer++)
                {
                    if (_eraseMap.GetElement(new(x, y), layer, ZCellShape.CENTER) is { } element)
                        yield return element;
                }
            }
        }
    }

    /// <summary>What a resting board must not show.</summary>
    private string? Fault()
    {
        for (var x = 0; x < _eraseMap.width; x++)
        {
            for (var y = 0; y < _eraseMap.height; y++)
            {
                if (_eraseMap.GetCell(x, y) is not { } cell)
                    continue;
                if (cell.BlockCount != 0 || cell.IsSwapping || cell.rocketTarget != 0)
                    return $"{cell.coordinate} is still held: {cell.BlockCount} blocks, {cell.rocketTarget} planes";
                if (cell.Get(ZElementLayer.OBJECT, ZCellShape.CENTER) is null && IsCovered(cell))
                    return $"a cover lies over the bare cell {cell.coordinate}";
            }
        }
        foreach (var e in Elements())
        {
            if (e.dropInfo.hasMove || e.GetCommonValue(ZEraseElement.CommonIntKey.FALLING) != 0)
                return $"{e} still falls";
            if (e.GetCommonValue(ZEraseElement.CommonIntKey.MATCHING) != 0 || e.GetCommonValue(ZEraseElement.CommonIntKey.OPERATED) != 0)
                return $"{e} is still held";
            if (Array.Exists(e.GetCoordinates(), co => _eraseMap.GetElement(co, e.layer, e.shape) != e))
                return $"{e} does not stand where it says";
        }
        return ZPatternUtil.FindErasePatterns(_eraseMap, null) is { Count: > 0 } left ? $"a {left[0].name} at {left[0].elements[0]} was left" : null;
    }

    // Jelly, vines and bubbles come and go with their piece.
    private static bool IsCovered(ZEraseCell cell) => cell.Get(ZElementLayer.BUBBLE, ZCellShape.CENTER) is not null
        || cell.Get(ZElementLayer.CIRRUS, ZCellShape.CENTER) is not null || cell.Get(ZElementLayer.JELLY, ZCellShape.CENTER) is { group: ZElementGroup.JELLY };
}
