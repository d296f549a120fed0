namespace common.screeneffect;

/// <summary>An effect over the whole finished picture of the camera on the same object.</summary>
public abstract class ScreenEffectBase : ZComponentBase
{
    private Material? _material;

    [Authored] public Material? shader { get; set; }

    /// <summary>This effect's own copy of the material; none without a shader.</summary>
    public Material? Material => _material = CheckShaderAndCreateMat(shader, _material);

    public static Material? CheckShaderAndCreateMat(Material? shader, Material? material) =>
        shader is null ? null : material is not null && material.Effect == shader.Effect ? material : shader.Copy();
}
