namespace GameEvents;

/// <summary>
/// Plays a level of the main road with the boosters chosen for it; a level that still runs is ended first if asked.
/// </summary>
public sealed class ErasePlayLevel : ZGameEventBase<ErasePlayLevel>
{
    public ZObscuredInt levelId;
    public ZEraseMapData[] eraseMapDatas = null!;
    public string[]? usedItems;
    public bool endLastGame;

    public static ErasePlayLevel Create(ZObscuredInt levelId, ZEraseMapData[] eraseMapDatas, string[]? usedItems, bool endLastGame)
    {
        var e = Create();
        e.levelId = levelId;
        e.eraseMapDatas = eraseMapDatas;
        e.usedItems = usedItems;
        e.endLastGame = endLastGame;
        return e;
    }
}

/// <summary>Plays a master level, as <see cref="ErasePlayLevel"/> does.</summary>
public sealed class ErasePlayMaster : ZGameEventBase<ErasePlayMaster>
{
    public ZObscuredInt levelId;
    public ZEraseMapData[] eraseMapDatas = null!;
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

/// <summary>Plays a level of the treasure map, as <see cref="ErasePlayLevel"/> does.</summary>
public sealed class ErasePlayTreasure : ZGameEventBase<ErasePlayTreasure>
{
    public ZObscuredInt levelId;
    public ZEraseMapData[] eraseMapDatas = null!;
    public string[]? usedItems;
    public bool endLastGame;

    public static ErasePlayTreasure Create(
        ZObscuredInt levelId, ZEraseMapData[] eraseMapDatas, string[]? usedItems, bool endLastGame)
    {
        var e = Create();
        e.levelId = levelId;
        e.eraseMapDatas = eraseMapDatas;
        e.usedItems = usedItems;
        e.endLastGame = endLastGame;
        return e;
    }
}

/// <summary>Starts a level on the board.</summary>
public sealed class EraseStartGame : ZGameEventBase<EraseStartGame>
{
    public int levelId;
    public ZEraseMapData[] mapDatas = null!;
    public ZEraseMapExtraData extraData = null!;
    public string[]? usedItems;
    public bool isEditor;
    public ZGameMode gameMode;
    public bool endLastGame;

    public static EraseStartGame Create(
        int levelId, ZEraseMapData[] mapDatas, ZEraseMapExtraData extraData, string[]? usedItems, ZGameMode gameMode, bool endLastGame)
    {
        var e = Create();
        e.levelId = levelId;
        e.mapDatas = mapDatas;
        e.extraData = extraData;
        e.usedItems = usedItems;
        e.gameMode = gameMode;
        e.endLastGame = endLastGame;
        return e;
    }

    /// <summary>A play test of the level editor.</summary>
    public static EraseStartGame CreateEditor(int levelId, ZEraseMapData mapData, string[]? usedItems, ZEraseMapExtraData extraData)
    {
        var e = Create(levelId, [mapData], extraData, usedItems, ZGameMode.NORMAL, false);
        e.isEditor = true;
        return e;
    }
}

/// <summary>The level has moved on to its next page.</summary>
public sealed class EraseGamePageChanged : ZGameEventBase<EraseGamePageChanged>
{
    public ZEraseRuntimeData runtime = null!;

    public static EraseGamePageChanged Create(ZEraseRuntimeData runtime)
    {
        var e = Create();
        e.runtime = runtime;
        return e;
    }
}

/// <summary>
/// The limit is reached before the goals: offers to continue. The answer comes when the player has decided.
/// </summary>
public sealed class EraseTryContinueGame : ZGameEventBase<EraseTryContinueGame>
{
    public ZEraseRuntimeData runtime = null!;
    public Action<bool> callback = null!;

    public static EraseTryContinueGame Create(ZEraseRuntimeData runtime, Action<bool> callback)
    {
        var e = Create();
        e.runtime = runtime;
        e.callback = callback;
        return e;
    }
}

/// <summary>
/// The player ends the level, or wants to continue it for a video; the answer is whether the continue was earned.
/// </summary>
public sealed class EraseTryEndGame : ZGameEventBase<EraseTryEndGame>
{
    public ZEraseRuntimeData runtime = null!;
    public bool watchAd;
    public Action<bool> callback = null!;

    public static EraseTryEndGame Create(ZEraseRuntimeData runtime, bool watchAd, Action<bool> callback)
    {
        var e = Create();
        e.runtime = runtime;
        e.watchAd = watchAd;
        e.callback = callback;
        return e;
    }
}

/// <summary>The level is over.</summary>
public sealed class EraseGameFinish : ZGameEventBase<EraseGameFinish>
{
    public ZEraseRuntimeData runtime = null!;
    public bool success;
    public ZEraseExitOption option;

