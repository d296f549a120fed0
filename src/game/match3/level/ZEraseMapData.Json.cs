using System.Text.Json;
using System.Text.Json.Serialization;

namespace ZMatch3;

/// <summary>Reading and writing level files.</summary>
public sealed partial class ZEraseMapData
{
    /// <summary>How level files and rule tests are written: fields under their own names.</summary>
    internal static readonly JsonSerializerOptions format = new()
    {
        IncludeFields = true,
        WriteIndented = true,
        // Nested records keep their defaults for absent keys.
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Reads a level file; absent keys keep their defaults. Throws <see cref="JsonException"/> for a broken file.</summary>
    public static ZEraseMapData FromJson(string text)
    {
        var data = JsonText.Read<ZEraseMapData>(text, format);
        data.FillAbsent();
        data.VersionFix();
        return data;
    }

    /// <summary>With a line for each setting and each row of the board.</summary>
    public string ToJson() => ZLevelText.Write(this);

    /// <summary>A null in the file means the default.</summary>
    private void FillAbsent()
    {
        layers = FillAbsent(layers);
        foreach (var layer in layers)
        {
            layer.elements ??= [];
            layer.eleParams ??= [];
        }
        prePlacedElement = FillAbsent(prePlacedElement);
        foreach (var column in prePlacedElement)
            column.elements ??= [];
        creators = FillAbsent(creators);
        foreach (var creator in creators)
            creator.elements = FillAbsent(creator.elements);
        if (magicBoxCreator is not null)
            magicBoxCreator.elements = FillAbsent(magicBoxCreator.elements);
        genPositions = FillAbsent(genPositions);
        targets = FillAbsent(targets);
        collectionTarget ??= new();
        collectionTarget.elements ??= [];
        collectionTarget.genPos ??= [];
        collectionTarget.collectPos ??= [];
        wormHole = FillAbsent(wormHole);
        itemBoosterConfig = FillAbsent(itemBoosterConfig ?? new());
        cellWeightConfig = FillAbsent(cellWeightConfig ?? new() { normal = 10, special1 = 1 });
        collectionWeightConfig = FillAbsent(collectionWeightConfig ?? new() { normal = 10, special1 = 1 });
        giftBoxWeightConfig = FillAbsent(giftBoxWeightConfig ?? new() { normal = 10, special1 = 1 });
        introCells ??= [];
        ropeList = FillAbsent(ropeList);
        foreach (var rope in ropeList)
            rope.ropeCells ??= [];
    }

    private static List<T> FillAbsent<T>(List<T>? records) where T : class, new() => records?.ConvertAll(r => r ?? new()) ?? [];

    private static ItemBoosterConfig FillAbsent(ItemBoosterConfig config)
    {
        config.special1Cells ??= [];
        config.special2Cells ??= [];
        return config;
    }
}
