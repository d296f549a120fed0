using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>A text broken into lines and turned into glyphs, ready to be drawn any number of times. Points have y down;
/// the origin is the top of the first line at the left, middle or right edge, as the text is aligned.</summary>
internal sealed class TextLayout : IDisposable
{
    // The same for all fonts, so that a layout looks alike whichever of them are installed: capital letters and Chinese
    // characters stand in the middle of their line.
    public const float LineHeight = 1.25f, Baseline = 0.98f;

    // Longer texts are read as a block.
    private const int MostEvenLines = 3;

    private readonly List<Part> parts = [];
    private List<Link>? links;
    private float[]? carets;

    public float Width { get; private set; }
    /// <summary>Left edge, seen from the origin.</summary>
    public float Left { get; private set; }
    public float Height { get; private set; }
    /// <summary>Width without any breaks but those written in the text.</summary>
    public float UnbrokenWidth { get; private set; }
    public List<Part> Parts => parts;

    /// <summary>All letters of one colour; none: that of the label.</summary>
    public readonly record struct Part(SKTextBlob Letters, Color? Color);
    private readonly record struct Link(SKRect Place, string Name);

    private struct Letter
    {
        public int Rune, Index;
        public Glyph Glyph;
        public TextStyle Style;
        public float X, Y, Advance;
        /// <summary>Stays on the line of the letter before.</summary>
        public bool Joined;
    }

    // Layouts are made on the main thread, one after another.
    private static readonly List<Letter> letters = [];
    private static readonly List<(int Kind, TextStyle Outside)> open = [];
    private static readonly List<ushort> glyphs = [];
    private static readonly List<SKPoint> points = [];
    private static readonly List<Color?> colors = [];
    private static readonly SKTextBlobBuilder builder = new();

    /// <summary>Lays out a text in place of the last one.</summary>
    /// <param name="width">Where lines are broken; 0 or less: nowhere.</param>
    /// <param name="side">0: lines start at the origin, 0.5: they are centred on it, 1: they end there.</param>
    /// <param name="marks">False: marks are shown as they are written, and <see cref="CaretAt"/> can be asked.</param>
    public void Lay(string text, Font font, float size, bool bold, float width, float side, bool marks = true)
    {
        Dispose();
        links?.Clear();
        Width = UnbrokenWidth = 0;
        letters.Clear();
        Read(text, font, new TextStyle(size), bold, marks);
        Kern();
        if (width > 0)
            JoinWords();
        if (!marks)
            KeepCarets(text.Length);

        float y = 0, unbroken = 0;
        var from = 0;
        while (true)
        {
            var (end, next) = FindEvenLine(from, width);
            y += Place(from, end, size, y, side);
            for (var i = from; i < next; i++)
                unbroken += letters[i].Advance;
            for (var i = end; i < next; i++)
                letters[i] = letters[i] with { Glyph = default };
            var written = next >= letters.Count || letters[next - 1].Rune == '\n';
            if (written)
            {
                UnbrokenWidth = Math.Max(UnbrokenWidth, unbroken);
                unbroken = 0;
            }
            if (next >= letters.Count)
            {
                // A break at the very end opens one more, empty line.
                if (next > from && letters[next - 1].Rune == '\n')
                    y += size * LineHeight;
                break;
            }
            from = next;
        }
        Height = y;
        Left = -Width * side;
        Build();
    }

    /// <summary>The link under a point, or none.</summary>
    public string? LinkAt(Vector2 point)
    {
        if (links is not null)
            foreach (var link in links)
                if (link.Place.Contains(point.X, point.Y))
                    return link.Name;
        return null;
    }

    /// <summary>How far from the text's beginning the caret stands before the character <paramref name="index"/>.</summary>
    public float CaretAt(int index) => carets![Math.Clamp(index, 0, carets.Length - 1)];

