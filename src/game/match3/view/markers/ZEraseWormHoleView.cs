namespace ZMatch3;

/// <summary>One end of a worm hole.</summary>
public sealed class ZEraseWormHoleView : ZEraseBaseView
{
    private const int SINK = 10;

    /// <summary>Shown when a piece passes.</summary>
    [Authored] public SceneObject effectOnce { get; set; } = null!;
    [Authored] public SpriteView main { get; set; } = null!;

    protected override void OnCreate()
    {
        effectOnce.Active = false;
        main.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        main.SortingOrder = ZEraseDefine.ElementLayerToOrder(ZElementLayer.OBJECT, false) - SINK;
    }

    public void PlayEffect()
    {
        // Switched on again, all its particles begin anew.
        effectOnce.Active = false;
        effectOnce.Active = true;
    }
}
