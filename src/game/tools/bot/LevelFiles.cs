namespace ZMatch3Editor;

/// <summary>The game's level files and tables, read from the disk: no host needs to run.</summary>
public sealed class LevelFiles
{
    private readonly string _folder;

    /// <param name="content">The folder that holds "Resources".</param>
    public LevelFiles(string content)
    {
        _folder = Path.Combine(content, "Resources", "Levels");
        ZTableManager.Instance.LoadFolder(Path.Combine(content, "Resources", "Tables", "0"));
    }

    /// <summary>The files of a level: the one of its row, and the one for players who meet a booster there.</summary>
    public IEnumerable<string> Of(ZTableLevel.Entry level) => new[] { level.LevelFile, level.LevelFile + "_booster" }.Where(Exists);

    public bool Exists(string name) => File.Exists(PathOf(name));
    public ZEraseMapData Read(string name) => ZEraseMapData.FromJson(File.ReadAllText(PathOf(name)));

    private string PathOf(string name) => Path.Combine(_folder, name + ".json");
}
