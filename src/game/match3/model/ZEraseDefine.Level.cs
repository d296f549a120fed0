namespace ZMatch3;

/// <summary>What depends on the running game.</summary>
public static partial class ZEraseDefine
{
    /// <summary>The game's configuration; none before the tables are loaded.</summary>
    public static ZTableGameConfig.Entry? GameConfig => ZTableManager.Instance.GetGameConfigByID("group01");
}
