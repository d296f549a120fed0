/*
 * Turns one cell and one goal of the level into a number that says how much a plane's hit there is
 * worth, or null when it is worth nothing for that goal. Each goal has a rule that finds the
 * element to rate, takes a base from the level table and mostly passes it to Rate. Rate asks
 * RocketTaker who really receives the hit, halves the base if that is another element, and adds
 * the extra. Jam and animals build their scores themselves, the latter by walking up the board and
 * counting. The rules only read the map and the runtime data, so the scores hold until the board
 * changes.
 */
namespace ZMatch3;

/// <summary>What a plane's hit is worth to each kind of target.</summary>
public static partial class ZMapPickUtil
{
    /// <summary>By the level of the element: what is nearly gone comes first.</summary>
    private static readonly int[] ROCKET_Level_SCORES = [40000, 18000, 8000, 3000, 1000];

    /// <summary>
    /// Small beside the level scores, so between two rated elements they only settle equal bases:
    /// 18000 + 400 still stays below a halved 40000, and 1000 + 400 below a halved 3000.
    /// </summary>
    private static readonly int[] ROCKET_EXTRA_SCORES = [400, 300, 200, 100, -10];

    /// <summary>Share of the score when the plane hits something above the element first.</summary>
    private const float TARGET_NOT_ERASED = 0.5f;

    /// <summary>
    /// Added for each animal above a den, not once for the den.
    /// </summary>
    private const int COLLECTION_GEN_SCORE = 100;
    /// <summary>
    /// Taken off for each animal that has to come through a worm hole, so a direct column wins:
    /// 39950 against 40000.
    /// </summary>
    private const int HOLE_TO_COLLECTION = -50;

    /// <summary>Shells only matter while more than this share of the moves is left.</summary>
    private const float ShellProgress = 0.3f;

    /// <param name="erased">The plane hits the rated element itself.</param>
    public readonly record struct RocketTargetScore(int score, bool erased);

    public static RocketTargetScore? GetRocketScoreForJam(ZEraseRuntimeData runtime, ZEraseCell cell, bool hasJam)
    {
        // A bag counts even when the planes bring no jam. Its level is the index as it stands,
        // while most other rules subtract one: level 1 gives 18000 here, not 40000.
        if (cell.piece is { group: ZElementGroup.JAM_BAG } bag)
            return Rate(cell, bag, LevelScore(bag.level));
        // An ordinary cell is only worth a hit if the plane carries jam and the cell has none yet.
        if (!hasJam || cell.hasJam)
            return null;
        // Asks who would receive new jam; EMPTY means that nothing is in the way.
        var free = cell.MsgTarget(ZEraseDefine.MSG_CREATE_JAM, 0)?.name == ZElementName.EMPTY;
        // The half for a covered cell is taken here, without Rate, so a blocked cell gives 20000
        // and still counts as a hit.
        return new(free ? ROCKET_Level_SCORES[0] : (int)(ROCKET_Level_SCORES[0] * TARGET_NOT_ERASED), true);
    }

    public static RocketTargetScore? GetRocketScoreForBubble(ZEraseRuntimeData runtime, ZEraseCell cell)
    {
        // Under wood, or without a piece, the cell has no value for this goal.
        if (HasWood(cell) || cell.piece is not { } piece)
            return null;
        // The piece inside is rated, not its bubble: if the bubble takes the hit, the base drops
        // from 40000 to 20000.
        if (cell.Get(ZElementLayer.BUBBLE, ZCellShape.CENTER) is { group: ZElementGroup.BUBBLE } bubble)
            return Rate(cell, piece, ROCKET_Level_SCORES[0], GetTargetExtraScore(runtime, bubble));
        return piece.group == ZElementGroup.BUBBLE_MACHINE ? Rate(cell, piece, ROCKET_Level_SCORES[1]) : null;
    }

    public static RocketTargetScore? GetRocketScoreForJewelryBox(ZEraseRuntimeData runtime, ZEraseCell cell)
    {
        if (HasWood(cell) || cell.piece is not { } piece)
            return null;
        // An open box gives 40000 + 400, a closed one 8000 - 10. Other pieces start from 0, so a
        // normal piece ends at -10 and Rate turns it into null.
        var score = piece.name switch
        {
            ZElementName.JEWELRY_BOX1 => ROCKET_Level_SCORES[0],
            ZElementName.JEWELRY_BOX2 => ROCKET_Level_SCORES[2],
            _ => 0,
        };
        return Rate(cell, piece, score, GetTargetExtraScore(runtime, piece));
    }

    public static RocketTargetScore? GetRocketScoreForRopeHead(ZEraseRuntimeData runtime, ZEraseCell cell) =>
        cell.Get(ZElementLayer.ROPE, ZCellShape.CENTER) is { group: ZElementGroup.ROPE_HEAD } head
            ? Rate(cell, head, ROCKET_Level_SCORES[0], GetTargetExtraScore(runtime, head))
            : null;

