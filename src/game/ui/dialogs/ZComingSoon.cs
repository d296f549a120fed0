namespace Orvane;

/// <summary>What the home world already shows but does not open yet. Goes with the last feature that comes in.</summary>
public static class ZComingSoon
{
    public static void Tip() => CommonUtils.Prompt("TID_UI_COMING_SOON");

    public static bool IsAwaited(string dialog) => Assets.Load<Template>("Dialogs/" + dialog) is null;

    /// <summary>False, with the tip, for a dialog that is still to come.</summary>
    public static bool Has(string dialog)
    {
        if (!IsAwaited(dialog))
            return true;
        Tip();
        return false;
    }
}
