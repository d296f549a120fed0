namespace ZMatch3Editor;

/// <summary>The three weights of a weight tool as typed, and the one that a touch gives a cell.</summary>
public sealed class EditorItemBooster(string normal, string special1, string special2)
{
    public string normalWeight = normal;
    public string special1Weight = special1;
    public string special2Weight = special2;
    public int selectedIndex;
}

/// <summary>The animals to bring down, as typed.</summary>
public sealed class EditorCollectionTarget
{
    /// <summary>As many as must be brought down; empty: all that appear.</summary>
    public string count = "";
    public string total = "0";
    public string min = "3";

    /// <summary>Which of the three animals take part.</summary>
    public readonly bool[] kinds = [true, true, true];
}

/// <summary>A drop list as typed: a weight for each kind that can fall.</summary>
public sealed class CreatorPoint
{
    // Chance goes through a list in its order: another one would change the games of a level.
    private readonly List<ZElementName> _order = [];

    /// <param name="cfg">What it offers; the list is its own from now on.</param>
    /// <param name="weight0">Nothing drops at first.</param>
    public CreatorPoint(CreatorType type, List<DropCfgItem> cfg, bool weight0)
    {
        (this.type, this.cfg) = (type, cfg);
        for (var i = 0; weight0 && i < cfg.Count; i++)
            SetWeight(i, "0");
    }

    public List<DropCfgItem> cfg { get; }
    public CreatorType type { get; private set; }

    public void SetWeight(int row, string weight) => cfg[row] = cfg[row] with { weight = weight };

    /// <summary>What drops, with its weights.</summary>
    public ZEraseMapData.CreatorData Save()
    {
        var rows = cfg.Where(row => int.TryParse(row.weight, out var weight) && weight > 0)
            .OrderBy(row => _order.IndexOf(row.type) is >= 0 and var place ? place : int.MaxValue);
        return new() { creatorType = type, elements = [.. rows.Select(row => new ZEraseMapData.KeyValue { k = row.type.ToString(), v = int.Parse(row.weight) })] };
    }

    public void Load(ZEraseMapData.CreatorData data)
    {
        type = data.creatorType;
        foreach (var entry in data.elements)
        {
            var kind = ZNames<ZElementName>.Parse(entry.k);
            var row = cfg.FindIndex(r => r.type == kind);
            if (row < 0)
            {
                row = cfg.Count;
                cfg.Add(new(entry.k, kind, "0"));
            }
            SetWeight(row, entry.v.ToString());
            _order.Add(kind);
        }
    }
}
