namespace ZMatch3;

/// <summary>Decides which pieces a page produces: at its generators, in random cells, from gift boxes.</summary>
public sealed partial class ZEraseElementCreator
{
    /// <summary>The index under which the drop easing knows the gift boxes' creator.</summary>
    public const int MAGIC_BOX_INDEX = 100;

    private static readonly ZElementName[] _elementNames = [ZElementName.JAM_BAG1, ZElementName.JAM_BAG2, ZElementName.JAM_BAG3];

    private readonly CreatorNormal? _magicBoxCreator;
    private readonly List<ZCoordinate> _collectionGenPositions;
    private readonly Queue<ZElementName>[] _prePlacedElements;

    // Jam bags that may still drop; -1: no limit.
    private int _jamBagCountLimit;
    private CreatorItem? _colours;

    public ZEraseElementCreator(ZEraseMapData mapData, ZEraseMapExtraData? extraData)
    {
        for (var i = 0; i < mapData.creators.Count; i++)
            creators.Add(new CreatorNormal(mapData.creators[i], i, extraData));
        collectionCreator = new(mapData.collectionTarget);
        if (mapData.magicBoxCreator is not null)
            _magicBoxCreator = new(mapData.magicBoxCreator, MAGIC_BOX_INDEX, extraData);
        foreach (var gen in mapData.genPositions)
            genPositions.Add(new(gen.x, gen.y), gen.creator);

        _prePlacedElements = new Queue<ZElementName>[mapData.width];
        for (var x = 0; x < _prePlacedElements.Length; x++)
            _prePlacedElements[x] = new(x < mapData.prePlacedElement.Count ? mapData.prePlacedElement[x].GetElements() : []);
        _collectionGenPositions = [.. mapData.collectionTarget.genPos];
        _jamBagCountLimit = mapData.jamBagCountLimit;
    }

    /// <summary>In the order of the level file; generators name them by index.</summary>
    public List<CreatorItem> creators { get; } = [];

    /// <summary>From a generator cell to the index of its creator.</summary>
    public Dictionary<ZCoordinate, int> genPositions { get; } = [];
    public CreatorCollection collectionCreator { get; }

    public bool IsGenPosition(ZCoordinate co) => genPositions.ContainsKey(co);

    /// <summary>Pieces dropped here may become animals.</summary>
    public bool IsCollectionGenPosition(ZCoordinate co) => _collectionGenPositions.Contains(co);

    /// <summary>The piece of a random cell when the page is built.</summary>
    public ZElementName InitElement(ZCoordinate co)
    {
        var creator = CreatorOf(co);
        return (creator.creatorType == CreatorType.Special ? Creator(0) : creator).RollName();
    }

    /// <summary>The next piece of a generator; <paramref name="creator"/> is none for a piece that the level fixes.</summary>
    public ZElementName DropElement(ZCoordinate co, out CreatorItem? creator)
    {
        creator = null;
        var fixedDrops = _prePlacedElements[co.x];
        if (fixedDrops.Count > 0 && IsFirstGenPosition(co))
        {
            var next = fixedDrops.Dequeue();
            if (ZEraseDefine.IsFixedElement(next))
                return next;
        }
        if (_jamBagCountLimit == 0)
            ClearJamBagWeights();
        creator = CreatorOf(co);
        var name = creator.RollName();
        CheckJamBag(name);
        return name;
    }

    /// <summary>No other generator of the column lies higher.</summary>
    public bool IsFirstGenPosition(ZCoordinate co)
    {
        foreach (var other in genPositions.Keys)
        {
            if (other.x == co.x && other.y > co.y)
                return false;
        }
        return true;
    }

    /// <summary>Some generator uses the creator.</summary>
    public bool haveCreator(CreatorItem creator) => genPositions.ContainsValue(creators.IndexOf(creator));

    /// <summary>No jam bag drops any more.</summary>
    public void ClearJamBagWeights()
    {
        foreach (var creator in creators)
            creator.ClearElementWeight(_elementNames);
        _magicBoxCreator?.ClearElementWeight(_elementNames);
    }

    /// <summary>Counts a dropped jam bag against the limit.</summary>
    public void CheckJamBag(ZElementName random)
    {
        if (random is >= ZElementName.JAM_BAG1 and <= ZElementName.JAM_BAG3)
            _jamBagCountLimit--;
    }

    /// <summary>The coat of the piece just placed, or NULL.</summary>
    public ZElementName RollJelly(ZCoordinate co) => CreatorOf(co).RollJelly();

    /// <summary>What an opened gift box gives.</summary>
    public ZElementName GiftBoxDrop()
    {
        if (_jamBagCountLimit == 0)
            ClearJamBagWeights();
        var name = (_magicBoxCreator ?? Creator(MAGIC_BOX_INDEX)).RollName();
        CheckJamBag(name);
        return name;
    }

    public bool HasJelly() => creators.Exists(c => c.hasJelly);

    private CreatorItem CreatorOf(ZCoordinate co) => Creator(genPositions.GetValueOrDefault(co));

    // The level check refuses a page that names a missing creator; a board built without it still goes on.
    private CreatorItem Creator(int index)
    {
        if ((uint)index < (uint)creators.Count)
            return creators[index];
        if (_colours is null)
        {
            Log.Error($"no drop creator {index}, colours drop instead");
            _colours = creators.Count > 0 ? creators[0] : new CreatorNormal(new(), 0, null);
        }
        return _colours;
    }
}
