namespace ZMatch3;

public sealed partial class ZEraseGameDialog
{
    [Authored] public SceneObject plane { get; set; } = null!;

    /// <summary>Seconds from the plane's start until it has left the display.</summary>
    [Authored] public float POWER_PREPARE_TIME { get; set; } = 0.55f;
}
