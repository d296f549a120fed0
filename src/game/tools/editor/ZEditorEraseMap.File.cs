/*
 * Turns the edited board into a level record and rebuilds it from one, touching only the model and
 * not the picture. Save walks the used part of the grid and writes sources and exits, then one
 * list of names per layer, the waiting pieces and the ropes. Load goes the other way on a map that
 * InitMap has already sized: the used size comes first because later steps compute with it, and
 * ropes come last because they need their elements on the board.
 */
namespace ZMatch3Editor;

// From the record of a level and back.
public sealed partial class ZEditorEraseMap
{
    /// <summary>
    /// NULL and COUNT only bound the enum, so neither is written as a layer.
    /// </summary>
    private static readonly ZElementLayer[] layers = [.. Enum.GetValues<ZElementLayer>().Where(l => l is > ZElementLayer.NULL and < ZElementLayer.COUNT)];

    /// <summary>Adds everything that lies on the board to a new record.</summary>
    public bool Save(ZEraseMapData mapData)
    {
        SaveGen(mapData);
        foreach (var layer in layers)
            SaveLayer(mapData, layer);
        // Just this list is emptied first. The others are appended to, so a record that already
        // holds entries would get them twice.
        mapData.prePlacedElement.Clear();
        for (var x = 0; x < realWidth; x++)
            mapData.prePlacedElement.Add(new() { elements = PrePlaced(x) });
        foreach (var rope in ropeList)
        {
            // Removing cells from a rope can leave it empty in ropeList, and such a rope is not
            // written. The cells are copied so that later edits don't reach into the record.
            if (rope.ropeCells.Count > 0)
                mapData.ropeList.Add(new() { ropeIndex = rope.ropeIndex, color = rope.color, ropeCells = [.. rope.ropeCells] });
        }
        return true;
    }

    /// <summary>The record's names and places must be known to be good.</summary>
    public bool Load(ZEraseMapData mapData)
    {
        SetRealSize(mapData.width, mapData.height);
        // A source may name a drop list that the record doesn't have; its type then follows from
        // the index alone.
        foreach (var gen in mapData.genPositions)
            SetDrop(new(gen.x, gen.y), gen.creator, gen.creator < mapData.creators.Count ? mapData.creators[gen.creator].creatorType : TypeOf(gen.creator));
        foreach (var co in mapData.collectionTarget.genPos)
            SetCollectionDrop(co, true);
        foreach (var co in mapData.collectionTarget.collectPos)
            SetCollectPoint(co, true);
        foreach (var layer in mapData.layers)
            LoadLayer(layer);
        // Columns beyond the level's width are ignored, and columns missing from the record stay
        // empty.
        for (var x = 0; x < Math.Min(realWidth, mapData.prePlacedElement.Count); x++)
        {
            var names = mapData.prePlacedElement[x].GetElements();
            // The height is added because SetPrePlacedElememt takes a place on the grid and
            // subtracts it again: with height 9, row 2 is passed as y = 11 and stored in row 2.
            for (var row = 0; row < names.Count; row++)
                SetPrePlacedElememt(new(x, realHeight + row), names[row]);
        }
        // Must follow the layers, since each rope cell is checked for the rope element that
        // LoadLayer puts there.
        LoadRope(mapData);
        return true;
    }

    /// <summary>What the drop lists of a level are for: the first half for plain cells, the second for marked ones.</summary>
    public static CreatorType TypeOf(int dropIndex) => dropIndex < ZEraseDefine.Default_Drop_COUNT ? CreatorType.Default : CreatorType.Special;

    private void SaveGen(ZEraseMapData mapData)
    {
        for (var x = 0; x < realWidth; x++)
        {
            for (var y = 0; y < realHeight; y++)
            {
                // A hole has no extra info, so nothing set on it earlier gets into the record.
                if (GetExtraInfo(new(x, y)) is not { } info)
                    continue;
                if (info.dropIndex != -1)
                    mapData.genPositions.Add(new() { x = x, y = y, creator = info.dropIndex });
                if (info.collectionDrop)
                    mapData.collectionTarget.genPos.Add(new(x, y));
                if (info.collectPoint)
                    mapData.collectionTarget.collectPos.Add(new(x, y));
            }
        }
    }

