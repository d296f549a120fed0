/*
 * Shows a machine whose picture follows the element's LEVEL value: InitElement shifts its sprites,
 * hidden ones too, to the element's order, then hands the level to ShowLevel.
 */
namespace ZMatch3;

/// <summary>A machine that fills with each hit.</summary>
public sealed class ZEraseBubbleMachineView : ZEraseElementView
{
    private ZTemplateOrders? originalOrders;

    [Authored] public SceneObject level1 { get; set; } = null!;
    [Authored] public SceneObject level2 { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        Bind(element);
        originalOrders ??= new(Object.Below<SpriteView>(inactive: true));
        originalOrders.Put(ZEraseDefine.ORDER_LAYER_ELEMENT, OrderOf(element));
        ShowLevel(element.GetCommonValue(ZEraseElement.CommonIntKey.LEVEL));
    }

    /// <summary>3: empty, 1: about to release its bubbles.</summary>
    public void ShowLevel(int level)
    {
        // A level outside the range, such as 0, leaves the picture as it was.
        if (level is < 1 or > 3)
            return;
        // 3 matches neither, so both are off; 2 shows level2 alone.
        level1.Active = level == 1;
        level2.Active = level == 2;
    }
}
