/*
 * Keeps the moves that do most for the goals of the level. MakeDecision gathers the COLLECTION
 * pieces, then rates each move by the sum of CellTargetScore over the cells of its patterns.
 * CellTargetScore adds bonuses for what lies in the cell to the worth of the cell for each target,
 * where AimScore rates the element in the target's own layer.
 */
namespace ZMatch3Editor;

/// <summary>Hits what the level asks for.</summary>
public sealed class ZAiTarget : ZAiDecision
{
    // Scores closer than this count as equal.
    private const float Tolerance = 0.002f;

    public override ZBotAI.AIMove[]? MakeDecision(ZAiDecisionFlow flow, ZEraseFlow bundle)
    {
        var map = bundle.eraseMap;
        var animals = new List<ZEraseElement>();
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
            {
                if (PieceAt(map, new(x, y)) is { group: ZElementGroup.COLLECTION } animal)
                    animals.Add(animal);
            }
        }
        var scores = new float[flow.moves.Count];
        var best = 0f;
        for (var i = 0; i < scores.Length; i++)
        {
            var move = flow.moves[i];
            scores[i] = OnSwappedBoard(map, move, () => Score(bundle, animals, move));
            best = Math.Max(best, scores[i]);
        }
        // As best starts at 0, a list where nothing helps is kept whole. Scores of 3, 2.999 and 2
        // keep the first two moves.
        return [.. flow.moves.Where((_, i) => best - scores[i] <= Tolerance)];
    }

    private static float Score(ZEraseFlow bundle, List<ZEraseElement> animals, ZBotAI.AIMove move)
    {
        var score = 0f;
        foreach (var msg in move.msgRsp.patterns)
        {
            foreach (var co in msg.elements)
                score += CellTargetScore(bundle, animals, msg, co);
        }
        return score;
    }

    /// <summary>How much a message to the cell helps the level's targets.</summary>
    public static float CellTargetScore(ZEraseFlow bundle, List<ZEraseElement> collections, ZEraseMsg msg, ZCoordinate co)
    {
        if (bundle.eraseMap.GetCell(co) is not { } cell || cell.MsgTarget(msg) is not { } taker)
            return 0;
        var piece = cell.GetOrEmpty(ZElementLayer.OBJECT, ZCellShape.CENTER);
        // The shell and rope bonuses count whatever the targets are, and they outweigh the single
        // digits that most cases below add.
        var score = piece.group == ZElementGroup.SHELL && piece.name != ZElementName.SHELL1 ? 540f : 0f;
        var rope = cell.Get(ZElementLayer.ROPE, ZCellShape.CENTER);
        if (rope?.group == ZElementGroup.ROPE_HEAD)
            score += rope.name == ZElementName.ROPE_HEAD1 ? 600 : 550;

        foreach (var target in bundle.runtime.goal.targets)
        {
            var aim = cell.GetOrEmpty(ZTargetHelper.GetTargetLayer(target.target), ZCellShape.CENTER);
            switch (target.target)
            {
                case ZLvTarget.JAM:
                    score += piece.group == ZElementGroup.JAM_BAG ? 5 : 0;
                    score += msg.msg == ZEraseDefine.MSG_CREATE_JAM && taker.group == ZElementGroup.EMPTY && aim.group != ZElementGroup.JAM ? 1 : 0;
                    // Leaves the loop, so targets listed after JAM add nothing and AimScore isn't
                    // asked for JAM.
                    return score;
                case ZLvTarget.COLLECTION:
                    // A point for each animal higher up in the same column: with animals at y 5
                    // and 7, a cell at y 3 gets 2 and a cell at y 6 gets 1.
                    foreach (var animal in collections)
                        score += animal.coordinate.x == co.x && animal.coordinate.y > co.y ? 1 : 0;
                    return score + (aim.group == ZElementGroup.COLLECTION_GEN ? 4 : 0);
                case ZLvTarget.SPREAD_SAND:
                    score += piece.group == ZElementGroup.SPREAD_SAND_JAR ? 4 : 0;
                    break;
                case ZLvTarget.BUBBLE:
                    // Less than the 1 that AimScore gives for a direct hit. The f matters, since 2
                    // / 3 in whole numbers is 0.
                    score += piece.group == ZElementGroup.BUBBLE_MACHINE ? 2f / 3 : 0;
                    break;
                case ZLvTarget.HONEY:
                    score += piece.group == ZElementGroup.HONEY_JAR ? 4 : 0;
                    break;
            }
            score += AimScore(target.target, aim);
        }
        return score;
    }

    private static float AimScore(ZLvTarget target, ZEraseElement aim)
    {
        // A single JEWELRY_BOX2 adds far less than Tolerance, so it can't set two moves apart,
        // while JEWELRY_BOX1 outweighs the bonuses for shells and ropes.
        if (target == ZLvTarget.JEWELRY_BOX)
            return aim.name == ZElementName.JEWELRY_BOX1 ? 11000 : aim.name == ZElementName.JEWELRY_BOX2 ? 0.00001f : 0;
        // The group is asked before the name, so a MOUSE target gives 2 just where the name
        // matches and the group doesn't.
        if (ZTargetHelper.GetGivenTarget(aim.group) == target)
            return 1;
        return ZTargetHelper.GetTarget(aim.name) != target ? 0 : target == ZLvTarget.MOUSE ? 2 : 1;
    }
}
