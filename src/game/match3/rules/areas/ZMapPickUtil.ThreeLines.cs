namespace ZMatch3;

/// <summary>A line and a bomb combined: three rows and three columns, the jam they spread, and where their effect ends.</summary>
public static partial class ZMapPickUtil
{
    public static List<ZCoordinate> ThreeLine(ZEraseMap map, ZCoordinate center)
    {
        var cells = ZCellLists.Take();
        for (var i = -1; i <= 1; i++)
        {
            var row = new ZCoordinate(center.x, center.y + i);
            AddRow(row, ZDirection.LEFT);
            AddRow(row, ZDirection.RIGHT);
            var column = new ZCoordinate(center.x + i, center.y);
            AddColumn(column, ZDirection.TOP);
            AddColumn(column + ZDirection.BOTTOM, ZDirection.BOTTOM);
        }
        return cells;

        // The three middle columns belong to the columns, but what blocks there stops the row as well.
        void AddRow(ZCoordinate start, ZDirection dir)
        {
            for (var co = start + dir; map.IsInBox(co); co += dir)
            {
                if (map.GetCell(co) is not { } cell)
                    continue;
                if (Math.Abs(co.x - center.x) >= 2)
                    cells.Add(co);
                if (cell.exploreBlock)
                    return;
            }
        }

        void AddColumn(ZCoordinate start, ZDirection dir)
        {
            for (var co = start; map.IsInBox(co); co += dir)
            {
                if (map.GetCell(co) is not { } cell)
                    continue;
                cells.Add(co);
                if (cell.exploreBlock && co.y != center.y)
                    return;
            }
        }
    }

    /// <summary>The cells without jam that the jam around the centre reaches along the three rows and columns.</summary>
    public static List<ZCoordinate> JamThreeLine(ZEraseMap map, ZCoordinate co)
    {
        Span<bool> box = stackalloc bool[9];
        JamThreeLineBase(map, co, box);

        var cells = ZCellLists.Take();
        for (var i = 0; i < 9; i++)
        {
            var c = BoxCell(co, i);
            if (box[i] && map.GetCell(c) is { hasJam: false })
                cells.Add(c);
        }

        Span<bool> lanes = [box[0], box[1], box[2]];
        for (var x = co.x - 2; x >= 0; x--)
            JamThreeLineH(map, x, co.y, lanes, cells);
        lanes = [box[6], box[7], box[8]];
        for (var x = co.x + 2; x < map.width; x++)
            JamThreeLineH(map, x, co.y, lanes, cells);
        lanes = [box[0], box[3], box[6]];
        for (var y = co.y - 2; y >= 0; y--)
            JamThreeLineV(map, co.x, y, lanes, cells);
        lanes = [box[2], box[5], box[8]];
        for (var y = co.y + 2; y < map.height; y++)
            JamThreeLineV(map, co.x, y, lanes, cells);
        return cells;
    }

    /// <summary>Where jam stands or arrives in the nine cells around the centre, column by column.</summary>
    private static void JamThreeLineBase(ZEraseMap map, ZCoordinate co, Span<bool> box)
    {
        for (var i = 0; i < 9; i++)
            box[i] = map.GetCell(BoxCell(co, i)) is { hasJam: true };
        for (var row = 0; row < 3; row++)
        {
            if (box[3 + row])
                box[row] = box[6 + row] = true;
        }
        for (var column = 0; column < 9; column += 3)
        {
            if (box[column + 1])
                box[column] = box[column + 2] = true;
        }
        for (var i = 0; i < 9; i++)
            box[i] &= map.GetCell(BoxCell(co, i)) is not { exploreBlock: true };
    }

    private static ZCoordinate BoxCell(ZCoordinate center, int i) => new(center.x - 1 + i / 3, center.y - 1 + i % 3);

    /// <summary>One column further along the three rows.</summary>
    private static void JamThreeLineH(ZEraseMap map, int x, int centerY, Span<bool> lanes, List<ZCoordinate> cells)
    {
        for (var i = 0; i < 3; i++)
            JamStep(map, new(x, centerY - 1 + i), ref lanes[i], cells);
    }

    /// <summary>One row further along the three columns.</summary>
    private static void JamThreeLineV(ZEraseMap map, int centerX, int y, Span<bool> lanes, List<ZCoordinate> cells)
    {
        for (var i = 0; i < 3; i++)
            JamStep(map, new(centerX - 1 + i, y), ref lanes[i], cells);
    }

    private static void JamStep(ZEraseMap map, ZCoordinate co, ref bool jam, List<ZCoordinate> cells)
    {
        if (map.GetCell(co) is not { } cell)
            return;
        if (!jam)
        {
            jam = cell is { canSpreadJam: true, hasJam: true };
            return;
        }
        if (cell.canSpreadJam)
            cells.Add(co);
        jam = !cell.exploreBlock;
    }

    /// <summary>Only holes lie between the cell and the edge of the board.</summary>
    public static bool IsEdgeByDirection(ZEraseMap map, ZCoordinate co, ZDirection dir)
    {
        for (co += dir; map.IsInBox(co); co += dir)
        {
            if (map.IsInside(co))
                return false;
        }
        return true;
    }

    /// <summary>
    /// Where the effect of three rows and columns ends: rows 0 and 1 hold the left and right ends of the rows,
    /// 2 and 3 the lower and upper ends of the columns. An end at the edge of the board lies far outside.
    /// </summary>
    public static int[,] GetThreeLineEdges(ZEraseMap map, List<ZCoordinate> coordinates, ZCoordinate co)
    {
        var edges = new int[4, 3];
        for (var i = 0; i < 3; i++)
        {
            edges[0, i] = edges[1, i] = co.x;
            edges[2, i] = edges[3, i] = co.y;
        }
        foreach (var c in coordinates)
        {
            var row = c.y - co.y + 1;
            if (row is >= 0 and < 3)
            {
                edges[0, row] = Math.Min(edges[0, row], c.x);
                edges[1, row] = Math.Max(edges[1, row], c.x);
            }
            var column = c.x - co.x + 1;
            if (column is >= 0 and < 3)
            {
                edges[2, column] = Math.Min(edges[2, column], c.y);
                edges[3, column] = Math.Max(edges[3, column], c.y);
            }
        }

        var outside = ZEraseConfig.segConfig.LINE_ERASE_EFFECT_OUT;
        for (var i = 0; i < 3; i++)
        {
            var y = co.y - 1 + i;
            if (RunsOut(map, new(edges[0, i], y), ZDirection.LEFT))
                edges[0, i] = -outside;
            if (RunsOut(map, new(edges[1, i], y), ZDirection.RIGHT))
                edges[1, i] = map.width - 1 + outside;
            var x = co.x - 1 + i;
            if (RunsOut(map, new(x, edges[2, i]), ZDirection.BOTTOM))
                edges[2, i] = -outside;
            if (RunsOut(map, new(x, edges[3, i]), ZDirection.TOP))
                edges[3, i] = map.height - 1 + outside;
        }
        return edges;
    }

    private static bool RunsOut(ZEraseMap map, ZCoordinate end, ZDirection dir) =>
        IsEdgeByDirection(map, end, dir) && map.GetCell(end) is not { exploreBlock: true };
}
