namespace Orvane.Engine;

public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; }
}
