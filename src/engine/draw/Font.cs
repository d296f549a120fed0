using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Font families in order of preference. A character comes from the first family that has it, at last from any
/// font of the system. A family can lend one character the shape of another: "0=O" for one whose 0 has a dot in it.</summary>
public sealed class Font
{
    private const int Regular = 400, BoldWeight = 700;
    private static Font? system;

    private readonly (string Family, int Weight, string Lent)[] families;
    private readonly Typefaces regular, bold;

    private Font((string Family, int Weight, string Lent)[] families)
    {
        this.families = families;
        var heaviest = Regular;
        foreach (var (_, weight, _) in families)
            heaviest = Math.Max(heaviest, weight);
        regular = new Typefaces(families, Regular, heaviest);
        bold = new Typefaces(families, BoldWeight, Math.Max(heaviest, BoldWeight));
    }

    /// <summary>The system's own.</summary>
    public static Font Default => system ??= new Font([]);

    /// <summary>Width of one character.</summary>
    public float Advance(string character, float size, bool bold) =>
        Rune.DecodeFromUtf16(character, out var rune, out _) == System.Buffers.OperationStatus.Done ? Find(rune.Value, bold).Advance * size : 0;

    internal Glyph Find(int rune, bool bold) => (bold ? this.bold : regular).Find(rune);

    internal static object? Import(AssetFile file)
    {
        var wanted = new List<(string, int, string)>();
        foreach (var line in file.Text().Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = line.TrimStart('\uFEFF').Split(',', StringSplitOptions.TrimEntries);
            var weight = 0;
            var lent = parts.Length > 2 ? parts[2] : "";
            if (parts.Length > 3 || parts.Length > 1 && !int.TryParse(parts[1], CultureInfo.InvariantCulture, out weight) || lent is not ("" or [_, '=', _]))
                Log.Error($"{file.ShortName}: '{line}' is not a family, a weight and a lent shape like 0=O");
            else
                wanted.Add((parts[0], weight, lent));
        }
        var font = new Font([.. wanted]);
        if (font.regular.Missing)
            Log.Warning($"{file.ShortName}: none of its fonts is installed, the system's own serves instead");
        return font;
    }

    public override string ToString() => families.Length > 0 ? families[0].Family : "system font";
}

/// <summary>One character of one typeface, measured at size 1.</summary>
/// <param name="Advance">How much room it takes.</param>
/// <param name="Shift">How far it is drawn to the right of where it stands.</param>
internal readonly record struct Glyph(Face Face, ushort Id, float Advance, float Shift = 0);

/// <summary>A typeface with the Skia font that draws it. The size is set before each use, so it serves the main thread only.</summary>
internal sealed class Face
{
    public readonly SKTypeface Typeface;
    public readonly SKFont Font;
    public readonly bool HasKerning;
    private readonly string lent;

    public Face(SKTypeface typeface, int weight, string lent = "")
    {
        this.lent = lent;
        Typeface = typeface;
        HasKerning = typeface.HasGetKerningPairAdjustments;
        // Texts grow and shrink in animations: no pixel fitting, or their letters would tremble.
        Font = new SKFont(typeface, 1)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            BaselineSnap = false,
            Edging = SKFontEdging.Antialias,
            // Chinese families seldom have a heavy cut; beside a heavy Latin one they would look faint.
            Embolden = weight - typeface.FontWeight >= 200,
        };
    }

    /// <summary>The glyph of a character, 0 if there is none.</summary>
    public ushort Find(int rune) => Font.GetGlyph(lent is [var to, _, var from] && rune == to ? from : rune);
}

/// <summary>The typefaces of a font in one weight, and which of them has which character.</summary>
internal sealed class Typefaces
{
    private readonly List<Face> faces = [];
    private readonly Dictionary<int, Glyph> known = [];
    private readonly int fallbackWeight;

    public Typefaces((string Family, int Weight, string Lent)[] families, int leastWeight, int fallbackWeight)
    {
        this.fallbackWeight = fallbackWeight;
        foreach (var (family, weight, lent) in families)
        {
            var wanted = Math.Max(weight > 0 ? weight : fallbackWeight, leastWeight);
            if (SKFontManager.Default.MatchFamily(family, Style(wanted)) is { } typeface)
                faces.Add(new Face(typeface, wanted, lent));
        }
        Missing = faces.Count == 0 && families.Length > 0;
        if (faces.Count > 0)
            return;
        faces.Add(new Face(FindSystemFace(Style(leastWeight)), leastWeight));
    }

    public bool Missing { get; }

    public Glyph Find(int rune)
    {
        if (!known.TryGetValue(rune, out var glyph))
            known[rune] = glyph = Search(rune);
        return glyph;
    }

    private static SKTypeface FindSystemFace(SKFontStyle style)
    {
        var face = SKTypeface.FromFamilyName(null, style) ?? SKTypeface.Default;
        if (face.GlyphCount > 0)
            return face;
        // Where the system names none, any font with letters is better than empty buttons.
        var fonts = SKFontManager.Default;
        return fonts.FontFamilies.Select(family => fonts.MatchFamily(family, style)).FirstOrDefault(other => other is not null && new SKFont(other).GetGlyph('a') > 0) ?? face;
    }

    private Glyph Search(int rune)
    {
        foreach (var face in faces)
            if (face.Find(rune) is > 0 and var id)
                return Measure(face, id, rune);
        if (SKFontManager.Default.MatchCharacter(null, Style(fallbackWeight), null, rune) is { } typeface)
        {
            var other = faces.Find(f => f.Typeface.FamilyName == typeface.FamilyName);
            if (other is null)
                faces.Add(other = new Face(typeface, fallbackWeight));
            return Measure(other, other.Font.GetGlyph(rune), rune);
        }
        return Measure(faces[0], 0, rune);
    }

    private static Glyph Measure(Face face, ushort id, int rune)
    {
        const float precise = 1000;
        face.Font.Size = precise;
        Span<float> width = stackalloc float[1];
        Span<SKRect> ink = stackalloc SKRect[1];
        face.Font.GetGlyphWidths([id], width, ink);
        var advance = width[0] / precise;
        if (!LineBreaks.IsMark(rune) || ink[0].IsEmpty)
            return new(face, id, advance);
        // Some fonts set these marks in the middle of a full cell, others at its edge: here they stand close to the text
        // they belong to in all, so that a title that ends with one stands in the middle.
        var (before, after) = rune switch { '（' => (0.2f, 0.08f), '）' => (0.08f, 0.2f), _ => (0.1f, 0.26f) };
        var tight = Math.Max(rune is '（' or '）' ? 0 : 0.56f, before + ink[0].Width / precise + after);
        return new(face, id, Math.Min(advance, tight), before - ink[0].Left / precise);
    }

    private static SKFontStyle Style(int weight) => new(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
}
