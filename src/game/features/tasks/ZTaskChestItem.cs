/*
 * Shows one chest in the look its state calls for, and handles a press on it. The dialog calls
 * Init at each update; a press on a ready chest locks the dialog, plays the opening, then sends
 * the claim and unlocks. The look is brought up to date only after a further delay.
 */
namespace Orvane;

/// <summary>A chest that the points of tasks open.</summary>
public sealed class ZTaskChestItem : ZComponentBase
{
    private ZTableTaskActivity.Entry? _entry;
    private ZMainDailyTaskDialog? _dialog;
    private bool _opening;

    [Authored] public ZChest chest { get; set; } = null!;
    [Authored] public Label activityLabel { get; set; } = null!;

    public void Init(int chestId, ZMainDailyTaskDialog dialog)
    {
        _dialog = dialog;
        _entry = ZTableManager.Instance.GetTaskActivityByID(chestId);
        if (_entry is null)
            return;
        activityLabel.Text = _entry.RequireActivity.ToString();
        // The claim sets off an update while the chest still stands open; the look must wait for
        // the last step of Open.
        if (_opening)
            return;
        var look = ZDailyTaskHelper.GetChestState(chestId) switch
        {
            ActivityChestState.Reward => ZChest.Look.Ready,
            ActivityChestState.Claimed => ZChest.Look.Empty,
            _ => ZChest.Look.Shut,
        };
        // A chest that waits goes on as it was.
        if (chest.look != look)
            chest.look = look;
    }

    /// <summary>Opens the chest when it is earned; else tells what it holds.</summary>
    public void OnReward()
    {
        if (_entry is null || _dialog is not { IsPlaying: false })
            return;
        // A claimed chest does not answer.
        switch (ZDailyTaskHelper.GetChestState(_entry.Id))
        {
            case ActivityChestState.Reward:
                Open(_entry.Id, _dialog);
                break;
            case ActivityChestState.Normal:
                _dialog.ShowRewardBubble(_entry, Node.Position);
                break;
        }
    }

    private void Open(int chestId, ZMainDailyTaskDialog dialog)
    {
        _opening = true;
        dialog.OnStartOpenChest();
        GetEventComp().Send(PlayAudio.Create("ui_task_chest_open"));
        chest.Open();
        this.Delay(ZChest.OpenSeconds, () =>
        {
            GetEventComp().Send(ClaimActivityChest.Create(chestId));
            dialog.OnOpenChestDone();
            // Else its treasure would be seen vanishing.
            this.Delay(ZCommonRewardFullScreenDialog.CoverSeconds, () =>
            {
                // Cleared before Init, which would otherwise return without setting the look.
                _opening = false;
                Init(chestId, dialog);
            });
        });
    }
}
