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

    /// <summary>A copy of the other members; none when there are none.</summary>
    public static JsonObject? Except(this JsonObject json, Func<string, bool> isLeftOut)
    {
        JsonObject? rest = null;
        foreach (var (name, node) in json)
        {
            if (!isLeftOut(name))
                (rest ??= []).Add(name, node?.DeepClone());
        }
        return rest;
    }

    /// <summary>The number of a member of which nobody can have less than none.</summary>
    public static int ToCount(this JsonNode? node) => Math.Max(0, node.ToInt());

    /// <summary>
    /// The number of a member, whether written as a number or as text, or <paramref name="other"/> when it is missing.
    /// Anything else is an error, since the save must be damaged.
    /// </summary>
    public static int ToInt(this JsonNode? node, int other = 0) =>
        node is null ? other : int.Parse(node.ToString(), CultureInfo.InvariantCulture);

    /// <inheritdoc cref="ToInt"/>
    public static long ToLong(this JsonNode? node, long other = 0) =>
        node is null ? other : long.Parse(node.ToString(), CultureInfo.InvariantCulture);

    /// <inheritdoc cref="ToInt"/>
    public static float ToFloat(this JsonNode? node, float other = 0) =>
        node is null ? other : float.Parse(node.ToString(), CultureInfo.InvariantCulture);
}
