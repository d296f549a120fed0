namespace Orvane;

public partial class ZUserData
{
    /// <summary>What an item is, and with it where a granted count goes. Tables write the names.</summary>
    public enum ItemType
    {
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
