namespace ZMatch3;

/// <summary>How pieces fall and new ones enter, one step at a time.</summary>
public sealed partial class ZEraseMap
{
    /// <summary>How the source of a cell's pieces lies.</summary>
    public enum ZEraseTopType
    {
        /// <summary>The cell directly above.</summary>
        REAL,

        /// <summary>The entrance of the worm hole that ends in the cell.</summary>
        TRANS,

        /// <summary>The first cell above a gap.</summary>
        AIR,
    }

    // No honest chain keeps a board in motion for as long as the last.
    private const int StepsOfRest = 10;
    private const int StepsOfOneWay = 100;
    private const int StepsOfCircles = 3000;

    private readonly HashSet<ZEraseElement> _dropSet = new(ZEraseElement.EqualityComparer);
    private readonly List<ZEraseElement> _candidates = [];

    // Empty cells of a row that nothing reaches from above.
    private readonly List<ZEraseCell> _sideFed = [];
    private uint _dropTurn;

    /// <summary>In the last step a cell still waited before taking a piece: the next one may bring it.</summary>
    public bool isDropDelayed { get; private set; }

    // Steps since the board last stood still.
    private int _restless;
    private int _still;
    private bool _holesClosed;

    /// <summary>Steps with falls since new pieces were last looked at for animals.</summary>
    public int continueDropTimes { get; private set; }

    /// <summary>Where the cell's pieces come from; the place may lie above the board.</summary>
    public ZCoordinate GetTopCoordinate(ZCoordinate cell, out ZEraseTopType type)
    {
        if (GetHoleHead(cell, out var entrance))
        {
            type = ZEraseTopType.TRANS;
            return entrance;
        }
        type = ZEraseTopType.REAL;
        var top = cell + ZDirection.TOP;
        while (airCells.Count > 0 && IsAirCell(top))
        {
            type = ZEraseTopType.AIR;
            top += ZDirection.TOP;
        }
        return top;
    }

    /// <summary>The entrance of the worm hole that ends in the cell.</summary>
    public bool GetHoleHead(ZCoordinate cell, out ZCoordinate entrance)
    {
        if (hasWormHole && wormHoleConnect.TryGetValue(cell, out entrance))
            return true;
        entrance = ZCoordinate.invalid;
        return false;
    }

    /// <summary>One drop step. The pieces that moved or are new, in order; valid until the next step.</summary>
    public HashSet<ZEraseElement> DropOneSeg(ZEraseFlow flow)
    {
        UpdateDropState();
        var moved = DropOneTurn(flow, out var isDropFinished);
        if (moved.Count == 0)
            return moved;
        if (isDropFinished)
        {
            continueDropTimes = 0;
            CheckCollection(moved);
        }
        // A board that never rests still gets its animals.
        if (++continueDropTimes >= 2 * height)
        {
            continueDropTimes = 0;
            CheckCollection(moved);
        }
        return moved;
    }

