namespace Orvane;

public static class SpareTweens
{
    /// <summary>Fades a text's outline and keeps its colour.</summary>
    public static Tween DoFade(this Outline outline, float endValue, float duration)
    {
        var color = outline.Color;
        return Tween.Run(color.A, endValue, duration, a => outline.Color = color with { A = a }).On(outline);
    }
}
