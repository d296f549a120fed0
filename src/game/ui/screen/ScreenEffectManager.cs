using common.screeneffect;

namespace Orvane;

/// <summary>
/// Adds the colour correction to the camera where the machine can afford it. It changes nothing until somebody asks for
/// it: the art is drawn in its final colours.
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
        if (!IsNeedAddScreenEffect())
            return;
        Object.Add<ColorCorrection>().shader = colorShader;
        if (ZGameConfig.BuildEnv == ZGameConfig.BUILD_ENV_ALPHA)
            this.Delay(10, () => ZEventManager.Instance.Send(DebugSetValue.Create("Screen Effect", "ColorCorrection")));
    }
}
