namespace ZMatch3;

/// <summary>The message table with its texts resolved, so that nothing is looked up by name while a board is played.</summary>
internal sealed class ZReactionTable
{
    private const int ColumnCount = (int)ZTableM3Msg._ID.MAX_RECORD;

    /// <summary>One cell of the table.</summary>
    /// <param name="type">Before the element is asked for its colour.</param>
    /// <param name="action">None when nothing reacts to the text.</param>
    public readonly record struct Reaction(string? text, ZEraseMsgHandleType type, ZMsgUtil.ZMsgAction? action);

    /// <summary>The kinds of messages by column.</summary>
    public static readonly string[] Columns = ColumnNames();

    private static ZReactionTable? _current;

    private readonly object _source;
    private readonly Reaction[] _reactions = new Reaction[(int)ZElementGroup.COUNT * ColumnCount];
    private readonly string[]? _neighbor;
    private readonly string[]? _otherLayers;

    private ZReactionTable(ZTableM3Msg table)
    {
        _source = table.entries;
        _neighbor = table.GetEntryByID(ZMsgUtil.GP_NOTIFY_NEIGHBOR)?.strCol;
        _otherLayers = table.GetEntryByID(ZMsgUtil.GP_NOTIFY_OTHER_LEVEL)?.strCol;
        for (var group = ZElementGroup.NULL; group < ZElementGroup.COUNT; group++)
        {
            var row = table.GetEntryByID(ZEraseDefine.GetGroupString(group))?.strCol;
            for (var column = 1; row is not null && column < ColumnCount; column++)
                _reactions[(int)group * ColumnCount + column] = Resolve(group, row[column]);
        }
    }

    /// <summary>The loaded table; resolved anew when it was loaded anew.</summary>
    public static ZReactionTable Current
    {
        get
        {
            var table = ZTableManager.Instance.GetM3Msg();
            return _current is not null && ReferenceEquals(_current._source, table.entries) ? _current : _current = new(table);
        }
    }

    public Reaction Get(ZElementGroup group, int column) => _reactions[(int)group * ColumnCount + column];
    public bool NotifiesNeighbor(int column) => IsSet(_neighbor, column);
    public bool NotifiesOtherLayers(int column) => IsSet(_otherLayers, column);

    private static bool IsSet(string[]? row, int column) => row is not null && row[column].Equals(ZMsgUtil.TRUE, StringComparison.OrdinalIgnoreCase);

    private static Reaction Resolve(ZElementGroup group, string text) => text switch
    {
        "" => new(text, ZEraseMsgHandleType.PASS, null),
        ZMsgUtil.GP_IGNORE => new(text, ZEraseMsgHandleType.IGNORE, null),
        _ => new(text, ZEraseMsgHandleType.DEAL, ZMsgUtil.FindAction(group, text)),
    };

    private static string[] ColumnNames()
    {
        var names = new string[ColumnCount];
        for (var i = 0; i < names.Length; i++)
            names[i] = ((ZTableM3Msg._ID)i).ToString()["ID_".Length..].ToLowerInvariant();
        return names;
    }
}
