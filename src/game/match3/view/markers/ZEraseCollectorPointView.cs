namespace ZMatch3;

/// <summary>Where animals leave the board.</summary>
public sealed class ZEraseCollectorPointView : ZEraseBaseView
{
    // Right over the ground layers, under all pieces.
    private const int ORDER = 51;

    protected override void OnStart() => CommonUtils.SetRenderLayerAndOrder(Object, ZEraseDefine.ORDER_LAYER_ELEMENT, ORDER);
}
