namespace GameEvents;

/// <summary>Asks the player for a rating if the time is right; the answer is whether it was.</summary>
public sealed class AskRateApp : ZGameEventBase<AskRateApp>
{
    public Action<bool>? callback;

    public static AskRateApp Create(Action<bool>? callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>The player agreed to rate the game.</summary>
public sealed class UserConfirmRateApp : ZGameEventBase<UserConfirmRateApp>;

/// <summary>The player declined to rate the game.</summary>
public sealed class RateFailed : ZGameEventBase<RateFailed>;

/// <summary>Writes the state of the rating prompt to the log.</summary>
public sealed class OutputRatingLog : ZGameEventBase<OutputRatingLog>;
