namespace Orvane.Game.Tests;

/// <summary>The game's own data tables, for tests that need no host.</summary>
internal static class GameTables
{
    private static readonly Lazy<ZTableManager> tables = new(() =>
    {
        ZTableManager.Instance.LoadFolder(Path.Combine(Content(), "Resources", "Tables", "0"));
        return ZTableManager.Instance;
    });

    public static ZTableManager Loaded => tables.Value;

    private static string Content()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("content");
        return Path.Combine(folder, "content");
    }
}
