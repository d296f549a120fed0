namespace Orvane;

/// <summary>
/// Scenery behind or before a scrolled content: it moves by a share of the way and repeats. Its pictures lie side by
/// side from the left edge of the view on, one repetition further than the view is wide.
/// </summary>
public sealed class ZScrollLayer : Component
{
    private float _left;

    [Authored] public RectNode content { get; set; } = null!;

    /// <summary>Below 1 it lies behind the content, above 1 before it.</summary>
    [Authored] public float share { get; set; } = 1;
    [Authored] public float repeat { get; set; } = 1;

    /// <summary>Where a repetition begins in the view while nothing is scrolled.</summary>
    [Authored] public float offset { get; set; }

    protected override void OnCreate() => _left = Node.LocalPosition.X;

    protected override void OnLateFrame()
    {
        var place = offset + content.AnchoredPosition.X * share;
        var shift = place - MathF.Floor(place / repeat) * repeat - repeat;
        Node.LocalPosition = Node.LocalPosition with { X = _left + shift };
    }
}
