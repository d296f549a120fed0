namespace Orvane;

/// <summary>What the game asks of the device it runs on.</summary>
public class ZPlatformUtils
{
    public static ZPlatformUtils Instance { get; } = new();

    /// <summary>This device's id, kept for good.</summary>
    public string GetUUID() => KeyValueStore.GetString("udid");

    /// <summary>Random lower-case letters.</summary>
    public string GenUUID(int len) => string.Create(len, 0, static (text, _) =>
    {
        for (var i = 0; i < text.Length; i++)
            text[i] = (char)SharedRandom.Range('a', 'z' + 1);
    });
}
