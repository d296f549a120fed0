namespace Orvane.Engine;

/// <summary>Something drawn in its rectangle by the canvas above it.</summary>
public abstract class Graphic : Component, IDrawn
{
    public Color Color { get; set; } = Color.White;
    public Material? Material { get; set; }

    /// <summary>Catches touches, whatever its alpha.</summary>
    public bool Touchable { get; set; }

    internal Rect Place => Node is RectNode node ? node.Rect : default;
    internal Color Shade => Color.Times(Material?.Color ?? Color.White);

    internal abstract void Draw(Pen pen);
    void IDrawn.Draw(Pen pen) => Draw(pen);
}
