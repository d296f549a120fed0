/*
 * Holds the player's data in a per-run slot that can be replaced whole, and looks up config row
 * "group01" on each read.
 */
namespace Orvane;

/// <summary>The root of the running game.</summary>
public static class ZGameRuntime
{
    private static readonly PerRun<ZUserData> _userData = new(static () => new ZUserData());

    public static ZUserData UserData { get => _userData.Value; set => _userData.Value = value; }

    public static ZTableGameConfig.Entry TableGameConfig => ZTableManager.Instance.GetGameConfigByID("group01")!;
}
