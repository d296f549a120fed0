using System.Globalization;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>What the records that write their members by hand share.</summary>
internal static class JsonObjects
{
    /// <summary>
    /// Sets a member and moves it to the end, so that the members this version knows stand in their own order behind
    /// those it only keeps.
    /// </summary>
    public static void Put(this JsonObject json, string key, JsonNode? value)
    {
        json.Remove(key);
        json.Add(key, value);
    }

    /// <summary>The number of a node, whether written as a number or as text; anything else gives <paramref name="other"/>.</summary>
    public static int ToInt(this JsonNode? node, int other = 0) =>
        int.TryParse(node?.ToString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : other;

    public static long ToLong(this JsonNode? node, long other = 0) =>
        long.TryParse(node?.ToString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : other;

    public static float ToFloat(this JsonNode? node, float other = 0) =>
        float.TryParse(node?.ToString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : other;
}
