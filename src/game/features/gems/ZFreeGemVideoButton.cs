namespace Orvane;

/// <summary>Gems for a video, a few times a day with a pause between them.</summary>
public sealed class ZFreeGemVideoButton : ZComponentBase
{
    // When the last video was watched, by the device's clock.
    private const string key = "Last_Gem_Video";
    private const float cdTime = 90;
    private const int AskedAtFirst = 5;

    [Authored] public Label leftNum { get; set; } = null!;
    [Authored] public Label countdown { get; set; } = null!;
    [Authored] public Image mask { get; set; } = null!;
    [Authored] public SceneObject countdownRoot { get; set; } = null!;

    private static ZTableAdsVideo.Entry? Row => ZTableManager.Instance.GetAdsVideoByID(ZAdLogic.REWARD_VIDEO_SLOT_GEM);

    public void OnRewardVideo()
    {
        if (Pause() > 0)
        {
            CommonUtils.Prompt("TID_UI_NO_VIDEO");
            return;
        }
        var watched = ZGameRuntime.UserData.adData;
        if (Row is not { } row || row.MaxTimes > 0 && !watched.CanWatch(row.Id, row.MaxTimes))
            return;
        GetEventComp().Send(ShowRewardVideoAd.Create(row.Id, watched.watchDiamondRvTimes < AskedAtFirst, true, earned =>
        {
            if (!earned)
                return;
            watched.watchDiamondRvTimes++;
            KeyValueStore.Set(key, (int)ZNewTimeUtils.GetLocalNowTime());
            ZVideoReward.Pay(row);
        }));
    }

    protected override void OnStart() => GetEventComp().Listen<RvWatchTimesChanged>(_ => UpdateUI());

    // Routines end with their object being switched off.
    protected override void OnEnable()
    {
        UpdateUI();
        StartRoutine(CountDown());
    }

    /// <summary>Seconds until the next video. A clock that was set back ends the pause.</summary>
    private static float Pause()
    {
        var elapsed = ZNewTimeUtils.GetLocalNowTime() - KeyValueStore.GetInt(key);
        return elapsed is < 0 or > (long)cdTime ? 0 : cdTime - elapsed;
    }

    private void UpdateUI()
    {
        if (Row is { MaxTimes: > 0 } row)
            leftNum.Text = Math.Max(0, row.MaxTimes - ZGameRuntime.UserData.adData.GetWatchTimes(row.Id)).ToString();
    }

    private IEnumerator<Wait> CountDown()
    {
        while (true)
        {
            var pause = Pause();
            countdownRoot.Active = pause > 0;
            mask.Fill = pause / cdTime;
            countdown.Text = pause > 0 ? CommonUtils.DurationToMS((int)pause) : "";
            yield return Wait.RealSeconds(1);
        }
    }
}
