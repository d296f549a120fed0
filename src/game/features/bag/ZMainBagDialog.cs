namespace Orvane;

/// <summary>The player's bag.</summary>
public sealed partial class ZMainBagDialog : ZGameDialogBase
{
    /// <summary>The pages of the bag.</summary>
    public enum ItemKind
    {
        All = 0,
        Fragment = 1,
        Booster = 2,
        Other = 3,
        Count = 4,
    }
}
