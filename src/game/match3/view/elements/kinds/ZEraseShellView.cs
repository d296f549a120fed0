/*
 * Shows a shell piece whose animator clips open and close it, with its renderers stacked at the
 * order of the bound piece.
 */
namespace ZMatch3;

/// <summary>A clam that opens and closes over its pearl.</summary>
public sealed class ZEraseShellView : ZEraseElementView
{
    private ZTemplateOrders? _baseOrders;

    [Authored] public StateAnimator animator { get; set; } = null!;

    /// <summary>The pearl.</summary>
    [Authored] public Node spriteRender { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        Bind(element);
        // Gathered on the first call, inactive renderers included; later calls only give the same
        // set a new order.
        _baseOrders ??= new(Object.Below<Renderer>(inactive: true));
        _baseOrders.Put(ZEraseDefine.ORDER_LAYER_ELEMENT, OrderOf(element));
    }

    public void PlayOpen() => animator.Play("Shell_Open");
    public void PlayClose() => animator.Play("Shell_Close");
    public Vector3 GetPearlPosition() => spriteRender.Position;
}
