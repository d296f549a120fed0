namespace ZMatch3;

/// <summary>The board of one page of a level.</summary>
public sealed partial class ZEraseMap : ZEraseMapBase
{
    private readonly bool[] _groupSample = new bool[(int)ZElementGroup.COUNT];
    private readonly bool _isMainPage;
    private readonly ZEraseMapExtraData? _extraData;
    private readonly List<ZCoordinate> _introCells;
    private readonly ZMapUtil<int> _itemGenWeight;
    private readonly ZMapUtil<int> _autoSelectWeight;
    private readonly ZMapUtil<int> _collectionGenWeight;
    private readonly ZMapUtil<int> _giftBoxGenWeight;

    /// <param name="extraData">None in the level editor.</param>
    /// <param name="isMainPage">The last page of its level: only there pieces carry the event item.</param>
    public ZEraseMap(ZEraseMapData mapData, ZEraseMapExtraData? extraData, bool isMainPage)
    {
        InitMap(mapData.width, mapData.height);
        _extraData = extraData;
        _isMainPage = isMainPage;
        _introCells = mapData.introCells;
        collectPoints = mapData.collectionTarget.collectPos;
        creator = new(mapData, extraData);
        _mapDropState = new(width, height, ZCellDropState.UNKNOWN);

        PlaceLayers(mapData);

        if (creator.collectionCreator.isEnable)
        {
            creator.collectionCreator.AddDrops(CountElementOfGroup(ZElementGroup.COLLECTION, ZElementLayer.OBJECT)
                + CountElementOfGroup(ZElementGroup.COLLECTION_GEN, ZElementLayer.OBJECT));
        }
        foreach (var hole in mapData.wormHole)
            wormHoleConnect[hole.to] = hole.from;
        currentMouseRefresh = mapData.mouseRefreshCount;
        _itemGenWeight = mapData.itemBoosterConfig.MakeGrid(width, height);
        _autoSelectWeight = mapData.cellWeightConfig.MakeGrid(width, height);
        _collectionGenWeight = mapData.collectionWeightConfig.MakeGrid(width, height);
        _giftBoxGenWeight = mapData.giftBoxWeightConfig.MakeGrid(width, height);
        TieRopes(mapData.ropeList);

        CheckAndShuffle(false);
    }

    public ZEraseElementCreator creator { get; }

    /// <summary>The layers that the page uses.</summary>
    public List<ZElementLayer> mapLayers { get; } = [];

    /// <summary>Where animals leave the board.</summary>
    public List<ZCoordinate> collectPoints { get; }

    /// <summary>From the exit of a worm hole to its entrance.</summary>
    public Dictionary<ZCoordinate, ZCoordinate> wormHoleConnect { get; } = [];
    public bool hasWormHole => wormHoleConnect.Count > 0;

    /// <summary>Gophers that should be out.</summary>
    public int currentMouseRefresh { get; }

    /// <summary>New pieces may carry the event item.</summary>
    public bool hasCollectItem => _extraData is { subscriptItemId: > 0 };

    public bool IsGenPosition(ZCoordinate co) => creator.IsGenPosition(co);

    /// <summary>The page had a piece of the group when it was built; what it never had needs no step.</summary>
    public bool HasElementGroupByInit(ZElementGroup group) => _groupSample[(int)group];

    /// <summary>Counts an element once for each cell that it covers.</summary>
    public int CountElementOfGroup(ZElementGroup group, ZElementLayer layer)
    {
        var count = 0;
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                if (GetCell(x, y)?.Get(layer, ZCellShape.CENTER)?.group == group)
                    count++;
            }
        }
        return count;
    }

    public int CountElementOfName(ZElementName name, ZElementLayer layer)
    {
        var count = 0;
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                if (GetCell(x, y)?.Get(layer, ZCellShape.CENTER)?.name == name)
                    count++;
            }
        }
        return count;
    }

    public int GetAutoSelectWeight(int x, int y) => _autoSelectWeight.Get(x, y);
    public int GetCollectionGenWeight(int x, int y) => _collectionGenWeight.Get(x, y);
    public int GetGiftBoxGenWeight(int x, int y) => _giftBoxGenWeight.Get(x, y);

    /// <summary>What a new piece of the kind carries.</summary>
    public string? GetElementParam(ZElementName name) =>
        hasCollectItem && _isMainPage && ZEraseDefine.IsNormalElement(name) ? GetFestivalCurrencyPrefabName() : null;

    /// <summary>The event mark by its chance, else an empty text.</summary>
    public string GetFestivalCurrencyPrefabName()
    {
        var roll = SharedRandom.Range(1, 100);
        return hasCollectItem && _extraData!.subscriptPercent >= roll ? ZEraseElement.SUBSCRIPT : "";
    }

    /// <summary>Writes the pieces to the log, top row first.</summary>
    public void DebugMap() => Dump((x, y) => (GetCell(x, y)?.piece?.name.ToString() ?? "NULL").PadRight(12));

    /// <summary>Writes to the log which cells refills can reach.</summary>
    public void DebugState() => Dump((x, y) => _mapDropState.Get(x, y).ToString());

    private void Dump(Func<int, int, string> cell)
    {
        for (var y = height - 1; y >= 0; y--)
            Log.Info(string.Join('\t', Enumerable.Range(0, width).Select(x => cell(x, y))));
        Log.Info("=============");
    }
}
