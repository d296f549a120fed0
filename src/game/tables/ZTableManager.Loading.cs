namespace Orvane;

// Loading from the game's own texts.
public sealed partial class ZTableManager
{
    /// <summary>Queues one start-up task per table.</summary>
    public void AddLoadTableTasks(string filepath)
    {
        foreach (var (key, table) in _tableDict)
            InitTask.AddTask(task => RunTableLoadTask(task, filepath, key, table), 1, $"table \"{key}\"");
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

    /// <summary>Loads the texts of the current language. Without good ones the old stay: better than none at all.</summary>
    public void LoadStringTable(string filepath)
    {
        if (Load(filepath, stringTableKey) is not { } content)
        {
            Log.Error("Table not found: " + stringTableKey);
            return;
        }
        try
        {
            _tableString.LoadTable(content);
        }
        catch (ZTableException error)
        {
            Log.Error(error.Message);
        }
    }

    private static string? Load(string filepath, string key)
    {
        if (key == stringTableKey)
            key += "_" + ZLocalizationManager.Instance.CurrentLang.ToLowerInvariant();
        return Assets.Load<TextAsset>($"{filepath}/{key}")?.Text;
    }
}
