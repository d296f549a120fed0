/*
 * Carries a master level from preparation to start through ZEraseMasterLogic: EraseMasterPrepare
 * opens the start dialog, ErasePlayMaster runs PlayGame, and NotifyPlayMaster goes out after
 * EraseStartGame.
 */
namespace GameEvents;

/// <summary>Plays a master level, as <see cref="ErasePlayLevel"/> does.</summary>
public sealed class ErasePlayMaster : ZGameEventBase<ErasePlayMaster>
{
    public ZObscuredInt levelId;
    /// <summary>
    /// Needs at least one map, because PlayGame builds its extra data from the last one.
    /// </summary>
    public ZEraseMapData[] eraseMapDatas = null!;
    /// <summary>
    /// Null counts as no items: the listener turns it into an empty array.
    /// </summary>
    public string[]? usedItems;
    public bool endLastGame;

    public static ErasePlayMaster Create(ZObscuredInt levelId, ZEraseMapData[] eraseMapDatas, string[]? usedItems, bool endLastGame)
    {
        var e = Create();
        e.levelId = levelId;
        e.eraseMapDatas = eraseMapDatas;
        e.usedItems = usedItems;
        e.endLastGame = endLastGame;
        return e;
    }
}

/// <summary>Prepares a master level.</summary>
public sealed class EraseMasterPrepare : ZGameEventBase<EraseMasterPrepare>
{
    public int levelId;

    public static EraseMasterPrepare Create(int levelId)
    {
        var e = Create();
        e.levelId = levelId;
        return e;
    }
}

/// <summary>A master level has started.</summary>
public sealed class NotifyPlayMaster : ZGameEventBase<NotifyPlayMaster>;
