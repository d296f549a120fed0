namespace Orvane;

/// <summary>Paying with what the player owns, and giving rewards.</summary>
public static class ZWallet
{
    /// <summary>Takes so many if the player has them, and answers whether it worked. Who is short of gems is told so.</summary>
    public static bool Pay(int itemId, int count, ResourceSlot slot)
    {
        var paid = false;
        ZEventManager.Instance.Send(UserCheckAndCostItem.Create(itemId, count, answer => paid = answer, slot));
        return paid;
    }

    /// <inheritdoc cref="Pay(int, int, ResourceSlot)"/>
    public static bool Pay(ZUserData.ItemType currency, int count, ResourceSlot slot) =>
        Pay(ZGameTools.GetItemIdOfType(currency), count, slot);

    /// <summary>Gives so many. The counters show it at once.</summary>
    public static void Give(int itemId, int count, ResourceSlot slot) =>
        ZEventManager.Instance.Send(UserAddItem.Create(itemId, count, slot, true));

    /// <summary>Gives all of these, by their item ids.</summary>
    public static void Give(IReadOnlyDictionary<int, int> items, ResourceSlot slot)
    {
        foreach (var (itemId, count) in items)
            Give(itemId, count, slot);
    }

    /// <summary>False for what only passes through, such as the boosters that a continue places on the board.</summary>
    public static bool CanHold(ZTableItem.Entry item) => item.Type is not (ZUserData.ItemType.TEMP or ZUserData.ItemType.INVALID)
        && (item.Type != ZUserData.ItemType.BOOSTER || ZTableManager.Instance.GetBoosterByID(item.TypeParam ?? "") is not null);
}
