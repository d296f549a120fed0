namespace ZMatch3;

/// <summary>A trapdoor: over its cell while active, else folded flat.</summary>
public sealed class ZEraseFlapView : ZEraseElementView
{
    private const float OPEN_TIME = 0.22f, SHUT_TIME = 0.32f;

    private static readonly Vector3 folded = new(1, 0.1f, 1);

    private Tween? _turn;

    [Authored] public SpriteView spriteRender { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        spriteRender.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        SetElementImg(element, spriteRender);
        _turn?.Kill();
        spriteRender.Node.LocalScale = ScaleOf(element.isActive);
        if (!element.isActive)
            LieBelow();
    }

    /// <summary>It folds up quickly; falling shut, it swings a little too far.</summary>
    public void SetActive(bool active)
    {
        _turn?.Kill();
        spriteRender.SortingOrder = OrderOf(element);
        _turn = spriteRender.Node.ScaleTo(ScaleOf(active), active ? SHUT_TIME : OPEN_TIME).Eased(active ? Ease.OutBack() : Ease.InOutSine);
        if (!active)
            _turn.OnDone(LieBelow);
    }

    // Folded it would lie across the piece that stands there.
    private void LieBelow() => spriteRender.SortingOrder = ZEraseDefine.ElementLayerToOrder(ZElementLayer.OBJECT, isGround: true);

    private static Vector3 ScaleOf(bool active) => active ? Vector3.One : folded;
}
