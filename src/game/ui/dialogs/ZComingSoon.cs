namespace Orvane;

/// <summary>What the home world already shows but does not open yet. Goes with the last feature that comes in.</summary>
public static class ZComingSoon
{
    public static void Tip() => CommonUtils.Prompt("TID_UI_COMING_SOON");

    /// <summary>There is nothing to fetch behind this button yet: it carries no badge, whatever waits for the player.</summary>
    public static bool IsAwaited(ZMenuButtonManager.MenuButtonId id) => id switch
    {
        ZMenuButtonManager.MenuButtonId.Improve => IsAwaited("Main_Improve_Dialog"),
        ZMenuButtonManager.MenuButtonId.Orvane_Deep => IsAwaited("Main_Level_List_Dialog"),
        ZMenuButtonManager.MenuButtonId.Bag => IsAwaited("Main_Bag_Dialog"),
        _ => false,
    };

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