    private HashSet<ZEraseElement> DropOneTurn(ZEraseFlow flow, out bool isDropFinished)
    {
        isDropFinished = true;
        isDropDelayed = false;
        _dropSet.Clear();
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var cell = GetCell(x, y);
                if (cell is null || cell.GetTopElement(ZElementLayer.OBJECT) is not null || !cell.canDrop || cell.IsBlocked || cell.isFrozen)
                    continue;
                if (cell.DropDelay > 0)
                {
                    cell.DropDelay--;
                    isDropDelayed = true;
                    isDropFinished = false;
                    continue;
                }
                if (!FillFromAbove(cell, flow, ref isDropFinished))
                    _sideFed.Add(cell);
            }
            if (_sideFed.Count > 0)
                FillFromSides(y);
        }
        _dropTurn++;
        WatchCircles();
        return _dropSet;
    }

    /// <summary>
    /// A gap can travel in a circle through a worm hole. Now and then it is sent the other way round, which ends the
    /// circle where a refill can come in; where none can, the worm holes close until the board changes.
    /// </summary>
    private void WatchCircles()
    {
        // A piece takes a few steps to each cell.
        _still = _dropSet.Count > 0 ? 0 : _still + 1;
        _restless = _still < StepsOfRest ? _restless + 1 : 0;
        if (!hasWormHole || _holesClosed || _restless < StepsOfCircles)
            return;
        _holesClosed = true;
        Log.Error("a gap travels in a circle through the worm holes; they are closed");
    }

    /// <summary>The board waits for the player: whatever fell has come to rest.</summary>
    public void StandStill() => _restless = _still = 0;

    /// <summary>False when nothing can ever come straight down into the cell.</summary>
    private bool FillFromAbove(ZEraseCell cell, ZEraseFlow flow, ref bool isDropFinished)
    {
        var co = cell.coordinate;
        var from = GetTopCoordinate(co, out var type);
        if (type != ZEraseTopType.TRANS && IsGenPosition(co))
        {
            Generate(co, flow);
            return true;
        }
        var source = GetCell(from);
        if (source is not { canDrop: true } || type == ZEraseTopType.TRANS && _holesClosed)
            return false;

        var top = source.GetTopElement(ZElementLayer.OBJECT);
        if (top is null && !source.IsBlocked && _mapDropState.Get(from.x, from.y) != ZCellDropState.FREE)
            return false;
        isDropFinished = false;
        if (top is not null && !source.IsBlocked && top.GetCommonValue(ZEraseElement.CommonIntKey.FALLING) == 0)
        {
            MoveStack(source, co, type switch
            {
                ZEraseTopType.TRANS => ZEraseDropType.TRANS,
                ZEraseTopType.AIR => ZEraseDropType.AIR,
                _ => ZEraseDropType.NORMAL,
            });
            source.DropDelay = 1;
        }
        return true;
    }

    private void Generate(ZCoordinate co, ZEraseFlow flow)
    {
        var kind = creator.DropElement(co, out var source);
        if (flow.isInBonusMode && ZEraseDefine.IsSpecialElement(kind))
            flow.runtime.IncreaseSpecial(1, true);
        var piece = ZEraseElementFactory.Create(kind, GetElementParam(kind), ZCellShape.CENTER);
        DoOneDrop(piece, co, co, ZEraseDropType.GENERATE, source?.creatorType == CreatorType.Special);
        if (piece.group != ZElementGroup.NORMAL)
            return;
        var jelly = creator.RollJelly(co);
        if (jelly != ZElementName.NULL)
            DoOneDrop(ZEraseElementFactory.Create(jelly, null, ZCellShape.CENTER), co, co, ZEraseDropType.GENERATE, false);
    }

    // Pieces slide in from the upper neighbours; the first side changes with the step and the row.
    private void FillFromSides(int y)
    {
        var leftFirst = (_dropTurn + y + _restless / StepsOfOneWay) % 2 == 0;
        FillFromSide(leftFirst ? ZDirection.LEFT_TOP : ZDirection.RIGHT_TOP);
        FillFromSide(leftFirst ? ZDirection.RIGHT_TOP : ZDirection.LEFT_TOP);
        _sideFed.Clear();
    }

    private void FillFromSide(ZDirection side)
    {
        for (var i = _sideFed.Count - 1; i >= 0; i--)
        {
            var cell = _sideFed[i];
            if (GetCell(cell.coordinate + side) is not { canDrop: true } neighbour)
                continue;
            var top = neighbour.GetTopElement(ZElementLayer.OBJECT);
            if (top is null && neighbour.IsBlocked)
            {
                // The next step begins on the other side, where a piece may be ready.
                isDropDelayed = true;
                _sideFed.RemoveAt(i);
            }
            else if (top is not null && !neighbour.IsBlocked && top.GetCommonValue(ZEraseElement.CommonIntKey.FALLING) == 0)
            {
                MoveStack(neighbour, cell.coordinate, ZEraseDropType.NORMAL);
                _sideFed.RemoveAt(i);
            }
        }
    }

    /// <summary>A piece falls with all that lies on it.</summary>
    private void MoveStack(ZEraseCell source, ZCoordinate to, ZEraseDropType type)
    {
        for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
        {
            if (source.Get(layer, ZCellShape.CENTER) is { } element)
                DoOneDrop(element, source.coordinate, to, type, false);
        }
    }

    private void DoOneDrop(ZEraseElement element, ZCoordinate from, ZCoordinate to, ZEraseDropType type, bool special)
    {
        var isNew = type == ZEraseDropType.GENERATE;
        if (!isNew)
            GetCell(from)!.Remove(element.layer, element.shape);
        element.SetCommonValue(ZEraseElement.CommonIntKey.GENERATED_THIS_TURN, isNew ? 1 : 0);
        SetElement(to, element, true);
        if (type is ZEraseDropType.AIR or ZEraseDropType.TRANS)
        {
            // The view leaves downwards and enters from above.
            element.dropInfo.AddDrop(from, from + ZDirection.BOTTOM, 1, type);
            element.dropInfo.AddDrop(to + ZDirection.TOP, to, 2, type);
        }
        else
        {
            element.dropInfo.AddDrop(from, to, special ? 1 : 0, type);
        }
        _dropSet.Add(element);
    }

    /// <summary>Turns new pieces into animals while the board has too few, at most one in a column.</summary>
    private void CheckCollection(HashSet<ZEraseElement> moved)
    {
        var source = creator.collectionCreator;
        if (!source.needDrop)
            return;
        var wanted = Math.Min(source.min - CountElementOfGroup(ZElementGroup.COLLECTION, ZElementLayer.OBJECT), source.total - source.dropped);
        if (wanted <= 0)
            return;

        _candidates.Clear();
        foreach (var element in moved)
        {
            var isNew = element.GetCommonValue(ZEraseElement.CommonIntKey.GENERATED_THIS_TURN) == 1;
            element.SetCommonValue(ZEraseElement.CommonIntKey.GENERATED_THIS_TURN, 0);
            // Not a coat, nor a piece that wears one: nothing would match there any more and take it off.
            if (isNew && element.dropInfo.currentMove is { } move && creator.IsCollectionGenPosition(move.from)
                && element.layer == ZElementLayer.OBJECT && element.currentCell?.GetTopElement(ZElementLayer.OBJECT) == element)
                _candidates.Add(element);
        }
        var columns = 0;
        for (var i = 0; i < _candidates.Count && i < wanted; i++)
        {
            var element = _candidates[i];
            var column = 1 << element.coordinate.x;
            if ((columns & column) != 0)
                continue;
            columns |= column;
            element.ReplaceElement(source.RollName());
            element.currentCell?.UpdateState();
            source.AddDrops(1);
        }
    }
}
