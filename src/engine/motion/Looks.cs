namespace Orvane.Engine;

/// <summary>Colour and alpha of whatever has them, for tweens and clips.</summary>
internal static class Looks
{
    public static Color ColorOf(Component c) => c switch
    {
        Renderer r => r.Color,
        Graphic g => g.Color,
        Outline o => o.Color,
        _ => new Color(1, 1, 1),
    };

    public static void SetColor(Component c, Color color)
    {
        switch (c)
        {
            case Renderer r: r.Color = color; break;
            case Graphic g: g.Color = color; break;
            case Outline o: o.Color = color; break;
            default: Log.Error($"{c.GetType().Name} has no colour to change"); break;
        }
    }

    /// <summary>Of a canvas group its own, of an audio source the volume.</summary>
    public static float AlphaOf(Component c) => c switch
    {
        CanvasGroup group => group.Alpha,
        AudioSource source => source.Volume,
        _ => ColorOf(c).A,
    };

    public static void SetAlpha(Component c, float alpha)
    {
        if (c is CanvasGroup group)
            group.Alpha = alpha;
        else if (c is AudioSource source)
            source.Volume = alpha;
        else
            SetColor(c, ColorOf(c) with { A = alpha });
    }
}
