/*
 * Saves and loads a whole level by joining the model's record with the weight marks, which only
 * the controller holds. Save lets the model write itself and then adds each marked cell to the
 * record's list for its tool and type. Load starts from an empty grid, fills the model, and then
 * draws cells, waiting pieces, marks and ropes from it.
 */
namespace ZMatch3Editor;

// Saving and loading.
public sealed partial class ZEditorEraseMapController
{
    /// <summary>Adds the board and its marks to a new record.</summary>
    public void Save(ZEraseMapData mapData)
    {
        _eraseMap.Save(mapData);
        for (var x = 0; x < _editWidth; x++)
        {
            for (var y = 0; y < _editHeight; y++)
            {
                foreach (var kind in Enum.GetValues<WeightMenu>())
                {
                    var type = _marks[(int)kind].Get(x, y);
                    // Type 0 is the normal state and isn't recorded; a cell in none of the lists
                    // loads as unmarked.
                    if (type > 0)
                        CellsOf(mapData, kind, type).Add(new(x, y));
                }
            }
        }
    }

    /// <summary>Begins anew with the board of a record, whose names and places must be known to be good.</summary>
    public void Load(ZEraseMapData mapData)
    {
        // Has to come before the size is set, because it resets that to the full grid. It also
        // replaces the map and the board and clears the marks.
        InitMap();
        (_editWidth, _editHeight) = (mapData.width, mapData.height);
        _eraseMap.Load(mapData);
        eraseMapBoard.SyncMapSize(_eraseMap);
        for (var x = 0; x < _editWidth; x++)
        {
            for (var y = 0; y < _editHeight; y++)
                Show(new(x, y), mapData);
        }
        foreach (var element in _eraseMap.GetAllPrePlacedElements())
            eraseMapBoard.CreateElement(element);
        foreach (var kind in Enum.GetValues<WeightMenu>())
        {
            for (var type = 1; type <= 2; type++)
            {
                foreach (var co in CellsOf(mapData, kind, type))
                    SetMark(kind, co, type);
            }
        }
        // Comes after the elements have their views, since it gives these the rope's colour and
        // links anew.
        UpdateRope();
    }

    private void Show(ZCoordinate co, ZEraseMapData mapData)
    {
        if (_eraseMap.GetExtraInfo(co) is not { } info)
            return;
        for (var layer = ZElementLayer.NULL; layer < ZElementLayer.COUNT; layer++)
            CreateView(_eraseMap.GetElement(co, layer, ZCellShape.CENTER));
        if (info.dropIndex >= 0)
        {
            var pieces = info.dropIndex < mapData.creators.Count ? mapData.creators[info.dropIndex].elements : [];
            // The model has this source already. Going through SetDrop also draws it and remembers
            // its pieces, which KeepFed needs when the top of the column moves.
            SetDrop(co, info.dropIndex, info.type, [.. pieces.Select(e => ZNames<ZElementName>.Parse(e.k))]);
        }
        if (info.collectionDrop)
            SetCollectionDrop(co);
        if (info.collectPoint)
            SetCollectPoint(co);
    }

    /// <summary>The record's own list of the cells with a mark.</summary>
    private static List<ZCoordinate> CellsOf(ZEraseMapData mapData, WeightMenu kind, int type)
    {
        // Save adds to the list returned here and Load reads it. Intro takes the default arm: type
        // 2 stands for introCells, and type 1 gets an empty list that isn't part of the record.
        var config = kind switch
        {
            WeightMenu.Booster => mapData.itemBoosterConfig,
            WeightMenu.Cell => mapData.cellWeightConfig,
            WeightMenu.Collection => mapData.collectionWeightConfig,
            WeightMenu.GiftBox => mapData.giftBoxWeightConfig,
            _ => null,
        };
        // The tutorial knows one kind of mark.
        if (config is null)
            return type == 2 ? mapData.introCells : [];
        return type == 1 ? config.special1Cells : config.special2Cells;
    }
}
