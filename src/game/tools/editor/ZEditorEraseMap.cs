namespace ZMatch3Editor;

/// <summary>
/// The page that the level editor is editing: the lower left part of a fixed grid, with what only the editor needs to know
/// of its cells.
/// </summary>
public sealed partial class ZEditorEraseMap : ZEraseMapBase
{
    /// <summary>Pieces that wait above each column.</summary>
    public const int PrePlacedRows = 18;

    /// <summary>What a cell is besides its elements.</summary>
    public sealed class ZEditorCellExtraInfo
    {
        /// <summary>The drop list of the pieces that enter here; -1: none do.</summary>
        public int dropIndex = -1;
        public CreatorType type;

        /// <summary>Animals may enter here.</summary>
        public bool collectionDrop;

        /// <summary>Animals leave here.</summary>
        public bool collectPoint;

        public void Clean() => (dropIndex, type, collectionDrop, collectPoint) = (-1, CreatorType.Default, false, false);
    }

    private ZEditorCellExtraInfo[,] _extraInfos = new ZEditorCellExtraInfo[0, 0];
    private ZMapUtil<ZEraseElement?> _prePlacedItems = new(0, 0, null);

    public int realWidth { get; private set; }
    public int realHeight { get; private set; }
    public List<ZEraseMapData.RopeData> ropeList { get; private set; } = [];

    public override void InitMap(int width, int height)
    {
        base.InitMap(width, height);
        SetRealSize(width, height);
        _extraInfos = new ZEditorCellExtraInfo[width, height];
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
                _extraInfos[x, y] = new();
        }
        _prePlacedItems = new(width, PrePlacedRows, null);
        ropeList = [];
    }

    /// <summary>The part of the grid that the level uses, from its lower left corner.</summary>
    public void SetRealSize(int w, int h) => (realWidth, realHeight) = (w, h);

    /// <summary>None where there is no cell.</summary>
    public ZEditorCellExtraInfo? GetExtraInfo(ZCoordinate co) => IsInside(co) ? _extraInfos[co.x, co.y] : null;

    public void SetDrop(ZCoordinate co, int index, CreatorType type) => (_extraInfos[co.x, co.y].dropIndex, _extraInfos[co.x, co.y].type) = (index, type);
    public void SetCollectionDrop(ZCoordinate co, bool value) => _extraInfos[co.x, co.y].collectionDrop = value;
    public void SetCollectPoint(ZCoordinate co, bool value) => _extraInfos[co.x, co.y].collectPoint = value;

    /// <summary>Puts a piece above the level, where it waits to drop first. None where no column reaches.</summary>
    public ZEraseElement? SetPrePlacedElememt(ZCoordinate co, ZElementName name)
    {
        var row = co.y - realHeight;
        if (co.x >= realWidth || !_prePlacedItems.IsInMap(co.x, row))
            return null;
        var element = ZEraseElementFactory.Create(name, null, ZCellShape.CENTER);
        element.SetCoordinate(co);
        _prePlacedItems.Set(co.x, row, element);
        return element;
    }

    /// <summary>Takes the piece away from above the level.</summary>
    public ZEraseElement? RemovePrePlacedElement(ZCoordinate co)
    {
        var element = _prePlacedItems.Get(co.x, co.y - realHeight);
        _prePlacedItems.Set(co.x, co.y - realHeight, null);
        return element;
    }

    /// <summary>Column by column, upward.</summary>
    public List<ZEraseElement> GetAllPrePlacedElements()
    {
        var all = new List<ZEraseElement>();
        for (var x = 0; x < realWidth; x++)
        {
            for (var row = 0; row < PrePlacedRows; row++)
            {
                if (_prePlacedItems.Get(x, row) is { } element)
                    all.Add(element);
            }
        }
        return all;
    }

    /// <summary>Makes a cell with a piece of rope the next one of a rope.</summary>
    public void SetRope(ZCoordinate co, int ropeIndex, int color, bool isHead)
    {
        if (GetElement(co, ZElementLayer.ROPE, ZCellShape.CENTER) is not ZEraseRopeElement element)
            return;
        var rope = ropeList.Find(r => r.ropeIndex == ropeIndex);
        if (rope is null)
            ropeList.Add(rope = new() { ropeIndex = ropeIndex });
        if (!rope.ropeCells.Contains(co))
            rope.ropeCells.Add(co);
        if (isHead)
            rope.color = color;
        element.Init(rope.color, ropeList, this);
    }

    public void RemoveRope(ZCoordinate co)
    {
        foreach (var rope in ropeList)
            rope.ropeCells.Remove(co);
    }
}
