/*
 * Shows an animal built of several renderers and shifts them through the drawing layers as one,
 * keeping their order among themselves. InitElement places the set 10 above the element's order;
 * PlayCollect moves it to the effect layer before the clip starts.
 */
namespace ZMatch3;

/// <summary>An animal to bring down: it looks about, and leaps when it is collected.</summary>
public sealed class ZEraseAnimalsView : ZEraseElementView
{
    private const int LIFT = 10, COLLECT_ORDER = 100;

    private ZTemplateOrders? _baseOrders;

    [Authored] public StateAnimator animator { get; set; } = null!;

    /// <summary>Where its score shows.</summary>
    [Authored] public Node animalRig { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        Bind(element);
        // Read once, before the first Put overwrites the orders, so a reused view doesn't add
        // offset to offset.
        _baseOrders ??= new(Object.Below<Renderer>(inactive: true));
        SetOrder(ZEraseDefine.ORDER_LAYER_ELEMENT, OrderOf(element) + LIFT);
    }

    public void SetOrder(string layerName, int layer) => _baseOrders?.Put(layerName, layer);

    protected override void OnEnable() => animator.Play("Idle1");

    public void PlayCollect()
    {
        SetOrder(ZEraseDefine.ORDER_LAYER_EFFECT, COLLECT_ORDER);
        animator.Play("Collect");
    }
}
