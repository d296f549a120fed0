using System.Numerics;

namespace Orvane.Engine;

/// <summary>The text of one component, laid out anew only when something about it has changed.</summary>
internal sealed class Lettering : IDisposable
{
    private TextLayout? layout;
    private (string Text, Font Font, float Size, bool Bold, float Width, float Side, bool Marks) made;

    public TextLayout Layout(string text, Font? font, float size, bool bold, float width, float side, bool marks = true)
    {
        var wanted = (text, font ?? Font.Default, size, bold, width, side, marks);
        if (layout != null && made == wanted) return layout;
        layout?.Dispose();
        made = wanted;
        return layout = TextLayout.Make(text, wanted.Item2, size, bold, width, side, marks);
    }

    /// <param name="at">The text's origin, y down.</param>
    public void Draw(Pen pen, Component owner, TextLayout layout, Vector2 at, Color color, float size)
    {
        var outline = owner.Object.Get<Outline>();
        if (outline is { Live: true, Width: > 0 })
            pen.Text(layout, at, color, outline.Width, outline.Color, Outline.DropFor(size));
        else
            pen.Text(layout, at, color, 0, default, 0);
    }

    public void Dispose()
    {
        layout?.Dispose();
        layout = null;
    }
}
