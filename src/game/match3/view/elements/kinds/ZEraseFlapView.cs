namespace ZMatch3;

/// <summary>A trapdoor: over its cell while active, else folded flat.</summary>
public sealed class ZEraseFlapView : ZEraseElementView
{
    private static readonly Vector3 folded = new(1, 0.1f, 1);

    [Authored] public SpriteView spriteRender { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        spriteRender.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        SetElementImg(element, spriteRender);
        SetActive(element.isActive);
    }

    public void SetActive(bool active) => spriteRender.Node.LocalScale = active ? Vector3.One : folded;
}
