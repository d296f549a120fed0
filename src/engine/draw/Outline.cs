namespace Orvane.Engine;

public sealed class Outline : Component
{
    public Color Color { get; set; }
    public float Width { get; set; }
}
