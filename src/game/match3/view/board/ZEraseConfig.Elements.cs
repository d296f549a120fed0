/*
 * Supplies the element settings from a prefab; if that or its component is missing, an empty set
 * answers lookups with the default entry.
 */
namespace ZMatch3;

public static partial class ZEraseConfig
{
    private static readonly PerRun<ZElementConfig> _elementConfig = new(static () =>
    {
        var config = Assets.Load<Template>("Match3/Prefabs/ElementConfig")?.Get<ZElementConfig>() ?? new();
        config.Sync();
        return config;
    });

    /// <summary>How elements react to taps, changes and erasures.</summary>
    public static ZElementConfig elementConfig => _elementConfig.Value;
}
