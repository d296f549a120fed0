namespace GameEvents;

/// <summary>The player has clicked an ad.</summary>
public sealed class ClickAd : ZGameEventBase<ClickAd>
{
    public AdType type;

    public static ClickAd Create(AdType type)
    {
        var e = Create();
        e.type = type;
        return e;
    }
}

/// <summary>
/// Shows a rewarded video at a place (an id of the ads-video table); the answer is whether the reward was earned.
/// </summary>
public sealed class ShowRewardVideoAd : ZGameEventBase<ShowRewardVideoAd>
{
    public string slot = null!;
    public bool showCheckDialog;
    public bool showFailedTip;
    public Action<bool> onFinish = null!;

    public static ShowRewardVideoAd Create(string slot, bool showCheckDialog, bool showFailedTip, Action<bool> onFinish)
    {
        var e = Create();
        e.slot = slot;
        e.showCheckDialog = showCheckDialog;
        e.showFailedTip = showFailedTip;
        e.onFinish = onFinish;
        return e;
    }
}

/// <summary>Shows an interstitial at a place, if one is due; the answer is whether it was shown.</summary>
public sealed class ShowInterstitialAd : ZGameEventBase<ShowInterstitialAd>
{
    public string slot = null!;
    public Action<bool>? onFinish;

    public static ShowInterstitialAd Create(string slot, Action<bool>? onFinish)
    {
        var e = Create();
        e.slot = slot;
        e.onFinish = onFinish;
        return e;
    }
}

/// <summary>A rewarded video has opened.</summary>
public sealed class OpenRewardVideoAdSuccess : ZGameEventBase<OpenRewardVideoAdSuccess>;

/// <summary>An interstitial has opened.</summary>
public sealed class OpenInterstitialAdSuccess : ZGameEventBase<OpenInterstitialAdSuccess>;

/// <summary>A rewarded video could not be opened.</summary>
public sealed class OpenRewardVideoAdFailed : ZGameEventBase<OpenRewardVideoAdFailed>;

/// <summary>An interstitial could not be opened.</summary>
public sealed class OpenInterstitialAdFailed : ZGameEventBase<OpenInterstitialAdFailed>;

/// <summary>A rewarded video was closed.</summary>
public sealed class CloseRewardVideoAd : ZGameEventBase<CloseRewardVideoAd>;

/// <summary>An interstitial was closed.</summary>
public sealed class CloseInterstitialAd : ZGameEventBase<CloseInterstitialAd>;

/// <summary>The player has earned the reward of the video.</summary>
public sealed class UserEarnedReward : ZGameEventBase<UserEarnedReward>;

/// <summary>A rewarded video is ready.</summary>
public sealed class RewardVideoLoaded : ZGameEventBase<RewardVideoLoaded>;

/// <summary>The count of watched videos has changed.</summary>
public sealed class RvWatchTimesChanged : ZGameEventBase<RvWatchTimesChanged>;

/// <summary>Asks whether a place may offer its video; the answer comes during the send.</summary>
public sealed class IsRewardVideoButtonVisible : ZGameEventBase<IsRewardVideoButtonVisible>
{
    public Action<bool>? callback;
    public string slot = null!;

    public static IsRewardVideoButtonVisible Create(Action<bool>? callback, string slot)
    {
        var e = Create();
        e.callback = callback;
        e.slot = slot;
        return e;
    }
}

/// <summary>The player is about to leave for another program or page.</summary>
public sealed class LeaveApplication : ZGameEventBase<LeaveApplication>
{
    public LeaveApplicationReason reason;

    public static LeaveApplication Create(LeaveApplicationReason reason)
    {
        var e = Create();
        e.reason = reason;
        return e;
    }
}

public enum LeaveApplicationReason
{
    Unknown = 0,
    RateApp = 1,
    ContactUs = 2,
    ClickAd = 3,
    NewGame = 4,
}
