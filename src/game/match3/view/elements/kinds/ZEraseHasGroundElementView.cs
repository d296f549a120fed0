namespace ZMatch3;

/// <summary>A fixed obstacle: its picture on a patch of ground that lies under all pieces.</summary>
public sealed class ZEraseHasGroundElementView : ZEraseElementView
{
    [Authored] public SpriteView elementImg { get; set; } = null!;
    [Authored] public SpriteView groundImg { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        elementImg.SortingLayer = groundImg.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        SetElementImg(element, elementImg);
        groundImg.SortingOrder = ZEraseDefine.ElementLayerToOrder(element.layer, true);
    }
}
