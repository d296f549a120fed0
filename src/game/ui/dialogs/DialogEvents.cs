namespace ZUIEvents;

/// <summary>A dialog is on the stack and begins to open.</summary>
public sealed class DialogPush : ZGameEventBase<DialogPush>
{
    public string dialogName = null!;
    public ZGameDialogBase dialog = null!;

    public static DialogPush Create(string dialogName, ZGameDialogBase dialog)
    {
        var e = Create();
        e.dialogName = dialogName;
        e.dialog = dialog;
        return e;
    }
}

/// <summary>A dialog has opened.</summary>
public sealed class DialogPushFinish : ZGameEventBase<DialogPushFinish>
{
    public string dialogName = null!;

    public static DialogPushFinish Create(string dialogName)
    {
        var e = Create();
        e.dialogName = dialogName;
        return e;
    }
}

/// <summary>A dialog has left the stack and begins to close.</summary>
public sealed class DialogPop : ZGameEventBase<DialogPop>
{
    public string dialogName = null!;
    public ZGameDialogBase dialog = null!;

    public static DialogPop Create(string dialogName, ZGameDialogBase dialog)
    {
        var e = Create();
        e.dialogName = dialogName;
        e.dialog = dialog;
        return e;
    }
}

/// <summary>A dialog has closed.</summary>
public sealed class DialogPopFinish : ZGameEventBase<DialogPopFinish>
{
    public string dialogName = null!;

    public static DialogPopFinish Create(string dialogName)
    {
        var e = Create();
        e.dialogName = dialogName;
        return e;
    }
}
