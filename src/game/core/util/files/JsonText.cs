using System.Text.Json;

namespace Orvane;

/// <summary>
/// Reads the JSON of tables and levels. What is wrong with it is told in one line, counted as editors count: whoever
/// reads a file puts its name before that.
/// </summary>
public static class JsonText
{
    private static readonly JsonDocumentOptions _lenient = new() { AllowTrailingCommas = true, MaxDepth = int.MaxValue };

    /// <summary>The parsed text. Throws <see cref="JsonException"/>.</summary>
    public static JsonDocument Parse(string text)
    {
        try
        {
            return JsonDocument.Parse(text.TrimStart('\uFEFF'), _lenient);
        }
        catch (JsonException e)
        {
            throw Clear(e);
        }
    }

    /// <summary>The one object of the text. Throws <see cref="JsonException"/>.</summary>
    public static T Read<T>(string text, JsonSerializerOptions options) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text.TrimStart('\uFEFF'), options) ?? throw new JsonException("line 1: an object belongs here");
        }
        catch (JsonException e) when (e.LineNumber is not null)
        {
            throw Clear(e);
        }
    }

    private static JsonException Clear(JsonException e)
    {
        var place = e.Path is ['$', '.', .. var path] ? $"line {e.LineNumber + 1}, {path}" : $"line {e.LineNumber + 1}";
        var cause = e.Message.StartsWith("The JSON value could not be converted", StringComparison.Ordinal)
            ? "a value of another kind belongs here"
            : e.Message.Split(" Path:")[0].Split(" LineNumber:")[0];
        return new JsonException($"{place}: {cause}", e);
    }
}
