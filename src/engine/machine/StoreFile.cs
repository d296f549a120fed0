/*
 * Keeps the settings in memory: the constructor loads them, and lookups never touch the disk. Set,
 * Delete and Clear only mark the store as changed, and Save then writes the whole dictionary
 * through Files.Replace. That call leaves the former file as the ".bak" which the constructor
 * falls back on.
 */
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Orvane.Engine;

/// <summary>The file behind <see cref="KeyValueStore"/>: one JSON object; whole numbers are ints, those with a point
/// are floats.</summary>
internal sealed class StoreFile
{
    private const double RetryPause = 10;
    private static readonly JsonWriterOptions readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    /// <summary>
    /// Holds boxed ints, floats and strings; ordinal order gives equal contents the same file.
    /// </summary>
    private readonly SortedDictionary<string, object> values = new(StringComparer.Ordinal);
    private readonly string path;
    private bool changed;
    private double nextTry;

    public StoreFile(string dataFolder)
    {
        path = Path.Combine(dataFolder, "store.json");
        // The former file serves when the newest can't be read.
        if (!Read(path))
            Read(path + ".bak");
    }

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>
    /// Unboxing needs the exact type: a stored int 3 asked for as a float answers the default.
    /// </summary>
    public T Get<T>(string key, T other) => values.TryGetValue(key, out var value) && value is T known ? known : other;

    public void Set(string key, object value)
    {
        // Setting an equal value every frame costs no write. Equals compares the type too, so 1f
        // replaces 1.
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        values[key] = value;
        changed = true;
    }

    public void Delete(string key) => changed |= values.Remove(key);

    public void Clear()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Once a frame. After a failure, such as a full disk, it waits a while.</summary>
    public void SaveWhenDue()
    {
        // Only this path heeds the pause; a direct Save tries at once.
        if (Clock.RealTime >= nextTry)
            Save();
    }

    public void Save()
    {
        if (!changed)
            return;
        try
        {
            Files.Replace(path, Write(), keepOld: true);
            // Reached only when the swap succeeded, so after a failure the next try writes the
            // values as they are then.
            changed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            nextTry = Clock.RealTime + RetryPause;
            Log.Error($"settings could not be saved: {e.Message}");
        }
    }

    private byte[] Write()
    {
        using var stream = new MemoryStream();
        // The writer buffers, so it must be disposed before the stream's bytes are taken.
        using (var json = new Utf8JsonWriter(stream, readable))
        {
            json.WriteStartObject();
            foreach ((var key, var value) in values)
            {
                json.WritePropertyName(key);
                switch (value)
                {
                    case int number: json.WriteNumberValue(number); break;
                    // NaN and the infinities have no JSON number; they fall through to a string,
                    // and read as a float they then give the default.
                    case float number when float.IsFinite(number): json.WriteRawValue(WithPoint(number)); break;
                    default: json.WriteStringValue(Convert.ToString(value, CultureInfo.InvariantCulture)); break;
                }
            }
            json.WriteEndObject();
        }
        return stream.ToArray();
    }

    private static string WithPoint(float number)
    {
        var text = number.ToString("R", CultureInfo.InvariantCulture);
        // Keeps a float from coming back as an int: 2 becomes "2.0", while "1E+09" is already no
        // int to the reader.
        return text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0";
    }

    private bool Read(string file)
    {
        if (!File.Exists(file))
            return false;
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(file));
            // Other kinds, such as true or null, are skipped; a whole number beyond int, such as
            // 3000000000, becomes a float.
            foreach (var entry in json.RootElement.EnumerateObject())
            {
                if (entry.Value.ValueKind == JsonValueKind.String)
                    values[entry.Name] = entry.Value.GetString()!;
                else if (entry.Value.ValueKind != JsonValueKind.Number)
                    continue;
                else if (entry.Value.TryGetInt32(out var number) && !entry.Value.GetRawText().Contains('.'))
                    values[entry.Name] = number;
                else
                    values[entry.Name] = entry.Value.GetSingle();
            }
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or IOException or UnauthorizedAccessException)
        {
            // Drops what was read before the failure, so that it doesn't mix with the backup's
            // values.
            values.Clear();
            Log.Error($"{file}: settings can't be read: {e.Message}");
            return false;
        }
    }
}
