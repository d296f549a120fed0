/*
 * Turns game events into task progress, activity points and rewards, all kept in the shared
 * ZDailyTaskData. AddTaskProcess raises a count; once it reaches the target, CompleteTask pays for
 * the task, and part of that pay may be activity points, which in turn make chests ready for
 * ClaimActivityChest. After each of these changes Update sends UpdateTaskUI, to which the board
 * listens, and refreshes the red point. The listeners check the state themselves, so senders need
 * not.
 */
namespace Orvane;

/// <summary>Counts what the player does for the tasks of the day, and pays for it.</summary>
public sealed class ZDailyTaskLogic : ZHomeFeatureLogic
{
    private static ZDailyTaskData Data => ZDailyTaskHelper.TaskData;

    protected override string feature => ZNewFeatureHelper.Feature_Daily_Task;
    protected override ZMenuButtonManager.MenuButtonId button => ZMenuButtonManager.MenuButtonId.DAILYTASK;
    protected override bool hasNews => ZDailyTaskHelper.IsRewardNotClaimed();

    protected override void registerEvents()
    {
        base.registerEvents();
        var events = GetEventComp();
        events.Listen<TimeProps.TimeState>(e =>
        {
            // Only a first unlock is refreshed here; once IsFirstUnlock is false, further time
            // events leave the day's counts alone.
            if (e.isTimeValid && Data.IsFirstUnlock())
                Data.RefreshDay();
        });
        // Before the player hears of tasks too, so that his first points count for their own week.
        events.Listen<NormalDayRefresh>(_ => Data.RefreshDay());
        events.Listen<AddTaskProcess>(e => AddProcess(e.taskType, e.delta));
        events.Listen<CompleteTask>(e => Complete(e.taskId));
        events.Listen<ClaimActivityChest>(e => ClaimChest(e.chestId));
        events.Listen<DebugCompleteATask>(_ => CompleteNext());
        events.Listen<DebugAddActivity>(e =>
        {
            Data.AddActivity(e.add);
            Update();
        });
    }

    protected override void Begin()
    {
        if (Data.IsFirstUnlock())
            Data.RefreshDay();
    }

    /// <summary>
    /// Only has the views redrawn; the data of the new day comes from the NormalDayRefresh
    /// listener.
    /// </summary>
    protected override void BeginDay() => GetEventComp().Send<UpdateTaskUI>();

    protected override void PlayEntrance(Action done)
    {
        // The gift of the day may have been fetched before its task was there to count it.
        if (!ZGameRuntime.UserData.dailyBonusData.HasNewReward())
            AddProcess(DailyTaskType.daily_bonus, 1);
        GetEventComp().Send(DailyTaskBtnPlayAnimation.Create(done));
    }

    private void Update()
    {
        GetEventComp().Send<UpdateTaskUI>();
        NotifyRedPoint();
    }

    private void AddProcess(DailyTaskType type, int delta)
    {
        // Actions done while the button is hidden are not counted, nor made up for later.
        if (!IsButtonVisible())
            return;
        var taskId = ZDailyTaskHelper.GetTaskIdByType(type);
        // A kind of action that no task counts gives the id -1, for which there is no row, and
        // ends here.
        if (ZTableManager.Instance.GetDailyTaskByID(taskId) is not { } row)
            return;
        // Progress stops at the target: with 4 of 5 done, a delta of 3 stores 5, not 7. Saturating
        // keeps a huge delta from wrapping round before Min sees it.
        Data.SetProcess(taskId, Math.Min(Saturating.Add(Data.GetProgress(taskId), delta), ZDailyTaskHelper.Target(row)));
        Update();
    }

    /// <summary>Pays for a finished task, once. Some of the pay are points for the chests.</summary>
    private void Complete(int taskId)
    {
        // The order matters: CompleteTask is reached only in the Reward state, and only if it
        // returns true is anything paid, so a second press pays nothing.
        if (ZTableManager.Instance.GetDailyTaskByID(taskId) is not { } row
            || ZDailyTaskHelper.GetTaskState(taskId) != DailyTaskState.Reward || !Data.CompleteTask(taskId))
            return;
        var rewards = ZDropHelper.GetDropItems(row.Dropid, false, 0, null);
        foreach (var (itemId, count) in rewards)
        {
            // Items of type TEMP are the activity points; they go to the task data and not to the
            // wallet.
            if (ZTableManager.Instance.GetItemByID(itemId)?.Type == ZUserData.ItemType.TEMP)
                Data.AddActivity(count);
            else
                ZWallet.Give(itemId, count, ResourceSlot.Task);
        }
        // Comes after the loop, so that the red point already takes account of chests the new
        // points have made ready.
        Update();
        Present(rewards, "TID_UI_TASK_REWARD");
    }

    private void ClaimChest(int chestId)
    {
        if (ZTableManager.Instance.GetTaskActivityByID(chestId) is not { } row
            || ZDailyTaskHelper.GetChestState(chestId) != ActivityChestState.Reward)
            return;
        // Marked as claimed before the payment, so a repeated event finds the state Claimed and
        // returns above. Daily and weekly chests are recorded separately.
        if (ZDailyTaskHelper.IsWeeklyActivityChest(chestId))
            Data.ClaimWeeklyChest(chestId);
        else
            Data.ClaimDailyChest(chestId);
        Update();
        var rewards = ZDropHelper.GetDropItems(row.DropId, false, 0, null);
        ZWallet.Give(rewards, ResourceSlot.Task);
        Present(rewards, "TID_CONGRATULATION_GET_REWARD_DESC");
    }

    private void CompleteNext()
    {
        foreach (var row in ZTableManager.Instance.GetDailyTask().entries)
        {
            if (Data.IsTaskComplete(row.Id))
                continue;
            // Fills the count only; the task then stands at Reward and must still be claimed to
            // pay.
            Data.SetProcess(row.Id, ZDailyTaskHelper.Target(row));
            Update();
            return;
        }
    }

    private static void Present(Dictionary<int, int> rewards, string text)
    {
        // If the reward screen is already up, this one is not shown; nothing is lost, as the
        // callers have paid beforehand.
        if (ZUIManager.Instance.FindDialogByName("Common_Reward_Full_Screen_Dialog") is null)
            ZCommonRewardFullScreenDialog.Show(rewards, text);
    }
}
