namespace ZMatch3Editor;

/// <summary>Carries out every change of the edited board: first in the model, then on the picture, so that both agree.</summary>
public sealed partial class ZEditorEraseMapController
{
    private const int GridWidth = ZEraseDefine.DEFAULT_MAP_W, GridHeight = ZEraseDefine.DEFAULT_MAP_H;

    private readonly RectNode _mapArea;
    private ZEditorEraseMap _eraseMap = new();
    private ZEditorEraseMapBoard? _eraseMapBoard;
    private int _editWidth, _editHeight;

    /// <param name="mapArea">The part of the screen into which the board is fitted.</param>
    public ZEditorEraseMapController(RectNode mapArea)
    {
        _mapArea = mapArea;
        InitMap();
    }

    public ZEditorEraseMap eraseMap => _eraseMap;
    public ZEditorEraseMapBoard eraseMapBoard => _eraseMapBoard!;
    public ZEditorEraseMap GetMap() => _eraseMap;

    /// <summary>Begins an empty level.</summary>
    public void InitMap()
    {
        (_editWidth, _editHeight) = (GridWidth, GridHeight);
        _eraseMap = new();
        _eraseMap.InitMap(GridWidth, GridHeight);
        _eraseMapBoard?.Object.DestroyNow();
        _eraseMapBoard = ZEraseManager.Instance.LoadMapBoard<ZEditorEraseMapBoard>() ?? throw new InvalidOperationException("the editor has no board");
        _eraseMapBoard.InitMap(_eraseMap);
        _eraseMapBoard.FixBoardIntoRect(_mapArea);
        foreach (var marks in _marks)
            marks.Clear(0);
    }

    /// <summary>Random pieces everywhere, which come from above.</summary>
    public void FillDefaultMap()
    {
        for (var x = 0; x < _editWidth; x++)
        {
            for (var y = 0; y < _editHeight; y++)
                SetElement(new(x, y), ZElementName.RANDOM, null, ZCellShape.CENTER);
            SetDrop(new(x, _editHeight - 1), 0, CreatorType.Default, []);
        }
    }

    /// <summary>Above the level a piece is placed that drops first.</summary>
    public void SetElement(ZCoordinate co, ZElementName name, string? param, ZCellShape shape)
    {
        if (IsInLevel(co))
            SetCommonElement(co, name, param, shape);
        else
            SetPrePlaceElement(co, name);
    }

    /// <summary>Replaces what stands in the layer of the element; the other layers stay. One that reaches over the edge is not placed.</summary>
    public void SetCommonElement(ZCoordinate co, ZElementName name, string? param, ZCellShape shape)
    {
        if (name == ZElementName.NULL)
        {
            RemoveCell(co);
            return;
        }
        var element = ZEraseElementFactory.Create(name, param, shape);
        element.SetCoordinate(co);
        if (!Array.TrueForAll(element.GetCoordinates(), IsInLevel))
            return;
        if (name == ZElementName.AIR)
            RemoveAllElement(co);
        var (source, sourceBeside) = (SourceOf(co.x), SourceOf(co.x + 1));
        foreach (var covered in element.GetCoordinates())
        {
            if (_eraseMap.GetElement(covered, ZElementLayer.OBJECT, ZCellShape.CENTER)?.name == ZElementName.AIR)
                RemoveElement(ZElementLayer.OBJECT, covered, ZCellShape.CENTER);
            RemoveElement(element.layer, covered, ZCellShape.CENTER);
            if (!_eraseMap.IsInside(covered))
            {
                _eraseMap.AddCell(covered);
                eraseMapBoard.SyncMapSize(_eraseMap);
            }
            _eraseMap.SetElement(covered, element, false);
        }
        CreateView(element);
        KeepFed(co.x, source);
        KeepFed(co.x + 1, sourceBeside);
    }

    public void SetPrePlaceElement(ZCoordinate co, ZElementName name)
    {
        RemovePrePlaceElement(co);
        if (name is ZElementName.NULL or ZElementName.AIR or ZElementName.EMPTY)
            return;
        eraseMapBoard.CreateElement(_eraseMap.SetPrePlacedElememt(co, name));
    }

    public void RemovePrePlaceElement(ZCoordinate co) => Release(_eraseMap.RemovePrePlacedElement(co));

    public void RemoveElement(ZElementLayer layer, ZCoordinate co, ZCellShape shape)
    {
        var element = _eraseMap.RemoveElement(co, layer, shape);
        // A cell without its piece of rope is none of the rope any more.
        if (element is ZEraseRopeElement)
            RemoveRope(co);
        Release(element);
    }

    public void RemoveAllElement(ZCoordinate co)
    {
        for (var layer = ZElementLayer.NULL; layer < ZElementLayer.COUNT; layer++)
            RemoveElement(layer, co, ZCellShape.CENTER);
    }

