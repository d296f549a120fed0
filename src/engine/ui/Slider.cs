namespace Orvane.Engine;

public sealed class Slider : Component
{
    public float Value { get; set; }
    public RectNode? Bar { get; set; }
}
