namespace ZMatch3;

/// <summary>The settings that the board's rules and views share, each read once per game.</summary>
public static partial class ZEraseConfig
{
    private static ZSegmentConfig? _config;
    private static int _run = -1;

    /// <summary>
    /// The timing. It stands in the scene, so whoever plays on other threads hands it to them. Without a running game the
    /// built-in values hold.
    /// </summary>
    public static ZSegmentConfig segConfig => ZRulesPerThread.Current.timing
        ?? (_config is { Removed: false } config && _run == Host.Run ? config : Fetch());

    private static ZSegmentConfig Fetch()
    {
        _run = Host.Run;
        _config = _run > 0
            ? Scene.Find("SegmentConsts")?.Get<ZSegmentConfig>() ?? Assets.Load<Template>("Match3/Prefabs/SegmentConsts")?.Get<ZSegmentConfig>()
            : null;
        return _config ??= new();
    }
}
