namespace GameEvents;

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

/// <summary>Prepares the level of a step of the treasure map.</summary>
public sealed class EraseTreasureLevel : ZGameEventBase<EraseTreasureLevel>
{
    public int level;

    public static EraseTreasureLevel Create(int level)
    {
        var e = Create();
        e.level = level;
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

/// <summary>A master level has started.</summary>
public sealed class NotifyPlayMaster : ZGameEventBase<NotifyPlayMaster>;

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

/// <summary>The level start dialog has closed.</summary>
public sealed class StartDialogClose : ZGameEventBase<StartDialogClose>;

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

/// <summary>The level is being torn down. It may be sent without an event object: handlers must not read theirs.</summary>
public sealed class EraseEndGame : ZGameEventBase<EraseEndGame>;

/// <summary>Whether levels cost no energy for now.</summary>
public sealed class EraseGameEnergyStatus : ZGameEventBase<EraseGameEnergyStatus>
{
    public bool isUnlimited;

    public static EraseGameEnergyStatus Create(bool isUnlimited)
    {
        var e = Create();
        e.isUnlimited = isUnlimited;
        return e;
    }
}

/// <summary>Starts a level of a challenge again.</summary>
public sealed class EraseChallengeRestart : ZGameEventBase<EraseChallengeRestart>
{
    public int stageId;
    public int levelIndex;

    public static EraseChallengeRestart Create(int stageId, int levelIndex)
    {
        var e = Create();
        e.stageId = stageId;
        e.levelIndex = levelIndex;
        return e;
    }
}

/// <summary>Gives back the moves that a challenge took.</summary>
public sealed class EraseChallengeGiveMoveBack : ZGameEventBase<EraseChallengeGiveMoveBack>;
