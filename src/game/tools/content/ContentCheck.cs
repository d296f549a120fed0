using System.Text;
using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>
/// Loads every table and follows every reference in them, without a window: to other tables, to texts, and to pictures,
/// sounds, templates and levels.
/// </summary>
public sealed partial class ContentCheck
{
    private static readonly string[] _languages = ["chs", "en"];
    private static readonly UTF8Encoding _utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly string _resources;
    private readonly ZTableManager _tables = new();
    private readonly Dictionary<string, ZTableString> _texts = [];
    private readonly List<string> _faults = [];
    private readonly SortedDictionary<string, SortedDictionary<string, string>> _missingFiles = new(StringComparer.Ordinal);

    private ContentCheck(string content) => _resources = Path.Combine(content, "Resources");

    /// <summary>What is wrong inside the tables and texts: one line each, naming table, row and column, or the file.</summary>
    public IReadOnlyList<string> Faults => _faults;

    /// <summary>By kind, the paths that rows ask for and where nothing is, each with the first such row.</summary>
    public IReadOnlyDictionary<string, SortedDictionary<string, string>> MissingFiles => _missingFiles;

    /// <param name="content">The folder that holds "Resources".</param>
    public static ContentCheck Run(string content)
    {
        var check = new ContentCheck(content);
        if (check.LoadAll())
        {
            check.CheckTexts();
            check.CheckItems();
            check.CheckRewards();
            check.CheckShops();
            check.CheckProgress();
            check.CheckFeatures();
            check.CheckLevels();
            check.CheckBoard();
            check.CheckTemplates();
            check.CheckTutorials();
        }
        return check;
    }

    /// <summary>Writes the report. True when nothing is wrong or missing.</summary>
    public bool Write(TextWriter output)
    {
        foreach (var (kind, files) in _missingFiles)
            foreach (var (path, place) in files)
                output.WriteLine($"{kind}: {path} is missing ({place})");
        foreach (var fault in _faults)
            output.WriteLine(fault);
        var count = _faults.Count + _missingFiles.Values.Sum(files => files.Count);
        output.WriteLine(count == 0 ? "The tables are sound." : $"{count} faults.");
        return count == 0;
    }

    // Without all tables each reference into a broken one would be a fault of its own.
    private bool LoadAll()
    {
        var whole = true;
        foreach (var key in _tables.Keys)
        {
            if (key != ZTableManager.stringTableKey)
                whole &= Load(key, content => _tables.LoadOneTable(key, content));
        }
        foreach (var language in _languages)
        {
            var name = $"{ZTableManager.stringTableKey}_{language}";
            whole &= Load(name, (_texts[language] = new ZTableString(name)).LoadTable);
        }
        return whole;
    }

    private bool Load(string name, Action<string> load)
    {
        var file = Path.Combine(_resources, "Tables", "0", name + ".json");
        if (!File.Exists(file))
        {
            _faults.Add("Table not found: " + name);
            return false;
        }
        Log.Written += Note;
        try
        {
            load(File.ReadAllText(file, _utf8));
            return true;
        }
        catch (ZTableException fault)
        {
            _faults.Add(fault.Message);
            return false;
        }
        catch (DecoderFallbackException)
        {
            _faults.Add($"Table {name}: the file is not written in UTF-8");
            return false;
        }
        finally
        {
            Log.Written -= Note;
        }

        // A value of the wrong kind lets the game run on, but its author wants to know.
        void Note(string text, string stack, LogKind kind)
        {
            if (kind == LogKind.Warning)
                _faults.Add(text);
        }
    }

    private void ExpectRows<TId, TEntry>(ZTable<TId, TEntry> table, string name, IEnumerable<TId> ids)
        where TId : notnull where TEntry : ZTableEntry<TId>
    {
        foreach (var id in ids)
            if (table.GetEntryByID(id) is null)
                _faults.Add($"Table {name}: row {id} is missing");
    }

    [GeneratedRegex(@"""(TID_\w+)""")]
    private static partial Regex TextId();

    private void CheckTemplates()
    {
        foreach (var file in Directory.EnumerateFiles(_resources, "*.xml", SearchOption.AllDirectories))
            foreach (Match id in TextId().Matches(File.ReadAllText(file)))
                if (_texts["chs"].GetEntryByID(id.Groups[1].Value) is null)
                    _faults.Add($"{Path.GetRelativePath(_resources, file)}: there is no text {id.Value}");
    }
}
