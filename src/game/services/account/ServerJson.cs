using System.Globalization;
using System.Text.Json.Nodes;

namespace ZJson;

/// <summary>Reads answers of a server: whatever is missing or of another kind counts as empty.</summary>
internal static class ServerJson
{
    public static string TextOf(this JsonObject json, string key) => json[key] is JsonValue value && value.TryGetValue(out string? text) ? text : "";
    public static int NumberOf(this JsonObject json, string key) => json[key] is JsonValue value && value.TryGetValue(out int number) ? number : 0;

    /// <summary>A number that is written as text.</summary>
    public static long DigitsOf(this JsonObject json, string key) => long.TryParse(json.TextOf(key), CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static JsonObject ObjectOf(this JsonObject json, string key) => json[key] as JsonObject ?? [];
    public static IEnumerable<JsonObject> ListOf(this JsonObject json, string key) => (json[key] as JsonArray ?? []).OfType<JsonObject>();
}
