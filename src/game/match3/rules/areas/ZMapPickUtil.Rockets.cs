/*
 * Chooses the cells that planes fly to. GetRocketTarget walks the board, has GetRocketScore rate
 * each cell that may be hit, sorts the positive ones, shuffles those that share the top score and
 * hands out the first few. GetRocketScore takes the best result of the rules for shells and for
 * the level's goals, and falls back to small fixed ranks when none applies. Both working lists
 * belong to the current thread and are refilled by each call.
 */
using System.Runtime.InteropServices;

namespace ZMatch3;

/// <summary>Where planes land: where a hit helps the goals of the level most.</summary>
public static partial class ZMapPickUtil
{
    /// <summary>
    /// These ranks order cells that help no goal. A rank of 0 drops the cell, because
    /// GetRocketTarget only keeps scores above 0.
    /// </summary>
    private const int ROCKET_EXT_BOOSTER = 0;
    private const int ROCKET_EXT_NORMAL = 1;
    private const int ROCKET_EXT_OBSTACLE = 2;
    private const int ROCKET_EXT_OBSTACLE_WOOD = 3;
    private const int TARGET_ERASED_SPECIAL = -100;

    internal readonly record struct Candidate(ZCoordinate co, int score, int order);

    private static List<Candidate> _candidates => ZRulesPerThread.Current.rocketCandidates;
    private static List<ZCoordinate> _rocketTargets => ZRulesPerThread.Current.rocketTargets;
    /// <summary>
    /// List.Sort doesn't keep equal items in place, so the order of discovery settles ties and the
    /// same board gives the same list before the shuffle.
    /// </summary>
    private static readonly Comparison<Candidate> _bestFirst = (a, b) => a.score != b.score ? b.score.CompareTo(a.score) : a.order.CompareTo(b.order);

    /// <summary>The best cells, at most <paramref name="cellNum"/>; chance decides among the very best. Lent until the next call.</summary>
    /// <param name="hasJam">The planes bring jam.</param>
    public static ReadOnlySpan<ZCoordinate> GetRocketTarget(ZEraseRuntimeData runtime, ZEraseMap eraseMap, bool hasJam, int cellNum, HashSet<ZCoordinate>? ignore)
    {
        _candidates.Clear();
        for (var y = 0; y < eraseMap.height; y++)
        {
            for (var x = 0; x < eraseMap.width; x++)
            {
                var co = new ZCoordinate(x, y);
                if (eraseMap.GetCell(co) is not { } cell || ignore?.Contains(co) == true
                    || cell.GetTopElement(ZElementLayer.SAND) is null or { group: ZElementGroup.FLAP } or { name: ZElementName.ROPE_BODY or ZElementName.SHELL1 })
                    continue;
                // A piece of several cells is a candidate only at its own coordinate; otherwise a
                // two by two piece could draw four planes.
                if (cell.piece is { } piece && (piece.width > 1 || piece.height > 1) && piece.coordinate != co)
                    continue;
                var score = GetRocketScore(runtime, eraseMap, co, hasJam);
                if (score > 0)
                    _candidates.Add(new(co, score, _candidates.Count));
            }
        }
        _candidates.Sort(_bestFirst);

        var best = 0;
        // With 40000, 40000 and 18000 this stops at 2, so only the first two are shuffled. Later
        // ties keep board order, and an empty list leaves 0.
        while (best < _candidates.Count && _candidates[best].score == _candidates[0].score)
            best++;
        ZEraseRandom.ArrayShuffle(CollectionsMarshal.AsSpan(_candidates)[..best]);

        _rocketTargets.Clear();
        for (var i = 0; i < _candidates.Count && i < cellNum; i++)
            _rocketTargets.Add(_candidates[i].co);
        // The span looks straight into the shared list, so a caller that needs the cells after
        // another call has to copy them.
        return CollectionsMarshal.AsSpan(_rocketTargets);
    }

    /// <summary>How much a hit in the cell helps; 0 when no plane should go there.</summary>
    public static int GetRocketScore(ZEraseRuntimeData runtime, ZEraseMap eraseMap, ZCoordinate co, bool hasJam)
    {
        // A blocked cell is out unless a mouse hole is on top, and a weight of 0 or less shuts a
        // cell out altogether.
        if (eraseMap.GetAutoSelectWeight(co.x, co.y) <= 0 || eraseMap.GetCell(co) is not { } cell
            || cell.GetTopElement(ZElementLayer.SAND) is not { } top || top.isHeld
            || (cell.IsBlocked && top.name != ZElementName.MOUSE_HOLE))
            return 0;

        // Shells are rated whether or not the level has a goal for them.
        var score = GetRocketScoreForShell(runtime, cell)?.score ?? 0;
        foreach (var target in runtime.goal.targets)
        {
            var rated = target.target switch
            {
                ZLvTarget.JAM => GetRocketScoreForJam(runtime, cell, hasJam),
                ZLvTarget.COLLECTION => GetRocketScoreForCollection(eraseMap, cell),
                ZLvTarget.BUBBLE => GetRocketScoreForBubble(runtime, cell),
                ZLvTarget.JEWELRY_BOX => GetRocketScoreForJewelryBox(runtime, cell),
                ZLvTarget.ROPE_HEAD => GetRocketScoreForRopeHead(runtime, cell),
                ZLvTarget.WOOD => GetRocketScoreForCirrusWood(runtime, ZLvTarget.WOOD, cell),
                _ => GetSimpleRocketScore(runtime, target.target, cell),
            };
            // The highest score wins, not the sum, so serving two goals gives no advantage over
            // the better one.
            score = Math.Max(score, rated?.score ?? 0);
        }

        if (cell.GetTopElementExceptBubble(ZElementLayer.SAND) is not { } e)
            return score;
        // A special piece never keeps its goal score: it gets 1000 - 100 = 900 if the hit helps a
        // goal, else 0, so that planes prefer nearly all other useful cells.
        if (ZEraseDefine.IsSpecialElement(e.group))
            return score > 0 ? ROCKET_Level_SCORES[4] + TARGET_ERASED_SPECIAL : ROCKET_EXT_BOOSTER;
        return score > 0 ? score : FallbackScore(e);
    }

    /// <summary>Nothing here helps a goal: obstacles before pieces.</summary>
    private static int FallbackScore(ZEraseElement e)
    {
        // Must come before the obstacle test, which would give these groups 2 or nothing instead
        // of 3.
        if (e.group is ZElementGroup.WOOD or ZElementGroup.COLOR_BOX)
            return ROCKET_EXT_OBSTACLE_WOOD;
        if (!ZEraseDefine.IsObstacleElement(e.group))
            return e.group == ZElementGroup.NORMAL ? ROCKET_EXT_NORMAL : 0;
        return e.name == ZElementName.SHELL1 ? 0 : ROCKET_EXT_OBSTACLE;
    }
}
