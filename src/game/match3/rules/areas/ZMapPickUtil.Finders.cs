namespace ZMatch3;

/// <summary>
/// Finds obstacles that act on their own, by their lower left cells; the list is lent until the next such question.
/// And answers a few questions about matches and ropes.
/// </summary>
public static partial class ZMapPickUtil
{
    private static List<ZCoordinate> _origins => ZRulesPerThread.Current.origins;

    /// <summary>Ice makers that no trapdoor covers.</summary>
    public static List<ZCoordinate> GetIceBergs(ZEraseMap map) => Origins(map, ZElementLayer.OBJECT, ZElementGroup.ICEBERG);

    /// <summary>Open clams that nothing covers.</summary>
    public static List<ZCoordinate> GetLayerOneJewelryBoxs(ZEraseMap map) =>
        Origins(map, ZElementLayer.OBJECT, ZElementGroup.JEWELRY_BOX, ZElementName.JEWELRY_BOX1, onTop: true);

    /// <summary>Closed clams that no trapdoor covers.</summary>
    public static List<ZCoordinate> GetLayerTwoJewelryBoxs(ZEraseMap map) =>
        Origins(map, ZElementLayer.OBJECT, ZElementGroup.JEWELRY_BOX, ZElementName.JEWELRY_BOX2);

    /// <summary>Creeping sand that no trapdoor covers.</summary>
    public static List<ZCoordinate> GetSpreadSands(ZEraseMap map) => Origins(map, ZElementLayer.SAND, ZElementGroup.SPREAD_SAND);

    private static List<ZCoordinate> Origins(ZEraseMap map, ZElementLayer layer, ZElementGroup group,
        ZElementName name = ZElementName.NULL, bool onTop = false)
    {
        _origins.Clear();
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
            {
                if (map.GetCell(x, y) is not { } cell || cell.Get(layer, ZCellShape.CENTER) is not { } e || e.group != group
                    || e.coordinate != cell.coordinate || (name != ZElementName.NULL && e.name != name))
                    continue;
                var top = cell.GetTopElement(ZElementLayer.SAND);
                if (onTop ? top == e : top is not (null or { group: ZElementGroup.FLAP }))
                    _origins.Add(cell.coordinate);
            }
        }
        return _origins;
    }

    /// <summary>The energy bomb that an erased piece charges: from the top, one already begun before a full one.</summary>
    public static ZEraseEnergyBombElement? EnergyBomb(ZEraseMap map, ZEraseElement e)
    {
        ZEraseEnergyBombElement? full = null;
        for (var y = map.height - 1; y >= 0; y--)
        {
            for (var x = 0; x < map.width; x++)
            {
                if (map.GetCell(x, y) is not { } cell || cell.piece is not ZEraseEnergyBombElement bomb
                    || bomb.color != e.color || bomb.energy <= 0 || cell.MsgTarget(ZEraseDefine.MSG_ENERGY_BOMB, 0) != bomb)
                    continue;
                if (bomb.energy < (ZEraseDefine.GameConfig?.M3EnergyBombCapacity ?? 0))
                    return bomb;
                full ??= bomb;
            }
        }
        return full;
    }

    /// <summary>The piece is in the middle of its row (or column) of a match that spans more than one.</summary>
    public static bool IsMatchBombCenter(ZEraseMsg msg, ZEraseElement element, bool horizontal)
    {
        var own = element.coordinate;
        int before = 0, inLine = 0;
        var spans = false;
        foreach (var co in msg.elements)
        {
            if (horizontal ? co.y != own.y : co.x != own.x)
            {
                spans = true;
                continue;
            }
            inLine++;
            if (horizontal ? co.x < own.x : co.y < own.y)
                before++;
        }
        return spans && before == inLine / 2;
    }

    /// <summary>All pieces of the ropes, cell by cell. Where ropes cross, only the record of the last one takes the piece away.</summary>
    public static List<ZEraseRopeElement.EraseRope> GetEraseRope(ZEraseMap map, List<ZEraseMapData.RopeData> ropes)
    {
        var pieces = new List<ZEraseRopeElement.EraseRope>();
        foreach (var rope in ropes)
        {
            for (var k = 0; k < rope.ropeCells.Count; k++)
            {
                if (map.GetElement(rope.ropeCells[k], ZElementLayer.ROPE, ZCellShape.CENTER) is not ZEraseRopeElement e)
                    continue;
                var piece = new ZEraseRopeElement.EraseRope
                {
                    isHead = e.group == ZElementGroup.ROPE_HEAD,
                    ropeIndex = rope.ropeIndex,
                    ropeCellIndex = k,
                    e = e,
                };
                Insert(pieces, piece);
            }
        }
        return pieces;
    }

    /// <summary>Pieces of one cell stand together, the one furthest along its rope last.</summary>
    private static void Insert(List<ZEraseRopeElement.EraseRope> pieces, ZEraseRopeElement.EraseRope piece)
    {
        var first = pieces.FindIndex(p => p.e == piece.e);
        if (first < 0)
        {
            pieces.Add(piece);
            return;
        }
        var at = first;
        while (at < pieces.Count && pieces[at].e == piece.e && pieces[at].ropeCellIndex <= piece.ropeCellIndex)
            at++;
        pieces.Insert(at, piece);
        for (var i = first; i + 1 < pieces.Count && pieces[i + 1].e == piece.e; i++)
            pieces[i] = pieces[i] with { animationType = 1 };
    }
}
