namespace GameEvents;

/// <summary>The button that recommends another game was clicked.</summary>
public sealed class OnClickGameRecommendButton : ZGameEventBase<OnClickGameRecommendButton>;

/// <summary>Collects the gems for a look at the recommended game.</summary>
public sealed class CollectNewGameRecommendReward : ZGameEventBase<CollectNewGameRecommendReward>;
