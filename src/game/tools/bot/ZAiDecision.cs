namespace ZMatch3Editor;

/// <summary>One rule by which the bot prefers moves. Decisions keep nothing between calls and are shared by all bots.</summary>
public abstract class ZAiDecision
{
    public enum AiDecisionType
    {
        NULL,

        /// <summary>Two special pieces swapped together.</summary>
        SPECIAL_SWAP,

        /// <summary>Moves after which special pieces lie beside each other.</summary>
        LINK_SPECIAL,

        /// <summary>Matches that leave a special piece.</summary>
        MERGE_SPECIAL,
        TARGET,
        MERGE_OR_TARGET,
        OBSTACLE,
        FALL_BACK,

        /// <summary>Five in a line.</summary>
        MERGE_COLOR_ERASE,
    }

    private static readonly Dictionary<AiDecisionType, ZAiDecision> _decisions = new()
    {
        [AiDecisionType.SPECIAL_SWAP] = new ZAiSpecialSwap(),
        [AiDecisionType.LINK_SPECIAL] = new ZAiLinkSpecial(),
        [AiDecisionType.MERGE_SPECIAL] = new ZAiMergeSpecial(),
        [AiDecisionType.TARGET] = new ZAiTarget(),
        [AiDecisionType.MERGE_OR_TARGET] = new ZAIMergeOrTarget(),
        [AiDecisionType.OBSTACLE] = new ZAiObstacle(),
        [AiDecisionType.FALL_BACK] = new ZAiFallback(),
        [AiDecisionType.MERGE_COLOR_ERASE] = new ZAiMergeColorErase(),
    };

    public static ZAiDecision GetDecision(AiDecisionType type) => _decisions[type];

    /// <summary>The moves that this decision prefers; none or empty when it has no preference.</summary>
    public abstract ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle);

    /// <summary>The moves with the highest score, in order, when that is at least <paramref name="least"/>.</summary>
    protected static ZBotAI.AIMove[] Best(List<ZBotAI.AIMove> moves, int least, Func<ZBotAI.AIMove, int> score)
    {
        var best = least;
        var kept = new List<ZBotAI.AIMove>();
        foreach (var move in moves)
        {
            var s = score(move);
            if (s < best)
                continue;
            if (s > best)
                kept.Clear();
            best = s;
            kept.Add(move);
        }
        return [.. kept];
    }

    /// <summary>Scores a move on the board as it is just after the swap.</summary>
    protected static T OnSwappedBoard<T>(ZEraseMap map, ZBotAI.AIMove move, Func<T> score)
    {
        if (move.type == ZBotAI.AIMoveType.TAP)
            return score();
        map.SwapElement(move.coFrom, move.coTo);
        var result = score();
        map.SwapElement(move.coFrom, move.coTo);
        return result;
    }

    protected static ZEraseElement? PieceAt(ZEraseMap map, ZCoordinate co) => map.GetElement(co, ZElementLayer.OBJECT, ZCellShape.CENTER);
}
