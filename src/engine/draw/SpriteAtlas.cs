namespace Orvane.Engine;

/// <summary>All pictures of a folder, by file name.</summary>
public sealed class SpriteAtlas
{
    private readonly Dictionary<string, Sprite> sprites = new(StringComparer.Ordinal);

    public Sprite? Get(string name) => sprites.GetValueOrDefault(name);

    // The sprites are those that their own paths give: whoever unloads an atlas leaves them to others.
    internal static object? Import(AssetFile folder)
    {
        var names = Directory.GetFiles(folder.FullPath).Where(IsPicture).Select(f => Path.GetFileNameWithoutExtension(f)!).Distinct().ToArray();
        var read = new Sprite?[names.Length];
        Parallel.For(0, names.Length, i => read[i] = Assets.Load<Sprite>($"{folder.Path}/{names[i]}"));

        var atlas = new SpriteAtlas();
        for (var i = 0; i < names.Length; i++)
            if (read[i] is { } sprite)
                atlas.sprites.Add(names[i], sprite);
        return atlas;
    }

    private static bool IsPicture(string file) => Path.GetExtension(file) is ".svg" or ".png" or ".jpg";
}
