/*
 * Draws the whole board anew from the task data, at the start and on every UpdateTaskUI, and
 * changes none of that data itself. Task rows and chests send their claims as events to
 * ZDailyTaskLogic, whose UpdateTaskUI then brings the new state back here. A TaskGo event leads to
 * the place where a task is done. While a chest opens, IsPlaying blocks closing, going elsewhere
 * and pressing another chest.
 */
namespace Orvane;

/// <summary>The notice board: the tasks of the day, and the chests of a busy day and a busy week.</summary>
public sealed class ZMainDailyTaskDialog : ZGameDialogBase
{
    private const string Row = "TaskItem";
    private const float RowHeight = 126;

    private readonly List<ZTableDailyTask.Entry> _taskList = [];
    /// <summary>
    /// Length of the list as last shown; -1 means that loopView has not been initialised yet.
    /// </summary>
    private int _count = -1;

    [Authored] public RecyclingList loopView { get; set; } = null!;
    [Authored] public ZTaskChestItem[] dailyChests { get; set; } = [];
    [Authored] public ZTaskChestItem[] weeklyChests { get; set; } = [];
    [Authored] public Slider dailyProgress { get; set; } = null!;
    [Authored] public Label dailyActivityLabel { get; set; } = null!;
    [Authored] public Label weeklyActivityLabel { get; set; } = null!;
    [Authored] public ZRewardBubble bubble { get; set; } = null!;
    [Authored] public Label dayRefreshTip { get; set; } = null!;

    /// <summary>A chest is being opened: nothing else happens meanwhile.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>
    /// Must be followed by OnOpenChestDone, or the dialog can no longer be closed and its chests no
    /// longer answer.
    /// </summary>
    public void OnStartOpenChest() => IsPlaying = true;
    public void OnOpenChestDone() => IsPlaying = false;

    public void ShowRewardBubble(ZTableTaskActivity.Entry chest, Vector3 chestPosition) =>
        bubble.Show(chest.Id, chestPosition, ZDropHelper.GetDropItems(chest.DropId, true, 0, null));

    public override void OnClose()
    {
        if (!IsPlaying)
            base.OnClose();
    }

    protected override void OnStart()
    {
        GetEventComp().Listen<UpdateTaskUI>(_ => UpdateUI());
        GetEventComp().Listen<TaskGo>(e => GoToPlaceOf(e.entry));
        GetEventComp().Listen<TimeProps.TimeState>(e =>
            ZLocalizeLabel.SetText(dayRefreshTip, e.isTimeValid ? "TID_UI_DAILY_TASK_REFRESH_TIP" : "TID_UI_TASK_OFFLINE"));
        UpdateUI();
    }

    private void UpdateUI()
    {
        ShowTaskList();
        ShowChests(dailyChests, ZDailyTaskHelper.FirstDailyChest);
        ShowChests(weeklyChests, ZDailyTaskHelper.FirstWeeklyChest);
        var points = ZDailyTaskHelper.TaskData.dailyActivity;
        // The bar is full at the points the last daily chest requires. With three daily chests
        // that is id 1 + 3 - 1 = 3; if it requires 100, then 60 points give 0.6. Without such a
        // row the bar stays empty.
        var most = ZTableManager.Instance.GetTaskActivityByID(ZDailyTaskHelper.FirstDailyChest + dailyChests.Length - 1)?.RequireActivity ?? 0;
        dailyProgress.Value = most > 0 ? (float)points / most : 0;
        dailyActivityLabel.Text = points.ToString();
        weeklyActivityLabel.Text = ZDailyTaskHelper.TaskData.weeklyActivity.ToString();
    }

    /// <summary>What can be claimed comes first, what is done last.</summary>
    private void ShowTaskList()
    {
        _taskList.Clear();
        // Sorts by the numeric values of DailyTaskState: Reward 1, Normal 2, Completed 3.
        // Renumbering that enum would reorder the board. Tasks in the same state follow the
        // table's Order.
        _taskList.AddRange(ZTableManager.Instance.GetDailyTask().entries
            .Where(ZDailyTaskHelper.IsOpen)
            .OrderBy(row => ZDailyTaskHelper.GetTaskState(row.Id)).ThenBy(row => row.Order));
        // Init runs once, on the first draw. After that an unchanged length only needs its rows
        // refilled, while another length, as when a feature unlocks, must be told to the list.
        if (_count < 0)
            loopView.Init(_taskList.Count, Fill, RowHeight);
        else if (_count == _taskList.Count)
            loopView.Refresh();
        else
            loopView.SetCount(_taskList.Count, false);
        _count = _taskList.Count;
    }

    private ListItem? Fill(RecyclingList list, int index)
    {
        if (index < 0 || index >= _taskList.Count)
            return null;
        var item = list.Take(Row);
        item.Object.Get<ZTaskItem>()?.Init(_taskList[index].Id);
        return item;
    }

    private void ShowChests(ZTaskChestItem[] chests, int firstId)
    {
        // Chest ids have to be consecutive in the table: the weekly chests start at 4, so index 2
        // shows chest 6.
        for (var i = 0; i < chests.Length; i++)
            chests[i].Init(firstId + i, this);
    }

    /// <summary>The board stays open below what it leads to.</summary>
    private void GoToPlaceOf(ZTableDailyTask.Entry task)
    {
        if (IsPlaying)
            return;
        // Lower case is for comparing only, so the table may spell these three names in any case.
        // They are opened through events; any other name is pushed as a dialog, exactly as the
        // table spells it.
        switch (task.RelevantDialog.ToLowerInvariant())
        {
            case "game_start_dialog":
                GetEventComp().Send(EraseLevelPrepare.Create(ZGameRuntime.UserData.GetLevel(), false));
                break;
            case "main_daily_bonus_dialog":
                GetEventComp().Send<OpenDailyBonusDialog>();
                break;
            case "main_owl_shop_dialog":
                GetEventComp().Send<ClickOwl>();
                break;
            default:
                ZUIManager.Instance.PushDialogIfNotExist(task.RelevantDialog)?.InitForDailyTask();
                break;
        }
    }
}
