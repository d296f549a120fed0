using System.Globalization;

namespace ZMatch3Editor;

/// <summary>The game's level files, tables and timing, read from the disk: no host needs to run.</summary>
public sealed class LevelFiles
{
    /// <summary>A level file to be played.</summary>
    /// <param name="Number">The level for which it is meant.</param>
    /// <param name="PassRate">What its row says; none for a file without a row.</param>
    public readonly record struct Choice(string Name, string Path, int Number, float? PassRate);

    private readonly string _folder;

    /// <param name="content">The folder that holds "Resources".</param>
    public LevelFiles(string content)
    {
        var resources = Path.Combine(content, "Resources");
        _folder = Path.Combine(resources, "Levels");
        ZTableManager.Instance.LoadFolder(Path.Combine(resources, "Tables", "0"));
        Timing = Template.ReadValues<ZSegmentConfig>(Path.Combine(resources, "Match3", "Prefabs", "SegmentConsts.xml")) ?? new();
    }

    /// <summary>The timing that players have: with another one planes land and matches meet at other moments.</summary>
    public ZSegmentConfig Timing { get; }

    /// <summary>The files of a level: the one of its row, and the one for players who meet a booster there.</summary>
    public IEnumerable<string> Of(ZTableLevel.Entry level) => new[] { level.LevelFile, level.LevelFile + "_booster" }.Where(Exists);

    public bool Exists(string name) => File.Exists(PathOf(name));
    public ZEraseMapData Read(string name) => ZEraseMapData.FromJson(File.ReadAllText(PathOf(name)));

    /// <summary>A line for each rule that a level file breaks, and for each file without a row.</summary>
    public IEnumerable<string> FindFaults()
    {
        var known = ZTableManager.Instance.GetLevel().entries.SelectMany(Of).ToHashSet();
        var pages = new Dictionary<string, ZEraseMapData>();
        foreach (var path in Directory.GetFiles(_folder, "*.json").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            if (!known.Contains(name))
                yield return $"{name}.json has no row in the table \"level\"";
            var page = EditorLevelFile.Read(path, out var broken);
            foreach (var fault in page is null ? [broken] : ZLevelCheck.Faults(page).Select(fault => $"{name}.json: {fault}"))
                yield return fault;
            if (page is not null)
                pages[name] = page;
        }
        foreach (var fault in FindUntaught(pages).Concat(FindOtherTargets(pages)))
            yield return fault;
    }

    /// <summary>What the row names is shown before the level, and is what the workshop advises to improve.</summary>
    private static IEnumerable<string> FindOtherTargets(Dictionary<string, ZEraseMapData> pages) =>
        from row in ZTableManager.Instance.GetLevel().entries
        where pages.ContainsKey(row.LevelFile)
        from target in Enumerable.Range(0, row.TargetCount).Select(row.GetTargetByIndex)
        where !CommonUtils.IsConfigStringNull(target) && !pages[row.LevelFile].targets.Exists(asked => asked.name == target)
        select $"{row.LevelFile}.json: its row names the target {target}, the board doesn't ask for it";

    /// <summary>The treasure trail draws its boards by "min_level": who walks it must know all that is on them.</summary>
    private static IEnumerable<string> FindUntaught(Dictionary<string, ZEraseMapData> pages)
    {
        var taught = new Dictionary<string, int>();
        foreach (var row in ZTableManager.Instance.GetLevel().entries)
        {
            if (!pages.TryGetValue(row.LevelFile, out var page))
                continue;
            foreach (var thing in ThingsOn(page))
            {
                taught.TryAdd(thing, row.Id);
                if (taught[thing] > row.MinLevel)
                    yield return $"{row.LevelFile}.json: {thing} is new in level {taught[thing]}, and its row has min_level {row.MinLevel}";
            }
        }
    }

    /// <summary>What has to be learnt; special pieces are older than all of it.</summary>
    private static IEnumerable<string> ThingsOn(ZEraseMapData page)
    {
        var groups = page.layers.SelectMany(layer => layer.GetElements())
            .Concat(page.creators.SelectMany(list => list.elements).Select(chance => ZNames<ZElementName>.Parse(chance.k)))
            .Distinct().Select(kind => ZTableManager.Instance.GetM3ElementByID(kind)?.Group ?? ZElementGroup.NORMAL).Distinct()
            .Where(group => group > ZElementGroup.NORMAL && !ZEraseDefine.IsSpecialElement(group))
            // It comes out of its jar.
            .Select(group => group == ZElementGroup.HONEY ? ZElementGroup.HONEY_JAR : group).Select(group => group.ToString());
        return page.wormHole.Count > 0 ? groups.Append("worm hole") : groups;
    }

    /// <summary>
    /// The files that words like "7", "61-70", "all" or "new/63.json" name. A file of its own is played as the level with
    /// whose number its name begins, else as the last one.
    /// </summary>
    public List<Choice> Choose(IReadOnlyList<string> words)
    {
        var rows = ZTableManager.Instance.GetLevel().entries;
        var chosen = new List<Choice>();
        foreach (var word in words)
        {
            if (word.EndsWith(".json", StringComparison.OrdinalIgnoreCase))
            {
                if (!File.Exists(word))
                    throw new ArgumentException($"there is no file {word}");
                var name = Path.GetFileNameWithoutExtension(word);
                chosen.Add(new(name, word, ReadNumber(name) is var number and > 0 ? number : rows[^1].Id, null));
                continue;
            }
            var (first, last) = word == "all" ? (1, rows[^1].Id) : ReadRange(word);
            var found = rows.Where(row => row.Id >= first && row.Id <= last).ToList();
            if (found.Count == 0)
                throw new ArgumentException($"there is no level {word}");
            foreach (var row in found)
                chosen.AddRange(Of(row).DefaultIfEmpty(row.LevelFile).Select(name => new Choice(name, PathOf(name), row.Id, name == row.LevelFile ? row.PassRate : null)));
        }
        return chosen;
    }

    private static (int First, int Last) ReadRange(string word)
    {
        var ends = word.Split('-');
        return ends.Length <= 2 && int.TryParse(ends[0], CultureInfo.InvariantCulture, out var first) && int.TryParse(ends[^1], CultureInfo.InvariantCulture, out var last)
            ? (first, last)
            : throw new ArgumentException($"{word} is no level: 7, 61-70, all or a level file");
    }

    private static int ReadNumber(string name) =>
        int.TryParse(string.Concat(name.TakeWhile(char.IsAsciiDigit)), CultureInfo.InvariantCulture, out var number) ? number : 0;

    private string PathOf(string name) => Path.Combine(_folder, name + ".json");
}
