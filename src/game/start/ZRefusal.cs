namespace Orvane;

/// <summary>What a player reads when the game can't even open its window.</summary>
public static class ZRefusal
{
    /// <param name="content">The folder that holds "Resources".</param>
    /// <param name="language">Two letters; the game speaks English to all but the Chinese.</param>
    public static string Tell(Exception cause, string content, string language)
    {
        var table = Path.Combine(content, "Resources", "Tables", "0", $"string_{(language == "zh" ? "chs" : "en")}.json");
        ZTableManager.Instance.LoadOneTable(ZTableManager.stringTableKey, File.ReadAllText(table));
        return cause is FolderInUseException busy ? Fill("TID_UI_RUNS_ALREADY", busy.Folder) : Fill("TID_UI_CANNOT_START", cause.Message);
    }

    private static string Fill(string text, string value) =>
        (ZTableManager.Instance.GetStringByID(text)?.strCol[1] ?? "{0}").Replace("\\n", "\n").Replace("{0}", value);
}
