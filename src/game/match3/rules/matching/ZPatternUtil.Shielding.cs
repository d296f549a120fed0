/*
 * Tells whether blocking cells shield a board cell from an explosion: along a shared row or column
 * it walks the cells between, otherwise it tests the shield table for that distance.
 */
namespace ZMatch3;

public static partial class ZPatternUtil
{
    /// <summary>Cells that block explosions stand between the centre and the other cell. A cell never shields itself.</summary>
    public static bool isExploreBlocked(ZCoordinate center, ZCoordinate checkPoint, ZEraseMapBase map)
    {
        var dx = checkPoint.x - center.x;
        var dy = checkPoint.y - center.y;
        if (dx == 0 || dy == 0)
        {
            var direction = ZCoordinate.MakeDirection(center, checkPoint);
            for (var co = center; co != checkPoint;)
            {
                // Stepping before the test leaves the centre out, so a blocking centre shields
                // nothing.
                co += direction;
                if (Blocks(map, co))
                    return co != checkPoint;
            }
            return false;
        }

        // For dx = -1, dy = 2 the 2 by 3 rule applies, and its offset (1, 1) is mirrored to (-1,
        // 1).
        foreach (var rule in _explorePatterns)
            if (rule.x == Math.Abs(dx) + 1 && rule.y == Math.Abs(dy) + 1)
                return IsShielded(rule, center, Math.Sign(dx), Math.Sign(dy), map);
        // Distances without a rule, such as 3 by 2, count as unshielded.
        return false;
    }

    private static bool IsShielded(ExploreBlockSet rule, ZCoordinate center, int signX, int signY, ZEraseMapBase map)
    {
        for (var row = 0; row < rule.template.GetLength(0); row++)
        {
            var complete = true;
            for (var i = 0; i < rule.template.GetLength(1) && complete; i++)
            {
                var offset = rule.template[row, i];
                complete = offset == ZCoordinate.zero || Blocks(map, center + new ZCoordinate(offset.x * signX, offset.y * signY));
            }
            // One complete row is enough.
            if (complete)
                return true;
        }
        return false;
    }

    private static bool Blocks(ZEraseMapBase map, ZCoordinate co) => map.GetCell(co) is { exploreBlock: true };
}
