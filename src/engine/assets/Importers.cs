namespace Orvane.Engine;

/// <summary>How a file becomes an asset.</summary>
/// <param name="Read">Answers none for broken content, after one line in the log naming file, line and cause.</param>
/// <param name="Extensions">The first that exists is read; "/" stands for a folder.</param>
/// <param name="Free">Called by Unload, on the main thread.</param>
internal sealed record Importer(Func<AssetFile, object?> Read, string[] Extensions, Action<object>? Free = null);

internal static class Importers
{
    public static readonly Dictionary<Type, Importer> All = new()
    {
        [typeof(Texture)] = new(Texture.Import, [".svg", ".png", ".jpg"]),
        [typeof(Sprite)] = new(Sprite.Import, [".svg", ".png", ".jpg"]),
        [typeof(SpriteAtlas)] = new(SpriteAtlas.Import, ["/"]),
        [typeof(Material)] = new(Material.Import, [".material"]),
        [typeof(Font)] = new(Font.Import, [".font"]),
        [typeof(AudioClip)] = new(AudioClip.Import, [".sound"]),
    };
}
