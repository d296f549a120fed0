/*
 * Asks the lettering for a layout for bounds and drawing alike, so both follow the current
 * properties.
 */
namespace Orvane.Engine;

/// <summary>Text in the world, centred on its node.</summary>
public sealed class TextView : Renderer
{
    private readonly Lettering lettering = new();

    public string Text { get; set; } = "";
    public Font? Font { get; set; }
    public float FontSize { get; set; } = 32;
    public bool Bold { get; set; }

    internal override Rect LocalBounds
    {
        get
        {
            var layout = Layout;
            return new(-layout.Width / 2, -layout.Height / 2, layout.Width, layout.Height);
        }
    }

    /// <summary>
    /// Width 0 breaks lines only where the text does; 0.5 centres each on the origin.
    /// </summary>
    private TextLayout Layout => lettering.Layout(Text, Font, FontSize, Bold, 0, 0.5f);

    internal override void Draw(Pen pen)
    {
        if (Text.Length == 0)
            return;
        var layout = Layout;
        // The layout's origin is the top of its first line, so 80 high starts at -40.
        lettering.Draw(pen, this, layout, new(0, -layout.Height / 2), Shade, FontSize);
    }

    internal override void Freed() => lettering.Dispose();
}
