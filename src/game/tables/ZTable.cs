using System.Text.Json;

namespace Orvane;

/// <summary>
/// A data table: one JSON array of flat objects, held as typed rows in file order.
/// Each table adds its columns and nothing else.
/// </summary>
public abstract class ZTable<TId, TEntry> : ZTableInterface where TId : notnull where TEntry : ZTableEntry<TId>
{
    private readonly string _key;
    private readonly string _file;
    private readonly ZTableColumns _columns;

    private List<TEntry> _entries = [];
    private Dictionary<TId, TEntry> _entryByID = [];

    /// <param name="columns">The table's _ID enumeration: it gives the columns and their order.</param>
    protected ZTable(string key, string file, Type columns)
    {
        _key = key;
        _file = file;
        _columns = new ZTableColumns(columns);
    }

    protected abstract TEntry Read(ZTableRow row);

    /// <summary>All rows in file order.</summary>
    public IReadOnlyList<TEntry> entries => _entries;

    /// <summary>None too for no id at all: cells that name a row of another table may be missing.</summary>
    public TEntry? GetEntryByID(TId? id) => id is null ? null : _entryByID.GetValueOrDefault(id);

    public string GetInstanceFile() => _file;

    public void LoadTable(string content)
    {
        using var json = LoadFromStr(content);
        var root = json?.RootElement ?? default;
        if (root.ValueKind != JsonValueKind.Array)
            throw ZTableException.ErrorReader("Table {0}: Invalid Input data error, not valid json array! type is {1}", _key, Kind(root));

        // The old rows serve until the last new one is read.
        var rows = new List<TEntry>(root.GetArrayLength());
        var byId = new Dictionary<TId, TEntry>(root.GetArrayLength());
        var number = 0;
        foreach (var element in root.EnumerateArray())
        {
            number++;
            if (element.ValueKind == JsonValueKind.Null)
                continue;
            var row = new ZTableRow(_key, number, _columns, element);
            var entry = Read(row);
            if (!byId.TryAdd(entry.Id, entry))
                throw row.Fault("id", $"\"{entry.Id}\" stands in an earlier row too");
            rows.Add(entry);
        }
        _entries = rows;
        _entryByID = byId;
    }

    /// <summary>The parsed text; none for a blank one.</summary>
    public JsonDocument? LoadFromStr(string jsonStr)
    {
        var text = jsonStr.Trim('\uFEFF', ' ', '\t', '\r', '\n');
        if (text.Length == 0)
            return null;
        try
        {
            return JsonText.Parse(text);
        }
        catch (JsonException e)
        {
            throw new ZTableException($"Table {_key}, {e.Message}");
        }
    }

    private static string Kind(JsonElement root) => root.ValueKind switch
    {
        JsonValueKind.Object => "OBJECT",
        JsonValueKind.String => "STRING",
        JsonValueKind.Number => "NUMBER",
        JsonValueKind.True or JsonValueKind.False => "BOOL",
        _ => "NULL",
    };
}
