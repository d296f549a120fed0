namespace Orvane;

/// <summary>The columns of one table, taken from the names of its _ID enumeration ("ID_SELL_PRICE" is "sell_price").</summary>
public sealed class ZTableColumns
{
    private readonly Dictionary<string, int> _index = [];

    public ZTableColumns(Type ids)
    {
        foreach (var name in Enum.GetNames(ids))
            if (name.StartsWith("ID_"))
                _index.Add(name[3..].ToLowerInvariant(), _index.Count);
        Keys = [.. _index.Keys];
    }

    public string[] Keys { get; }

    /// <summary>The column's place, -1 for a key that the table doesn't have.</summary>
    public int IndexOf(string key) => _index.GetValueOrDefault(key, -1);
}
