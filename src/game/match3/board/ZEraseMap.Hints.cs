/*
 * Collects the moves that the board offers and picks one to show. GetAllHintMoves gathers double
 * taps, swaps that make a match and swaps of pieces that act on each other;
 * GetOneMoveInPossibleMove weighs them and chooses among the heaviest. FindMatchHint tries a swap
 * on the real board and takes it back, so the board is changed for a moment while hints are
 * gathered.
 */
namespace ZMatch3;

/// <summary>Which move to show to a player who hesitates.</summary>
public sealed partial class ZEraseMap
{
    /// <summary>Every move of the board, most of them twice: a pair of cells is seen from both sides.</summary>
    public List<HintMove> GetAllHintMoves()
    {
        var hints = new List<HintMove>();
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                if (GetCell(x, y) is not { } cell)
                    continue;
                var co = cell.coordinate;
                if (cell.MsgTarget(ZEraseDefine.MSG_DOUBLE_TAP, 0) is not null)
                    hints.Add(new() { cos = [co] });
                foreach (var direction in ZEraseDefine.ALL_DIRS)
                {
                    var neighbour = co + direction;
                    if (!CanSwap(co, neighbour))
                        continue;
                    if (FindMatchHint(co, neighbour) is { } hint)
                        hints.Add(hint);
                    // A swap that also makes a match gets a second hint here, without a pattern
                    // name, so that Weigh can rate the two effects apart.
                    if (IsSpecialSwap(co, neighbour))
                        hints.Add(new() { from = co, to = neighbour, cos = [co, neighbour] });
                }
            }
        }
        return hints;
    }

    /// <summary>
    /// Expects a pair that passed CanSwap, since both cells must exist. Returns null when the swap
    /// makes no match.
    /// </summary>
    private HintMove? FindMatchHint(ZCoordinate co, ZCoordinate neighbour)
    {
        if (!ZPatternUtil.MakesEasyPattern(this, co, neighbour))
            return null;
        var p = GetCell(co)!.pieceOrEmpty;
        var q = GetCell(neighbour)!.pieceOrEmpty;
        SwapElement(co, neighbour);
        var pattern = ZPatternUtil.FindOneErasePattern(this, [p, q]);
        // The pieces themselves are kept, not their places: once the swap is undone, each one's
        // coordinate tells where it lies before the move. Without a pattern the list is empty and
        // the undo still runs.
        var matched = Array.ConvertAll(pattern?.elements ?? [], c => GetPiece(c));
        SwapElement(co, neighbour);
        if (pattern is null)
            return null;

        // The piece that takes part in the match is the one to move. If only the neighbour's piece
        // matches, the hint runs from the neighbour to this cell.
        var isOwn = Array.IndexOf(matched, p) >= 0;
        var hint = new HintMove { patternName = pattern.name, from = isOwn ? co : neighbour, to = isOwn ? neighbour : co };
        foreach (var element in matched)
        {
            // The moved piece is listed at its destination. With matching pieces at (0,0), (1,0)
            // and (2,1), a move from (2,1) to (2,0) lists (0,0), (1,0) and (2,0).
            if (element is not null)
                hint.cos.Add(element.coordinate == hint.from ? hint.to : element.coordinate);
        }
        return hint;
    }

    /// <summary>One of the best moves: big matches first, then those that help the level's targets.</summary>
    public HintMove? GetOneMoveInPossibleMove(List<HintMove> hints, ZEraseRuntimeData? runtime)
    {
        if (hints.Count == 0)
            return null;
        // Overwrites the weights in the caller's hints, and the sort below reorders the caller's
        // list.
        foreach (var hint in hints)
            hint.weight = Weigh(hint, runtime);
        hints.Sort((a, b) => b.weight.CompareTo(a.weight));
        // Weights 5010, 5010 and 1020 give 2, the number of hints that share the top weight; -1
        // means that all are equal.
        var best = hints.FindIndex(h => h.weight < hints[0].weight);
        return hints[SharedRandom.Range(0, best < 0 ? hints.Count : best)];
    }

    public HintMove? GetHintMove(ZEraseRuntimeData? runtime) => GetOneMoveInPossibleMove(GetAllHintMoves(), runtime);

    /// <summary>
    /// The target score is at most 20, so it only decides between moves of the same kind: a THREE
    /// on a target has 1020 and still loses to any larger match with 5000.
    /// </summary>
    private int Weigh(HintMove hint, ZEraseRuntimeData? runtime)
    {
        var score = runtime is null || hint.cos.Count == 0 ? 0 : TargetScore(hint, runtime.goal);
        if (hint.patternName == PatternName.THREE)
            return score + 1000;
        if (hint.patternName != PatternName.NONE)
            return score + (hint.patternName == PatternName.FIVE_ONE_LINE ? 6000 : 5000);
        // A double tap has one cell and keeps its target score only; the lines below need two.
        if (hint.cos.Count < 2)
            return score;
        var specials = SpecialCount(hint.cos[0]) + SpecialCount(hint.cos[1]);
        return score + (specials == 2 ? 10000 : 100 * specials);
    }

    private int SpecialCount(ZCoordinate co) =>
        GetPiece(co) is { } e && ZEraseDefine.IsSpecialElement(e.name) ? 1 : 0;

    /// <summary>20 when the move covers a target of the level, 10 when one lies beside it.</summary>
    private int TargetScore(HintMove hint, ZEraseGoal goal)
    {
        // A double tap moves nothing: its place is its own cell.
        var isTap = hint.cos.Count == 1 && hint.patternName == PatternName.NONE;
        var to = isTap ? hint.cos[0] : hint.to;
        var score = 0;
        foreach (var target in goal.targets)
        {
            var layer = ZTargetHelper.GetTargetLayer(target.target);
            if (layer == ZElementLayer.NULL)
                continue;
            // The piece now at the destination will move away, so a target there is worth 10, not
            // 20.
            if (IsTargetAt(to, layer, target.target))
                score = 10;
            foreach (var co in hint.cos)
            {
                // After a swap the start cell no longer holds the moved piece, so its surroundings
                // don't count. A tap has no start cell to leave out.
                if (co == hint.from && !isTap)
                    continue;
                if (co != to && IsTargetAt(co, layer, target.target))
                    return 20;
                foreach (var direction in ZEraseDefine.ALL_DIRS)
                {
                    var beside = co + direction;
                    if (!IsTargetAt(beside, layer, target.target))
                        continue;
                    // This also finds a target on the start cell of a special swap, which is among
                    // the hint's cells but was skipped above.
                    if (beside != to && hint.cos.Contains(beside))
                        return 20;
                    score = 10;
                }
            }
        }
        return score;
    }

    /// <summary>Something that the target counts, or that gives it.</summary>
    private bool IsTargetAt(ZCoordinate co, ZElementLayer layer, ZLvTarget target)
    {
        if (GetElement(co, ZElementLayer.OBJECT, ZCellShape.CENTER) is { } piece && ZTargetHelper.GetGivenTarget(piece.group) == target)
            return true;
        var element = GetElement(co, layer, ZCellShape.CENTER);
        if (element is null || ZTargetHelper.GetTarget(element.name) != target)
            return false;
        // A mouse hole counts only while its state is MOUSE.
        return target != ZLvTarget.MOUSE || element is ZEraseMouseHoleElement { holeState: ZEraseMouseHoleElement.HoleState.MOUSE };
    }
}
