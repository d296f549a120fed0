/*
 * Decides when interstitials may run and whether the buttons for rewarded videos are visible.
 * Events enter through registerEvents: reaching the ad level starts the networks once, and a
 * ShowInterstitialAd request passes the level, ad-free and cooldown checks before AdManager is
 * asked. Its callback then waits for EndInterstitial, which the close or open-failure event calls.
 * Coming back from the background sends the same request event, so it meets the same checks. Mute
 * is shared with the rewarded videos in the other part of the class.
 */
using UserDataProps;
using ZSocial;

namespace Orvane;

/// <summary>When ads may be shown, and which buttons offer them.</summary>
public sealed partial class ZAdLogic : ZLogicBase
{
    /// <summary>
    /// The reward slots are ids for GetAdsVideoByID; a slot without a row there has no button and
    /// its video request is refused.
    /// </summary>
    public const string REWARD_VIDEO_SLOT_GEM = "gem";
    public const string REWARD_VIDEO_SLOT_ENERGY = "energy";
    public const string REWARD_VIDEO_SLOT_LEVEL_CHEST = "level_chest";
    public const string REWARD_VIDEO_SLOT_STEP = "add_step";
    public const string REWARD_VIDEO_SLOT_TIME = "add_time";
    /// <summary>
    /// Interstitial slots only label the analytics event; they do not change which checks apply.
    /// </summary>
    public const string INTERSTITIAL_SLOT_LEVEL_SUCCESS = "level_success";
    public const string INTERSTITIAL_SLOT_LEVEL_FAILED = "level_failed";
    public const string INTERSTITIAL_SLOT_RETURN_GAME = "return_game";
    /// <summary>Who waits for an interstitial waits no longer than this.</summary>
    public const float INTERSTITIAL_MAX_TIME = 7;