    /// <summary>The place between two characters that is nearest to <paramref name="x"/>.</summary>
    public int IndexAt(float x)
    {
        var best = 0;
        for (var i = 1; i < carets!.Length; i++)
            if (Math.Abs(carets[i] - x) < Math.Abs(carets[best] - x))
                best = i;
        return best;
    }

    public void Dispose()
    {
        foreach (var part in parts)
            part.Letters.Dispose();
        parts.Clear();
    }

    private static void Read(string text, Font font, TextStyle style, bool bold, bool marks)
    {
        open.Clear();
        for (var i = 0; i < text.Length;)
        {
            if (marks && text[i] == '<')
            {
                var rest = text.AsSpan(i);
                var kind = TextMarks.Open(rest, style, out var inside, out var length);
                if (kind >= 0)
                {
                    open.Add((kind, style));
                    style = inside;
                    i += length;
                    continue;
                }
                kind = TextMarks.Close(rest, out length);
                if (kind >= 0 && open.Count > 0 && open[^1].Kind == kind)
                {
                    style = open[^1].Outside;
                    open.RemoveAt(open.Count - 1);
                    i += length;
                    continue;
                }
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var used);
            var letter = new Letter { Rune = rune.Value, Index = i, Style = style };
            if (rune.Value != '\n' && !IsInvisible(rune.Value))
            {
                letter.Glyph = font.Find(rune.Value == '\t' ? ' ' : rune.Value, bold);
                letter.Advance = letter.Glyph.Advance * style.Size;
            }
            letters.Add(letter);
            i += used;
        }
    }

    private static bool IsInvisible(int rune) => rune is < ' ' and not '\t' or 0x7f or >= 0x200b and <= 0x200f or >= 0xfe00 and <= 0xfe0f or 0xfeff;

    private static void Kern()
    {
        Span<int> change = stackalloc int[2];
        for (var i = 1; i < letters.Count; i++)
        {
            var (a, b) = (letters[i - 1], letters[i]);
            if (a.Glyph.Face is null || a.Glyph.Face != b.Glyph.Face || !a.Glyph.Face.HasKerning || a.Style.Size != b.Style.Size)
                continue;
            a.Glyph.Face.Typeface.GetKerningPairAdjustments([a.Glyph.Id, b.Glyph.Id], change);
            if (change[0] == 0)
                continue;
            a.Advance += change[0] * a.Style.Size / a.Glyph.Face.Typeface.UnitsPerEm;
            letters[i - 1] = a;
        }
    }

    private static void JoinWords()
    {
        Span<char> next = stackalloc char[8];
        for (var i = 0; i < letters.Count; i++)
        {
            var length = 0;
            while (length < next.Length && i + length < letters.Count && letters[i + length].Rune is < 0x10000 and var rune && LineBreaks.IsIdeograph(rune))
                next[length++] = (char)rune;
            for (var left = LineBreaks.WordAt(next[..length]) - 1; left > 0; left--)
            {
                i++;
                letters[i] = letters[i] with { Joined = true };
            }
        }
    }

    private void KeepCarets(int length)
    {
        carets = new float[length + 1];
        var x = 0f;
        foreach (var letter in letters)
        {
            carets[letter.Index] = x;
            x += letter.Advance;
            for (var i = letter.Index + 1; i <= length; i++)
                carets[i] = x;
        }
    }

    // One line: its letters end before End, the next line begins at Next; blanks between them are not shown.
    private static (int End, int Next) FindLine(int from, float width)
    {
        var x = 0f;
        var (end, next) = (from, from);
        for (var i = from; i < letters.Count; i++)
        {
            var rune = letters[i].Rune;
            if (rune == '\n')
                return (i, i + 1);
            if (rune == ' ')
            {
                if (i == from || letters[i - 1].Rune != ' ')
                    end = i;
                next = i + 1;
            }
            else
            {
                if (i > from && !letters[i].Joined && letters[i - 1].Rune != ' ' && LineBreaks.Between(letters[i - 1].Rune, rune))
                    end = next = i;
                if (width > 0 && x + letters[i].Advance > width + 0.01f && end > from)
                    return (end, next);
            }
            x += letters[i].Advance;
        }
        return (letters.Count, letters.Count);
    }

