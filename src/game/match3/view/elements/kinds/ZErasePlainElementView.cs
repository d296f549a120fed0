/*
 * Shows an element as a single sprite in the element layer and leaves the choice of picture to
 * SetElementImg.
 */
namespace ZMatch3;

/// <summary>One picture.</summary>
public sealed class ZErasePlainElementView : ZEraseElementView
{
    [Authored] public SpriteView icon { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        icon.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        SetElementImg(element, icon);
    }
}
