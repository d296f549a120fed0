namespace ZMatch3;

/// <summary>On an effect that takes the colour of what it is shown for.</summary>
public sealed class ZFxColors : Component
{
    [Authored] public Renderer[] parts { get; set; } = [];

    /// <summary>By colour number, 1 first.</summary>
    [Authored] public Color[] colors { get; set; } = [];

    /// <summary>Any other number leaves the colours as they are drawn.</summary>
    public void Show(int color)
    {
        foreach (var part in parts)
            part.Color = color > 0 && color <= colors.Length ? colors[color - 1] : new(1, 1, 1);
    }
}
