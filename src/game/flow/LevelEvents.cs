namespace GameEvents;

/// <summary>The player has bought a continue at a price step.</summary>
public sealed class PurchaseContinue : ZGameEventBase<PurchaseContinue>
{
    public ZTableTimesPrice.Entry entry = null!;
    public ZMapMode mode;

    public static PurchaseContinue Create(ZTableTimesPrice.Entry entry, ZMapMode mode)
    {
        var e = Create();
        e.entry = entry;
        e.mode = mode;
        return e;
    }
}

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

/// <summary>The player wants to play a level, perhaps one chosen from the list in the deep woods.</summary>
public sealed class EraseLevelPrepare : ZGameEventBase<EraseLevelPrepare>
{
    public int levelId;
    public bool isFromDeepOrvane;

    public static EraseLevelPrepare Create(int levelId, bool isFromDeepOrvane)
    {
        var e = Create();
        e.levelId = levelId;
        e.isFromDeepOrvane = isFromDeepOrvane;
        return e;
    }
}

/// <summary>Starts a level without the start dialog, if there is energy for it.</summary>
public sealed class EraseDirectlyStart : ZGameEventBase<EraseDirectlyStart>
{
    public int levelId;

    public static EraseDirectlyStart Create(int levelId)
    {
        var e = Create();
        e.levelId = levelId;
        return e;
    }
}

/// <summary>The level start dialog has closed.</summary>
public sealed class StartDialogClose : ZGameEventBase<StartDialogClose>;

/// <summary>A level of the main road was won.</summary>
public sealed class EraseGameSuccess : ZGameEventBase<EraseGameSuccess>
{
    public int levelId;

    public static EraseGameSuccess Create(int levelId)
    {
        var e = Create();
        e.levelId = levelId;
        return e;
    }
}

/// <summary>A level of the main road was lost.</summary>
public sealed class EraseGameFail : ZGameEventBase<EraseGameFail>;

/// <summary>Enters a won level into the player's record.</summary>
public sealed class FinishM3Level : ZGameEventBase<FinishM3Level>
{
    public ZObscuredInt level;
    public ZObscuredInt starCount;

    public static FinishM3Level Create(ZObscuredInt level, ZObscuredInt starCount)
    {
        var e = Create();
        e.level = level;
        e.starCount = starCount;
        return e;
    }
}
