/*
 * Counts for the level editor what a map holds of a target, and how many of its cells can take a
 * piece. Of hands two targets to ZEraseDefine and walks the grid for the rest, where Worth weighs
 * an element; IsGap keeps gaps out of Cells and of the JAM count.
 */
namespace ZMatch3Editor;

/// <summary>How much of a target lies on a board.</summary>
public static class BoardCount
{
    public static int Of(ZEraseMapBase map, int width, int height, ZLvTarget target)
    {
        switch (target)
        {
            case ZLvTarget.HONEY:
                return ZEraseDefine.CountCellWithHoneyInMap(map);
            case ZLvTarget.SPREAD_SAND:
                return ZEraseDefine.CountCellWithSpreadSandInMap(map);
        }
        var count = 0;
        var layer = ZTargetHelper.GetTargetLayer(target);
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                if (map.GetCell(x, y) is not { } cell)
                    continue;
                // JAM counts what is missing: nine cells with one gap and two JAM give 6. Other
                // targets count an element just in the cell at its own coordinate, so one that
                // four cells share adds its worth once.
                var element = cell.Get(layer, ZCellShape.CENTER);
                if (target == ZLvTarget.JAM)
                    // Grass is to grow wherever there is none yet.
                    count += IsGap(cell) || element?.name == ZElementName.JAM ? 0 : 1;
                else if (element is not null && element.coordinate == cell.coordinate)
                    count += Worth(element, target);
            }
        }
        return count;
    }

    /// <summary>Cells that can hold a piece.</summary>
    public static int Cells(ZEraseMapBase map, int width, int height)
    {
        var count = 0;
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
                count += map.GetCell(x, y) is { } cell && !IsGap(cell) ? 1 : 0;
        }
        return count;
    }

    // The editor keeps gaps that pieces fall through as cells with a marker.
    private static bool IsGap(ZEraseCell cell) => cell.Get(ZElementLayer.OBJECT, ZCellShape.CENTER)?.name == ZElementName.AIR;

    /// <summary>
    /// The first arm that fits decides. Under another target a dish or GADFLY_4 falls to the last
    /// arm and gives 1 or 0.
    /// </summary>
    private static int Worth(ZEraseElement element, ZLvTarget target) => (target, element) switch
    {
        (ZLvTarget.GADFLY, { name: ZElementName.GADFLY_4 }) => 4,
        (ZLvTarget.PLANT, ZEraseDishElement dish) => dish.dishCount,
        (ZLvTarget.TOWEL, ZEraseRainbowCakeElement cake) => cake.towelCount,
        _ => ZTargetHelper.GetTarget(element.name) == target ? 1 : 0,
    };
}
