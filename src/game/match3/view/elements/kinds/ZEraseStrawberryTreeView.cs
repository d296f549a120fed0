namespace ZMatch3;

/// <summary>A tree with four fruits.</summary>
public sealed class ZEraseStrawberryTreeView : ZEraseElementView
{
    private ZTemplateOrders? _orders;

    [Authored] public SpriteView[] fruits { get; set; } = [];

    /// <summary>The tree without its fruits, front to back.</summary>
    [Authored] public SpriteView[] trees { get; set; } = [];
    [Authored] public Node[] fruitRoots { get; set; } = [];
    [Authored] public ClipPlayer treeAnimation { get; set; } = null!;

    public override void InitElement(ZEraseElement element)
    {
        Bind(element);
        _orders ??= new(Object.Below<Renderer>());
        _orders.Put(ZEraseDefine.ORDER_LAYER_ELEMENT, OrderOf(element));
        ActiveChild(element is ZEraseGadflyElement tree ? tree.hpCount : fruits.Length);
    }

    public void ActiveChild(int count)
    {
        for (var i = 0; i < fruits.Length; i++)
            fruits[i].Object.Active = i >= fruits.Length - count;
    }

    /// <summary>The fruit that falls when so many are left.</summary>
    public Node? GetFruit(int count) => fruitRoots.ElementAtOrDefault(fruits.Length - 1 - count);

    /// <summary>The size of that fruit.</summary>
    public float GetScale(int count) => count is 0 or 1 ? 1.1f : 1;

    /// <summary>The tree is lifted over the board, where it falls.</summary>
    public void ChangeTreeLayerToEffect()
    {
        for (var i = 0; i < trees.Length; i++)
        {
            trees[i].SortingLayer = ZEraseDefine.ORDER_LAYER_EFFECT;
            trees[i].SortingOrder = -1 - i;
        }
    }

    public void Idle()
    {
        treeAnimation.Enabled = true;
        treeAnimation.Stop();
        treeAnimation.Play("StrawberryTree_normal");
    }
}