    public static EraseGameFinish Create(ZEraseRuntimeData runtime, bool success, ZEraseExitOption option)
    {
        var e = Create();
        e.runtime = runtime;
        e.success = success;
        e.option = option;
        return e;
    }
}

/// <summary>Leaves the level for the home screen.</summary>
public sealed class ExitMatch : ZGameEventBase<ExitMatch>
{
    public ZGameMode gameMode;
    public bool success;

    public static ExitMatch Create(ZGameMode gameMode, bool success)
    {
        var e = Create();
        e.gameMode = gameMode;
        e.success = success;
        return e;
    }
}

/// <summary>The player has left or restarted the level.</summary>
public sealed class EraseExitManually : ZGameEventBase<EraseExitManually>
{
    public ZEraseExitOption option;

    public static EraseExitManually Create(ZEraseExitOption option)
    {
        var e = Create();
        e.option = option;
        return e;
    }
}

/// <summary>The level lets go of what it used.</summary>
public sealed class EraseExitGame : ZGameEventBase<EraseExitGame>
{
    public ZEraseRuntimeData runtime = null!;

    public static EraseExitGame Create(ZEraseRuntimeData runtime)
    {
        var e = Create();
        e.runtime = runtime;
        return e;
    }
}

/// <summary>A gesture on the board; only a drag has a direction.</summary>
public sealed class EraseAction : ZGameEventBase<EraseAction>
{
    public ZEraseActionType eventType;
    public ZCoordinate coordinate;
    public ZDirection direction;

    public static EraseAction Create(ZEraseActionType eventType, ZCoordinate coordinate, ZDirection direction)
    {
        var e = Create();
        e.eventType = eventType;
        e.coordinate = coordinate;
        e.direction = direction;
        return e;
    }
}

/// <summary>Sets which gestures the board takes: a bit for each kind.</summary>
public sealed class EraseSetActionAllowed : ZGameEventBase<EraseSetActionAllowed>
{
    public uint mask;

    public static EraseSetActionAllowed Create(params ReadOnlySpan<ZEraseActionType> actions)
    {
        var e = Create();
        foreach (var action in actions)
            e.mask |= (uint)action;
        return e;
    }
}

/// <summary>Asks whether the tutorial lets the player touch these cells; the answer comes during the send.</summary>
public sealed class IsCoordsValidInFTE : ZGameEventBase<IsCoordsValidInFTE>
{
    public List<ZCoordinate> coords = null!;
    public Action<bool> validCallback = null!;

    public static IsCoordsValidInFTE Create(List<ZCoordinate> coords, Action<bool> validCallback)
    {
        var e = Create();
        e.coords = coords;
        e.validCallback = validCallback;
        return e;
    }
}

/// <summary>A collected piece has reached its goal counter.</summary>
public sealed class EraseCollectOneSubscript : ZGameEventBase<EraseCollectOneSubscript>
{
    public ZEraseElement element = null!;

    public static EraseCollectOneSubscript Create(ZEraseElement element)
    {
        var e = Create();
        e.element = element;
        return e;
    }
}

/// <summary>Brings the goal counter of a piece up to date.</summary>
public sealed class EraseSyncSubscriptCount : ZGameEventBase<EraseSyncSubscriptCount>
{
    public ZEraseElement element = null!;

    public static EraseSyncSubscriptCount Create(ZEraseElement element)
    {
        var e = Create();
        e.element = element;
        return e;
    }
}

/// <summary>A magic piece has exploded at the end of a level.</summary>
public sealed class EraseMagicExplore : ZGameEventBase<EraseMagicExplore>
{
    public ZEraseElement element = null!;
    public bool isCoinGoal;

    public static EraseMagicExplore Create(ZEraseElement element, bool isCoinGoal)
    {
        var e = Create();
        e.element = element;
        e.isCoinGoal = isCoinGoal;
        return e;
    }
}

/// <summary>An energy piece has exploded.</summary>
public sealed class EnergyItemExplore : ZGameEventBase<EnergyItemExplore>
{
    public bool isBonusMode;
    public ZCoordinate coordinate;
    public bool isCoinGoal;

    public static EnergyItemExplore Create(bool isBonusMode, ZCoordinate coordinate, bool isCoinGoal)
    {
        var e = Create();
        e.isBonusMode = isBonusMode;
        e.coordinate = coordinate;
        e.isCoinGoal = isCoinGoal;
        return e;
    }
}

/// <summary>An owl coin was collected.</summary>
public sealed class EraseOwlCoin : ZGameEventBase<EraseOwlCoin>
{
    public ZEraseElement element = null!;

    public static EraseOwlCoin Create(ZEraseElement element)
    {
        var e = Create();
        e.element = element;
        return e;
    }
}
