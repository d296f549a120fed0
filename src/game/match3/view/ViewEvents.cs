namespace GameEvents;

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

/// <summary>A booster was used.</summary>
public sealed class UseBoosterItemDone : ZGameEventBase<UseBoosterItemDone>
{
    public bool success;
    public string boosterId = null!;

    public static UseBoosterItemDone Create(bool success, string boosterId)
    {
        var e = Create();
        e.success = success;
        e.boosterId = boosterId;
        return e;
    }
}

/// <summary>The unlock animation of a booster starts.</summary>
public sealed class PlayBoosterUnlockAnimation : ZGameEventBase<PlayBoosterUnlockAnimation>
{
    public string boosterId = null!;

    public static PlayBoosterUnlockAnimation Create(string boosterId)
    {
        var e = Create();
        e.boosterId = boosterId;
        return e;
    }
}

/// <summary>The unlock animation of a booster has ended.</summary>
public sealed class BoosterUnlockAnimationDone : ZGameEventBase<BoosterUnlockAnimationDone>
{
    public string boosterId = null!;

    public static BoosterUnlockAnimationDone Create(string boosterId)
    {
        var e = Create();
        e.boosterId = boosterId;
        return e;
    }
}
