/*
 * Holds a colour as floats, where 0 to 1 is the range that can be shown. TryParse makes it from
 * hex text; ToSkia clamps and rounds to bytes only at the end, so products from Times keep their
 * fractions until then.
 */
using System.Globalization;
using SkiaSharp;

namespace Orvane.Engine;

public readonly record struct Color(float R, float G, float B, float A = 1)
{
    internal static Color White => new(1, 1, 1);

    /// <summary>Reads "#rrggbb" and "#rrggbbaa".</summary>
    internal static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length is not (7 or 9) || text[0] != '#' ||
            !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Puts full alpha behind it: #ffcc00 becomes ffcc00ff.
        if (text.Length == 7)
            value = value << 8 | 0xff;
        color = new Color((value >> 24) / 255f, (value >> 16 & 0xff) / 255f, (value >> 8 & 0xff) / 255f, (value & 0xff) / 255f);
        return true;
    }

    internal Color Times(Color other) => new(R * other.R, G * other.G, B * other.B, A * other.A);

    /// <summary>Alpha may have left 0 to 1 on the way here, by factors and easing beyond the end.</summary>
    internal SKColor ToSkia(float fade = 1) => new(Byte(R), Byte(G), Byte(B), Byte(A * fade));

    /// <summary>
    /// The added 0.5 rounds instead of cutting off: 0.5 gives 128.
    /// </summary>
    private static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
