namespace GameEvents;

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
        var e = ZGameEventBase<EraseSetActionAllowed>.Create();
        foreach (var action in actions)
            e.mask |= (uint)action;
        return e;
    }
}

/// <summary>The opening animation of a level is over.</summary>
public sealed class EraseStartAnimationDone : ZGameEventBase<EraseStartAnimationDone>
{
    public int levelId;

    public static EraseStartAnimationDone Create(int levelId)
    {
        var e = Create();
        e.levelId = levelId;
        return e;
    }
}

/// <summary>The dialog that shows the level's targets has closed.</summary>
public sealed class GameTargetDisplayDialogClosed : ZGameEventBase<GameTargetDisplayDialogClosed>;

/// <summary>Pauses the running level.</summary>
public sealed class PauseEraseGame : ZGameEventBase<PauseEraseGame>;

/// <summary>
/// Continues the level with more moves, or seconds where time is the limit, and boosters placed on the board.
/// </summary>
public sealed class EraseIncreaseMove : ZGameEventBase<EraseIncreaseMove>
{
    public int move;
    public string[]? booster;
    public bool boosterBeside;

    public static EraseIncreaseMove Create(int move, string[]? booster, bool boosterBeside)
    {
        var e = Create();
        e.move = move;
        e.booster = booster;
        e.boosterBeside = boosterBeside;
        return e;
    }
}

/// <summary>The level is being torn down. It may be sent without an event object: handlers must not read theirs.</summary>
public sealed class EraseEndGame : ZGameEventBase<EraseEndGame>;

/// <summary>A gesture on the board that means nothing.</summary>
public sealed class InvalidAction : ZGameEventBase<InvalidAction>;

/// <summary>The level waits for the player's next move.</summary>
public sealed class EraseWaitForInput : ZGameEventBase<EraseWaitForInput>;

/// <summary>The player has made the first move of the level.</summary>
public sealed class EraseLevelOperated : ZGameEventBase<EraseLevelOperated>;
