namespace ZMatch3;

/// <summary>A special piece: pictures and sparks of its own, drawn a little over plain pieces.</summary>
public sealed class ZEraseSpecialElementView : ZEraseElementView
{
    private const int LIFT = 5;

    private ZTemplateOrders? initOrder;
    private ParticleView[] _particles = [];

    /// <summary>The glow follows this part.</summary>
    [Authored] public Node? outLineParent { get; set; }

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        if (initOrder is null)
        {
            initOrder = new(root.Object.Below<SpriteView>(inactive: true));
            _particles = [.. root.Object.Below<ParticleView>()];
        }
        initOrder.Put(ZEraseDefine.ORDER_LAYER_ELEMENT, OrderOf(element) + LIFT);
        foreach (var particles in _particles)
        {
            particles.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
            particles.SortingOrder = OrderOf(element) + LIFT;
        }
    }

    public override Node? GetOutLineParent() => outLineParent;
}
