/*
 * Gives and takes the player's items in answer to events on the bus. Gains come in through
 * OnUserAddItem or OnUserAddItemsWithAnim and end in ApplyAddResource; costs go from
 * OnUserCheckAndCostItem to Pay, which checks and takes in one step. Both ways change userData
 * directly and set _itemChanged, which OnFrame turns into a single ItemChanged event however many
 * items moved in between.
 */
using UserDataProps;
using static Orvane.ZUserData;

namespace Orvane;

// Items: every coin, booster and fragment of the game is given and taken here.
public sealed partial class ZUserDataLogic
{
    private void ListenForItems()
    {
        var bus = GetEventComp();
        bus.Listen<UserAddItem>(OnUserAddItem);
        bus.Listen<UserAddItemsWithAnim>(OnUserAddItemsWithAnim);
        bus.Listen<UserCheckAndCostItem>(OnUserCheckAndCostItem);
        bus.Listen<UserResNotify>(OnUserResNotify);
    }

    /// <summary>Completes an item named by its id or its type alone, and answers its type parameter.</summary>
    public static string ResolveItemInfo(ref ItemType type, ref int itemId)
    {
        // An id of 0 counts as not given and is looked up from the type. When both are given they
        // are taken as they stand: the table isn't asked and the type parameter comes back empty.
        if (itemId == 0)
            itemId = ZGameTools.GetItemIdOfType(type);
        else if (type != ItemType.INVALID)
            return "";
        // Without a row the type keeps its value, so a request by an unknown id alone stays
        // INVALID, and ApplyAddResource refuses it with a log line.
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } item)
            return "";
        type = item.Type;
        return item.TypeParam ?? "";
    }

    /// <summary>Gives an item; a negative count takes, but never more than there is.</summary>
    public void ApplyAddResource(ItemType type, int itemId, int count, string typeParam, ResourceSlot slot)
    {
        if (count == 0)
            return;
        switch (type)
        {
            case ItemType.COIN:
                userData.ModifyCoins(count);
                break;
            case ItemType.GEM:
                userData.ModifyGems(count);
                break;
            case ItemType.ENERGY:
                userData.energyData.IncreaseEnergy(count, fromCd: false);
                break;
            case ItemType.OWLCOIN:
                userData.ModifyOwlCoins(count);
                break;
            // A booster that the table doesn't know fails this condition and lands in the default
            // case, which logs it and sends no events.
            case ItemType.BOOSTER when ZTableManager.Instance.GetBoosterByID(typeParam) is { } booster:
                var held = userData.m3UserData.GetBoosterCount(booster.Id, false);
                // AddBoosterCount is handed a difference, so the floor of zero is worked out
                // first: with 3 held and a count of -5, the sum of -2 is raised to 0, and 0 - 3
                // takes just the 3.
                userData.m3UserData.AddBoosterCount(booster.Id, Math.Max(0, Saturating.Add(held, count)) - held);
                break;
            case ItemType.FRAGMENT or ItemType.ITEM or ItemType.CHEST or ItemType.SELL:
                userData.otherItemData.ModifyItem(itemId, count);
                break;
            // Nothing is stored for this type, yet the events below are still sent.
            case ItemType.TEMP:
                break;
            default:
                Log.Error($"can't add item {itemId} of type {type} \"{typeParam}\"");
                return;
        }
        _itemChanged = true;
        GetEventComp().Send(ObtainItem.Create(itemId, type));
        GetEventComp().Send(BI_AddItem.Create(itemId, count, slot));
    }

    /// <summary>What a payment shows that the player cannot afford.</summary>
    public static void ShowItemShop(ItemType type)
    {
        if (type == ItemType.GEM)
            CommonUtils.Prompt("TID_UI_GEM_SHORT");
    }

    private void OnUserAddItem(UserAddItem e)
    {
        var (type, itemId, count, slot) = (e.itemType, e.itemId, e.count, e.slot);
        var typeParam = ResolveItemInfo(ref type, ref itemId);
        // Sent before the value changes, so that the counter can go on showing the old one. An
        // item that could not be resolved has no counter to hold.
        if (!e.sync && count != 0 && type != ItemType.INVALID)
            GetEventComp().Send(UserResSyncPause.Create(type));
        ApplyAddResource(type, itemId, count, typeParam, slot);
    }

    private void OnUserAddItemsWithAnim(UserAddItemsWithAnim e)
    {
        foreach (var data in e.items)
        {
            if (data.count == 0)
                continue;
            if (ZTableManager.Instance.GetItemByID(data.itemId) is not { } item)
            {
                Log.Error("not find item in table");
                continue;
            }
            // Gains alone hold the counter back; a negative count is applied without a pause.
            if (data.count > 0)
                GetEventComp().Send(UserResSyncPause.Create(item.Type));
            ApplyAddResource(item.Type, item.Id, data.count, item.TypeParam ?? "", e.slot);
        }
        // The record holds the items by now, so a save made during the flight includes them. Only
        // the counters wait, each until OnItemArrived is called for its item.
        GetEventComp().Send(PlayAddItemsAnimation.Create(e.items, e.startPositions, OnItemArrived));
    }

    // The counter holds its old value until the icon that flies to it has arrived.
    private void OnItemArrived(int itemId)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is { } item)
            GetEventComp().Send(UserResSyncAnim.Create<LabelUpdateAnimCommon>(item.Type, true));
    }

    private void OnUserCheckAndCostItem(UserCheckAndCostItem e)
    {
        var (type, itemId, count, slot, callback) = (e.itemType, e.itemId, e.count, e.slot, e.callback);
        // The count must be positive: -5 would pass the guards in Pay and add 5 coins. Type and id
        // are used as sent, without ResolveItemInfo, so the sender has to fill in what the type
        // needs.
        var paid = count > 0 && Pay(type, itemId, count, e.typeParam);
        if (count > 0 && !paid)
            ShowItemShop(type);
        // The callback hears of a refusal too. After a payment the price is already gone from the
        // record when it runs.
        callback?.Invoke(paid);
        if (!paid)
            return;
        _itemChanged = true;
        GetEventComp().Send(BI_CostItem.Create(itemId, count, slot));
    }

    /// <summary>
    /// Currencies and bag items are paid in full or not at all: with 40 coins and a price of 50 the
    /// guard fails, and the default case answers false with nothing taken. Boosters have no guard
    /// here, as CostBooster gives the answer itself.
    /// </summary>
    private bool Pay(ItemType type, int itemId, int count, string typeParam)
    {
        switch (type)
        {
            case ItemType.COIN when userData.GetCoins() >= count:
                userData.ModifyCoins(-count);
                return true;
            case ItemType.GEM when userData.GetGems() >= count:
                userData.ModifyGems(-count);
                GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.cost_gem, count));
                return true;
            case ItemType.ENERGY when userData.energyData.curValue >= count:
                userData.energyData.DecreaseEnergy(count);
                return true;
            case ItemType.OWLCOIN when userData.GetOwlCoin() >= count:
                userData.ModifyOwlCoins(-count);
                return true;
            case ItemType.BOOSTER:
                return userData.m3UserData.CostBooster(typeParam, count);
            case ItemType.FRAGMENT or ItemType.ITEM or ItemType.CHEST or ItemType.SELL when userData.otherItemData.GetItemCount(itemId) >= count:
                userData.otherItemData.ModifyItem(itemId, -count);
                return true;
            case ItemType.INVALID or ItemType.TEMP:
                Log.Error($"can't pay with item {itemId} of type {type}");
                return false;
            default:
                return false;
        }
    }

    private void OnUserResNotify(UserResNotify e)
    {
        switch (e.type)
        {
            case ItemType.COIN: Notify<Coin>(); break;
            case ItemType.GEM: Notify<Gem>(); break;
            case ItemType.ENERGY: Notify<Energy>(); break;
            case ItemType.OWLCOIN: Notify<OwlCoin>(); break;
        }
    }
}
