using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>
/// The last member of a save, made of all before it: a file in which a single bit has changed may still read well, with
/// other coins.
/// </summary>
internal static class SaveSeal
{
    private const string Name = "_seal";
    private const int Length = 16;

    /// <summary>The text of a save with its seal.</summary>
    public static string Write(JsonObject save, JsonSerializerOptions style)
    {
        save.Add(Name, Of(save));
        var text = save.ToJsonString(style);
        save.Remove(Name);
        return text;
    }

    /// <summary>Takes the seal off. Older saves have none.</summary>
    /// <exception cref="InvalidDataException">The save is not as it was written.</exception>
    public static void Open(JsonObject save)
    {
        var place = save.IndexOf(Name);
        if (place < 0)
            return;
        var seal = save[place]?.ToString();
        // A version that knows no seal keeps it, in front of its own members: then it is of an earlier save.
        var isOfThisSave = place == save.Count - 1;
        save.Remove(Name);
        if (isOfThisSave && seal != Of(save))
            throw new InvalidDataException("the save has changed since it was written");
    }

    private static string Of(JsonObject save) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(save.ToJsonString())))[..Length];
}
