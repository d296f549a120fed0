namespace Orvane;

/// <summary>The progress of the daily tasks and of the activity bars of the day and the week.</summary>
public sealed class ZDailyTaskData(ZUserData record) : ZUserDataPart<ZDailyTaskData>(record)
{
    [ZUserDataField] private int _dayId;
    [ZUserDataField] private int _weekId;
    [ZUserDataField(IsCount = true)] private Dictionary<int, int> _progress = [];
    [ZUserDataField(IsCount = true)] private ZObscuredInt _dailyActivity = 0;
    [ZUserDataField(IsCount = true)] private ZObscuredInt _weeklyActivity = 0;
    [ZUserDataField] private List<int> _claimedDailyChests = [];
    [ZUserDataField] private List<int> _claimedWeeklyChests = [];
    [ZUserDataField] private List<int> _completedDailyTasks = [];
    [ZUserDataField] private int _levelWhenTaskRefresh;

    /// <summary>The game day of the tasks as yyyymmdd; 0 before the first one.</summary>
    public int dayId => _dayId;

    /// <summary>The Sunday that ends the week of the weekly bar, as yyyymmdd.</summary>
    public int weekId => _weekId;
    public int dailyActivity => _dailyActivity;
    public int weeklyActivity => _weeklyActivity;

    /// <summary>The player's level when the day began; it sets how much a task asks for.</summary>
    public int levelWhenTaskRefresh => _levelWhenTaskRefresh;

    public bool IsFirstUnlock() => _dayId == 0;

    /// <summary>Starts the tasks of a new game day, and the week when it is a new one. True when the day changed.</summary>
    public bool RefreshDay()
    {
        DateTime now;
        if (ZNewTimeUtils.isTimeValid)
            now = ZNewTimeUtils.GetRefreshDataTime();
        else if (IsFirstUnlock())
            now = ZNewTimeUtils.TimeStampToUtcDateTime(userData.utcTimeWhenCreate);
        else
            return false;

        var day = ZNewTimeUtils.TimeToDateInt(now);
        if (day == _dayId)
            return false;
        _dayId = day;
        _progress.Clear();
        _dailyActivity = 0;
        _claimedDailyChests.Clear();
        _completedDailyTasks.Clear();

        var week = ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetSundayOfTheWeek(now));
        if (week != _weekId)
        {
            _weekId = week;
            _weeklyActivity = 0;
            _claimedWeeklyChests.Clear();
        }
        _levelWhenTaskRefresh = userData.GetLevel();
        userData.NotifyDataChange();
        return true;
    }

    public int GetProgress(int taskId) => _progress.GetValueOrDefault(taskId);

    public void SetProcess(int taskId, int value)
    {
        _progress[taskId] = value;
        userData.NotifyDataChange();
    }

    /// <summary>The reward of the task was claimed.</summary>
    public bool IsTaskComplete(int taskId) => _completedDailyTasks.Contains(taskId);

    /// <summary>True when it is claimed now; a second time it is not.</summary>
    public bool CompleteTask(int taskId) => Claim(_completedDailyTasks, taskId);

    public void AddActivity(int points)
    {
        _dailyActivity = Math.Max(0, Saturating.Add(_dailyActivity, points));
        _weeklyActivity = Math.Max(0, Saturating.Add(_weeklyActivity, points));
        userData.NotifyDataChange();
    }

    public bool IsDailyChestClaimed(int chestId) => _claimedDailyChests.Contains(chestId);

    public bool IsWeeklyChestClaimed(int chestId) => _claimedWeeklyChests.Contains(chestId);

    public bool ClaimDailyChest(int chestId) => Claim(_claimedDailyChests, chestId);

    public bool ClaimWeeklyChest(int chestId) => Claim(_claimedWeeklyChests, chestId);

    private bool Claim(List<int> claimed, int id)
    {
        if (claimed.Contains(id))
            return false;
        claimed.Add(id);
        userData.NotifyDataChange();
        return true;
    }
}