    /// <summary>
    /// Wood needs this rule because GetSimpleRocketScore refuses every cell that has wood. The name
    /// is checked as well as the layer, since one layer can hold elements of other goals.
    /// </summary>
    public static RocketTargetScore? GetRocketScoreForCirrusWood(ZEraseRuntimeData runtime, ZLvTarget t, ZEraseCell cell) =>
        cell.Get(ZTargetHelper.GetTargetLayer(t), ZCellShape.CENTER) is { } e && ZTargetHelper.GetTarget(e.name) == t
            ? Rate(cell, e, LevelScore(e.level - 1), GetTargetExtraScore(runtime, e))
            : null;

    /// <summary>
    /// The extra goes by what receives the hit, not by the shell, so a covered shell gets the bonus
    /// or malus of its cover.
    /// </summary>
    public static RocketTargetScore? GetRocketScoreForShell(ZEraseRuntimeData runtime, ZEraseCell cell) =>
        cell.piece is { group: ZElementGroup.SHELL } shell && runtime.GetMoveOrTimeProcess() > ShellProgress
            ? Rate(cell, shell, ROCKET_Level_SCORES[0], GetTargetExtraScore(runtime, RocketTaker(cell)))
            : null;

    /// <summary>Every target without a rule of its own.</summary>
    public static RocketTargetScore? GetSimpleRocketScore(ZEraseRuntimeData runtime, ZLvTarget t, ZEraseCell cell)
    {
        if (HasWood(cell))
            return null;
        // A container comes before the goods on the goal's own layer and scores as if nearly gone,
        // whatever its level. A mouse hole only counts while its state is MOUSE; in any other
        // state the cell gives null at once.
        if (Container(t, cell.piece) is { } container)
            return container is ZEraseMouseHoleElement { holeState: not ZEraseMouseHoleElement.HoleState.MOUSE }
                ? null
                : Rate(cell, container, ROCKET_Level_SCORES[0], GetTargetExtraScore(runtime, container));
        if (cell.Get(ZTargetHelper.GetTargetLayer(t), ZCellShape.CENTER) is not { } e || ZTargetHelper.GetTarget(e.name) != t)
            return null;

        // For a diamond the base comes from the ice above it but the extra from the diamond. Ice
        // of level 2 gives 18000, and a diamond without ice gives null.
        var extra = GetTargetExtraScore(runtime, e);
        return t switch
        {
            ZLvTarget.SAND or ZLvTarget.SPREAD_SAND => Rate(IsFloorHit(cell, e), LevelScore(e.level - 1), extra),
            ZLvTarget.DIAMOND => cell.Get(ZElementLayer.ICE, ZCellShape.CENTER) is { } ice ? Rate(cell, ice, LevelScore(ice.level - 1), extra) : null,
            _ => Rate(cell, e, LevelScore(e.level - 1), extra),
        };
    }

    /// <summary>What holds the goods of a target: a jar, a nest, a cake or a gopher hole.</summary>
    private static ZEraseElement? Container(ZLvTarget t, ZEraseElement? piece) => (t, piece?.group) switch
    {
        (ZLvTarget.SPREAD_SAND, ZElementGroup.SPREAD_SAND_JAR) or (ZLvTarget.HONEY, ZElementGroup.HONEY_JAR)
            or (ZLvTarget.PLANT, ZElementGroup.DISH) or (ZLvTarget.TOWEL, ZElementGroup.RAINBOW_CAKE)
            or (ZLvTarget.MOUSE, ZElementGroup.MOUSE_HOLE) => piece,
        _ => null,
    };

    /// <summary>The floor is hit when nothing stands on it, or when what stands there passes the hit on.</summary>
    private static bool IsFloorHit(ZEraseCell cell, ZEraseElement floor)
    {
        // Compared with the plain test in Rate, this keeps sand at its full score when the piece
        // on it hands the hit down.
        var taker = RocketTaker(cell);
        return taker is null || taker == floor
            || (taker.pass_same_level_msg && cell.MsgTarget(ZEraseDefine.MSG_OTHER_LEVEL_NOTIFY, 0) == floor);
    }

    /// <summary>Animals come down when a piece below them goes: the cell counts those that would.</summary>
    public static RocketTargetScore? GetRocketScoreForCollection(ZEraseMap eraseMap, ZEraseCell cell)
    {
        // A den is worth its own level score even if nothing above it would move.
        var piece = cell.piece;
        var score = piece?.group == ZElementGroup.COLLECTION_GEN ? LevelScore(piece.level) : 0;
        if (AnimalScore(cell, piece) is not (> 0 and var each))
            return score > 0 ? new(score, true) : null;

        // Animals add up: two straight above a normal piece make 80000, more than any single
        // element can reach.
        score += CountAnimalsAbove(eraseMap, cell.coordinate, each);
        // Below a hole pieces slide in from the upper left and right.
        var above = eraseMap.GetTopCoordinate(cell.coordinate, out _);
        if (score == 0 && !eraseMap.IsInside(above)
            && (IsAnimal(eraseMap, above + ZDirection.LEFT) || IsAnimal(eraseMap, above + ZDirection.RIGHT)))
            score = each / 2;
        // A last resort for an animal that already stands on a collect point. It still needs a
        // positive AnimalScore, for instance from an obstacle that takes the hit and keeps the
        // cell from dropping.
        if (score == 0 && eraseMap.collectPoints.Contains(cell.coordinate) && IsAnimal(eraseMap, cell.coordinate))
            score = ROCKET_Level_SCORES[0];
        return score > 0 ? new(score, true) : null;
    }

