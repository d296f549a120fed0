using System.Numerics;

namespace Orvane.Engine;

public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

internal static class AlignExtensions
{
    /// <summary>0 left, 0.5 middle, 1 right.</summary>
    public static float X(this Align align) => (int)align % 3 / 2f;

    /// <summary>0 top, 0.5 middle, 1 bottom.</summary>
    public static float Y(this Align align) => (int)align / 3 / 2f;
}

/// <summary>A text in its rectangle, over which it may stand out. These marks change its look: &lt;color=#rrggbb&gt;,
/// &lt;size=n&gt; and &lt;a href=name&gt;, each up to its end mark.</summary>
public class Label : Graphic
{
    private readonly Lettering lettering = new();
    private string text = "";
    private Action<string>? linkClicked;

    public string Text { get => text; set => text = value ?? ""; }
    public Font? Font { get; set; }
    public float FontSize { get; set; } = 32;
    public bool Bold { get; set; }
    public Align Align { get; set; } = Align.Center;

    /// <summary>Breaks lines at the width of the rectangle, at blanks and between Chinese characters.</summary>
    public bool Wrap { get; set; }

    /// <summary>The height of the node follows the text.</summary>
    public bool Fit { get; set; }

    /// <summary>Without any breaks but those in the text.</summary>
    public float PreferredWidth => text.Length == 0 ? 0 : Layout.UnbrokenWidth;

    public float PreferredHeight => text.Length == 0 ? 0 : Layout.Height;

    /// <summary>Raised with the name of a link. Who listens makes the label touchable.</summary>
    public event Action<string>? LinkClicked
    {
        add
        {
            linkClicked += value;
            Touchable = true;
        }
        remove => linkClicked -= value;
    }

    internal TextLayout Layout => lettering.Layout(text, Font, FontSize, Bold, Wrap ? Math.Max(1, Place.Width) : 0, Align.X(), !Plain);

    /// <summary>Marks are shown as they are written: for what a player types.</summary>
    internal bool Plain { get; set; }

    /// <summary>Of a field that is being edited.</summary>
    internal TextSelection? Selection { get; set; }

    // How far the text is moved within its rectangle, when it is longer than its field.
    private float shift;

    /// <summary>Left end of a plain text, in the space of the node.</summary>
    internal float TextStart => Origin.X - Layout.Width * Align.X();

    /// <summary>Moves a text longer than its field so that the caret can be seen.</summary>
    internal void ShowCaret(int index)
    {
        var place = Place;
        var layout = Layout;
        if (layout.Width <= place.Width)
        {
            shift = 0;
            return;
        }
        var start = TextStart;
        var (least, most) = (place.X + place.Width - layout.Width, place.X);
        var wanted = Math.Clamp(start, place.X - layout.CaretAt(index), place.X + place.Width - layout.CaretAt(index));
        shift += Math.Clamp(wanted, least, most) - start;
    }

    /// <summary>Where the text's origin lies, y down.</summary>
    internal Vector2 Origin
    {
        get
        {
            var place = Place;
            return new(place.X + place.Width * Align.X() + shift, -place.Y - place.Height + (place.Height - Layout.Height) * Align.Y());
        }
    }

    /// <summary>The link at a screen point, if there is one, counts as clicked.</summary>
    internal void ClickLink(Vector2 screenPoint)
    {
        if (linkClicked is null || !Matrix3x2.Invert(Node.Matrix, out var back))
            return;
        var at = Vector2.Transform(Screen.ToWorld(screenPoint), back);
        if (Layout.LinkAt(new Vector2(at.X, -at.Y) - Origin) is { } name)
            linkClicked(name);
    }

    internal void FitHeight()
    {
        if (Fit && Node is RectNode node && node.Size.Y != PreferredHeight)
            node.Size = node.Size with { Y = PreferredHeight };
    }

    internal override void Draw(Pen pen)
    {
        if (!Plain)
        {
            if (text.Length > 0)
                lettering.Draw(pen, this, Layout, Origin, Shade, FontSize);
            return;
        }
        var place = Place;
        pen.Canvas.Save();
        pen.Clip(new(place.X - 4, place.Y, place.Width + 8, place.Height));
        if (Selection is { } selection)
            DrawSelection(pen, selection, place);
        if (text.Length > 0)
            lettering.Draw(pen, this, Layout, Origin, Shade, FontSize);
        pen.Canvas.Restore();
    }

    private void DrawSelection(Pen pen, TextSelection selection, Rect place)
    {
        var height = FontSize * 1.1f;
        var bottom = place.Y + place.Height * (1 - Align.Y()) - FontSize * TextLayout.LineHeight * (1 - Align.Y()) + (FontSize * TextLayout.LineHeight - height) / 2;
        var (from, to) = (TextStart + Layout.CaretAt(selection.Anchor), TextStart + Layout.CaretAt(selection.Caret));
        if (from != to)
            pen.Fill(new(Math.Min(from, to), bottom, Math.Abs(to - from), height), new(0.3f, 0.6f, 1, 0.45f));
        else if (selection.Lit)
            pen.Fill(new(to - 1.5f, bottom, 3, height), Shade);
    }

    internal override void Freed() => lettering.Dispose();
}

/// <param name="Lit">The caret blinks.</param>
internal readonly record struct TextSelection(int Anchor, int Caret, bool Lit);
