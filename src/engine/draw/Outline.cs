namespace Orvane.Engine;

/// <summary>A rim around the letters of the Label or TextView beside it. Under big letters it repeats a little lower, as
/// if they were thick.</summary>
public sealed class Outline : Component
{
    public Color Color { get; set; } = new(0, 0, 0);

    /// <summary>Outside the letters.</summary>
    public float Width { get; set; } = 4;

    internal static float DropFor(float fontSize) => fontSize >= 56 ? 2 + fontSize / 28 : 0;
}
