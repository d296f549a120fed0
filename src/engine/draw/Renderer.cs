namespace Orvane.Engine;

/// <summary>Something drawn in the world, or in its place among the graphics when it lies below a canvas and has no
/// sorting layer of its own.</summary>
public abstract class Renderer : Component, IDrawn
{
    private string? sortingLayer;
    private int sortingOrder;

    public Color Color { get; set; } = Color.White;

    /// <summary>A second factor of the alpha, so that fading leaves the colour alone.</summary>
    public float Fade { get; set; } = 1;

    public Material? Material { get; set; }

    /// <summary>In the world.</summary>
    public Rect Bounds => LocalBounds.Transformed(Node.Matrix);

    public string? SortingLayer { get => sortingLayer; set => Painter.Resort(ref sortingLayer, value); }
    public int SortingOrder { get => sortingOrder; set => Painter.Resort(ref sortingOrder, value); }

    internal abstract Rect LocalBounds { get; }

    /// <summary>Colour, fade and what the material adds to them.</summary>
    internal Color Shade => (Color with { A = Color.A * Fade }).Times(Material?.Color ?? Color.White);

    internal abstract void Draw(Pen pen);
    void IDrawn.Draw(Pen pen) => Draw(pen);
}
