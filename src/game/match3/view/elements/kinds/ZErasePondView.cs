/*
 * Shows a pond as one sprite, ordered 10 below what OrderOf gives for its element, so that
 * whatever is drawn at that order covers it.
 */
namespace ZMatch3;

/// <summary>A pond lies flat below the pieces around it.</summary>
public sealed class ZErasePondView : ZEraseElementView
{
    private const int SINK = 10;

    [Authored] public SpriteView sprite { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        sprite.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        sprite.SortingOrder = OrderOf(element) - SINK;
        sprite.Enabled = true;
    }
}
