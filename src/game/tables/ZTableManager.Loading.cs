namespace Orvane;

// Loading from the game's own texts.
public sealed partial class ZTableManager
{
    /// <summary>Queues one start-up task per table.</summary>
    public void AddLoadTableTasks(string filepath)
    {
        foreach (var (key, table) in _tableDict) InitTask.AddTask(task => RunTableLoadTask(task, filepath, key, table), 1, $"table \"{key}\"");
    }

    private static void RunTableLoadTask(InitTask task, string filepath, string key, ZTableInterface table)
    {
        if (Load(filepath, key) is not { } content)
        {
            task.Fail("Table not found: " + key);
            return;
        }
        table.LoadTable(content);
        task.Done();
    }

    /// <summary>Loads every table at once.</summary>
    public void LoadTables(string filepath) => LoadTables(key => Load(filepath, key));

    /// <summary>Loads the texts of the current language; without such texts the old ones stay.</summary>
    public void LoadStringTable(string filepath)
    {
        if (Load(filepath, stringTableKey) is { } content) _tableDict[stringTableKey].LoadTable(content);
    }

    private static string? Load(string filepath, string key)
    {
        if (key == stringTableKey) key += "_" + ZLocalizationManager.Instance.CurrentLang.ToLowerInvariant();
        return Assets.Load<TextAsset>($"{filepath}/{key}")?.Text;
    }
}
