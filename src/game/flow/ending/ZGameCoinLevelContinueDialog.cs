namespace Orvane;

/// <summary>The time of a coin level is up: offers more, for a video first.</summary>
public sealed class ZGameCoinLevelContinueDialog : ZGameDialogBase
{
    private ZEraseRuntimeData runtime = null!;
    private Action<bool>? callback;
    private ZTableTimesPrice.Entry? entry;

    // One choice is all that the dialog takes.
    private bool watched;

    /// <summary>Holds the boosters that come with the time.</summary>
    [Authored] public Node grid { get; set; } = null!;
    [Authored] public Label gemCost { get; set; } = null!;
    [Authored] public SceneObject watchBtn { get; set; } = null!;
    [Authored] public SceneObject continueBtn { get; set; } = null!;
    [Authored] public Label timeLabel { get; set; } = null!;

    /// <param name="callback">Called with true when play goes on after a video, with false when the player gives up.</param>
    public void Init(ZEraseRuntimeData runtime, Action<bool> callback)
    {
        this.runtime = runtime;
        this.callback = callback;
        PlaySound("m3_time_up");
        entry = ZContinueOffer.GetEntry(runtime);
        var canWatch = ZContinueOffer.CanWatch(runtime);
        watchBtn.Active = canWatch;
        continueBtn.Active = !canWatch && entry is not null;
        ZLocalizeLabel.SetText(timeLabel, "TID_UI_CONTINUE_TIME_OFFER", canWatch ? ZContinueOffer.GetVideoReward(ZMapMode.TIME) : ZContinueOffer.GetBoughtReward(ZMapMode.TIME));
        if (canWatch || entry is null)
            return;
        gemCost.Text = ZContinueOffer.GetPrice(entry).ToString();
        foreach (var itemId in ZContinueOffer.GetExtraBoosters(entry))
            ZGameTools.ShowNormalItem(grid, itemId, 1);
    }

    public void OnWatch()
    {
        if (watched || isClosing)
            return;
        if (AdManager.Instance.IsVideoReady())
            Leave(true);
        else
            CommonUtils.Prompt("TID_UI_NO_VIDEO");
    }

    public void OnPurchase()
    {
        if (!watched && !isClosing && entry is not null)
            ZContinueOffer.Buy(this, runtime, entry, () => watched = true);
    }

    public override void OnClose()
    {
        if (!watched && !isClosing)
            Leave(false);
    }

    // Out of sight while the video plays, but still on the stack: the level stays paused.
    private void Leave(bool watchAd)
    {
        watched = true;
        GetEventComp().Send(PlayAudio.Create(closeSound));
        var length = Disappear(() =>
        {
            SetVisible(false);
            ZEventManager.Instance.Send(EraseTryEndGame.Create(runtime, watchAd, DoCallback));
            // Below the video the level lights up: who closes it early would find it dark.
            isIgnoreMask = watchAd;
        }, false);
        if (!watchAd && length > 0)
            ZUIManager.Instance.FadeMaskOut(length);
    }

    private void DoCallback(bool continuePlay)
    {
        closeSound = ButtonSound.None;
        ZUIManager.Instance.PopDialog(this, () =>
        {
            var answer = callback;
            callback = null;
            answer?.Invoke(continuePlay);
        });
    }
}
