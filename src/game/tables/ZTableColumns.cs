using System.Text;
using System.Text.Json;

namespace Orvane;

/// <summary>The columns of one table, taken from the names of its _ID enumeration ("ID_SELL_PRICE" is "sell_price").</summary>
public sealed class ZTableColumns
{
    private readonly Dictionary<string, int> _index = [];
    private readonly byte[][] _utf8;

    public ZTableColumns(Type ids)
    {
        foreach (var name in Enum.GetNames(ids))
            if (name.StartsWith("ID_"))
                _index.Add(name[3..].ToLowerInvariant(), _index.Count);
        Keys = [.. _index.Keys];
        _utf8 = Array.ConvertAll(Keys, Encoding.UTF8.GetBytes);
    }

    public string[] Keys { get; }

    /// <summary>The column's place, -1 for a key that the table doesn't have.</summary>
    public int IndexOf(string key) => _index.TryGetValue(key, out var index) ? index : -1;

    /// <summary>The same for a member of a row, quick when the guess is right.</summary>
    public int IndexOf(JsonProperty member, int guess) =>
        guess < _utf8.Length && member.NameEquals(_utf8[guess]) ? guess : IndexOf(member.Name);
}
