namespace Orvane;

/// <summary>
/// All data tables of the game. They are read once, at start-up or at once by whoever needs them without a window;
/// only the texts are read again when the language changes.
/// </summary>
public sealed partial class ZTableManager
{
    public const string stringTableKey = "string";

    private static ZTableManager? _instance;
    public static ZTableManager Instance => _instance ??= new();

    private readonly OrderedDictionary<string, ZTableInterface> _tableDict = [];

    /// <summary>The keys of all tables in the order in which they load.</summary>
    public IEnumerable<string> Keys => _tableDict.Keys;

    /// <summary>Loads every table from a bundle, which answers the text of a table's key, or none.</summary>
    public void LoadTables(Func<string, string?> bundle)
    {
        foreach (var (key, table) in _tableDict)
        {
            if (bundle(key) is { } content)
                table.LoadTable(content);
            else
                Log.Error("Table not found: " + key);
        }
    }

    /// <summary>Loads every table from a folder of the disk: no host needs to run. Bots and rule tests start so.</summary>
    public void LoadFolder(string folder, string language = "chs") => LoadTables(key =>
    {
        var file = Path.Combine(folder, (key == stringTableKey ? key + "_" + language : key) + ".json");
        return File.Exists(file) ? File.ReadAllText(file) : null;
    });

    /// <summary>Loads one table from its text; a key that names no table does nothing.</summary>
    public void LoadOneTable(string name, string content)
    {
        if (_tableDict.TryGetValue(name, out var table))
            table.LoadTable(content);
    }
}
