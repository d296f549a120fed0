/*
 * Asks whether the player wants to watch a video and shows what it brings. Init stores the
 * callback and fills the view from the slot's table row. OnWatch and OnClose both go through
 * Answer, which pops the dialog and then reports the choice; OnDisappearFinished reports false if
 * neither ran. The shared _clicked flag keeps it to a single answer.
 */
namespace Orvane;

/// <summary>Asks before a video, and tells what it brings. Answers once, when it has closed.</summary>
public sealed class ZMainRewardVideoDialog : ZGameDialogBase
{
    private const string SurveySlot = "survey";

    private Action<bool>? _callback;
    /// <summary>
    /// Set as soon as the answer is settled, which can be before the callback has run.
    /// </summary>
    private bool _clicked;

    [Authored] public Label title { get; set; } = null!;
    [Authored] public Label desc { get; set; } = null!;
    [Authored] public Label remain { get; set; } = null!;
    [Authored] public ZCommonItem itemScript { get; set; } = null!;
    [Authored] public Label buttonDesc { get; set; } = null!;
    [Authored] public SceneObject randomReward { get; set; } = null!;
    [Authored] public SceneObject plus { get; set; } = null!;

    public void Init(string slot, Action<bool>? callback, int itemId, int itemCount)
    {
        // Stored before the row is looked up, so a slot without a row still gets its answer when
        // the dialog closes.
        _callback = callback;
        if (ZTableManager.Instance.GetAdsVideoByID(slot) is not { } row)
            return;
        ZLocalizeLabel.SetText(title, row.Title);
        ZLocalizeLabel.SetText(desc, row.Desc);
        // A slot without a limit gets only its texts; the item part below isn't reached.
        if (row.MaxTimes <= 0)
        {
            HideRemain();
            return;
        }
        if (slot == SurveySlot)
        {
            HideRemain();
            ZLocalizeLabel.SetText(buttonDesc, "TID_UI_START");
            randomReward.Active = false;
            plus.Active = false;
            ((RectNode)itemScript.Node).AnchoredPosition = Vector2.Zero;
        }
        else
        {
            remain.Object.Active = true;
            ZLocalizeLabel.SetText(remain, "TID_UI_VIDEO_REMAINING", Math.Max(0, row.MaxTimes - ZGameRuntime.UserData.adData.GetWatchTimes(slot)));
        }
        // A full reward in the table replaces the item passed in. If either number is 0, the
        // caller's item and count stay.
        if (row is { ItemId: > 0, RewardCount: > 0 })
            (itemId, itemCount) = (row.ItemId, row.RewardCount);
        var shown = itemId > 0 && itemCount > 0;
        itemScript.Object.Active = shown;
        if (shown)
            itemScript.SetNormalItem(itemId, itemCount);
    }

    public void OnWatch() => Answer(true);

    public override void OnClose() => Answer(false);

    // Cleared away with all dialogs, it still has to answer.
    public override void OnDisappearFinished()
    {
        base.OnDisappearFinished();
        if (_clicked)
            return;
        _clicked = true;
        _callback?.Invoke(false);
    }

    private void Answer(bool watch)
    {
        if (_clicked)
            return;
        // Set before the pop, or OnDisappearFinished could answer false first and the real choice
        // would follow as a second answer.
        _clicked = true;
        ZUIManager.Instance.PopDialog(this, () => _callback?.Invoke(watch));
    }

    private void HideRemain()
    {
        remain.Object.Active = false;
        ((RectNode)desc.Node).AnchoredPosition = new Vector2(0, -60);
    }
}
