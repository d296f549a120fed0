namespace ZMatch3;

/// <summary>Rearranging a board without a move.</summary>
public sealed partial class ZEraseMap
{
    private const int ShuffleRounds = 51;
    private const int ShuffleRepicks = 30;

    /// <summary>
    /// Rearranges the board when it offers no move, or always when forced. True when it did and there is a move now;
    /// otherwise the board is as before.
    /// </summary>
    public bool CheckAndShuffle(bool force)
    {
        if (!force && HasPossibleMove())
            return false;

        var cells = new List<ZEraseCell>();
        var old = new List<ZEraseElement[]>();
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                if (GetCell(x, y) is { canShuffle: true } cell && TakeStack(cell) is { Length: > 0 } stack)
                {
                    cells.Add(cell);
                    old.Add(stack);
                }
            }
        }
        var stacks = old.ToArray();
        for (var round = 1; round <= ShuffleRounds; round++)
        {
            ZEraseRandom.ArrayShuffle(stacks);
            if (Arrange(cells, stacks) && HasPossibleMove())
                return true;
            foreach (var cell in cells)
                TakeStack(cell);
        }
        Log.Error("shuffleRound = " + ShuffleRounds);
        for (var i = 0; i < cells.Count; i++)
            PutStack(cells[i], old[i]);
        return false;
    }

    /// <summary>Fills the cells in order without a ready match; false when that fails.</summary>
    private bool Arrange(List<ZEraseCell> cells, ZEraseElement[][] stacks)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            PutStack(cells[i], stacks[i]);
            for (var repicks = 0; ZPatternUtil.FindEasyPattern(this, cells[i].coordinate) is not null; repicks++)
            {
                if (repicks == ShuffleRepicks || i == cells.Count - 1)
                    return false;
                var j = ZEraseRandom.Range(i + 1, cells.Count - 1);
                (stacks[i], stacks[j]) = (stacks[j], stacks[i]);
                TakeStack(cells[i]);
                PutStack(cells[i], stacks[i]);
            }
        }
        return true;
    }

    /// <summary>Takes the piece off the cell with all that lies on it.</summary>
    private static ZEraseElement[] TakeStack(ZEraseCell cell)
    {
        var stack = new List<ZEraseElement>(1);
        for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
        {
            if (cell.Remove(layer, ZCellShape.CENTER) is { } element)
                stack.Add(element);
        }
        return [.. stack];
    }

    private void PutStack(ZEraseCell cell, ZEraseElement[] stack)
    {
        foreach (var element in stack)
            SetElement(cell.coordinate, element, true);
    }
}
