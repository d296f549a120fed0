namespace Orvane.Engine;

/// <summary>Fades everything on its object and below. At 0 nothing of it can be touched.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Fades as one picture, so that nothing shines through its parts. That costs a picture of the whole screen
    /// while it is half faded: meant for dialogs, not for what there are many of.</summary>
    public bool Whole { get; set; }
}
