namespace Orvane.Engine;

/// <summary>Where a line may end without a blank: between Chinese characters, but never before a closing mark or a
/// particle, after an opening mark, between a number and what it counts, or within a known word.</summary>
public static class LineBreaks
{
    private const string NotFirst = "，。、；：？！）】》〉」』”’…—～·%℃,.;:?!)]}>的了吗吧呢啦";
    private const string NotLast = "（【《〈「『“‘([{<￥$";

    private static readonly HashSet<string> words = [];
    private static int longest;

    /// <summary>From now on these Chinese words, with blanks between them, stay on one line.</summary>
    public static void Keep(string text)
    {
        foreach (var word in text.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries))
            if (words.Add(word))
                longest = Math.Max(longest, word.Length);
    }

    /// <summary>How long the longest known word is with which a text begins; 0: none.</summary>
    internal static int WordAt(ReadOnlySpan<char> text)
    {
        var known = words.GetAlternateLookup<ReadOnlySpan<char>>();
        for (var length = Math.Min(longest, text.Length); length > 1; length--)
            if (known.Contains(text[..length]))
                return length;
        return 0;
    }

    internal static bool Between(int before, int after) =>
        (IsIdeograph(before) || IsIdeograph(after)) && !(before is >= '0' and <= '9' && IsIdeograph(after)) &&
        !(after < 0x10000 && NotFirst.Contains((char)after)) && !(before < 0x10000 && NotLast.Contains((char)before));

    /// <summary>How much a break disturbs who reads: least where a sentence ends, most between Chinese characters, which can
    /// belong to a word that isn't known. Stated in shares of a line: 0.4 is worth a line that is 40 % too long.</summary>
    internal static float Cost(int before, int after) => before switch
    {
        '.' or '!' or '?' or '。' or '！' or '？' => 0,
        ',' or ';' or ':' or '，' or '；' or '：' => 0.15f,
        _ => IsIdeograph(before) && IsIdeograph(after) ? 0.55f : 0.4f,
    };

    /// <summary>A Chinese mark that fills only a part of its cell.</summary>
    internal static bool IsMark(int rune) => rune is '，' or '。' or '、' or '；' or '：' or '！' or '？' or '（' or '）';

    // Chinese and Japanese characters, their punctuation and full-width forms.
    internal static bool IsIdeograph(int rune) =>
        rune is >= 0x2e80 and <= 0x9fff or >= 0xf900 and <= 0xfaff or >= 0xfe30 and <= 0xfe4f or >= 0xff00 and <= 0xffef or >= 0x20000 and <= 0x3ffff;
}
