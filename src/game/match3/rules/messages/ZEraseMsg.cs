namespace ZMatch3;

/// <summary>
/// One thing that happened to one or more cells: the delivery step hands it to an element of each cell.
/// Messages come from the pool. The match segment that carries one gives it back when it ends; a message that
/// never gets a segment is simply forgotten.
/// </summary>
public sealed class ZEraseMsg : IEraseReusableItem
{
    private int _column = -1;
    private Action<ZEraseElement>? _ignoreRange;
    private Action<ZEraseElement>? _ignoreGroup;

    /// <summary>The wave that the message belongs to: an element reacts to each wave once. 0: no wave.</summary>
    public uint group_id;

    /// <summary>First and last wave that pieces made by this message's reaction let pass.</summary>
    public uint ignore_begin, ignore_end;

    /// <summary>The shape of the match, when the message comes from one.</summary>
    public PatternName name;

    /// <summary>The kind of the message, a column of the message table; "swap" is never looked up there.</summary>
    public string msg
    {
        get;
        set
        {
            field = value;
            _column = -1;
        }
    } = "";

    /// <summary>The column of <see cref="msg"/> in the message table.</summary>
    public int column => _column >= 0 ? _column : _column = ZGameTools.GetMsgEnumByString(msg);

    /// <summary>The cells addressed, in order.</summary>
    public ZCoordinate[] elements = [];

    /// <summary>Where a special piece forms, or where the effect comes from.</summary>
    public ZCoordinate center;

    public ZCellShape shape;

    /// <summary>Ticks until the message is delivered.</summary>
    public uint segDelay;

    /// <summary>Ticks for which its cells stay blocked after that.</summary>
    public uint segCount;

    /// <summary>The swap that caused this touched a cell with jam.</summary>
    public bool hasJam;

    /// <summary>The colour of the match beside which the addressed cells lie; 0 for every other message.</summary>
    public int color;

    /// <summary>Marks the waves of the ignore range as handled by a newly made element.</summary>
    public Action<ZEraseElement> ignoreRange => _ignoreRange ??= IgnoreRange;

    /// <summary>Marks the message's own wave as handled by a newly made element.</summary>
    public Action<ZEraseElement> ignoreGroup => _ignoreGroup ??= IgnoreGroup;

    /// <summary>Addresses a copy of these cells.</summary>
    public void SetCells(ReadOnlySpan<ZCoordinate> cells)
    {
        elements = ZCellLists.TakeArray(cells.Length);
        cells.CopyTo(elements);
    }

    public void SetCells(HashSet<ZCoordinate> cells)
    {
        elements = ZCellLists.TakeArray(cells.Count);
        cells.CopyTo(elements);
    }

    public void Reuse()
    {
        group_id = ignore_begin = ignore_end = 0;
        name = PatternName.NONE;
        msg = "";
        ZCellLists.GiveArray(elements);
        elements = [];
        center = ZCoordinate.zero;
        shape = ZCellShape.CENTER;
        segDelay = segCount = 0;
        hasJam = false;
        color = 0;
    }

    private void IgnoreRange(ZEraseElement e)
    {
        for (var id = ignore_begin; id <= ignore_end; id++)
            e.HandleMsg(id);
    }

    private void IgnoreGroup(ZEraseElement e) => e.HandleMsg(group_id);
}
