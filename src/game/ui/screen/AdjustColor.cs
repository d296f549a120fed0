/*
 * Carries three percentages to ColorCorrection, which divides each by 100 for its material; 100,
 * 100, 100 takes the effect off the camera.
 */
namespace GameEvents;

/// <summary>Sets the colour correction of the screen.</summary>
public sealed class AdjustColor : ZGameEventBase<AdjustColor>
{
    public float brightness;
    public float saturation;
    public float contrast;

    public static AdjustColor Create(float brightness, float saturation, float contrast)
    {
        var e = Create();
        e.brightness = brightness;
        e.saturation = saturation;
        e.contrast = contrast;
        return e;
    }
}
