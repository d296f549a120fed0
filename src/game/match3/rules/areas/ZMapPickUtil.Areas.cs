namespace ZMatch3;

/// <summary>
/// Which cells an effect covers, and where the board puts something new. Nothing here changes the board.
/// Lists of cells keep the order in which the cells are found.
/// </summary>
public static partial class ZMapPickUtil
{
    // Two steps around; with the skill five by five without the corners.
    private static readonly ZCoordinate[] BOMB_OFFSETS = Offsets(
        0, 0, 0, 1, 0, -1, 1, 0, -1, 0, 0, 2, 0, -2, 2, 0, -2, 0, 1, 1, 1, -1, -1, 1, -1, -1);

    private static readonly ZCoordinate[] IMPROVED_BOMB_OFFSETS = Offsets(
        0, 0, 0, 1, 0, -1, 1, 0, -1, 0, 1, 1, 1, -1, -1, 1, -1, -1, 0, 2, 0, -2, 2, 0, -2, 0,
        1, 2, 1, -2, -1, 2, -1, -2, 2, 1, 2, -1, -2, 1, -2, -1);

    // Three steps around; with the skill everything nearer than the fourth column or row.
    private static readonly ZCoordinate[] SUPER_BOMB_OFFSETS = Offsets(
        0, 0, 0, 1, 0, -1, 1, 0, -1, 0, 0, 2, 0, -2, 2, 0, -2, 0, 0, 3, 0, -3, 3, 0, -3, 0,
        1, 1, 1, -1, -1, 1, -1, -1, 1, 2, 1, -2, -1, 2, -1, -2, 2, 1, 2, -1, -2, 1, -2, -1);

    private static readonly ZCoordinate[] IMPROVED_SUPER_BOMB_OFFSETS =
    [
        .. IMPROVED_BOMB_OFFSETS,
        .. Offsets(3, -1, 3, 0, 3, 1, -3, -1, -3, 0, -3, 1, -1, 3, 0, 3, 1, 3, -1, -3, 0, -3, 1, -3, 2, 2, 2, -2, -2, 2, -2, -2),
    ];

    private static ZCoordinate[] Offsets(params int[] xy)
    {
        var offsets = new ZCoordinate[xy.Length / 2];
        for (var i = 0; i < offsets.Length; i++)
            offsets[i] = new(xy[2 * i], xy[2 * i + 1]);
        return offsets;
    }

    public static List<ZCoordinate> Bomb(ZEraseFlow bundle, ZCoordinate co, bool isBombImprove, bool ignoreCenter) =>
        Blast(bundle.eraseMap, co, isBombImprove ? IMPROVED_BOMB_OFFSETS : BOMB_OFFSETS, ignoreCenter);

    /// <summary>Two bombs combined.</summary>
    public static List<ZCoordinate> SuperBomb(ZEraseFlow bundle, ZCoordinate co, bool isBombImproved) =>
        Blast(bundle.eraseMap, co, isBombImproved ? IMPROVED_SUPER_BOMB_OFFSETS : SUPER_BOMB_OFFSETS, false);

    private static List<ZCoordinate> Blast(ZEraseMap map, ZCoordinate co, ZCoordinate[] offsets, bool ignoreCenter)
    {
        var cells = ZCellLists.Take();
        foreach (var offset in offsets)
        {
            var c = co + offset;
            if (map.IsInside(c) && !(ignoreCenter && c == co) && !ZPatternUtil.isExploreBlocked(co, c, map))
                cells.Add(c);
        }
        return cells;
    }

    /// <summary>From a cell to the first one that stops explosions. Holes, and the edge when nothing stops it, stand as no cell.</summary>
    public static List<ZCoordinate> SameLineWithDirection(ZEraseMap map, ZCoordinate c, ZDirection dir)
    {
        var cells = ZCellLists.Take();
        for (var co = c + dir; map.IsInBox(co); co += dir)
        {
            var cell = map.GetCell(co);
            cells.Add(cell is null ? ZCoordinate.invalid : co);
            if (cell is { exploreBlock: true })
                return cells;
        }
        cells.Add(ZCoordinate.invalid);
        return cells;
    }

