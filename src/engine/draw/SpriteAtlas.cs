namespace Orvane.Engine;

/// <summary>All pictures of a folder, by file name.</summary>
public sealed class SpriteAtlas
{
    private readonly Dictionary<string, Sprite> sprites = new(StringComparer.Ordinal);

    public Sprite? Get(string name) => sprites.GetValueOrDefault(name);

    internal IEnumerable<Sprite> Sprites => sprites.Values;

    internal static object? Import(AssetFile folder)
    {
        var files = Directory.GetFiles(folder.FullPath).Where(IsPicture).Order(StringComparer.Ordinal).ToArray();
        var read = new Sprite?[files.Length];
        Parallel.For(0, files.Length, i =>
            read[i] = (Sprite?)Sprite.Import(new($"{folder.Path}/{Path.GetFileNameWithoutExtension(files[i])}", files[i])));

        var atlas = new SpriteAtlas();
        for (var i = 0; i < files.Length; i++)
            if (read[i] is { } sprite) atlas.sprites.TryAdd(Path.GetFileNameWithoutExtension(files[i]), sprite);
        return atlas;
    }

    private static bool IsPicture(string file) => Path.GetExtension(file) is ".svg" or ".png" or ".jpg";
}
