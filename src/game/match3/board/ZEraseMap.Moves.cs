namespace ZMatch3;

/// <summary>Swaps, and whether any is left.</summary>
public sealed partial class ZEraseMap
{
    /// <summary>The two cells may be exchanged; whether they are neighbours is the caller's business.</summary>
    public bool CanSwap(ZCoordinate from, ZCoordinate to) =>
        GetCell(from) is { } a && GetCell(to) is { } b
        && a.canSwap && b.canSwap && !a.IsBlocked && !b.IsBlocked
        && PieceToSwap(a) is { } p && PieceToSwap(b) is { } q
        && (p.name != ZElementName.EMPTY || q.name != ZElementName.EMPTY);

    /// <summary>The cell's piece or its EMPTY element; none while it can't be moved.</summary>
    private ZEraseElement? PieceToSwap(ZEraseCell cell)
    {
        var piece = cell.pieceOrEmpty;
        if (piece.dropInfo.hasMove || piece.isHeld)
            return null;
        // A refill is on its way to an empty cell that can be reached.
        if (piece.name == ZElementName.EMPTY && IsFedCell(cell.coordinate))
            return null;
        return piece;
    }

    private bool IsFedCell(ZCoordinate co)
    {
        UpdateDropState();
        return _mapDropState.Get(co.x, co.y) == ZCellDropState.FREE;
    }

    /// <summary>Exchanges the pieces of two cells with all that lies on them.</summary>
    public bool SwapElement(ZCoordinate from, ZCoordinate to)
    {
        for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
        {
            var a = RemoveElement(from, layer, ZCellShape.CENTER);
            var b = RemoveElement(to, layer, ZCellShape.CENTER);
            if (a is not null)
                SetElement(to, a, true);
            if (b is not null)
                SetElement(from, b, true);
        }
        return true;
    }

    public bool HasPossibleMove()
    {
        using var _ = ZRuleClock.Count(ZRuleClock.Work.Matching);
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                if (GetCell(x, y) is not { } cell)
                    continue;
                if (cell.MsgTarget(ZEraseDefine.MSG_DOUBLE_TAP, 0) is not null)
                    return true;
                foreach (var direction in ZEraseDefine.ALL_DIRS)
                {
                    var neighbour = cell.coordinate + direction;
                    if (CanSwap(cell.coordinate, neighbour) && (ZPatternUtil.MakesEasyPattern(this, cell.coordinate, neighbour) || IsSpecialSwap(cell.coordinate, neighbour)))
                        return true;
                }
            }
        }
        return false;
    }

    /// <summary>The two pieces do something together, match or not.</summary>
    internal bool IsSpecialSwap(ZCoordinate a, ZCoordinate b)
    {
        var p = GetCell(a)!.pieceOrEmpty;
        var q = GetCell(b)!.pieceOrEmpty;
        return ZSwapOverUtil.GetActionName(p.GetGroupString(), q.GetGroupString()) != ZSwapOverUtil.DEFAULT_ACTION;
    }
}
