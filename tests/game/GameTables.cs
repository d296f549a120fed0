namespace Orvane.Game.Tests;

/// <summary>The game's own data tables, for tests that need no host.</summary>
internal static class GameTables
{
    /// <summary>A level for boards that tests make themselves.</summary>
    public const int Level = 1;

    private static readonly Lazy<ZTableManager> tables = new(() =>
    {
        ZTableManager.Instance.LoadFolder(Path.Combine(ContentFolder.Find(), "Resources", "Tables", "0"));
        return ZTableManager.Instance;
    });

    public static ZTableManager Loaded => tables.Value;

    public static void Load() => _ = Loaded;
}
