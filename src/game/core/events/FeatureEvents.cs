namespace GameEvents;

/// <summary>The level chest of the home dialog was clicked.</summary>
public sealed class ClickLevelChest : ZGameEventBase<ClickLevelChest>;

/// <summary>A reward was taken from a level chest.</summary>
public sealed class LevelChestClaimed : ZGameEventBase<LevelChestClaimed>;

/// <summary>A live event is open; new when it has just begun.</summary>
public sealed class EventOpen : ZGameEventBase<EventOpen>
{
    public int eventId;
    public bool isNew;

    public static EventOpen Create(int eventId, bool isNew)
    {
        var e = Create();
        e.eventId = eventId;
        e.isNew = isNew;
        return e;
    }
}

/// <summary>A live event is over.</summary>
public sealed class EventClose : ZGameEventBase<EventClose>
{
    public int eventId;

    public static EventClose Create(int eventId)
    {
        var e = Create();
        e.eventId = eventId;
        return e;
    }
}

/// <summary>The introduction of a feature is being shown.</summary>
public sealed class PopNewFeature : ZGameEventBase<PopNewFeature>
{
    public string newFeatureId = null!;

    public static PopNewFeature Create(string newFeatureId)
    {
        var e = Create();
        e.newFeatureId = newFeatureId;
        return e;
    }
}

/// <summary>Unlocks everything, for development.</summary>
public sealed class UnlockAllFeature : ZGameEventBase<UnlockAllFeature>;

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

/// <summary>The button that recommends another game was clicked.</summary>
public sealed class OnClickGameRecommendButton : ZGameEventBase<OnClickGameRecommendButton>;

/// <summary>Collects the gems for a look at the recommended game.</summary>
public sealed class CollectNewGameRecommendReward : ZGameEventBase<CollectNewGameRecommendReward>;
