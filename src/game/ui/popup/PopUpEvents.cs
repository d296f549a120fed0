namespace GameEvents;

/// <summary>A moment has come at which dialogs may open by themselves.</summary>
public sealed class PopCondition : ZGameEventBase<PopCondition>
{
    public ZPopDialogLogic.PopCondition condition;

    public static PopCondition Create(ZPopDialogLogic.PopCondition condition)
    {
        var e = Create();
        e.condition = condition;
        return e;
    }
}

/// <summary>
/// Offers a place in the queue to the owner of a kind of pop-up, who answers with the dialog it opened, or with none.
/// The answer may come later.
/// </summary>
public sealed class TryPopDialog : ZGameEventBase<TryPopDialog>
{
    public ZPopDialogLogic.PopCondition condition;
    public ZPopDialogLogic.PopEvent eventType;
    public int index;
    public Action<ZGameDialogBase?> trigger = null!;
    public Action holdQueue = null!;

    public static TryPopDialog Create(
        ZPopDialogLogic.PopCondition condition, ZPopDialogLogic.PopEvent eventType, int index, Action<ZGameDialogBase?> trigger, Action holdQueue)
    {
        var e = Create();
        e.condition = condition;
        e.eventType = eventType;
        e.index = index;
        e.trigger = trigger;
        e.holdQueue = holdQueue;
        return e;
    }
}

/// <summary>Asks whether something forbids pop-ups just now: that calls <see cref="prevent"/> during the send.</summary>
public sealed class PopQueryPrevent : ZGameEventBase<PopQueryPrevent>
{
    public Action prevent = null!;

    public static PopQueryPrevent Create(Action prevent)
    {
        var e = Create();
        e.prevent = prevent;
        return e;
    }
}

/// <summary>The queue of a moment begins or ends.</summary>
public sealed class PopEnterOrExitCondition : ZGameEventBase<PopEnterOrExitCondition>
{
    public ZPopDialogLogic.PopCondition condition;
    public bool isEnter;

    public static PopEnterOrExitCondition Create(ZPopDialogLogic.PopCondition condition, bool isEnter)
    {
        var e = Create();
        e.condition = condition;
        e.isEnter = isEnter;
        return e;
    }
}

/// <summary>The queue of a moment, which had something to offer, has ended.</summary>
public sealed class PopDialogsFinish : ZGameEventBase<PopDialogsFinish>
{
    public ZPopDialogLogic.PopCondition condition;

    public static PopDialogsFinish Create(ZPopDialogLogic.PopCondition condition)
    {
        var e = Create();
        e.condition = condition;
        return e;
    }
}
