/*
 * Picks moves by what they do with special pieces: fire two together, bring two of a column next
 * to each other, or make new ones. Each decision returns the moves to keep, and
 * ZAiDecisionFlow.Narrow takes null or an empty array as no preference. The last decision differs,
 * as it runs a chain of its own on the same flow and so changes flow.moves itself.
 */
namespace ZMatch3Editor;

/// <summary>Fires two special pieces together, the pair that hits most.</summary>
public sealed class ZAiSpecialSwap : ZAiDecision
{
    public override ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle)
    {
        ZBotAI.AIMove? best = null;
        var bestScore = 0;
        foreach (var move in flow.moves)
        {
            // Taps leave coTo unset, so they must drop out before Score reads it. A score of 0
            // can't win, and of equal swaps the first one stays.
            if (move.type != ZBotAI.AIMoveType.SWAP || Score(bundle.eraseMap, move) is var score && score <= bestScore)
                continue;
            best = move;
            bestScore = score;
        }
        return best is null ? null : [best];
    }

    /// <summary>
    /// Reads the two groups from the board before the swap, while the patterns tell what the swap
    /// would do. Both cells must exist. A COLOR_ERASE pair with 4 patterns, 3 of them starting with
    /// "magic_turn_", scores 4 + 5 * 3 = 19.
    /// </summary>
    private static int Score(ZEraseMap map, ZBotAI.AIMove move)
    {
        var from = map.GetCell(move.coFrom)!.pieceOrEmpty.group;
        var to = map.GetCell(move.coTo)!.pieceOrEmpty.group;
        var patterns = move.msgRsp.patterns;
        var score = 0;
        if (ZEraseDefine.IsSpecialElement(from) && ZEraseDefine.IsSpecialElement(to))
        {
            score = patterns.Count;
            if (from == ZElementGroup.COLOR_ERASE || to == ZElementGroup.COLOR_ERASE)
                score += 5 * patterns.Count(m => m.msg.StartsWith("magic_turn_", StringComparison.Ordinal));
            if (from == ZElementGroup.SQUARE_ERASE || to == ZElementGroup.SQUARE_ERASE)
                score += 5 * patterns.Count(m => m.msg.StartsWith("square_line", StringComparison.Ordinal));
        }
        // A cracker fires at every cracker of a larger match.
        if (from == ZElementGroup.MATCH_BOMB || to == ZElementGroup.MATCH_BOMB)
        {
            // Replaces the score from above instead of adding to it. With 3 patterns, one of them
            // a larger match that hits 2 crackers, it gives 3 + 5 * 2 = 13.
            score = patterns.Count + 5 * patterns.Where(m => m.name is not (PatternName.NONE or PatternName.THREE))
                .Sum(m => m.elements.Count(co => map.GetCell(co)?.MsgTarget(m)?.group == ZElementGroup.MATCH_BOMB));
        }
        return score;
    }
}

/// <summary>Clears what keeps two special pieces of a column apart.</summary>
public sealed class ZAiLinkSpecial : ZAiDecision
{
    public override ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle) =>
        [.. flow.moves.Where(move => move.msgRsp.patterns.Exists(msg => canLinkSpecial(bundle.eraseMap, move, msg)))];

    /// <summary>
    /// Looks for a special piece right under a cleared cell and another one above the cleared
    /// stretch. With specials at y 2 and 6 and a move that covers 3 to 5, the cell at 3 finds the
    /// lower one, and the walk up reaches the upper one from 5.
    /// </summary>
    private static bool canLinkSpecial(ZEraseMap map, ZBotAI.AIMove move, ZEraseMsg msg)
    {
        foreach (var co in msg.elements)
        {
            var below = Below(map, co);
            var above = Above(map, co);
            if (below is null || above is null || !ZEraseDefine.IsSpecialElement(below.group))
                continue;
            if (IsLinked(move, below, above))
                return true;
            // More cells of the move may lie between the two.
            for (var row = above.coordinate + ZDirection.TOP; move.Covers(row); row += ZDirection.TOP)
            {
                if (Above(map, row) is not { } next)
                    break;
                if (IsLinked(move, below, next))
                    return true;
            }
        }
        return false;
    }

    /// <summary>
    /// Tests the group of the upper piece alone, as the caller has checked the lower one. A piece
    /// that the move itself covers doesn't count, because the move hits it.
    /// </summary>
    private static bool IsLinked(ZBotAI.AIMove move, ZEraseElement below, ZEraseElement above) =>
        ZEraseDefine.IsSpecialElement(above.group) && !move.Covers(below.coordinate) && !move.Covers(above.coordinate);

    /// <summary>
    /// Steps down at least once and goes on through air cells, so pieces with a hole between them
    /// count as neighbours.
    /// </summary>
    private static ZEraseElement? Below(ZEraseMap map, ZCoordinate co)
    {
        do
            co += ZDirection.BOTTOM;
        while (map.IsAirCell(co));
        return PieceAt(map, co);
    }

    private static ZEraseElement? Above(ZEraseMap map, ZCoordinate co) => PieceAt(map, map.GetTopCoordinate(co, out _));
}

/// <summary>Makes special pieces, the strongest first.</summary>
public sealed class ZAiMergeSpecial : ZAiDecision
{
    // By PatternName.
    private static readonly int[] patternScore = [0, 6, 2, 2, 4, 4, 4, 2, 0];

    /// <summary>
    /// The value of the name is the index, so a new PatternName needs its entry in patternScore at
    /// the same place, or the lookup fails or reads a wrong score. Patterns add up: names with the
    /// values 1 and 2 give 6 + 2 = 8. Taps score 0.
    /// </summary>
    public override ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle) =>
        Best(flow.moves, 1, move => move.type == ZBotAI.AIMoveType.SWAP ? move.msgRsp.patterns.Sum(msg => patternScore[(int)msg.name]) : 0);
}

/// <summary>Matches five in a line.</summary>
public sealed class ZAiMergeColorErase : ZAiDecision
{
    public override ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle) => [.. flow.moves.Where(
        move => move.type == ZBotAI.AIMoveType.SWAP && move.msgRsp.patterns.Exists(msg => msg.name == PatternName.FIVE_ONE_LINE))];
}

/// <summary>Builds up while there is time, and goes for the targets at the end.</summary>
public sealed class ZAIMergeOrTarget : ZAiDecision
{
    /// <summary>
    /// GetMoveOrTimeProcess at or below this value picks the late order.
    /// </summary>
    private const float LateInGame = 0.3f;

    private static readonly AiDecisionType[] early =
        [AiDecisionType.MERGE_COLOR_ERASE, AiDecisionType.LINK_SPECIAL, AiDecisionType.MERGE_SPECIAL, AiDecisionType.TARGET];
    /// <summary>
    /// The same four decisions as in early, with TARGET moved to the front: whatever comes first
    /// narrows the list for the rest.
    /// </summary>
    private static readonly AiDecisionType[] late =
        [AiDecisionType.TARGET, AiDecisionType.MERGE_COLOR_ERASE, AiDecisionType.LINK_SPECIAL, AiDecisionType.MERGE_SPECIAL];

    public override ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle)
    {
        // The inner chain writes its result into flow.moves. The copy returned below hands the
        // same moves to the outer chain, which stops too if one is left.
        flow.Narrow(bundle.runtime.GetMoveOrTimeProcess() <= LateInGame ? late : early);
        return [.. flow.moves];
    }
}