    /// <summary>What each animal above is worth when the plane hits here; 0 when the hit moves nothing.</summary>
    private static int AnimalScore(ZEraseCell cell, ZEraseElement? piece)
    {
        if (RocketTaker(cell) is not { name: not ZElementName.EMPTY } taker)
            return 0;
        if (taker.group == ZElementGroup.NORMAL || (taker.group == ZElementGroup.BUBBLE && piece?.group == ZElementGroup.NORMAL))
            return ROCKET_Level_SCORES[0];
        // The 2 puts a locked cell just before a plain piece with as many animals above. This test
        // precedes the one for dens, so a den that passes it gets 40002, not 40100.
        if (ZEraseDefine.IsObstacleElement(taker.group) && !(cell.canDrop && cell.canSwap))
            return ROCKET_Level_SCORES[0] + 2;
        return piece?.group == ZElementGroup.COLLECTION_GEN ? ROCKET_Level_SCORES[0] + COLLECTION_GEN_SCORE : 0;
    }

    private static int CountAnimalsAbove(ZEraseMap map, ZCoordinate co, int each)
    {
        // The walk moves up before it looks, so the starting cell itself is not counted. Once it
        // has gone through a worm hole, the flag stays set for all animals further up.
        var score = 0;
        var throughHole = false;
        // No way up is longer than the board, unless its worm holes go round in a circle.
        for (var steps = map.width * map.height; steps > 0 && map.IsInBox(co); steps--)
        {
            // The worm hole is tested before the generating position and before the ordinary step,
            // because pieces arrive from its entrance and not from the cell above.
            if (map.GetHoleHead(co, out var entrance))
            {
                co = entrance;
                throughHole = true;
            }
            else if (map.IsGenPosition(co))
            {
                break;
            }
            else
            {
                co = map.GetTopCoordinate(co, out _);
            }

            if (map.GetCell(co) is { } cell)
            {
                // Checked before the piece is counted: an animal that can't drop doesn't come
                // down, and it holds back all above it.
                if (!cell.canDrop)
                    break;
                if (cell.piece?.group == ZElementGroup.COLLECTION)
                    score += throughHole ? each + HOLE_TO_COLLECTION : each;
            }
            else if (!map.IsAirCell(co))
            {
                break;
            }
        }
        return score;
    }

    private static bool IsAnimal(ZEraseMap map, ZCoordinate co) =>
        map.GetPiece(co)?.group == ZElementGroup.COLLECTION;

    /// <summary>A bonus or malus by the kind of the element.</summary>
    public static int GetTargetExtraScore(ZEraseRuntimeData runtime, ZEraseElement? e) => e?.name switch
    {
        >= ZElementName.NORMAL_A and <= ZElementName.NORMAL_F or ZElementName.MOUSE_HOLE or ZElementName.BREAD_MACHINE
            or ZElementName.JEWELRY_BOX2 => ROCKET_EXTRA_SCORES[4],
        ZElementName.JEWELRY_BOX1 => ROCKET_EXTRA_SCORES[0],
        ZElementName.ROPE_HEAD1 => ROCKET_EXTRA_SCORES[1],
        ZElementName.ROPE_HEAD2 => ROCKET_EXTRA_SCORES[2],
        ZElementName.SHELL2 or ZElementName.SHELL3 when runtime.GetMoveOrTimeProcess() > ShellProgress => ROCKET_EXTRA_SCORES[3],
        _ => 0,
    };

    private static bool HasWood(ZEraseCell cell) => cell.Get(ZElementLayer.WOOD, ZCellShape.CENTER) is not null;
    private static ZEraseElement? RocketTaker(ZEraseCell cell) => cell.MsgTarget(ZEraseDefine.MSG_ROCKET_ERASE, 0);
    /// <summary>
    /// The clamp lets callers pass level - 1 unchecked: -1 reads 40000, and anything past the table
    /// reads 1000.
    /// </summary>
    private static int LevelScore(int index) => ROCKET_Level_SCORES[Math.Clamp(index, 0, ROCKET_Level_SCORES.Length - 1)];

    private static RocketTargetScore? Rate(ZEraseCell cell, ZEraseElement e, int score, int extra = 0) => Rate(RocketTaker(cell) == e, score, extra);

    private static RocketTargetScore? Rate(bool hit, int score, int extra)
    {
        // The extra is added after halving and so keeps its full size: 8000 with -10 gives 7990 on
        // a hit and 3990 otherwise.
        var sum = (hit ? score : (int)(score * TARGET_NOT_ERASED)) + extra;
        return sum > 0 ? new(sum, hit) : null;
    }
}
