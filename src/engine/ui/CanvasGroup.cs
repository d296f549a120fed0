namespace Orvane.Engine;

/// <summary>Fades everything on its object and below. At 0 nothing of it can be touched.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;
}
