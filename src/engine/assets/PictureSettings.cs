/*
 * Works out density, pivot and border of a picture from its path. Of starts with built-in values,
 * lays the folder's "*" entry over them and then the picture's own. Only the folder that holds the
 * picture is asked, not those above it. Its file is read on first demand and the outcome kept,
 * also when it is missing or broken.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Text.Json;

namespace Orvane.Engine;

/// <param name="Pivot">Shares of the size, from the lower left.</param>
/// <param name="Border">Left, bottom, right, top, in units of the file.</param>
internal readonly record struct PictureSettings(float Density, Vector2 Pivot, Vector4 Border);

/// <summary>The "sprites.json" of the folders: settings for all pictures of the folder ("*") or single ones.</summary>
internal sealed class PictureTable(ContentIndex index)
{
    private sealed record Change(float? Density, Vector2? Pivot, Vector4? Border)
    {
        /// <summary>
        /// Null means not said and lets the earlier value through: with density 2 from "*" and only
        /// a pivot of its own, a picture gets density 2 and that pivot.
        /// </summary>
        public PictureSettings On(PictureSettings s) => new(Density ?? s.Density, Pivot ?? s.Pivot, Border ?? s.Border);
    }

    private readonly ConcurrentDictionary<string, Dictionary<string, Change>> folders = new();

    public PictureSettings Of(string path)
    {
        var slash = path.LastIndexOf('/');
        var folder = slash < 0 ? "" : path[..slash];
        var changes = folders.GetOrAdd(folder, Read);
        var settings = new PictureSettings(path.StartsWith("Icon/", StringComparison.Ordinal) ? 100 : 1, new Vector2(0.5f, 0.5f), default);
        if (changes.TryGetValue("*", out var all))
            settings = all.On(settings);
        // Goes last so that it wins over "*". Without a slash the index is -1, and the name is the
        // whole path.
        if (changes.TryGetValue(path[(slash + 1)..], out var own))
            settings = own.On(settings);
        return settings;
    }

    private Dictionary<string, Change> Read(string folder)
    {
        var changes = new Dictionary<string, Change>();
        var path = folder.Length == 0 ? "sprites" : folder + "/sprites";
        if (index.Find(path, [".json"]) is not { } file)
            return changes;
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(file), new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
            // Entries are stored one by one, so a bad setting loses its picture and those after
            // it, while earlier ones stay. Broken JSON already fails in Parse and leaves none.
            foreach (var picture in json.RootElement.EnumerateObject())
                changes[picture.Name] = ReadChange(picture.Value);
        }
        catch (JsonException e)
        {
            Log.Error($"{path}.json:{e.LineNumber + 1}: {e.Message}");
        }
        catch (Exception e) when (e is IOException or InvalidOperationException or FormatException)
        {
            Log.Error($"{path}.json: {e.Message}");
        }
        return changes;
    }

    private static Change ReadChange(JsonElement picture)
    {
        float? density = null;
        Vector2? pivot = null;
        Vector4? border = null;
        foreach (var setting in picture.EnumerateObject())
        {
            // A lone number becomes an array of one, so 2 and [2] are the same density; 0 fits no
            // case and throws.
            float[] n = setting.Value.ValueKind == JsonValueKind.Array ? [.. setting.Value.EnumerateArray().Select(v => v.GetSingle())] : [setting.Value.GetSingle()];
            if (setting.Name == "density" && n is [> 0])
                density = n[0];
            else if (setting.Name == "pivot" && n.Length == 2)
                pivot = new Vector2(n[0], n[1]);
            else if (setting.Name == "border" && n.Length == 4)
                border = new Vector4(n[0], n[1], n[2], n[3]);
            else
                throw new FormatException($"{setting.Name} can't be {setting.Value}");
        }
        return new Change(density, pivot, border);
    }
}