    /// <summary>Makes a hole, with nothing left of the cell.</summary>
    public void RemoveCell(ZCoordinate co)
    {
        var source = SourceOf(co.x);
        RemoveAllElement(co);
        RemoveMarkers(co);
        _eraseMap.RemoveCell(co);
        KeepFed(co.x, source);
        eraseMapBoard.SyncMapSize(_eraseMap);
    }

    /// <summary>A level of this size would lose more than random pieces.</summary>
    public bool IsDrawnBeyond(int w, int h)
    {
        foreach (var cell in _eraseMap.cells)
        {
            if (cell is null || !IsInLevel(cell.coordinate) || cell.coordinate.IsInBox(w, h))
                continue;
            for (var layer = ZElementLayer.FLAP; layer <= ZElementLayer.SAND; layer++)
            {
                if (cell.Get(layer, ZCellShape.CENTER) is { name: not ZElementName.RANDOM })
                    return true;
            }
        }
        return false;
    }

    /// <summary>Changes the part of the grid that the level uses. Cells that are new hold random pieces.</summary>
    public void SetMapSize(int w, int h)
    {
        var sources = Enumerable.Range(0, GridWidth).Select(SourceOf).ToArray();
        var (oldWidth, oldHeight) = (_editWidth, _editHeight);
        var waiting = _eraseMap.GetAllPrePlacedElements().ConvertAll(e => (e.name, Place: e.coordinate));
        foreach (var (_, place) in waiting)
            RemovePrePlaceElement(place);
        (_editWidth, _editHeight) = (w, h);
        _eraseMap.SetRealSize(w, h);
        for (var x = 0; x < GridWidth; x++)
        {
            for (var y = 0; y < GridHeight; y++)
            {
                var co = new ZCoordinate(x, y);
                if (!IsInLevel(co))
                {
                    RemoveAllElement(co);
                    RemoveMarkers(co);
                    _eraseMap.AddCell(co);
                }
                else if (x >= oldWidth || y >= oldHeight)
                    SetElement(co, ZElementName.RANDOM, null, ZCellShape.CENTER);
            }
        }
        for (var x = 0; x < w; x++)
            KeepFed(x, x < oldWidth ? sources[x] : new(-1, 0, CreatorType.Default));
        // They wait above the level, wherever that ends.
        foreach (var (name, place) in waiting)
            SetPrePlaceElement(place with { y = place.y - oldHeight + h }, name);
        eraseMapBoard.SyncMapSize(_eraseMap);
    }

    /// <summary>Moves the picture by whole rows.</summary>
    public void UpdateOffset(ZCoordinate offset) => eraseMapBoard.UpdateOffset(offset);

    public bool IsInLevel(ZCoordinate co) => co.IsInBox(_editWidth, _editHeight);

    /// <summary>Cells that can hold a piece.</summary>
    public int CountCellInMap() => BoardCount.Cells(_eraseMap, _editWidth, _editHeight);

    /// <summary>How much of a target lies on the board.</summary>
    public int CountTargetInMap(ZLvTarget target) => BoardCount.Of(_eraseMap, _editWidth, _editHeight, target);

    /// <summary>The top cell of a column, and what enters there.</summary>
    private readonly record struct Source(int Top, int Drop, CreatorType Type);

    private Source SourceOf(int x)
    {
        for (var y = _editHeight - 1; y >= 0; y--)
        {
            var co = new ZCoordinate(x, y);
            if (_eraseMap.GetExtraInfo(co) is { } info && _eraseMap.GetElement(co, ZElementLayer.OBJECT, ZCellShape.CENTER)?.name != ZElementName.AIR)
                return new(y, info.dropIndex, info.type);
        }
        return new(-1, -1, default);
    }

    // A column that pieces entered at its top is still fed there when it has got another one.
    private void KeepFed(int x, Source before)
    {
        var now = SourceOf(x);
        if (before.Drop < 0 || now.Top < 0 || now.Top == before.Top)
            return;
        if (before.Top >= 0)
            RemoveDrop(new(x, before.Top));
        if (now.Drop < 0)
            SetDrop(new(x, now.Top), before.Drop, before.Type, _dropPieces.GetValueOrDefault(before.Drop, []));
    }

    private void CreateView(ZEraseElement? element)
    {
        // A level calls its gophers out when it begins; here they show which holes have one.
        if (eraseMapBoard.CreateElement(element) is ZEraseMouseHoleView hole)
            hole.Refresh();
    }

    private void Release(ZEraseElement? element)
    {
        if (element?.elementView is not { } view)
            return;
        view.Release(true);
        element.view = null;
    }
}
