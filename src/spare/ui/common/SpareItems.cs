/*
 * Lets ZGameTools give an entry's type and compare two ItemData by handing their ids and counts to
 * CompareItems.
 */
using static Orvane.ZGameTools;

namespace Orvane;

public static class SpareItems
{
    extension(ZGameTools)
    {
        public static ZUserData.ItemType GetSubType(ZTableItem.Entry entry) => entry.Type;

        public static int CompareItem(ItemData a, ItemData b) => CompareItems(a.itemId, a.count, b.itemId, b.count);
    }
}
