/*
 * Wraps plain or translated texts in colour and size tags.
 */
using static Orvane.CommonUtils;

namespace Orvane;

public static class SpareTexts
{
    /// <summary>
    /// Two hex digits: 0.5 becomes 128 and so "80". Values outside 0 to 1 are clamped, as a third
    /// digit would break the tag.
    /// </summary>
    private static string Hex(float part) => ((int)MathF.Round(Math.Clamp(part, 0, 1) * 255)).ToString("X2");

    extension(CommonUtils)
    {
        public static string ColorTextTranslate(string id, Color c) => ColorText(Localization(id), c);
        public static string ColorSizeTranslate(string id, int size) => ColorSize(Localization(id), size);

        public static string ColorText(string text, Color c) => $"<color=#{Hex(c.R)}{Hex(c.G)}{Hex(c.B)}>{text}</color>";
        public static string ColorSize(string text, int size) => $"<size={size}>{text}</size>";
    }
}
