/*
 * Passes the answers that ZAdBase brings to the main thread on as video events, which ZAdLogic
 * turns into muting, payment and the caller's answer.
 */
namespace Orvane;

/// <summary>Videos that pay a reward.</summary>
public sealed class ZRewardAd : ZAdBase
{
    protected override string Placement => "orvane_rewards";
    protected override string Kind => "RewardAd";

    /// <summary>
    /// A load is announced because a button not yet shown needs a ready video to appear.
    /// </summary>
    protected override void Loaded() => GetEventComp().Send<RewardVideoLoaded>();
    protected override void Opened() => GetEventComp().Send<OpenRewardVideoAdSuccess>();
    protected override void OpenFailed() => GetEventComp().Send<OpenRewardVideoAdFailed>();
    protected override void Reward() => GetEventComp().Send<UserEarnedReward>();
    protected override void Closed() => GetEventComp().Send<CloseRewardVideoAd>();
    protected override void Clicked() => GetEventComp().Send(ClickAd.Create(AdType.REWARDVIDEO));
}
