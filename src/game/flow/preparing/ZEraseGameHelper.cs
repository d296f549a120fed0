namespace Orvane;

/// <summary>What screens ask about the levels of the main road.</summary>
public static partial class ZEraseGameHelper
{
    private static readonly PerRun<int> _lastEnterLevel = new(static () => 0);

    /// <summary>The level that was entered last; the level list marks its point.</summary>
    public static int lastEnterLevel
    {
        get => _lastEnterLevel.Value;
        set => _lastEnterLevel.Value = value;
    }

    /// <summary>Asks the logic of a mode to play one of its levels.</summary>
    /// <param name="endLastGame">Ends a level that is still open first.</param>
    public static void Play(ZGameMode gameMode, int levelId, ZEraseMapData[] pages, string[] boosters, bool endLastGame) =>
        ZEventManager.Instance.Send(gameMode switch
        {
            ZGameMode.MASTER => ErasePlayMaster.Create(levelId, pages, boosters, endLastGame),
            ZGameMode.TREASURE => ErasePlayTreasure.Create(levelId, pages, boosters, endLastGame),
            _ => (ZGameEvent)ErasePlayLevel.Create(levelId, pages, boosters, endLastGame),
        });

    /// <summary>A level was asked for and is on its way: no other may start or be left meanwhile.</summary>
    public static bool IsLevelStarting() => ZGameRuntime.Instance.GetLogic<ZEraseLogic>() is { isStarting: true };
}
