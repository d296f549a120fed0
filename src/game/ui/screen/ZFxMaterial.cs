namespace Orvane;

/// <summary>Lets a particle effect be made of something else: coins, or owl coins.</summary>
public sealed class ZFxMaterial : ZComponentBase
{
    [Authored] public ParticleView psRender { get; set; } = null!;

    public void SetMaterial(Material mat) => psRender.Material = psRender.TrailMaterial = mat;
}
