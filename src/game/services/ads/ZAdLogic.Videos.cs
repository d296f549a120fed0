/*
 * Runs one rewarded video at a time, from the request event to a single yes or no for the caller.
 * ShowRewardVideo checks the request, may ask the player first, then stores the callback and start
 * times and asks AdManager to show. The open, fail, reward and close events drive the rest: Answer
 * takes the callback out and calls it, EndPlaying lifts the mute and the playing flags. A
 * repeating check ends a video whose events stopped coming.
 */
namespace Orvane;

// Rewarded videos: who may see one, and what it pays.
public sealed partial class ZAdLogic
{
    private const float NeverOpenedSeconds = 10, LostCloseSeconds = 300, RewardGrace = 1;
    private const int PaysAfterSeconds = 30;

    // A player who has watched for so long is paid, though the network forgets to say so.
    private static readonly string[] _alwaysPaid = [REWARD_VIDEO_SLOT_STEP, REWARD_VIDEO_SLOT_TIME, REWARD_VIDEO_SLOT_LEVEL_CHEST];

    private Action<bool>? _rewardVideoCallback;
    private string _rvSlot = "";
    /// <summary>
    /// System up time at the start, used to decide whether the player watched long enough; the
    /// timeout in UpdateHandle runs on _startRVTime and Clock.Time instead.
    /// </summary>
    private int _beginRVTime;
    private double _startRVTime;
    private long _lastTimeShowRv;
    private bool _isPlayingRv;
    /// <summary>
    /// True only from the open event to EndPlaying, while _isPlayingRv is already set before the
    /// show call. It selects the timeout and keeps ShowReturnGameSplash from asking for an
    /// interstitial.
    /// </summary>
    private bool _isRVShowing;

    private void ListenToVideos(ZGameEventComponent events)
    {
        events.Listen<GameEvents.ShowRewardVideoAd>(e => ShowRewardVideo(e.slot, e.showCheckDialog, e.showFailedTip, e.onFinish));
        events.Listen<OpenRewardVideoAdSuccess>(_ =>
        {
            _isRVShowing = true;
            Mute(true);
        });
        events.Listen<OpenRewardVideoAdFailed>(_ =>
        {
            EndPlaying();
            Answer(false);
        });
        events.Listen<UserEarnedReward>(_ =>
        {
            if (_rvSlot != "")
                GetEventComp().Send(BI_ShowRewardAd.Create(_rvSlot, "complete"));
            // A reward before the close uses up the callback here, so OnVideoClosed then only ends
            // the playing state.
            Answer(true);
        });
        events.Listen<CloseRewardVideoAd>(_ => OnVideoClosed());
        CommonUtils.Repeat(Object, 1, UpdateHandle);
    }

    private void ShowRewardVideo(string slot, bool showCheckDialog, bool showFailedTip, Action<bool> onFinish)
    {
        var now = ZNewTimeUtils.GetLocalNowTime();
        // Repeats are refused without a tip. With the last try at 100, a request at 101 is refused
        // and one at 102 goes on; Abs keeps a clock that was set back from blocking for long.
        if (_isPlayingRv || Math.Abs(now - _lastTimeShowRv) <= 1
            || ZTableManager.Instance.GetAdsVideoByID(slot) is not { } row || ZGameRuntime.UserData.GetLevel() < row.UnlockLevel)
        {
            onFinish(false);
            return;
        }
        _lastTimeShowRv = now;
        var ready = AdManager.Instance.IsVideoReady();
        if (!ready || !MayWatch(row))
        {
            // A used-up watch limit shows the same tip but is not reported as a failed ad.
            Refuse(!ready);
            return;
        }
        if (!showCheckDialog)
        {
            Play();
            return;
        }
        if (ZUIManager.Instance.PushDialog("Main_Reward_Video_Dialog") is ZMainRewardVideoDialog dialog)
            dialog.Init(slot, watch =>
            {
                if (watch)
                    Play();
                else
                    onFinish(false);
            }, 0, 0);
        else
            onFinish(false);

        void Play()
        {
            // The video may open inside the call, so its state stands before.
            _rvSlot = slot;
            _rewardVideoCallback = onFinish;
            _beginRVTime = ZNewTimeUtils.GetSystemUpTime();
            _isPlayingRv = true;
            _startRVTime = Clock.Time;
            if (AdManager.Instance.ShowRewardVideoAd())
            {
                GetEventComp().Send(BI_ShowRewardAd.Create(slot, "start"));
                return;
            }
            EndPlaying();
            // Refuse calls onFinish itself, so the stored callback must go first or a later event
            // could answer a second time.
            _rewardVideoCallback = null;
            Refuse(true);
        }

        void Refuse(bool report)
        {
            if (showFailedTip)
                CommonUtils.Prompt("TID_UI_NO_VIDEO");
            onFinish(false);
            if (report)
                GetEventComp().Send(BI_ShowAdFailed.Create("reward", GetAdFailedReason()));
        }
    }

    private void OnVideoClosed()
    {
        EndPlaying();
        // The reward may come a moment after the close.
        if (_rewardVideoCallback is not { } callback)
            return;
        var watched = ZNewTimeUtils.GetSystemUpTime() - _beginRVTime;
        // The fallback for a missing reward: "add_step" closed after 31 seconds pays, after 30 it
        // does not, and "gem" does not at any length. The time counts from the show call, not from
        // the opening.
        var paid = watched > PaysAfterSeconds && _alwaysPaid.Contains(_rvSlot, StringComparer.OrdinalIgnoreCase);
        this.Delay(RewardGrace, () =>
        {
            // A reward within the grace has already cleared the callback, and a newer video has
            // stored its own; neither may be answered by this close.
            if (_rewardVideoCallback == callback)
                Answer(paid);
        });
    }

    private void Answer(bool rewarded)
    {
        if (_rewardVideoCallback is not { } callback)
            return;
        // Cleared before the call, so a second answer finds nothing and the callback may itself
        // start another video.
        _rewardVideoCallback = null;
        callback(rewarded);
        if (!rewarded)
            return;
        NotifyButtonVisible();
        GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.reward_video, 1));
    }

    /// <summary>
    /// Leaves the callback in place on purpose of the callers: a close still waits for a late
    /// reward, so whoever ends a video must also see to its answer.
    /// </summary>
    private void EndPlaying()
    {
        Mute(false);
        _isPlayingRv = false;
        _isRVShowing = false;
    }

    /// <summary>A video that never opened, or whose close got lost, must not bar the way to the next.</summary>
    private void UpdateHandle()
    {
        // Started at 100, a video that has not opened is given up at the first check after 110, an
        // opened one after 400, and neither while the service says it is on screen.
        if (!_isPlayingRv || AdManager.Instance.IsVideoOnScreen() || Clock.Time - _startRVTime <= (_isRVShowing ? LostCloseSeconds : NeverOpenedSeconds))
            return;
        EndPlaying();
        Answer(false);
    }
}
