/*
 * Asks in two steps: a yes to the first dialog opens the second once the first is popped, and a
 * yes there sends UserConfirmRateApp. Closing either through OnClose sends RateFailed.
 */
using GameEvents;

namespace Orvane;

/// <summary>Does the player like the game?</summary>
public sealed class ZMainRatingADialog : ZGameDialogBase
{
    public void OnLoveIt()
    {
        if (!isClosing)
            ZUIManager.Instance.PopDialog(this, static () => ZUIManager.Instance.PushDialogIfNotExist("Main_Rating_B_Dialog"));
    }

    public void OnNotReally() => OnClose();

    public override void OnClose()
    {
        base.OnClose();
        GetEventComp().Send<RateFailed>();
    }
}

/// <summary>He does: would he say so in the store?</summary>
public sealed class ZMainRatingBDialog : ZGameDialogBase
{
    public void OnSure()
    {
        if (isClosing)
            return;
        GetEventComp().Send<UserConfirmRateApp>();
        // Calls CloseDialog directly, because OnClose here would also send RateFailed.
        CloseDialog();
    }

    public void OnNoThanks() => OnClose();

    public override void OnClose()
    {
        base.OnClose();
        GetEventComp().Send<RateFailed>();
    }
}
