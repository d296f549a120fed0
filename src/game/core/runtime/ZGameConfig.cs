namespace Orvane;

/// <summary>What this build is.</summary>
public static class ZGameConfig
{
    /// <summary>Saves remember the build that made them: 2 and below mark the first builds, and 30 once meant 2.</summary>
    public static int NativeVersion { get; set; } = 3;
}
