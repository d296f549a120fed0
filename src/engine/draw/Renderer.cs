namespace Orvane.Engine;

public abstract class Renderer : Component
{
    public Color Color { get; set; }
    public float Fade { get; set; }
    public Material? Material { get; set; }
    public Rect Bounds => throw new NotImplementedException();
    public string? SortingLayer { get; set; }
    public int SortingOrder { get; set; }
}
