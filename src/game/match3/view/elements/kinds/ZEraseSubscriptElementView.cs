namespace ZMatch3;

/// <summary>A normal piece that carries the event's item.</summary>
public sealed class ZEraseSubscriptElementView : ZEraseElementView
{
    // Item pictures count a hundred pixels as one unit.
    private static readonly Vector3 itemScale = new(40, 40, 1);

    [Authored] public SpriteView icon { get; set; } = null!;
    [Authored] public SpriteView subscriptIcon { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        icon.SortingLayer = subscriptIcon.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        SetElementImg(element, icon);
        SetSubscriptImg(element, subscriptIcon);
        subscriptIcon.Node.LocalScale = itemScale;
    }

    /// <summary>The item has left the piece.</summary>
    public void HideSubscript() => subscriptIcon.Enabled = false;
}