    /// <summary>
    /// Slots whose button has been shown. Entries are not taken out, but IsButtonVisible still
    /// checks level and watch limit before it trusts them.
    /// </summary>
    private readonly HashSet<string> _rewardVideoBtnShowCache = [];
    private bool _adInited;
    private bool _muted;
    private Action<bool>? _interstitialAdCallback;
    /// <summary>
    /// Local time of the last interstitial that AdManager agreed to show. Failed tries leave it
    /// alone, so they start no cooldown.
    /// </summary>
    private long _lastTimeShowInterAd;
    private long _lastPauseTime;

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<Level>(e =>
        {
            if (e.level < ZGameTools.MinAdLevel())
                return;
            InitAD();
            NotifyButtonVisible();
        });
        events.Listen<ShowInterstitialAd>(e => ShowInterstitial(e.slot, e.onFinish));
        events.Listen<OpenInterstitialAdSuccess>(_ => Mute(true));
        events.Listen<OpenInterstitialAdFailed>(_ => EndInterstitial(false));
        events.Listen<CloseInterstitialAd>(_ => EndInterstitial(true));
        events.Listen<NormalDayRefresh>(_ =>
        {
            if (!IsUnlock())
                return;
            ZGameRuntime.UserData.adData.Clear();
            // Visibility depends on the watch counts in adData, so it is worked out again after
            // the clear.
            NotifyButtonVisible();
        });
        events.Listen<RewardVideoLoaded>(_ => NotifyButtonVisible());
        events.Listen<GameToHome>(_ => NotifyButtonVisible());
        events.Listen<UserDataLoaded>(_ => NotifyButtonVisible());
        events.Listen<IsRewardVideoButtonVisible>(e => e.callback?.Invoke(IsButtonVisible(e.slot)));
        events.Listen<ClickAd>(_ => GetEventComp().Send(LeaveApplication.Create(LeaveApplicationReason.ClickAd)));
        events.Listen<TryPopDialog>(e =>
        {
            if (e.eventType == ZPopDialogLogic.PopEvent.inter_tip)
                e.trigger(TipAfterInterstitial());
        });
        ListenToVideos(events);
    }

    public void InitAD()
    {
        if (_adInited)
            return;
        // Set before the networks start, and not reset: removeAds is read only on this first pass.
        // Rewarded videos start even for players who removed ads.
        _adInited = true;
        AdManager.Instance.Init();
        AdManager.Instance.InitRewardVideo();
        if (!ZGameRuntime.UserData.removeAds)
            AdManager.Instance.InitInterstitialAd();
    }

    public static bool IsUnlock() => ZGameRuntime.UserData.GetLevel() >= ZGameTools.MinAdLevel();

    /// <summary>A button that has once been shown stays while its place may be used, even while no video is loaded.</summary>
    public bool IsButtonVisible(string slot)
    {
        if (ZTableManager.Instance.GetAdsVideoByID(slot) is not { } row)
            return false;
        var qualifies = _adInited && ZGameRuntime.UserData.GetLevel() >= row.UnlockLevel && MayWatch(row);
        // Losing the right to watch hides even a button shown before. With the right, a remembered
        // slot is visible at once, and only a new one has to wait for a loaded video.
        if (!qualifies || _rewardVideoBtnShowCache.Contains(slot))
            return qualifies;
        if (!AdManager.Instance.IsVideoReady())
            return false;
        _rewardVideoBtnShowCache.Add(slot);
        return true;
    }

    public void NotifyButtonVisible() =>
        ZMenuButtonManager.Instance.SetVisible(ZMenuButtonManager.MenuButtonId.RewardVideo_Gem, IsButtonVisible(REWARD_VIDEO_SLOT_GEM));

    public static string GetAdFailedReason() => Machine.Online ? "notReady" : "internet";

    protected override void OnPause(bool paused)
    {
        if (paused)
            _lastPauseTime = ZNewTimeUtils.GetLocalNowTime();
        else
            ShowReturnGameSplash();
    }

    private void ShowReturnGameSplash()
    {
        // With a backstage limit of 30, a pause at 100 and a return at 129 asks for nothing, a
        // return at 130 does. An open video is excluded because showing it can itself pause the
        // game.
        if (_isRVShowing || ZSocialManager.Instance.IsBinding || ZNewTimeUtils.GetLocalNowTime() - _lastPauseTime < ZGameRuntime.TableGameConfig.InterstitialAdsBackstageCd
            || ZUIManager.Instance.FindDialogByName("Main_Login_Dialog") is not null)
            return;
        GetEventComp().Send(GameEvents.ShowInterstitialAd.Create(INTERSTITIAL_SLOT_RETURN_GAME, null));
    }

    private void ShowInterstitial(string slot, Action<bool>? onFinish)
    {
        var record = ZGameRuntime.UserData;
        var now = ZNewTimeUtils.GetLocalNowTime();
        // Either removeAds or an unexpired ad-free period suffices; an end time of 0 means there
        // is none. The period is measured in server time, the cooldown below in local time.
        var free = record.removeAds || record.adData.freeAdEndTime > 0 && ZNewTimeUtils.GetServerTime() < record.adData.freeAdEndTime;
        // With a cooldown of 180 and the last ad at 1000, 1179 is refused and 1180 passes. Abs
        // also lets a clock that was set far back pass.
        if (!free && record.GetLevel() >= ZGameTools.GetInterShowAdLevel() && Math.Abs(now - _lastTimeShowInterAd) >= ZGameTools.GetInterAdCdTime())
        {
            if (AdManager.Instance.ShowInterstitialAd())
            {
                _lastTimeShowInterAd = now;
                GetEventComp().Send(BI_ShowInterstitialAd.Create(slot));
                _interstitialAdCallback = onFinish;
                return;
            }
            GetEventComp().Send(BI_ShowAdFailed.Create("native", GetAdFailedReason()));
        }
        // Reached when the checks refuse or no ad could be shown, so a waiting caller goes on at
        // once. Only the second case is reported.
        onFinish?.Invoke(false);
    }

    private void EndInterstitial(bool shown)
    {
        Mute(false);
        var callback = _interstitialAdCallback;
        // Emptied before the call, so a callback that requests another interstitial does not have
        // its new callback wiped.
        _interstitialAdCallback = null;
        callback?.Invoke(shown);
    }

    private ZGameDialogBase? TipAfterInterstitial()
    {
        const string shownKey = "orvane_inter_ad_tip_pop";
        var record = ZGameRuntime.UserData;
        if (record.removeAds || record.GetLevel() < ZGameTools.GetInterShowAdLevel()
            || ZNewTimeUtils.GetLocalNowTime() - _lastTimeShowInterAd > 30 || KeyValueStore.GetInt(shownKey) > 0)
            return null;
        // Stored before the dialog is pushed, so the tip is tried once, and only within 30 seconds
        // of an interstitial.
        KeyValueStore.Set(shownKey, 1);
        return ZUIManager.Instance.PushDialog("Main_InterAd_Tip_Dialog");
    }

    /// <summary>The game is silent while an ad plays. The player's settings have no part in it: they outlive a crash.</summary>
    private void Mute(bool mute)
    {
        // A single flag, not a count: one Mute(false) ends the silence however many times it was
        // asked for, and repeated calls do not reach the audio manager.
        if (_muted == mute)
            return;
        _muted = mute;
        ZGameRuntime.audioManager?.Mute(mute);
    }

    /// <summary>
    /// A limit of 3 admits counts 0, 1 and 2 and refuses at 3; zero or less means no limit.
    /// </summary>
    private static bool MayWatch(ZTableAdsVideo.Entry row) =>
        row.MaxTimes <= 0 || ZGameRuntime.UserData.adData.GetWatchTimes(row.Id) < row.MaxTimes;
}
