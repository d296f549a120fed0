/*
 * Keeps one text layout together with the inputs it was made from. Layout hands it back untouched
 * while they stay equal and lays it again otherwise. Draw paints the layout it is given and
 * compares its fade with that of the previous draw.
 */
using System.Numerics;

namespace Orvane.Engine;

/// <summary>The text of one component, laid out anew only when something about it has changed.</summary>
internal sealed class Lettering : IDisposable
{
    private readonly TextLayout layout = new();
    private float lastFade = -1;
    private (string Text, Font Font, float Size, bool Bold, float Width, float Side, bool Marks) made;

    public TextLayout Layout(string text, Font? font, float size, bool bold, float width, float side, bool marks = true)
    {
        var wanted = (text, font ?? Font.Default, size, bold, width, side, marks);
        if (made == wanted)
            return layout;
        made = wanted;
        layout.Lay(text, wanted.Item2, size, bold, width, side, marks);
        return layout;
    }

    /// <param name="at">The text's origin, y down.</param>
    public void Draw(Pen pen, Component owner, TextLayout layout, Vector2 at, Color color, float size)
    {
        var outline = owner.Object.Get<Outline>();
        var fade = pen.Fade * color.A;
        // The starting -1 keeps the first draw from counting as a change of fade.
        var passing = lastFade >= 0 && fade != lastFade;
        lastFade = fade;
        if (outline is { Live: true, Width: > 0 })
            pen.Text(layout, at, color, outline.Width, outline.Color, Outline.DropFor(size), passing);
        else
            pen.Text(layout, at, color, 0, default, 0, false);
    }

    public void Dispose()
    {
        layout.Dispose();
        // Without a font it equals no request, so the next Layout call lays the text again.
        made = default;
    }
}
