namespace GameEvents;

/// <summary>The player's count of a booster has changed by so many.</summary>
public sealed class BoosterChange : ZGameEventBase<BoosterChange>
{
    public string boosterId = null!;
    public int changeCount;

    public static BoosterChange Create(string boosterId, int changeCount)
    {
        var e = Create();
        e.boosterId = boosterId;
        e.changeCount = changeCount;
        return e;
    }
}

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

/// <summary>Looks for boosters that a level is about to unlock.</summary>
public sealed class EraseCheckBoosterUnlock : ZGameEventBase<EraseCheckBoosterUnlock>;

/// <summary>The player has started to sweep passed levels.</summary>
public sealed class StartSweep : ZGameEventBase<StartSweep>;
