namespace Orvane;

/// <summary>What the game asks of the device it runs on.</summary>
public class ZPlatformUtils
{
    public static ZPlatformUtils Instance { get; } = new();

    /// <summary>This device's id, kept for good.</summary>
    public string GetUUID() => KeyValueStore.GetString("udid");
}
