/*
 * Works out for each cell whether refills can come down to it, and keeps the answer until the
 * board changes. DirtyMapDrop marks the map stale and UpdateDropState rebuilds it on demand, so a
 * reader has to call UpdateDropState first, as IsFedCell does. Rows are decided from the top down,
 * each cell from those that feed it; passes repeat while some cells still wait, and CutCycles
 * closes the rest.
 */
namespace ZMatch3;

/// <summary>Which cells refills can reach.</summary>
public sealed partial class ZEraseMap
{
    public enum ZCellDropState : byte
    {
        /// <summary>
        /// Still waiting for a cell that feeds it; none is left once UpdateDropState returns.
        /// </summary>
        UNKNOWN,

        /// <summary>Nothing comes here.</summary>
        BLOCK,
        FREE,
    }

    private readonly ZMapUtil<ZCellDropState> _mapDropState;
    private bool _mapDropStateDirty = true;

    /// <summary>Cells of the board have waited for each other.</summary>
    public bool hasWormHoleCycle { get; private set; }

    /// <summary>Call when something that cannot fall came or went: refills may reach other cells now.</summary>
    public void DirtyMapDrop()
    {
        _mapDropStateDirty = true;
        _holesClosed = false;
    }

    public void UpdateDropState()
    {
        if (!_mapDropStateDirty)
            return;
        _mapDropStateDirty = false;
        _mapDropState.Clear(ZCellDropState.UNKNOWN);

        // One pass decides every cell, unless a worm hole leads up.
        bool undecided, progress;
        // If an exit in row 5 hangs only on an entrance in row 2, the first pass leaves row 5
        // UNKNOWN but decides row 2, and the second settles row 5. A pass without progress means
        // that the rest wait for each other.
        do
        {
            undecided = progress = false;
            for (var y = height - 1; y >= 0; y--)
            {
                for (var x = 0; x < width; x++)
                {
                    if (_mapDropState.Get(x, y) != ZCellDropState.UNKNOWN)
                        continue;
                    var state = DecideDropState(new(x, y));
                    _mapDropState.Set(x, y, state);
                    if (state == ZCellDropState.UNKNOWN)
                        undecided = true;
                    else
                        progress = true;
                }
            }
        }
        while (undecided && progress);
        if (undecided)
            CutCycles();
    }

    private ZCellDropState DecideDropState(ZCoordinate co)
    {
        if (!IsObjectCanDrop(co))
            return ZCellDropState.BLOCK;
        var top = GetTopCoordinate(co, out var type);
        // A TRANS cell depends on the place that feeds it, even at a generating position.
        if (type != ZEraseTopType.TRANS && IsGenPosition(co))
            return ZCellDropState.FREE;

        var state = StateOf(top);
        // BLOCK above and FREE at the left top give FREE; BLOCK and UNKNOWN give UNKNOWN, which
        // leaves the cell to a later pass.
        if (state != ZCellDropState.FREE)
            state = Better(state, StateOf(co + ZDirection.LEFT_TOP));
        if (state != ZCellDropState.FREE)
            state = Better(state, StateOf(co + ZDirection.RIGHT_TOP));
        return state;
    }

    /// <summary>
    /// Nothing comes from outside the rectangle, so it counts as BLOCK.
    /// </summary>
    private ZCellDropState StateOf(ZCoordinate co) => IsInBox(co) ? _mapDropState.Get(co.x, co.y) : ZCellDropState.BLOCK;

    private static ZCellDropState Better(ZCellDropState a, ZCellDropState b) =>
        a == ZCellDropState.FREE || b == ZCellDropState.FREE ? ZCellDropState.FREE :
        a == ZCellDropState.UNKNOWN || b == ZCellDropState.UNKNOWN ? ZCellDropState.UNKNOWN : ZCellDropState.BLOCK;

    // Worm holes that feed each other wait for ever: nothing comes through them.
    private void CutCycles()
    {
        // The flag stays set after the first cycle, so later rebuilds don't repeat the error.
        if (!hasWormHoleCycle)
            Log.Error("worm holes feed each other in a cycle");
        hasWormHoleCycle = true;
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                if (_mapDropState.Get(x, y) == ZCellDropState.UNKNOWN)
                    _mapDropState.Set(x, y, ZCellDropState.BLOCK);
            }
        }
    }
}
