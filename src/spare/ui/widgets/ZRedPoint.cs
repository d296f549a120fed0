namespace Orvane;

/// <summary>The red dot on the corner of something that waits for the player.</summary>
public sealed class ZRedPoint : Component
{
    protected override void OnStart() => ((RectNode)Node).AnchoredPosition = new Vector2(40);
}
