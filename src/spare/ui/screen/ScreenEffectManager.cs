using common.screeneffect;

namespace Orvane;

/// <summary>
/// Adds the colour correction to the camera where the machine can afford it. Templates leave the shader away: the art
/// is drawn in its final colours.
/// </summary>
public sealed class ScreenEffectManager : Component
{
    private static readonly string[] Excluded = ["Samsung", "SM-", "SAMSUNG", "Galaxy"];

    [Authored] public Material? colorShader { get; set; }

    public static bool IsNeedAddScreenEffect() => IsNeedAddScreenEffect(Machine.Model, Machine.MemoryMb);

    public static bool IsNeedAddScreenEffect(string model, int memoryMb) =>
        model.Length > 0 && !Array.Exists(Excluded, model.Contains) && memoryMb > 2000;

    protected override void OnStart()
    {
        if (colorShader is null || !IsNeedAddScreenEffect())
            return;
        var correction = Object.Add<ColorCorrection>();
        correction.brightness = 96;
        correction.saturation = 120;
        correction.contrast = 98;
        correction.shader = colorShader;
        if (ZGameConfig.BuildEnv == ZGameConfig.BUILD_ENV_ALPHA)
            this.Delay(10, () => ZEventManager.Instance.Send(DebugSetValue.Create("Screen Effect", "ColorCorrection")));
    }
}
