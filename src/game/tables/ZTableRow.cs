using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;

namespace Orvane;

/// <summary>
/// One JSON object while it becomes a row. What a column can't hold is a fault that names table, row and column;
/// a value of another kind than an int or text column expects counts as missing, and a member that is no column
/// is left out, each with a warning.
/// </summary>
public sealed class ZTableRow
{
    private readonly string _table;
    private readonly int _number;
    private readonly ZTableColumns _columns;
    private readonly JsonElement[] _values;

    internal ZTableRow(string table, int number, ZTableColumns columns, JsonElement row)
    {
        _table = table;
        _number = number;
        _columns = columns;
        _values = new JsonElement[columns.Keys.Length];
        Raw = new string[_values.Length];
        Array.Fill(Raw, "");
        if (row.ValueKind != JsonValueKind.Object)
            return;

        var next = 0; // the members of most rows stand in the order of the columns
        foreach (var member in row.EnumerateObject())
        {
            var column = columns.IndexOf(member, next);
            if (column < 0)
                Log.Warning($"{Place(member.Name)}the table has no such column");
            if (column < 0 || _values[column].ValueKind != JsonValueKind.Undefined)
                continue;
            next = column + 1;
            if (member.Value.ValueKind == JsonValueKind.String)
            {
                var text = Characters(member);
                if (text is "NaN" or "INFINITY" or "NEGINFINITY") // numbers that JSON can't write, so no texts
                    continue;
                Raw[column] = text;
            }
            _values[column] = member.Value;
        }
    }

    private string Characters(JsonProperty member)
    {
        try
        {
            return member.Value.GetString()!;
        }
        catch (InvalidOperationException)
        {
            throw Fault(member.Name, "an escape stands for half a character");
        }
    }

    /// <summary>The raw texts in the order of the columns.</summary>
    internal string[] Raw { get; }

    internal ZTableColumns Columns => _columns;

    internal ZTableException Fault(string key, string cause) => new(Place(key) + cause);

    internal TId Id<TId>() where TId : notnull
    {
        if (typeof(TId) == typeof(int))
            return (TId)(object)Int("id");
        if (typeof(TId) == typeof(string))
            return (TId)(object)(Text("id") ?? throw Fault("id", "the row has none"));
        return (TId)Enum(typeof(TId), "id");
    }

    /// <summary>A whole number of 32 bits; 0 when the member is missing.</summary>
    public int Int(string key)
    {
        var value = Value(key);
        if (value.ValueKind == JsonValueKind.Undefined)
            return 0;
        if (value.ValueKind == JsonValueKind.Number)
        {
            if (value.TryGetInt32(out var number))
                return number;
            if (value.GetRawText().AsSpan().IndexOfAny('.', 'e', 'E') < 0)
                throw Fault(key, $"{value.GetRawText()} is beyond 32 bits");
        }
        Log.Warning($"{Place(key)}{value.GetRawText()} is no whole number and counts as 0");
        return 0;
    }

    /// <summary>A number written in quotes. The column must be there.</summary>
    public float Float(string key)
    {
        const NumberStyles style = NumberStyles.Float | NumberStyles.AllowThousands;
        var raw = Raw[Column(key)];
        return float.TryParse(raw, style, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : throw Fault(key, $"\"{raw}\" is no number (write it in quotes)");
    }

    /// <summary>The text as it is written, escapes left in place. Null when the member is missing.</summary>
    public string Text(string key)
    {
        var value = Value(key);
        if (value.ValueKind != JsonValueKind.String)
        {
            if (value.ValueKind != JsonValueKind.Undefined)
                Log.Warning($"{Place(key)}{value.GetRawText()} is no text and counts as missing");
            return null!; // the content check finds every text that somebody needs
        }
        var written = JsonMarshal.GetRawUtf8Value(value)[1..^1];
        return written.Contains((byte)'\\') ? Encoding.UTF8.GetString(written) : Raw[Column(key)];
    }

    /// <summary>A text that should be a name of the enumeration, case included. Another one stays, with an error in the log.</summary>
    public string Name<T>(string key) where T : struct, Enum
    {
        var text = Text(key);
        if (!System.Enum.TryParse<T>(text, out _))
            Log.Error($"{Place(key)}\"{text}\" is no {typeof(T).Name}");
        return text;
    }

    /// <summary>A name of the enumeration, its case ignored, or a number in quotes. The column must be there.</summary>
    public T Enum<T>(string key) where T : struct, Enum => (T)Enum(typeof(T), key);

    private object Enum(Type type, string key)
    {
        var raw = Raw[Column(key)];
        return System.Enum.TryParse(type, raw, ignoreCase: true, out var value)
            ? value
            : throw Fault(key, $"\"{raw}\" is no {type.Name}");
    }

    /// <summary>The members stem_1 to stem_count.</summary>
    public int[] Ints(string stem, int count) => Group(stem, count, Int);
    public float[] Floats(string stem, int count) => Group(stem, count, Float);
    public string[] Texts(string stem, int count) => Group(stem, count, Text);

    private static T[] Group<T>(string stem, int count, Func<string, T> read)
    {
        var values = new T[count];
        for (var i = 0; i < count; i++)
            values[i] = read($"{stem}_{i + 1}");
        return values;
    }

    private int Column(string key) => _columns.IndexOf(key) is >= 0 and var column
        ? column
        : throw new ZTableException($"Table {_table}: the class reads a column \"{key}\" that its list of columns lacks");

    private JsonElement Value(string key) => _values[Column(key)];

    private string Place(string key) => $"Table {_table}, row {_number}, column {key}: ";
}
