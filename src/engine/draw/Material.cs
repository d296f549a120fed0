using System.Numerics;

namespace Orvane.Engine;

/// <summary>How something is drawn beyond its picture and colour. The effects: "normal", "add", "edges", "holes",
/// "colour" and "swirl", each with its parameters.</summary>
public sealed class Material
{
    private static readonly string[] effects = ["normal", "add", "edges", "holes", "colour", "swirl"];
    private static readonly string[] parameters =
        ["_Border", "_FadeEnable", "_RectArr", "_Brightness", "_Saturation", "_Contrast", "_Angle", "_Radius", "_Fade", "_Spotlight"];

    private readonly Dictionary<string, Vector4[]> values = new(StringComparer.Ordinal);

    private Sprite? sprite;
    private string? spritePath;

    internal Material(string effect) => Effect = effect;

    public string Effect { get; }

    /// <summary>Shown in place of the renderer's own picture.</summary>
    public Sprite? Sprite
    {
        // A material may be read on another thread; its picture comes with the first use.
        get => spritePath is null ? sprite : Sprite = Assets.Load<Sprite>(spritePath);
        set => (sprite, spritePath) = (value, null);
    }

    /// <summary>Multiplied into everything drawn with the material.</summary>
    internal Color Color { get; set; } = Color.White;

    /// <summary>Rises with each changed parameter: what was made from them is valid as long as it stays the same.</summary>
    internal int Version { get; private set; }

    public Material Copy()
    {
        var copy = new Material(Effect) { sprite = sprite, spritePath = spritePath, Color = Color };
        foreach (var (name, value) in values)
            copy.values[name] = [.. value];
        return copy;
    }

    public void Set(string name, float value) => Set(name, new Vector4(value));

    public void Set(string name, Vector4 value)
    {
        if (values.TryGetValue(name, out var known) && known.Length == 1)
        {
            if (known[0] == value)
                return;
            known[0] = value;
        }
        else
            values[name] = [value];
        Version++;
    }

    public void Set(string name, Vector4[] values)
    {
        if (this.values.TryGetValue(name, out var known) && known.AsSpan().SequenceEqual(values))
            return;
        this.values[name] = [.. values];
        Version++;
    }

    internal float Get(string name, float other) => values.TryGetValue(name, out var value) && value.Length > 0 ? value[0].X : other;
    internal ReadOnlySpan<Vector4> Get(string name) => values.TryGetValue(name, out var value) ? value : [];

    internal static object? Import(AssetFile file)
    {
        if (Part.Read(file.FullPath, file.ShortName) is not { } root || !root.Is("Material"))
            return null;
        var material = new Material(root["effect"] ?? "normal");
        if (!effects.Contains(material.Effect))
        {
            Log.Error($"{root.Where}: there is no effect \"{material.Effect}\"");
            return null;
        }
        foreach (var entry in root.Entries)
        {
            try
            {
                material.Read(entry.Name, entry.Value);
            }
            catch (FormatException e)
            {
                Log.Error($"{entry.Where}: {e.Message}");
            }
        }
        return material;
    }

    private void Read(string name, string value)
    {
        if (name == "effect")
            return;
        if (name == "sprite")
            spritePath = value;
        else if (name == "color")
            Color = Values.ReadColor(value);
        else if (Array.Find(parameters, p => Members.Plain(p) == Members.Plain(name)) is { } parameter)
            Set(parameter, Array.ConvertAll(value.Split(';'), part => (Vector4)Values.Read(part, typeof(Vector4))!));
        else
            throw new FormatException($"a material has no {name}");
    }
}
