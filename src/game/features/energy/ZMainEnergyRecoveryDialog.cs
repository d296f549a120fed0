/*
 * Shows either the waiting daily gift or the current energy with its countdown and video offer.
 * UpdateUI picks between the two and runs on changes of energy, maximum, day or time state, while
 * UpdateCountDown runs on a timer of its own. Buying, watching and claiming are sent as events to
 * be handled elsewhere, and the view is drawn from the user's energy data.
 */
using UserDataProps;

namespace Orvane;

/// <summary>The tent: how much energy there is, when the next comes, and once a day a gift of it.</summary>
public sealed class ZMainEnergyRecoveryDialog : ZGameDialogBase
{
    private const float FullHeight = 125, RecoveringHeight = 165;

    [Authored] public SceneObject recoveryRoot { get; set; } = null!;
    [Authored] public RectNode energyRoot { get; set; } = null!;
    [Authored] public Label energy { get; set; } = null!;
    [Authored] public Label countDown { get; set; } = null!;
    [Authored] public SceneObject energyFullRoot { get; set; } = null!;
    [Authored] public SceneObject onLineRoot { get; set; } = null!;
    [Authored] public SceneObject? offLineRoot { get; set; }
    [Authored] public SceneObject? onLineVideoBtn { get; set; }
    [Authored] public Label onLineVideoLeftTime { get; set; } = null!;
    [Authored] public SceneObject? fullVideoBtn { get; set; }
    [Authored] public Label fullVideoLeftTime { get; set; } = null!;
    [Authored] public SceneObject energyRewardRoot { get; set; } = null!;
    [Authored] public Node rewardRoot { get; set; } = null!;
    [Authored] public Label rewardTip { get; set; } = null!;
    [Authored] public Label refreshTip { get; set; } = null!;
    [Authored] public SceneObject offlineTip { get; set; } = null!;

    private static EnergyData Data => ZGameRuntime.UserData.energyData;

    /// <summary>On to the next level; who was on his way into one finds it below.</summary>
    public void OnMatch3() => ZUIManager.Instance.PopDialog(this, static () =>
    {
        // Runs as the callback of the pop, so that the top dialog asked for is the one below. The
        // lambda is static and holds nothing of this dialog, hence the global event manager.
        if (ZUIManager.Instance.GetTop() is not ZGameLevelStartDialog)
            ZEventManager.Instance.Send(EraseLevelPrepare.Create(ZGameRuntime.UserData.GetLevel(), false));
    });

    public void OnBuyEnergy() => GetEventComp().Send(OpenBuyEnergy.Create(null));

    public void OnWatch() => GetEventComp().Send<WatchFreeEnergyVideo>();

    public void OnClaim()
    {
        if (Data.HasEnergyReward())
            GetEventComp().Send<ClaimEnergyReward>();
        // Redraws even when nothing was claimed, so a gift view that is out of date gives way to
        // the energy view.
        UpdateUI();
    }

    public void OnLogin() { }

    protected override void OnStart()
    {
        var events = GetEventComp();
        events.Listen<Energy>(_ => UpdateUI());
        events.Listen<EnergyMaxValue>(_ => UpdateUI());
        // Waits a moment so that the other listeners of the new day can update their data before
        // it is read.
        events.Listen<NormalDayRefresh>(_ => this.Delay(0.1f, UpdateUI));
        events.Listen<TimeProps.TimeState>(_ => UpdateUI());
        // The time left shrinks without any event, so it is polled five times a second.
        CommonUtils.Repeat(Object, 0.2f, UpdateCountDown);
        UpdateCountDown();
    }

    private void UpdateUI()
    {
        var reward = Data.HasEnergyReward();
        recoveryRoot.Active = !reward;
        energyRewardRoot.Active = reward;
        offlineTip.Active = !ZNewTimeUtils.isTimeValid;
        if (reward)
        {
            var count = ZGameRuntime.TableGameConfig.EnergyDailyReward;
            // UpdateUI runs many times while the dialog is open, and without this each run would
            // add another gift icon.
            CommonUtils.RemoveAllChildren(rewardRoot);
            ZGameTools.ShowNormalItem(rewardRoot, ZGameTools.GetItemIdOfType(ZUserData.ItemType.ENERGY), count);
            ZLocalizeLabel.SetText(refreshTip, "TID_CODE_ENERGY_REWARD_REFRESH", ZNewTimeUtils.GetNextRefreshTimeInLocalZone().ToString("HH:mm"));
            ZLocalizeLabel.SetText(rewardTip, "TID_CODE_ENERGY_REWARD_DESC", count);
            // While a gift waits the energy part is hidden and not updated; the UpdateUI after the
            // claim fills it.
            return;
        }
        energy.Text = Data.isEmptyEnergy ? $"<color=#db2323>{Data.curValue}</color> / {Data.maxValue}" : $"{Data.curValue} / {Data.maxValue}";
        var full = Data.isFullEnergy;
        energyFullRoot.Active = full;
        onLineRoot.Active = !full;
        if (offLineRoot is not null)
            offLineRoot.Active = false;
        // Only Y changes: 125 when full, 165 while energy recovers.
        energyRoot.AnchoredPosition = energyRoot.AnchoredPosition with { Y = full ? FullHeight : RecoveringHeight };
        // A video that isn't ready counts as no offer, and null hides both button and tip. A 0
        // means no limit: the button shows without the tip.
        var left = AdManager.Instance.IsVideoReady() ? EnergyVideo.Left() : null;
        // Each state has its own button and tip, and only the pair of the current state is
        // updated.
        if (full)
            EnergyVideo.Show(left, fullVideoBtn, fullVideoLeftTime);
        else
            EnergyVideo.Show(left, onLineVideoBtn, onLineVideoLeftTime);
    }

    private void UpdateCountDown()
    {
        // When full there is no next point to wait for, so the text is left as it is.
        if (Data.isFullEnergy)
            return;
        // Counts down to one more point, not to full energy: at 3 it shows the time until 4.
        countDown.Text = CommonUtils.DurationToHMS(Data.SecondsUntil(Data.curValue + 1));
    }
}
