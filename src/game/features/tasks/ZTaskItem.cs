/*
 * Shows one task with its progress, rewards and the button that fits its state. The board's list
 * fills it through Init, possibly again and again for different tasks, so Init sets every part
 * anew. The buttons only send events: TaskGo goes to the board, CompleteTask to ZDailyTaskLogic.
 */
namespace Orvane;

/// <summary>A task on the notice board.</summary>
public sealed class ZTaskItem : ZComponentBase
{
    private const float ItemScale = 0.7f;

    private ZTableDailyTask.Entry? _entry;

    [Authored] public Image icon { get; set; } = null!;
    [Authored] public Label descLabel { get; set; } = null!;
    [Authored] public Label processLabel { get; set; } = null!;
    /// <summary>How much of it is done.</summary>
    [Authored] public Slider process { get; set; } = null!;
    /// <summary>The button that claims a finished task.</summary>
    [Authored] public SceneObject reward { get; set; } = null!;
    [Authored] public SceneObject completed { get; set; } = null!;
    [Authored] public SceneObject goBtn { get; set; } = null!;
    [Authored] public Node rewardGrid { get; set; } = null!;
    /// <summary>Lies over a task that is done.</summary>
    [Authored] public SceneObject mask { get; set; } = null!;

    private bool LeadsSomewhere => !CommonUtils.IsConfigStringNull(_entry?.RelevantDialog);

    public void Init(int taskId)
    {
        _entry = ZTableManager.Instance.GetDailyTaskByID(taskId);
        if (_entry is null)
            return;
        var target = ZDailyTaskHelper.Target(_entry);
        var state = ZDailyTaskHelper.GetTaskState(taskId);
        // Once the target is reached the target itself is shown, so a stored count of 7 for a
        // target of 5 still reads 5/5.
        var done = state == DailyTaskState.Normal ? ZDailyTaskHelper.TaskData.GetProgress(taskId) : target;
        ZLocalizeLabel.SetText(descLabel, _entry.Desc, target);
        icon.Sprite = Assets.Load<Sprite>(_entry.Icon);
        processLabel.Text = $"{done}/{target}";
        // Target is at least 1, so this never divides by zero, and the cast keeps 2 of 5 at 0.4
        // instead of 0.
        process.Value = (float)done / target;
        completed.Active = mask.Active = state == DailyTaskState.Completed;
        reward.Active = state == DailyTaskState.Reward;
        goBtn.Active = state == DailyTaskState.Normal && LeadsSomewhere;

        // Without this, the rewards of the previous Init would stay beside the new ones.
        CommonUtils.RemoveAllChildren(rewardGrid);
        foreach (var (itemId, count) in ZDropHelper.GetDropItems(_entry.Dropid, true, 0, null))
            ZGameTools.ShowNormalItem(rewardGrid, itemId, count, ItemScale, ItemScale)?.BePicture();
    }

    public void OnGo()
    {
        if (_entry is not null && LeadsSomewhere)
            GetEventComp().Send(TaskGo.Create(_entry));
    }

    public void OnReward()
    {
        // The state is not checked here; ZDailyTaskLogic ignores a task that is not waiting to be
        // claimed.
        if (_entry is not null)
            GetEventComp().Send(CompleteTask.Create(_entry.Id));
    }
}
