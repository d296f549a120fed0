using System.Collections.Frozen;

namespace ZMatch3;

/// <summary>The values of an enumeration by their exact names, as level files write them.</summary>
public static class ZNames<T> where T : struct, Enum
{
    private static readonly FrozenDictionary<string, T> values =
        Enum.GetNames<T>().Zip(Enum.GetValues<T>()).ToFrozenDictionary(p => p.First, p => p.Second);

    public static bool TryParse(string? name, out T value)
    {
        value = default;
        return name is not null && values.TryGetValue(name, out value);
    }

    public static T Parse(string name) => values.TryGetValue(name, out var value)
        ? value
        : throw new FormatException($"\"{name}\" is no {typeof(T).Name}");
}
