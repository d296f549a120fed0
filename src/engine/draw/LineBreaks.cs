namespace Orvane.Engine;

/// <summary>Where a line may end without a blank: between Chinese characters, but never before a closing mark or after
/// an opening one.</summary>
internal static class LineBreaks
{
    private const string NotFirst = "，。、；：？！）】》〉」』”’…—～·%℃,.;:?!)]}>";
    private const string NotLast = "（【《〈「『“‘([{<￥$";

    public static bool Between(int before, int after) =>
        (IsIdeograph(before) || IsIdeograph(after)) &&
        !(after < 0x10000 && NotFirst.Contains((char)after)) && !(before < 0x10000 && NotLast.Contains((char)before));

    /// <summary>How much a break disturbs who reads: least where a sentence ends, most within a Chinese word, as nothing
    /// tells where one ends. Stated in shares of a line: 0.4 is worth a line that is 40 % too long.</summary>
    public static float Cost(int before, int after) => before switch
    {
        '.' or '!' or '?' or '。' or '！' or '？' => 0,
        ',' or ';' or ':' or '，' or '；' or '：' => 0.15f,
        _ => IsIdeograph(before) && IsIdeograph(after) ? 0.55f : 0.4f,
    };

    /// <summary>A Chinese mark that fills only a part of its cell.</summary>
    public static bool IsMark(int rune) => rune is '，' or '。' or '、' or '；' or '：' or '！' or '？' or '（' or '）';

    // Chinese and Japanese characters, their punctuation and full-width forms.
    private static bool IsIdeograph(int rune) =>
        rune is >= 0x2e80 and <= 0x9fff or >= 0xf900 and <= 0xfaff or >= 0xfe30 and <= 0xfe4f or >= 0xff00 and <= 0xffef or >= 0x20000 and <= 0x3ffff;
}
