namespace ZMatch3;

/// <summary>A nest with up to four eggs.</summary>
public sealed class ZEraseNestView : ZEraseElementView
{
    private ZTemplateOrders? _orders;

    [Authored] public SpriteView[] eggs { get; set; } = [];

    /// <summary>The nest without its eggs, front to back.</summary>
    [Authored] public SpriteView[] nestSprites { get; set; } = [];

    public override void InitElement(ZEraseElement element)
    {
        Bind(element);
        _orders ??= new(Object.Below<Renderer>());
        _orders.Put(ZEraseDefine.ORDER_LAYER_ELEMENT, OrderOf(element));
        ActiveChild(element is ZEraseDishElement dish ? dish.dishCount : ZEraseDefine.MAX_DISH_COUNT);
    }

    public void ActiveChild(int count)
    {
        for (var i = 0; i < eggs.Length; i++)
            eggs[i].Object.Active = i >= eggs.Length - count;
    }

    /// <summary>The egg that goes when so many are left.</summary>
    public SpriteView GetEgg(int count) => eggs[eggs.Length - 1 - count];

    /// <summary>The nest is lifted over the board, where it breaks up.</summary>
    public void ChangeNestLayerToEffect()
    {
        for (var i = 0; i < nestSprites.Length; i++)
        {
            nestSprites[i].SortingLayer = ZEraseDefine.ORDER_LAYER_EFFECT;
            nestSprites[i].SortingOrder = -1 - i;
        }
    }
}
