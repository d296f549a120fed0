namespace Orvane.Game.Tests;

/// <summary>The game's own data tables, for tests that need no host.</summary>
internal static class GameTables
{
    /// <summary>A level for boards that tests make themselves.</summary>
    public const int Level = 1;

    private static readonly Lazy<ZTableManager> tables = new(() =>
    {
        Restore();
        return ZTableManager.Instance;
    });

    public static ZTableManager Loaded => tables.Value;

    public static void Load() => _ = Loaded;

    /// <summary>After a test with tables of its own.</summary>
    public static void Restore() => ZTableManager.Instance.LoadFolder(Path.Combine(ContentFolder.Find(), "Resources", "Tables", "0"));
}
