namespace GameEvents;

/// <summary>A gesture on the board that means nothing.</summary>
public sealed class InvalidAction : ZGameEventBase<InvalidAction>;

/// <summary>A swap has been carried out.</summary>
public sealed class EraseSwapFinish : ZGameEventBase<EraseSwapFinish>;

/// <summary>A double tap has been carried out.</summary>
public sealed class DoubleTapFinish : ZGameEventBase<DoubleTapFinish>;

/// <summary>The board is stable and waits for the player.</summary>
public sealed class GameMatchWaitForInput : ZGameEventBase<GameMatchWaitForInput>;

/// <summary>The level waits for the player's next move.</summary>
public sealed class EraseWaitForInput : ZGameEventBase<EraseWaitForInput>;

/// <summary>The animations of a match are over.</summary>
public sealed class GameMatchAnimDone : ZGameEventBase<GameMatchAnimDone>;

/// <summary>The player has made the first move of the level.</summary>
public sealed class EraseLevelOperated : ZGameEventBase<EraseLevelOperated>;

/// <summary>Adds to the score that the level shows.</summary>
public sealed class EraseAddLevelScoreDisplay : ZGameEventBase<EraseAddLevelScoreDisplay>
{
    public int score;

    public static EraseAddLevelScoreDisplay Create(int score)
    {
        var e = Create();
        e.score = score;
        return e;
    }
}

/// <summary>Brings the coins that the level shows up to date.</summary>
public sealed class EraseSyncCoinDisplay : ZGameEventBase<EraseSyncCoinDisplay>;
