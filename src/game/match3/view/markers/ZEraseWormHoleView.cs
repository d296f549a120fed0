namespace ZMatch3;

/// <summary>One end of a worm hole.</summary>
public sealed class ZEraseWormHoleView : ZEraseBaseView
{
    private const int SINK = 10;

    private ParticleView[]? _particles;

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
        effectOnce.Active = true;
        _particles ??= [.. effectOnce.Below<ParticleView>()];
        foreach (var particles in _particles)
        {
            particles.Stop(below: false);
            particles.Play(below: false);
        }
    }
}
