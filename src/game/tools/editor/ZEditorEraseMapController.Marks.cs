namespace ZMatch3Editor;

/// <summary>The weight tools of the editor: each marks cells in a layer of its own.</summary>
public enum WeightMenu
{
    /// <summary>Where booster pieces are placed.</summary>
    Booster,

    /// <summary>Which cells planes pick.</summary>
    Cell,

    /// <summary>Where animals land that burst from dens.</summary>
    Collection,

    /// <summary>Where gifts land.</summary>
    GiftBox,

    /// <summary>Cells that the tutorial needs.</summary>
    Intro,
}

// What is marked on cells besides their elements: sources, exits, ropes, worm holes and weights.
public sealed partial class ZEditorEraseMapController
{
    // By tool: 0 for nothing special, 1 and 2 for the two special weights.
    private readonly ZMapUtil<int>[] _marks = [.. Enum.GetValues<WeightMenu>().Select(_ => new ZMapUtil<int>(GridWidth, GridHeight, 0))];
    private readonly Dictionary<int, ZElementName[]> _dropPieces = [];

    /// <param name="eles">What drops there; the picture of a special source shows it.</param>
    public void SetDrop(ZCoordinate co, int index, CreatorType type, ZElementName[] eles)
    {
        if (!_eraseMap.IsInside(co) || !IsInLevel(co))
            return;
        _dropPieces[index] = eles;
        _eraseMap.SetDrop(co, index, type);
        eraseMapBoard.SetDrop(co, index, type, eles);
    }

    public void RemoveDrop(ZCoordinate co)
    {
        if (!_eraseMap.IsInBox(co))
            return;
        _eraseMap.SetDrop(co, -1, CreatorType.Default);
        eraseMapBoard.SetDrop(co, -1, CreatorType.Default, []);
    }

    public void SetCollectionDrop(ZCoordinate co) => SetCollectionDrop(co, true);
    public void RemoveCollectionDrop(ZCoordinate co) => SetCollectionDrop(co, false);
    public void SetCollectPoint(ZCoordinate co) => SetCollectPoint(co, true);
    public void RemoveCollectPoint(ZCoordinate co) => SetCollectPoint(co, false);

    private void SetCollectionDrop(ZCoordinate co, bool value)
    {
        if (!_eraseMap.IsInBox(co) || value && !(_eraseMap.IsInside(co) && IsInLevel(co)))
            return;
        _eraseMap.SetCollectionDrop(co, value);
        eraseMapBoard.SetCollectionDrop(co, value);
    }

    private void SetCollectPoint(ZCoordinate co, bool value)
    {
        if (!_eraseMap.IsInBox(co) || value && !(_eraseMap.IsInside(co) && IsInLevel(co)))
            return;
        _eraseMap.SetCollectPoint(co, value);
        eraseMapBoard.SetCollectPoint(co, value);
    }

    /// <summary>Ties a cell that has a piece of rope into a rope.</summary>
    public void SetRope(ZCoordinate co, int ropeIndex, int color, bool isHead)
    {
        _eraseMap.SetRope(co, ropeIndex, color, isHead);
        UpdateRope();
    }

    public void RemoveRope(ZCoordinate co)
    {
        _eraseMap.RemoveRope(co);
        eraseMapBoard.SetRope(co, null, null);
        UpdateRope();
    }

    /// <summary>Shows on every cell of a rope where it belongs. Where ropes cross, the last one gives the colour.</summary>
    public void UpdateRope()
    {
        foreach (var rope in _eraseMap.ropeList)
        {
            foreach (var co in rope.ropeCells)
            {
                var through = _eraseMap.ropeList.FindAll(r => r.ropeCells.Contains(co));
                eraseMapBoard.SetRope(co, through.ConvertAll(r => r.ropeIndex), through.ConvertAll(r => r.ropeCells.IndexOf(co)));
                (_eraseMap.GetElement(co, ZElementLayer.ROPE, ZCellShape.CENTER) as ZEraseRopeElement)?.Init(rope.color, _eraseMap.ropeList, _eraseMap);
            }
        }
        foreach (var co in _eraseMap.ropeList.SelectMany(r => r.ropeCells))
        {
            if (_eraseMap.GetElement(co, ZElementLayer.ROPE, ZCellShape.CENTER) is { elementView: { } view } element)
                view.InitElement(element);
        }
    }

    /// <param name="co">The end's cell.</param>
    /// <param name="isHead">Pieces go in here; else they come out.</param>
    /// <param name="index">Of the pair, from 0.</param>
    public void AddWormHole(ZCoordinate co, bool isHead, int index)
    {
        eraseMapBoard.currentMapGrid.groundView.AddWormHole(co, isHead);
        eraseMapBoard.currentMapGrid.groundView.SetWormHoleColor(co, index);
    }

    public void RemoveWormHole(ZCoordinate co) => eraseMapBoard.currentMapGrid.groundView.RemoveWormHole(co);

    /// <param name="kind">The tool.</param>
    /// <param name="co">Outside the grid nothing happens.</param>
    /// <param name="type">0 normal, 1 and 2 the special weights.</param>
    public void SetMark(WeightMenu kind, ZCoordinate co, int type)
    {
        _marks[(int)kind].Set(co.x, co.y, type);
        eraseMapBoard.SetMark(kind, co, type);
    }

    /// <summary>Shows the marks of one tool alone, or none.</summary>
    public void ShowMarks(WeightMenu? kind) => eraseMapBoard.ShowMarks(kind);

    private void RemoveMarkers(ZCoordinate co)
    {
        foreach (var kind in Enum.GetValues<WeightMenu>())
            SetMark(kind, co, 0);
        RemoveDrop(co);
        RemoveCollectionDrop(co);
        RemoveCollectPoint(co);
    }
}
