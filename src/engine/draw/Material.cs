using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>How something is drawn beyond its picture and colour. The effects: "normal", "add", "edges", "holes",
/// "colour" and "swirl", each with its parameters.</summary>
public sealed class Material
{
    private static readonly string[] effects = ["normal", "add", "edges", "holes", "colour", "swirl"];
    private static readonly string[] parameters =
        ["_Border", "_FadeEnable", "_RectArr", "_Brightness", "_Saturation", "_Contrast", "_Angle", "_Radius"];

    private readonly Dictionary<string, Vector4[]> values = new(StringComparer.Ordinal);

    private Sprite? sprite;
    private string? spritePath;

    internal Material(string effect) => Effect = effect;

    public string Effect { get; }

    /// <summary>Shown in place of the renderer's own picture.</summary>
    public Sprite? Sprite
    {
        // A material may be read on another thread; its picture comes with the first use.
        get => spritePath == null ? sprite : Sprite = Assets.Load<Sprite>(spritePath);
        set => (sprite, spritePath) = (value, null);
    }

    /// <summary>Multiplied into everything drawn with the material.</summary>
    internal Color Color { get; set; } = Color.White;

    /// <summary>Rises with each changed parameter: what was made from them is valid as long as it stays the same.</summary>
    internal int Version { get; private set; }

    public Material Copy()
    {
        var copy = new Material(Effect) { sprite = sprite, spritePath = spritePath, Color = Color };
        foreach (var (name, value) in values) copy.values[name] = [.. value];
        return copy;
    }

    public void Set(string name, float value) => Set(name, new Vector4(value));

    public void Set(string name, Vector4 value)
    {
        if (values.TryGetValue(name, out var known) && known.Length == 1)
        {
            if (known[0] == value) return;
            known[0] = value;
        }
        else
            values[name] = [value];
        Version++;
    }

    public void Set(string name, Vector4[] values)
    {
        if (this.values.TryGetValue(name, out var known) && known.AsSpan().SequenceEqual(values)) return;
        this.values[name] = [.. values];
        Version++;
    }

    internal float Get(string name, float other) => values.TryGetValue(name, out var value) && value.Length > 0 ? value[0].X : other;
    internal ReadOnlySpan<Vector4> Get(string name) => values.TryGetValue(name, out var value) ? value : [];

    internal static object? Import(AssetFile file)
    {
        try
        {
            var root = XElement.Parse(file.Text(), LoadOptions.SetLineInfo);
            var effect = (string?)root.Attribute("effect") ?? "normal";
            if (!effects.Contains(effect)) throw Error(root, $"there is no effect '{effect}'");
            var material = new Material(effect);
            foreach (var attribute in root.Attributes()) material.Read(attribute);
            return material;
        }
        catch (XmlException e)
        {
            Log.Error($"{file.FullPath}({e.LineNumber}): {e.Message}");
            return null;
        }
    }

    private void Read(XAttribute attribute)
    {
        var name = attribute.Name.LocalName;
        if (name == "effect") return;
        if (name == "sprite")
            spritePath = attribute.Value;
        else if (name == "color")
            Color = Color.TryParse(attribute.Value, out var color) ? color : throw Error(attribute, $"'{attribute.Value}' is not a colour");
        else if (Array.Find(parameters, p => p.AsSpan(1).Equals(name.AsSpan().TrimStart('_'), StringComparison.OrdinalIgnoreCase)) is { } parameter)
            Set(parameter, Numbers(attribute));
        else
            throw Error(attribute, $"a material has no '{name}'");
    }

    // "x y z w", several of them parted by ";". A single number stands for all four.
    private static Vector4[] Numbers(XAttribute attribute) => [.. attribute.Value.Split(';').Select(part =>
    {
        var numbers = part.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(n => float.TryParse(n, CultureInfo.InvariantCulture, out var value) ? value : throw Error(attribute, $"'{n}' is not a number")).ToArray();
        return numbers.Length switch
        {
            1 => new Vector4(numbers[0]),
            4 => new Vector4(numbers),
            _ => throw Error(attribute, $"'{part}' is neither one number nor four"),
        };
    })];

    private static XmlException Error(IXmlLineInfo place, string message) => new(message, null, place.LineNumber, place.LinePosition);
}
