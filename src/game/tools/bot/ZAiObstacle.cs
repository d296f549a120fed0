/*
 * Rates moves by the cells that their patterns list, once for the obstacles hit and once for what
 * the move gives up. Both chains of ZBotAI end with OBSTACLE and FALL_BACK, so these see what the
 * earlier decisions left over. The two share no state and return the moves to keep.
 */
namespace ZMatch3Editor;

/// <summary>Clears what is in the way.</summary>
public sealed class ZAiObstacle : ZAiDecision
{
    public override ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle)
    {
        var map = bundle.eraseMap;
        return Best(flow.moves, 1, move => OnSwappedBoard(map, move,
            () => move.msgRsp.patterns.Sum(msg => msg.elements.Sum(co => GetScore(map, msg, co)))));
    }

    /// <summary>
    /// The element that takes the message decides, not the piece on top; a cell in two patterns
    /// adds to the sum twice.
    /// </summary>
    private static int GetScore(ZEraseMap map, ZEraseMsg msg, ZCoordinate co)
    {
        if (map.GetCell(co)?.MsgTarget(msg) is not { } target || !ZEraseDefine.IsObstacleElement(target.group))
            return 0;
        // Jelly beside an ice maker comes back unless it is hit.
        return target.group == ZElementGroup.JELLY
            && Array.Exists(ZEraseDefine.ALL_DIRS, d => PieceAt(map, co + d)?.group == ZElementGroup.ICEBERG) ? 2 : 1;
    }
}

/// <summary>Plays low, where more falls after, and saves special pieces.</summary>
public sealed class ZAiFallback : ZAiDecision
{
    /// <summary>
    /// Null for a single move or none leaves the list as it is. Scores are negated costs, so the
    /// floor has to lie far below zero.
    /// </summary>
    public override ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle) =>
        flow.moves.Count > 1 ? Best(flow.moves, int.MinValue, move => -Cost(bundle.eraseMap, move)) : null;

    /// <summary>
    /// Costs add up over the cells: a LINE_H at y 3 costs 8, a plain piece at y 7 costs 7.
    /// </summary>
    private static int Cost(ZEraseMap map, ZBotAI.AIMove move) =>
        move.msgRsp.patterns.Sum(msg => msg.elements.Sum(co => co.y + elementCost(PieceAt(map, co)?.name)));

    private static int elementCost(ZElementName? name) => name switch
    {
        ZElementName.LINE_H or ZElementName.LINE_V => 5,
        ZElementName.BOMB => 4,
        ZElementName.COLOR_ERASE => 10,
        _ => 0,
    };
}
