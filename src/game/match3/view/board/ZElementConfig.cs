namespace ZMatch3;

/// <summary>What the effects show when an element is tapped, changed or erased: one entry a kind.</summary>
public sealed class ZElementConfig : Component
{
    private readonly ZElementCfgItem _empty = new();
    private readonly Dictionary<ZElementName, ZElementCfgItem> _mapCfg = [];

    [Authored] public ZElementCfgItem[] elementConfigs { get; set; } = [];

    /// <summary>Takes over the entries. One that names no kind, or a kind again, is reported and left out.</summary>
    public void Sync()
    {
        _mapCfg.Clear();
        foreach (var item in elementConfigs)
        {
            if (!ZNames<ZElementName>.TryParse(item.eleName, out var name) || !_mapCfg.TryAdd(name, item))
                Log.Error($"the element settings can't use the entry of \"{item.eleName}\"");
        }
    }

    /// <summary>The kind's entry, or the common default. Change a copy only.</summary>
    public ZElementCfgItem GetConfig(ZElementName name) => _mapCfg.GetValueOrDefault(name, _empty);
}

public sealed class ZElementCfgItem
{
    public string eleName = "";

    /// <summary>Clip of a tapped piece.</summary>
    public string tap_anim = "";
    public string tap_fx = "";

    /// <summary>Seconds from effect and sound to what the view itself does.</summary>
    public float erase_delay;

    /// <summary>Clip of the erased view; after a change, of the new one.</summary>
    public string erase_anim = "";

    /// <summary>The view fades while its clip runs.</summary>
    public bool erase_fade = true;
    public string erase_fx = "";
    public string erase_sound = "";

    /// <summary>Everything below the element in its cell plays the clips too.</summary>
    public bool anim_pass;

    public ZElementCfgItem Copy() => (ZElementCfgItem)MemberwiseClone();
}
