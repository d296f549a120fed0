namespace GameEvents;

/// <summary>Claims today's bonus.</summary>
public sealed class GetDailyBonus : ZGameEventBase<GetDailyBonus>;

/// <summary>The state of the daily bonus has changed.</summary>
public sealed class RefreshDailyBonus : ZGameEventBase<RefreshDailyBonus>;

/// <summary>Opens the bonus dialog, or tells when it unlocks.</summary>
public sealed class OpenDailyBonusDialog : ZGameEventBase<OpenDailyBonusDialog>;

/// <summary>Lets the bonus button of the home dialog appear; the callback comes 3.4 seconds later.</summary>
public sealed class DailyBonusBtnPlayAnimation : ZGameEventBase<DailyBonusBtnPlayAnimation>
{
    public Action callback = null!;

    public static DailyBonusBtnPlayAnimation Create(Action callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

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

/// <summary>Asks for new daily tasks.</summary>
public sealed class RefreshDailyTask : ZGameEventBase<RefreshDailyTask>;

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
