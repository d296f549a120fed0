namespace Orvane;

/// <summary>A task counts up to its target, is then to be claimed, and is done.</summary>
public enum DailyTaskState
{
    UnKnow = 0,
    Reward = 1,
    Normal = 2,
    Completed = 3,
}

public enum ActivityChestState
{
    UnKnow = 0,
    Normal = 1,
    Reward = 2,
    Claimed = 3,
}

/// <summary>What tasks ask for, and how far the player is with them and with their chests.</summary>
public static class ZDailyTaskHelper
{
    public const string ACTIVITY_WEEKLY = "weekly";
    public const int FirstDailyChest = 1, FirstWeeklyChest = 4, LastChest = 6;

    // Without the deep woods there is less to play in a day, and some levels after they open still.
    private const int LevelsAfterWoods = 20;

    public static ZDailyTaskData TaskData => ZGameRuntime.UserData.dailyTaskData;

    /// <summary>How much a task asks for.</summary>
    public static int GetTaskParam(ZTableDailyTask.Entry? row)
    {
        if (row is null)
            return 0;
        if (row.Type != DailyTaskType.pass_level || ZTableManager.Instance.GetNewFeatureByID(ZNewFeatureHelper.Feature_Level_List) is not { } woods)
            return row.Param;
        var level = TaskData.levelWhenTaskRefresh;
        return level < woods.UnlockLevel ? row.Param / 3
            : level < woods.UnlockLevel + LevelsAfterWoods ? 2 * row.Param / 3
            : row.Param;
    }

    public static DailyTaskState GetTaskState(int taskId)
    {
        if (ZTableManager.Instance.GetDailyTaskByID(taskId) is not { } row)
            return DailyTaskState.UnKnow;
        if (TaskData.GetProgress(taskId) < Target(row))
            return DailyTaskState.Normal;
        return TaskData.IsTaskComplete(taskId) ? DailyTaskState.Completed : DailyTaskState.Reward;
    }

    public static ActivityChestState GetChestState(int chestId)
    {
        if (ZTableManager.Instance.GetTaskActivityByID(chestId) is not { } row)
            return ActivityChestState.UnKnow;
        var weekly = IsWeeklyActivityChest(chestId);
        if ((weekly ? TaskData.weeklyActivity : TaskData.dailyActivity) < row.RequireActivity)
            return ActivityChestState.Normal;
        var claimed = weekly ? TaskData.IsWeeklyChestClaimed(chestId) : TaskData.IsDailyChestClaimed(chestId);
        return claimed ? ActivityChestState.Claimed : ActivityChestState.Reward;
    }

    public static bool IsWeeklyActivityChest(int chestId) =>
        ZTableManager.Instance.GetTaskActivityByID(chestId)?.ActivityType == ACTIVITY_WEEKLY;

    /// <summary>The task that counts this kind of action, or -1. Of several the first one does.</summary>
    public static int GetTaskIdByType(DailyTaskType type)
    {
        foreach (var row in ZTableManager.Instance.GetDailyTask().entries)
            if (row.Type == type)
                return row.Id;
        return -1;
    }

    /// <summary>Something waits to be fetched, from a task or a chest.</summary>
    public static bool IsRewardNotClaimed()
    {
        if (HasTaskNotClaimedReward())
            return true;
        for (var chest = FirstDailyChest; chest <= LastChest; chest++)
            if (GetChestState(chest) == ActivityChestState.Reward)
                return true;
        return false;
    }

    public static bool HasTaskNotClaimedReward()
    {
        foreach (var row in ZTableManager.Instance.GetDailyTask().entries)
            if (IsOpen(row) && GetTaskState(row.Id) == DailyTaskState.Reward)
                return true;
        return false;
    }

    /// <summary>False for a task that would lead to a door still locked.</summary>
    public static bool IsOpen(ZTableDailyTask.Entry row)
    {
        foreach (var feature in ZTableManager.Instance.GetNewFeature().entries)
            if (feature.Dialog == row.RelevantDialog && !ZNewFeatureHelper.IsFeatureUnlocked(feature.Id))
                return false;
        return true;
    }

    /// <summary>At least one of everything.</summary>
    public static int Target(ZTableDailyTask.Entry row) => Math.Max(1, GetTaskParam(row));
}
