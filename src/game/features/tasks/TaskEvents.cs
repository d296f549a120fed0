namespace GameEvents;

/// <summary>The go button of a task was pressed.</summary>
public sealed class TaskGo : ZGameEventBase<TaskGo>
{
    public ZTableDailyTask.Entry entry = null!;

    public static TaskGo Create(ZTableDailyTask.Entry entry)
    {
        var e = Create();
        e.entry = entry;
        return e;
    }
}

/// <summary>The player has done something that tasks count.</summary>
public sealed class AddTaskProcess : ZGameEventBase<AddTaskProcess>
{
    public DailyTaskType taskType;
    public int delta;

    public static AddTaskProcess Create(DailyTaskType taskType, int delta)
    {
        var e = Create();
        e.taskType = taskType;
        e.delta = delta;
        return e;
    }
}

/// <summary>Adds activity points to the tasks.</summary>
public sealed class DebugAddActivity : ZGameEventBase<DebugAddActivity>
{
    public int add;

    public static DebugAddActivity Create(int add)
    {
        var e = Create();
        e.add = add;
        return e;
    }
}

/// <summary>Completes the next unfinished task.</summary>
public sealed class DebugCompleteATask : ZGameEventBase<DebugCompleteATask>;

/// <summary>Claims a finished task.</summary>
public sealed class CompleteTask : ZGameEventBase<CompleteTask>
{
    public int taskId;

    public static CompleteTask Create(int taskId)
    {
        var e = Create();
        e.taskId = taskId;
        return e;
    }
}

/// <summary>Claims an activity chest of the tasks.</summary>
public sealed class ClaimActivityChest : ZGameEventBase<ClaimActivityChest>
{
    public int chestId;

    public static ClaimActivityChest Create(int chestId)
    {
        var e = Create();
        e.chestId = chestId;
        return e;
    }
}

/// <summary>The tasks have changed.</summary>
public sealed class UpdateTaskUI : ZGameEventBase<UpdateTaskUI>;

/// <summary>Lets the task button of the home dialog appear; the callback comes 3.4 seconds later.</summary>
public sealed class DailyTaskBtnPlayAnimation : ZGameEventBase<DailyTaskBtnPlayAnimation>
{
    public Action callback = null!;

    public static DailyTaskBtnPlayAnimation Create(Action callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}
