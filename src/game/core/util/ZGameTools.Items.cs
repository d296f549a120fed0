namespace Orvane;

// Lookups in the item table.
public static partial class ZGameTools
{
    /// <summary>The fragments of a target, of one quality or, with a negative one, of all.</summary>
    public static List<ZTableItem.Entry> GetItemCfgsByTarget(ZLvTarget target, int quality)
    {
        var name = target.ToString();
        return [.. ZTableManager.Instance.GetItem().entries.Where(item => item.TypeParam == name && (quality < 0 || item.Quality == quality))];
    }

    /// <summary>The currencies have their type's number as id; no other type stands for one item.</summary>
    public static int GetItemIdOfType(ZUserData.ItemType itemType) =>
        itemType is >= ZUserData.ItemType.COIN and <= ZUserData.ItemType.OWLCOIN ? (int)itemType : 0;
}