    /// <summary>The four lines from a cell, each up to the first cell that stops explosions.</summary>
    public static List<ZCoordinate> LineCross(ZEraseMap map, ZCoordinate c, ZCoordinate ignore)
    {
        var cells = ZCellLists.Take();
        foreach (var dir in _crossDirs)
        {
            for (var co = c + dir; map.IsInBox(co); co += dir)
            {
                if (co == ignore || map.GetCell(co) is not { } cell)
                    continue;
                cells.Add(co);
                if (cell.exploreBlock)
                    break;
            }
        }
        return cells;
    }

    private static readonly ZDirection[] _crossDirs = [ZDirection.TOP, ZDirection.BOTTOM, ZDirection.LEFT, ZDirection.RIGHT];

    /// <summary>The row of a cell has jam that can spread.</summary>
    public static bool SameLineHHasJam(ZEraseMap map, ZCoordinate c)
    {
        for (var x = 0; x < map.width; x++)
        {
            if (map.GetCell(x, c.y) is { hasJam: true, canSpreadJam: true })
                return true;
        }
        return false;
    }

    /// <summary>The column of a cell has jam that can spread.</summary>
    public static bool SameLineVHasJam(ZEraseMap map, ZCoordinate c)
    {
        for (var y = 0; y < map.height; y++)
        {
            if (map.GetCell(c.x, y) is { hasJam: true, canSpreadJam: true })
                return true;
        }
        return false;
    }

    /// <summary>Every coordinate of the board's box, holes included.</summary>
    public static List<ZCoordinate> FullScreen(ZEraseMap map)
    {
        var cells = ZCellLists.Take();
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
                cells.Add(new(x, y));
        }
        return cells;
    }

    /// <summary>A cell and its four neighbours.</summary>
    public static List<ZCoordinate> SquareArea(ZEraseMap map, ZCoordinate co, bool checkJam)
    {
        var cells = ZCellLists.Take();
        Add(co);
        foreach (var dir in ZEraseDefine.ALL_DIRS)
            Add(co + dir);
        return cells;

        void Add(ZCoordinate c)
        {
            if (map.GetCell(c) is { } cell && (!checkJam || cell.canSpreadJam))
                cells.Add(c);
        }
    }

    /// <summary>A cell and its eight neighbours.</summary>
    public static List<ZCoordinate> SquareSquareArea(ZEraseMap map, ZCoordinate center)
    {
        var cells = ZCellLists.Take();
        foreach (var dir in ZEraseDefine.ALL_DIRS_BOX)
        {
            if (map.IsInside(center + dir))
                cells.Add(center + dir);
        }
        return cells;
    }

    /// <summary>The free normal pieces of one colour.</summary>
    public static List<ZCoordinate> SameColor(ZEraseMap map, int color)
    {
        var cells = ZCellLists.Take();
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
            {
                if (FreeColor(map, x, y) == color)
                    cells.Add(new(x, y));
            }
        }
        return cells;
    }

    /// <summary>The free normal pieces of the colour that has most; the lower number when two have as many.</summary>
    public static List<ZCoordinate> MaxColor(ZEraseMap map, out int color)
    {
        Span<int> counts = stackalloc int[ZEraseDefine.colorDesc.Length + 1];
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
                counts[FreeColor(map, x, y)]++;
        }
        color = 1;
        for (var c = 2; c < counts.Length; c++)
        {
            if (counts[c] > counts[color])
                color = c;
        }
        return SameColor(map, color);
    }

    private static int FreeColor(ZEraseMap map, int x, int y) =>
        map.GetCell(x, y) is { hideObject: false } cell
        && cell.piece is { group: ZElementGroup.NORMAL } piece
        && !piece.isHeld ? piece.color : 0;
}
