using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Orvane;

// Names, numbers and lists in texts.
public static partial class CommonUtils
{
    /// <summary>The value of that name, or of that number. Any other text is an error.</summary>
    public static T ParseEnum<T>(string k, bool ignoreCase = false) where T : struct, Enum => Enum.Parse<T>(k, ignoreCase);

    public static bool IsStringAbsoluteEqualIgnoreCase(string? a, string? b) =>
        string.Equals(a, b, StringComparison.InvariantCultureIgnoreCase);

    /// <summary>True for a table cell that names nothing: no text, a blank one or "_null".</summary>
    public static bool IsConfigStringNull([NotNullWhen(false)] string? str) => str?.Trim() is null or "" or "_null";

    public static int CountChar(string str, char ch) => str.AsSpan().Count(ch);

    public static int Bool2Int(bool b) => b ? 1 : 0;
    public static bool Int2Bool(int i) => i != 0;

    /// <summary>Fills the list with the numbers between the separators; other pieces are left out.</summary>
    public static void SplitStringToIds(List<int> result, string str, char sep)
    {
        result.Clear();
        foreach (var piece in str.Split(sep))
            if (int.TryParse(piece, out var id))
                result.Add(id);
    }

    public static string StackTrace()
    {
        var text = new StringBuilder();
        foreach (var frame in new StackTrace(1, fNeedFileInfo: true).GetFrames())
        {
            var method = frame.GetMethod();
            text.Append($"\r\n FileName: {frame.GetFileName()} FullName: {method?.DeclaringType?.FullName} Function: {method?.Name} Line: {frame.GetFileLineNumber()}");
        }
        return text.ToString();
    }
}
