namespace common.screeneffect;

/// <summary>Brightness, saturation and contrast of the picture, in percent.</summary>
public sealed class ColorCorrection : ScreenEffectBase
{
    public float brightness { get; set; } = 100;
    public float saturation { get; set; } = 100;
    public float contrast { get; set; } = 100;

    protected override void OnStart()
    {
        GetEventComp().Listen<AdjustColor>(e =>
        {
            brightness = e.brightness;
            saturation = e.saturation;
            contrast = e.contrast;
            Apply();
        });
        Apply();
    }

    private void Apply()
    {
        if (Object.Get<Camera>() is not { } camera)
            return;
        // Treating the whole picture takes time, even where nothing is to be changed.
        camera.Effect = (brightness, saturation, contrast) == (100, 100, 100) ? null : Material;
        if (camera.Effect is not { } material)
            return;
        material.Set("_Brightness", brightness / 100);
        material.Set("_Saturation", saturation / 100);
        material.Set("_Contrast", contrast / 100);
    }
}
