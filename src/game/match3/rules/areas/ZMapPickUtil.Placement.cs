namespace ZMatch3;

/// <summary>Where something new comes to stand.</summary>
public static partial class ZMapPickUtil
{
    private const int MaxBubbles = 4;

    private static readonly ZCoordinate[] ICEBERG_OFFSETS = Offsets(
        -1, -1, -1, 0, -1, 1, -1, 2, 0, -1, 0, 2, 1, -1, 1, 2, 2, -1, 2, 0, 2, 1, 2, 2);

    /// <summary>The cell that an animal from a den comes to; none when no piece may give way.</summary>
    public static ZCoordinate CollectionGen(ZEraseMap map, ZCoordinate center, List<ZCoordinate>? except) => PickPiece(map, center, except, true);

    /// <summary>The cell that a gift falls on; none when no piece may give way.</summary>
    public static ZCoordinate GiftBoxDrop(ZEraseMap map, ZCoordinate center, List<ZCoordinate>? except) => PickPiece(map, center, except, false);

    /// <summary>One of the free normal pieces with the highest weight, never in the bottom row.</summary>
    private static ZCoordinate PickPiece(ZEraseMap map, ZCoordinate center, List<ZCoordinate>? except, bool animal)
    {
        var best = ZCellLists.Take();
        var bestWeight = int.MinValue;
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 1; y < map.height; y++)
            {
                var co = new ZCoordinate(x, y);
                if (co == center || map.GetCell(co) is not { isFrozen: false } cell
                    || cell.GetTopElement(ZElementLayer.SAND) is not { group: ZElementGroup.NORMAL } top || top.isHeld
                    || (animal && map.collectPoints.Contains(co)) || (except is not null && except.Contains(co)))
                    continue;
                var weight = animal ? map.GetCollectionGenWeight(x, y) : map.GetGiftBoxGenWeight(x, y);
                if (weight < bestWeight)
                    continue;
                if (weight > bestWeight)
                    best.Clear();
                bestWeight = weight;
                best.Add(co);
            }
        }
        return PickOne(best);
    }

    private static ZCoordinate PickOne(List<ZCoordinate> cells)
    {
        var picked = cells.Count == 0 ? ZCoordinate.invalid : cells[ZEraseRandom.Range(0, cells.Count - 1)];
        ZCellLists.Give(cells);
        return picked;
    }

    /// <summary>The cell to coat with jelly and the ice maker that does it; none when none has a bare piece beside it.</summary>
    public static ZCoordinate[]? GenIce(ZEraseMap map, List<ZCoordinate> cos, List<ZCoordinate> except)
    {
        var cells = ZCellLists.Take();
        var makers = ZCellLists.Take();
        foreach (var maker in cos)
        {
            foreach (var offset in ICEBERG_OFFSETS)
            {
                var co = maker + offset;
                if (map.GetCell(co) is not { } cell || cell.GetTopElement(ZElementLayer.SAND) is null or { group: ZElementGroup.FLAP }
                    || cell.Get(ZElementLayer.JELLY, ZCellShape.CENTER) is not null || !cell.HasNormalElement || cell.piece is { isHeld: true }
                    || except.Contains(co))
                    continue;
                cells.Add(co);
                makers.Add(maker);
            }
        }
        ZCoordinate[]? picked = null;
        if (cells.Count > 0)
        {
            var i = ZEraseRandom.Range(0, cells.Count - 1);
            picked = [cells[i], makers[i]];
        }
        ZCellLists.Give(cells);
        ZCellLists.Give(makers);
        return picked;
    }

    /// <summary>The cell that sand grows into; none when it is shut in.</summary>
    public static ZCoordinate GenSpreadSand(ZEraseMap map, List<ZCoordinate> cos, List<ZCoordinate> except)
    {
        var cells = ZCellLists.Take();
        foreach (var sand in cos)
        {
            foreach (var dir in ZEraseDefine.ALL_DIRS)
            {
                var co = sand + dir;
                if (map.GetCell(co) is { HasSpreadBlockElement: false } cell && cell.Get(ZElementLayer.SAND, ZCellShape.CENTER) is null
                    && !except.Contains(co))
                    cells.Add(co);
            }
        }
        return PickOne(cells);
    }

    /// <summary>Up to four pieces that a bubble machine wraps: bare ones first, then those with a coat, last those in a bubble.</summary>
    public static ZCoordinate[] GenBubble(ZEraseMap map)
    {
        var bare = ZCellLists.Take();
        var coated = ZCellLists.Take();
        var wrapped = ZCellLists.Take();
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
            {
                if (map.GetCell(x, y) is not { HasNormalElement: true } cell || Has(ZElementLayer.WOOD) || Has(ZElementLayer.ICE)
                    || cell.GetTopElement(ZElementLayer.SAND) is null or { group: ZElementGroup.FLAP })
                    continue;
                var list = Has(ZElementLayer.JELLY) || Has(ZElementLayer.CIRRUS) ? coated : Has(ZElementLayer.BUBBLE) ? wrapped : bare;
                list.Add(new(x, y));

                bool Has(ZElementLayer layer) => cell.Get(layer, ZCellShape.CENTER) is not null;
            }
        }

        var count = Math.Min(MaxBubbles, bare.Count + coated.Count + wrapped.Count);
        var draw = bare.Count >= MaxBubbles && bare.Count + coated.Count + wrapped.Count > MaxBubbles;
        var picked = new ZCoordinate[count];
        for (var i = 0; i < count; i++)
        {
            var from = bare.Count > 0 ? bare : coated.Count > 0 ? coated : wrapped;
            var at = draw ? ZEraseRandom.Range(0, from.Count - 1) : 0;
            picked[i] = from[at];
            from.RemoveAt(at);
        }
        ZCellLists.Give(bare);
        ZCellLists.Give(coated);
        ZCellLists.Give(wrapped);
        return picked;
    }
}
