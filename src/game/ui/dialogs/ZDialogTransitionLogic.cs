using ZUIEvents;

namespace Orvane;

/// <summary>Lets the edges of the home screen slide away while a pop-up covers it, and back with the last one.</summary>
public sealed class ZDialogTransitionLogic : ZLogicBase
{
    protected override void registerEvents()
    {
        GetEventComp().Listen<DialogPush>(e => OnDialogPush(e.dialog));
        GetEventComp().Listen<DialogPop>(e => OnDialogPop(e.dialog));
    }

    public void OnDialogPush(ZGameDialogBase? dialog)
    {
        if (IsPopup(dialog) && ZUIManager.Instance.GetDialogCount() == 2)
            GetEventComp().Send<MainDialogPlayDisappear>();
    }

    public void OnDialogPop(ZGameDialogBase? dialog)
    {
        if (IsPopup(dialog) && ZUIManager.Instance.GetPopDialogCount() == 0)
            GetEventComp().Send<MainDialogPlayAppear>();
    }

    private static bool IsPopup(ZGameDialogBase? dialog) =>
        dialog.Exists() && dialog.dialogType == DialogTypes.Popup && !dialog.isFullScreen;
}
