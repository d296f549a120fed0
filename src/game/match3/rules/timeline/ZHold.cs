namespace ZMatch3;

/// <summary>
/// What a running step holds until it lets go: nothing falls into or out of its cells and no swap begins there, its
/// pieces join no match.
/// </summary>
internal sealed class ZHold
{
    private readonly List<ZEraseCell> _cells = [];
    private readonly List<ZEraseElement> _pieces = [];

    public void Take(ZEraseCell? cell)
    {
        if (cell is null)
            return;
        cell.BlockCount++;
        _cells.Add(cell);
    }

    public void Take(ZEraseElement? piece)
    {
        if (piece is null)
            return;
        piece.SetCommonValue(ZEraseElement.CommonIntKey.MATCHING, 1);
        _pieces.Add(piece);
    }

    /// <summary>Leaves a piece alone that another step holds.</summary>
    public void TakeFree(ZEraseElement? piece)
    {
        if (piece is { isHeld: false })
            Take(piece);
    }

    public void LetGo()
    {
        foreach (var cell in _cells)
            cell.BlockCount--;
        foreach (var piece in _pieces)
            piece.SetCommonValue(ZEraseElement.CommonIntKey.MATCHING, 0);
        _cells.Clear();
        _pieces.Clear();
    }
}