    // As many lines as have to be, but alike in length and broken where the reader pauses: no last word stands alone.
    private static (int End, int Next) FindEvenLine(int from, float width)
    {
        var longest = FindLine(from, width);
        var lines = width > 0 ? CountLines(longest.Next, width) : 0;
        if (lines is 0 or > MostEvenLines || letters[longest.Next - 1].Rune == '\n')
            return longest;

        var ideal = Measure(from, letters.Count) / (lines + 1);
        var (best, least) = (longest, float.MaxValue);
        for (var line = longest; CountLines(line.Next, width) == lines;)
        {
            var length = Measure(from, line.End);
            var cost = MathF.Abs(length - ideal) / ideal + LineBreaks.Cost(letters[line.End - 1].Rune, letters[line.Next].Rune);
            if (cost < least)
                (best, least) = (line, cost);
            var shorter = FindLine(from, length - 0.1f);
            if (shorter.Next >= line.Next)
                break;
            line = shorter;
        }
        return best;
    }

    // Up to the end of the paragraph.
    private static int CountLines(int from, float width)
    {
        var count = 0;
        while (from < letters.Count)
        {
            count++;
            from = FindLine(from, width).Next;
            if (letters[from - 1].Rune == '\n')
                break;
        }
        return count;
    }

    // Up to the end of the paragraph.
    private static float Measure(int from, int end)
    {
        var width = 0f;
        for (var i = from; i < end && letters[i].Rune != '\n'; i++)
            width += letters[i].Advance;
        return width;
    }

    private float Place(int from, int end, float size, float top, float side)
    {
        float width = 0, tallest = from == end ? size : 0;
        for (var i = from; i < end; i++)
        {
            width += letters[i].Advance;
            tallest = Math.Max(tallest, letters[i].Style.Size);
        }
        Width = Math.Max(Width, width);

        var x = -width * side;
        for (var i = from; i < end; i++)
        {
            var letter = letters[i];
            (letter.X, letter.Y) = (x, top + tallest * Baseline);
            if (letter.Style.Link is { } name)
                AddLink(name, x, top, letter.Advance, tallest * LineHeight);
            x += letter.Advance;
            letters[i] = letter;
        }
        return tallest * LineHeight;
    }

    private void AddLink(string name, float x, float top, float width, float height)
    {
        links ??= [];
        if (links.Count > 0 && links[^1] is var last && last.Name == name && last.Place.Top == top && Math.Abs(last.Place.Right - x) < 0.01f)
            links[^1] = new(new(last.Place.Left, top, x + width, top + height), name);
        else
            links.Add(new(new(x, top, x + width, top + height), name));
    }

    private void Build()
    {
        colors.Clear();
        foreach (var letter in letters)
            if (!colors.Contains(letter.Style.Color))
                colors.Add(letter.Style.Color);
        foreach (var color in colors)
        {
            for (var i = 0; i < letters.Count;)
            {
                var first = letters[i];
                if (first.Glyph.Face is null || first.Style.Color != color)
                {
                    i++;
                    continue;
                }
                glyphs.Clear();
                points.Clear();
                for (; i < letters.Count; i++)
                {
                    var letter = letters[i];
                    if (letter.Glyph.Face != first.Glyph.Face || letter.Style.Size != first.Style.Size || letter.Style.Color != color)
                        break;
                    glyphs.Add(letter.Glyph.Id);
                    points.Add(new(letter.X + letter.Glyph.Shift * letter.Style.Size, letter.Y));
                }
                first.Glyph.Face.Font.Size = first.Style.Size;
                builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), first.Glyph.Face.Font, CollectionsMarshal.AsSpan(points));
            }
            if (builder.Build() is { } blob)
                parts.Add(new(blob, color));
        }
    }
}
