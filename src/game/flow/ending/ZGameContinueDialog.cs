/*
 * Offers a way on when a level stops, and reports the choice. Init looks up the offer and shows
 * the buttons that apply. OnWatch and OnClose send EraseTryEndGame, which carries the choice to
 * the game, and then pass the result to the callback through Answer. OnPurchase leaves the deal to
 * ZContinueOffer.Buy and doesn't call Answer. The flags watched and isClosing keep a second choice
 * from starting while one is under way.
 */
namespace Orvane;

/// <summary>No move is left: offers more for gems or for a video.</summary>
public sealed class ZGameContinueDialog : ZGameDialogBase
{
    private const float IconScale = 0.8125f;

    private ZEraseRuntimeData runtime = null!;
    private Action<bool>? callback;
    private ZTableTimesPrice.Entry? entry;

    // A choice was made and is being carried out.
    private bool watched;
    /// <summary>
    /// False while the treasure warning is up, so that a second close gets through; true again when
    /// the warning reports back.
    /// </summary>
    private bool showFailedTip = true;

    [Authored] public Label title { get; set; } = null!;
    [Authored] public M3Target[] targets { get; set; } = [];
    [Authored] public SceneObject targetRoot { get; set; } = null!;
    [Authored] public Label score { get; set; } = null!;
    [Authored] public Label gemCost { get; set; } = null!;

    /// <summary>Copied for each booster that comes with the moves; has children "Icon" and "add".</summary>
    [Authored] public SceneObject boosterTemplate { get; set; } = null!;

    /// <summary>The sign between the moves and the boosters.</summary>
    [Authored] public SceneObject moveAdd { get; set; } = null!;
    [Authored] public SceneObject watchBtn { get; set; } = null!;
    [Authored] public SceneObject giveUpBtn { get; set; } = null!;
    [Authored] public SceneObject continueBtn { get; set; } = null!;
    [Authored] public SceneObject? orvaneTreasureRoot { get; set; }
    [Authored] public Label? videoCountDownLabel { get; set; }

    /// <param name="callback">Called with true when play goes on after a video, with false when the player gives up.</param>
    public void Init(ZEraseRuntimeData runtime, Action<bool> callback)
    {
        this.runtime = runtime;
        this.callback = callback;
        PlaySound("m3_no_moves");
        entry = ZContinueOffer.GetEntry(runtime);
        ZLocalizeLabel.SetText(title, runtime.mode == ZMapMode.TIME ? " " : "TID_CODE_NO_MORE_STEP");
        watchBtn.Active = ZContinueOffer.CanWatch(runtime);
        // Exactly one of the two shows: giving up by button is offered only when no video is.
        giveUpBtn.Active = !watchBtn.Active;
        if (videoCountDownLabel.Exists())
            videoCountDownLabel.Object.Active = false;

        M3Target.ShowAll(targets, runtime.goal, IconScale);
        ZLocalizeLabel.SetText(score, "TID_CODE_YOUR_SCORE", [runtime.levelScore, runtime.goal.targetLevelScore]);
        ShowOffer();
    }

    private void ShowOffer()
    {
        boosterTemplate.Active = false;
        // Without an entry nothing can be bought: no button, no boosters, an empty price.
        continueBtn.Active = entry is not null;
        var boosters = entry is null ? [] : ZContinueOffer.GetExtraBoosters(entry);
        moveAdd.Active = boosters.Count > 0;
        gemCost.Text = entry is null ? "" : ZContinueOffer.GetPrice(entry).ToString();
        for (var i = 0; i < boosters.Count; i++)
        {
            var copy = boosterTemplate.Copy(boosterTemplate.Node.Parent!.Object);
            copy.Active = true;
            // An id that the item table doesn't know keeps the icon of the template.
            if (ZTableManager.Instance.GetItemByID(boosters[i]) is { } item)
                copy.Node.Find("Icon")!.Object.Get<Image>()!.Sprite = ZResourceManager.Instance.CreateSync<Sprite>(ZGameTools.GetItemIcon(item));
            // The sign stands between boosters, so the last has none: of three copies, the first
            // two show it.
            copy.Node.Find("add")!.Object.Active = i < boosters.Count - 1;
        }
    }

    public void OnWatch()
    {
        if (watched || isClosing)
            return;
        if (!AdManager.Instance.IsVideoReady())
        {
            CommonUtils.Prompt("TID_UI_NO_VIDEO");
            return;
        }
        // Set before sending, so that a second tap can't ask for another video. A failed video
        // sets it back to false below, and the player may choose again.
        watched = true;
        GetEventComp().Send(EraseTryEndGame.Create(runtime, true, success =>
        {
            watched = success;
            if (!success)
                return;
            CloseDialog();
            Answer(true);
        }));
    }

    public void OnPurchase()
    {
        // watched turns true only when Buy calls back, so a purchase that doesn't get that far
        // leaves the other choices open.
        if (!watched && !isClosing && entry is not null)
            ZContinueOffer.Buy(this, runtime, entry, () => watched = true);
    }

    public override void OnClose()
    {
        if (watched || isClosing)
            return;
        if (runtime.gameMode == ZGameMode.TREASURE && showFailedTip && ZOrvaneTreasureHelper.IsNeedFailedTip())
        {
            showFailedTip = false;
            ZOrvaneTreasureLevelFailed.Show(orvaneTreasureRoot, targetRoot, () => showFailedTip = true);
            return;
        }
        // The game hears of the end only once the dialog has closed. The answer is false whatever
        // the event reports.
        ZUIManager.Instance.PopDialog(this, () => ZEventManager.Instance.Send(EraseTryEndGame.Create(runtime, false, _ => Answer(false))));
    }

    private void Answer(bool continuePlay)
    {
        // Cleared before the call, so the callback runs once at the most, even if it leads back
        // here.
        var answer = callback;
        callback = null;
        answer?.Invoke(continuePlay);
    }
}
