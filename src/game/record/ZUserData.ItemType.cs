namespace Orvane;

public sealed partial class ZUserData
{
    /// <summary>
    /// What an item is, and so where its count is kept. Tables write the names. The four currencies are the items 1 to 4.
    /// </summary>
    public enum ItemType
    {
        /// <summary>The item table decides.</summary>
        INVALID = 0,
        COIN = 1,
        GEM = 2,
        ENERGY = 3,
        OWLCOIN = 4,
        BOOSTER = 6,
        FRAGMENT = 7,
        ITEM = 8,
        CHEST = 9,
        SELL = 10,

        /// <summary>Counts while it is given, such as activity points, and is never held.</summary>
        TEMP = 11,
    }
}
