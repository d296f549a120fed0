namespace Orvane;

// Texts of the player's language and the marks in them.
public static partial class CommonUtils
{
    public static string Localization(string tid) => ZLocalizationManager.Instance.Translate(tid);

    internal static string Localization(string tid, params object[] values) => ZLocalizationManager.Instance.Translate(tid, values);

    public static string GetAppName() => Localization("TID_UI_GAME_NAME");

    /// <summary>Shows a floating tip: a text, or the text of an id that begins with "TID_".</summary>
    public static void Prompt(string text) =>
        ZEventManager.Instance.Send(PromptShowTip.Create(text.StartsWith("TID_", StringComparison.Ordinal) ? Localization(text) : text));

    /// <summary>
    /// Makes a text that is being typed out letter by letter fit to show: a mark that has only begun is hidden, an open
    /// colour is closed.
    /// </summary>
    public static string CheckRichTextComplete(string originInput)
    {
        const string open = "<color", close = "</color>";

        var begun = CountChar(originInput, '<');
        if (begun > CountChar(originInput, '>') && begun % 2 == 1)
            return originInput[..originInput.LastIndexOf('<')];

        for (var at = 0; (at = originInput.IndexOf(open, at, StringComparison.Ordinal)) >= 0;)
        {
            var end = originInput.IndexOf(close, at, StringComparison.Ordinal);
            if (end < 0)
                return WithoutBegunEnd(originInput) + close;
            at = end;
        }
        return originInput;

        static string WithoutBegunEnd(string text)
        {
            if (text.Length < close.Length - 1)
                return text;
            if (text.EndsWith('<'))
                return text[..^1];
            var begunEnd = text.IndexOf("</", text.Length - (close.Length - 1), StringComparison.Ordinal);
            return begunEnd < 0 ? text : text[..begunEnd];
        }
    }
}