    /// <summary>
    /// Writes one name per cell, row by row from the bottom, the order in which LoadLayer computes
    /// its index. At width 9, cell (2, 1) is entry 2 + 1 * 9 = 11.
    /// </summary>
    private void SaveLayer(ZEraseMapData mapData, ZElementLayer layer)
    {
        var (names, parameters) = (new List<string>(), new List<string?>());
        var (hasElements, hasParameters) = (false, false);
        for (var y = 0; y < realHeight; y++)
        {
            for (var x = 0; x < realWidth; x++)
            {
                var cell = GetCell(x, y);
                var element = cell?.Get(layer, ZCellShape.CENTER);
                // Keeps a hole (NULL) apart from a cell with nothing in this layer (EMPTY); in the
                // OBJECT layer, loading makes holes from the former.
                names.Add(cell is null ? nameof(ZElementName.NULL) : element?.name.ToString() ?? nameof(ZElementName.EMPTY));
                // Added for cells without a parameter too, to stay in step with the names. If all
                // are blank, an empty list is written instead, which LoadLayer reads as no
                // parameters.
                parameters.Add(element?.param ?? "");
                hasElements |= element is not null;
                hasParameters |= !string.IsNullOrEmpty(element?.param);
            }
        }
        // The game asks for the layer of pieces even of an empty board.
        if (hasElements || layer == ZElementLayer.OBJECT)
            mapData.layers.Add(new() { layer = layer.ToString(), elements = names, eleParams = hasParameters ? parameters : [] });
    }

    /// <summary>
    /// Counts up from row 0 and stops at the first free one: with rows 0, 1 and 3 filled, two names
    /// are returned.
    /// </summary>
    private List<string> PrePlaced(int x)
    {
        var names = new List<string>();
        // What lies above a gap would never come down in time.
        while (_prePlacedItems.Get(x, names.Count) is { } element)
            names.Add(element.name.ToString());
        return names;
    }

    private void LoadLayer(ZEraseMapData.LayerData data)
    {
        var layer = ZNames<ZElementLayer>.Parse(data.layer);
        for (var x = 0; x < realWidth; x++)
        {
            for (var y = 0; y < realHeight; y++)
            {
                var co = new ZCoordinate(x, y);
                var index = x + y * realWidth;
                var name = ZNames<ZElementName>.Parse(data.elements[index]);
                // An element that covers several cells is named in the record at each of them. The
                // first one visited places it on all, and the rest find the layer taken and don't
                // create a second.
                if (layer == ZElementLayer.OBJECT && name == ZElementName.NULL)
                    RemoveCell(co);
                else if ((layer == ZElementLayer.OBJECT || ZEraseDefine.IsFixedElement(name)) && GetElement(co, layer, ZCellShape.CENTER) is null)
                    Place(ZEraseElementFactory.Create(name, data.eleParams.Count > 0 ? data.eleParams[index] : null, ZCellShape.CENTER), co);
            }
        }
    }

    private void Place(ZEraseElement element, ZCoordinate co)
    {
        // Comes before GetCoordinates, which gives the covered cells for the element's current
        // place. They all share this one instance.
        element.SetCoordinate(co);
        foreach (var covered in element.GetCoordinates())
            SetElement(covered, element, false);
    }

    // One rope that can't be tied doesn't take the others with it.
    private void LoadRope(ZEraseMapData mapData)
    {
        foreach (var rope in mapData.ropeList)
        {
            // The index is -1 when each cell has its rope element, and 0 already means that the
            // first one lacks it.
            var broken = rope.ropeCells.FindIndex(co => GetElement(co, ZElementLayer.ROPE, ZCellShape.CENTER) is not ZEraseRopeElement);
            if (broken >= 0)
                Log.Error($"rope cell without a rope element: {rope.ropeCells[broken]}");
            else
                ropeList.Add(new() { ropeIndex = rope.ropeIndex, color = rope.color, ropeCells = [.. rope.ropeCells] });
        }
    }
}
