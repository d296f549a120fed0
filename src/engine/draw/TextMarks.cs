using System.Globalization;

namespace Orvane.Engine;

/// <summary>How a stretch of text looks. Without a colour it takes the label's.</summary>
internal readonly record struct TextStyle(float Size, Color? Color = null, string? Link = null);

/// <summary>The marks of a text: &lt;color=#rrggbb&gt;, &lt;size=n&gt; and &lt;a href=name&gt;, each with its end mark.
/// Whatever is not exactly one of these is text, also a mark without its partner.</summary>
internal static class TextMarks
{
    private static readonly string[] Ends = ["</color>", "</size>", "</a>"];

    /// <summary>The mark at the start of <paramref name="rest"/>: 0 to 2 for the kinds above, with the style inside it.</summary>
    public static int Open(ReadOnlySpan<char> rest, TextStyle outside, out TextStyle inside, out int length)
    {
        inside = outside;
        length = 0;
        if (rest.IsEmpty || rest[0] != '<')
            return -1;
        length = rest.IndexOf('>') + 1;
        if (length == 0)
            return -1;

        var mark = rest[1..(length - 1)];
        var kind = -1;
        if (mark.StartsWith("color=") && Color.TryParse(mark[6..], out var color))
            (kind, inside) = (0, outside with { Color = color });
        else if (mark.StartsWith("size=") && float.TryParse(mark[5..], NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var size) && size > 0)
            (kind, inside) = (1, outside with { Size = size });
        else if (mark.StartsWith("a href=") && mark.Length > 7)
            (kind, inside) = (2, outside with { Link = mark[7..].Trim('"').ToString() });
        return kind >= 0 && rest.IndexOf(Ends[kind]) >= 0 ? kind : -1;
    }

    public static int Close(ReadOnlySpan<char> rest, out int length)
    {
        for (var kind = 0; kind < Ends.Length; kind++)
        {
            if (!rest.StartsWith(Ends[kind]))
                continue;
            length = Ends[kind].Length;
            return kind;
        }
        length = 0;
        return -1;
    }
}
