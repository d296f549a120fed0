namespace Orvane.Engine;

/// <summary>How a file becomes an asset.</summary>
/// <param name="Read">Answers none for broken content, after one line in the log naming file, line and cause.</param>
/// <param name="Extensions">The first that exists is read; "/" stands for a folder.</param>
/// <param name="Free">Called by Unload, on the main thread.</param>
internal sealed record Importer(Func<AssetFile, object?> Read, string[] Extensions, Action<object>? Free = null)
{
    /// <summary>Never changes once read: the next host of the process gets the same.</summary>
    public bool Lasting { get; init; }

    /// <summary>For what is made on the main thread: the part that a background load does before.</summary>
    public Action<AssetFile>? Prepare { get; init; }
}

internal static class Importers
{
    private static readonly string[] pictures = [".svg", ".png", ".jpg"];

    public static readonly Dictionary<Type, Importer> All = new()
    {
        [typeof(TextAsset)] = new(TextAsset.Import, [".json", ".txt", .. pictures]),
        [typeof(Texture)] = new(Texture.Import, pictures, static a => ((Texture)a).Dispose()) { Lasting = true },
        [typeof(Sprite)] = new(Sprite.Import, pictures, static a => ((Sprite)a).Texture.Dispose()) { Lasting = true },
        [typeof(SpriteAtlas)] = new(SpriteAtlas.Import, ["/"]),
        [typeof(Material)] = new(Material.Import, [".material"]),
        [typeof(Font)] = new(Font.Import, [".font"]) { Lasting = true },
        [typeof(AudioClip)] = new(AudioClip.Import, [".sound"], static a => ((AudioClip)a).Free()) { Lasting = true },
        [typeof(Clip)] = new(Clip.Import, [".clip"]),
        [typeof(Template)] = new(Template.Import, [".xml"]) { Prepare = Template.Prepare },
    };
}
