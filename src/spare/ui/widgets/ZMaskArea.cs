namespace Orvane;

/// <summary>Stops touches everywhere but inside an area, where they go through to what lies below.</summary>
public sealed class ZMaskArea : TouchFilter
{
    [Authored] public RectNode? maskArea { get; set; }

    public override bool Catches(Vector2 screenPoint) => maskArea is null || !maskArea.Contains(screenPoint);
}
