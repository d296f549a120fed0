/*
 * Fills a new board from the page's data while the constructor runs. PlaceLayers sets the covers
 * first and the OBJECT layer last; PlaceObjects then puts down the fixed pieces before it rolls
 * the random ones, because a roll looks at the covers and pieces already there. TieRopes comes
 * later, since it needs the rope elements that the layers placed. The creator and the empty cells
 * must exist before any of this.
 */
namespace ZMatch3;

/// <summary>Filling the board from the level file.</summary>
public sealed partial class ZEraseMap
{
    private const int MaxRerolls = 20;

    private void PlaceLayers(ZEraseMapData mapData)
    {
        ZEraseMapData.LayerData? objects = null;
        foreach (var data in mapData.layers)
        {
            var layer = ZNames<ZElementLayer>.Parse(data.layer);
            mapLayers.Add(layer);
            // Held back until the loop ends, so the order of layers in the data doesn't matter.
            if (layer == ZElementLayer.OBJECT)
                objects = data;
            else
                PlaceCovers(data, layer);
        }
        // The creator can put jelly on random pieces even if the page lists no such layer, so the
        // layer has to be announced here.
        if (creator.HasJelly() && !mapLayers.Contains(ZElementLayer.JELLY))
            mapLayers.Add(ZElementLayer.JELLY);
        PlaceObjects(objects ?? throw new FormatException("the page has no OBJECT layer"));
    }

    private void PlaceCovers(ZEraseMapData.LayerData data, ZElementLayer layer)
    {
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                // The data runs row by row, unlike the board's own cells: with a width of 9, cell
                // (2,3) is entry 2 + 3 * 9 = 29.
                var kind = ZNames<ZElementName>.Parse(data.elements[x + y * width]);
                if (ZEraseDefine.IsFixedElement(kind))
                    PlaceFixed(new(x, y), kind, Param(data, x, y), layer);
            }
        }
    }

    // Random cells are filled when every fixed piece stands, so that none completes a match.
    private void PlaceObjects(ZEraseMapData.LayerData data)
    {
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                var co = new ZCoordinate(x, y);
                var kind = ZNames<ZElementName>.Parse(data.elements[x + y * width]);
                // PlaceFixed below finds no cell here any more and does nothing.
                if (!ZEraseDefine.HasCell(kind))
                    RemoveCell(co);
                if (kind == ZElementName.AIR)
                    airCells.Add(co);
                if (ZEraseDefine.IsFixedElement(kind))
                    PlaceFixed(co, kind, Param(data, x, y), ZElementLayer.OBJECT);
            }
        }
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                // A larger piece may reach into the cell.
                if (data.elements[x + y * width] == nameof(ZElementName.RANDOM)
                    && GetCell(x, y) is { } cell && cell.piece is null)
                    PlaceRandom(cell);
            }
        }
    }

    /// <summary>
    /// An empty list means that no cell has a parameter; otherwise it is indexed like the elements.
    /// </summary>
    private string? Param(ZEraseMapData.LayerData data, int x, int y) => data.eleParams.Count > 0 ? data.eleParams[x + y * width] : null;

    private void PlaceFixed(ZCoordinate co, ZElementName kind, string? param, ZElementLayer layer)
    {
        // A larger element placed earlier may already fill this slot; the first one stays.
        if (GetCell(co) is not { } cell || cell.Get(layer, ZCellShape.CENTER) is not null)
            return;
        if (string.IsNullOrEmpty(param))
            param = GetElementParam(kind);
        var element = ZEraseElementFactory.Create(kind, param, ZCellShape.CENTER);
        element.SetCoordinate(co);
        // The coordinate was set once above. Passing true would move it to the last covered cell,
        // and removal, which asks the element for its cells, would then miss some.
        foreach (var covered in element.GetCoordinates())
            SetElement(covered, element, false);
        _groupSample[(int)element.group] = true;
    }

    /// <summary>
    /// Rolls again while the piece completes a match, at most 20 times after the first roll. The
    /// last piece stays whatever it is, so a match is unlikely but not ruled out.
    /// </summary>
    private void PlaceRandom(ZEraseCell cell)
    {
        var element = RollPiece(cell);
        for (var i = 0; i < MaxRerolls && element.layer == ZElementLayer.OBJECT && ZPatternUtil.FindEasyPattern(this, cell.coordinate) is not null; i++)
        {
            // RollPiece has already put the piece on the board, where the match check needs it, so
            // it must come off before the next roll.
            RemoveElement(cell.coordinate, element.layer, element.shape);
            element = RollPiece(cell);
        }
        if (element.group != ZElementGroup.NORMAL)
            return;
        var jelly = creator.RollJelly(cell.coordinate);
        // Jelly that the page placed itself is kept; the rolled one is dropped.
        if (jelly == ZElementName.NULL || cell.Get(ZElementLayer.JELLY, ZCellShape.CENTER) is not null)
            return;
        var coat = ZEraseElementFactory.Create(jelly, null, ZCellShape.CENTER);
        SetElement(cell.coordinate, coat, true);
        _groupSample[(int)coat.group] = true;
    }

    private ZEraseElement RollPiece(ZEraseCell cell)
    {
        var kind = creator.InitElement(cell.coordinate);
        // Covers are made for colours: an obstacle below would go at a hit beside it and leave the cover behind.
        if (cell.GetTopElement(ZElementLayer.BUBBLE) is not null)
        {
            // Bounded too: after 20 more tries a kind that is not normal is accepted.
            for (var i = 0; i < MaxRerolls && !ZEraseDefine.IsNormalElement(kind); i++)
                kind = creator.InitElement(cell.coordinate);
        }
        var element = ZEraseElementFactory.Create(kind, GetElementParam(kind), ZCellShape.CENTER);
        SetElement(cell.coordinate, element, true);
        return element;
    }

    // The board changes its list of ropes when they are cut, so it needs one of its own.
    private void TieRopes(List<ZEraseMapData.RopeData> ropeList)
    {
        // The inner cell lists are copied as well, so cutting a rope leaves the level data as it
        // was. All rope elements share this one copy and so see the same ropes.
        var ropes = ropeList.ConvertAll(r => new ZEraseMapData.RopeData { ropeIndex = r.ropeIndex, color = r.color, ropeCells = [.. r.ropeCells] });
        foreach (var rope in ropes)
        {
            foreach (var co in rope.ropeCells)
            {
                // A listed cell without a rope element is logged and skipped, and the rest of the
                // rope is still tied.
                if (GetElement(co, ZElementLayer.ROPE, ZCellShape.CENTER) is ZEraseRopeElement element)
                    element.Init(rope.color, ropes, this);
                else
                    Log.Error("rope cell without a rope element: " + co);
            }
        }
    }
}
