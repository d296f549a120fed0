/*
 * Answers the bag's requests, which arrive as events on the bus rather than as direct calls. A
 * list request is answered through its callback; the others check their item, pay for it through
 * Pay, and only then give coins, items or an effect. The checks come first because Pay is the step
 * that takes the item. The badge on the menu's bag button is recomputed when user data loads, when
 * items come in and after a sale.
 */
using static Orvane.ZUserData;

namespace Orvane;

/// <summary>Lists what the player owns and carries out what the bag's dialogs ask for.</summary>
public sealed class ZBagLogic : ZLogicBase
{
    private static ZUserData UserData => ZGameRuntime.UserData;

    protected override void registerEvents()
    {
        ZMenuButtonManager.Instance.SetVisible(ZMenuButtonManager.MenuButtonId.Bag, true);

        var bus = GetEventComp();
        // With no callback the list isn't built at all, since the null check skips the argument
        // too.
        bus.Listen<ShowBagItemList>(e => e.callback?.Invoke(List(e.type)));
        bus.Listen<SellItem>(e => Sell(e.itemId, e.count));
        bus.Listen<DecomposeFragment>(e => Decompose(e.itemId, e.count));
        bus.Listen<CombineFragment>(e => Combine(e.itemId, e.count));
        bus.Listen<OpenItemChest>(e => OpenChest(e.itemId));
        bus.Listen<OpenSelectFragmentChest>(e => OpenSelectChest(e.itemId, e.selectedItemId));
        bus.Listen<UseItemToTarget>(e => UseOnTarget(e.itemId, e.targetData));
        // Coins are passed over here, so Sell, whose gain is coins, refreshes the badge itself.
        bus.Listen<ObtainItem>(e =>
        {
            if (e.itemType != ItemType.COIN)
                RefreshRedPoint();
        });
        bus.Listen<UserDataLoaded>(_ => RefreshRedPoint());
        bus.Listen<DebugClearItem>(_ =>
        {
            UserData.otherItemData.ClearItem();
            RefreshRedPoint();
        });
    }

    private static void RefreshRedPoint() =>
        ZMenuButtonManager.Instance.SetNotify(ZMenuButtonManager.MenuButtonId.Bag, ZBagHelper.IsItemTypeNeedRedPoint(ZMainBagDialog.ItemKind.All));

    // By type, the best of a type first.
    private static List<ZBagItemData> List(ZMainBagDialog.ItemKind kind)
    {
        // Boosters are stored under their own keys, so these are turned into item ids before both
        // stores are walked as one.
        var boosters = UserData.m3UserData.booster.Select(static booster => KeyValuePair.Create(ZGameTools.GetBoosterItemId(booster.Key), booster.Value));
        var cells = new List<ZBagItemData>();
        foreach (var (itemId, count) in UserData.otherItemData.itemDic.Concat(boosters))
        {
            if (count > 0 && ZTableManager.Instance.GetItemByID(itemId) is { } item && ZBagHelper.IsOfKind(item, kind))
                cells.Add(new ZBagItemData { itemId = itemId, count = count, needRedPoint = ZBagHelper.IsItemNeedRedPoint(item, count) });
        }
        // Of two items of one type, quality 3 comes before quality 1; equal quality falls back to
        // the lower id, which keeps the order the same from one listing to the next.
        cells = [.. cells.OrderBy(cell => Row(cell)?.Type).ThenByDescending(cell => Row(cell)?.Quality).ThenBy(cell => cell.itemId)];
        // Positions are given after sorting and count within this page only. The dialog uses them
        // to pick a neighbour when the selected item is gone.
        for (var i = 0; i < cells.Count; i++)
            cells[i].index = i;
        return cells;

        static ZTableItem.Entry? Row(ZBagItemData cell) => ZTableManager.Instance.GetItemByID(cell.itemId);
    }

    private void Sell(int itemId, int count)
    {
        // The row is looked up before paying, so an unknown id costs nothing. Three items at a
        // price of 20 bring 60 coins.
        if (ZTableManager.Instance.GetItemByID(itemId) is { } item && Pay(itemId, count))
        {
            var coins = Saturating.Multiply(item.SellPrice, count);
            GetEventComp().Send(UserAddItemsWithAnim.Create(ItemType.COIN, coins, ResourceSlot.BagOperation, default, null));
        }
        RefreshRedPoint();
    }

    private void Decompose(int itemId, int count)
    {
        // Has refuses a count of zero or less, and stands before Pay so that a refused request
        // takes nothing.
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } item || !Has(itemId, count) || !Pay(itemId, count))
            return;
        var essence = ZBagHelper.GetEssenceCount(item.Quality, count);
        Reward(new() { [ZTarImproveHelper.ITEM_ESSENCE_ID] = essence }, "TID_UI_DECOMPOSE_SUCCESS");
    }

    private void Combine(int itemId, int count)
    {
        // An id of zero or less means there is no finer fragment. With a step of 3, a count of 2
        // costs 6 fragments and gives 2 of the next.
        var nextId = ZBagHelper.GetFragmentNextId(itemId);
        var cost = Saturating.Multiply(ZBagHelper.GetFragmentCombineStep(), count);
        if (nextId <= 0 || !Has(itemId, cost) || !Pay(itemId, cost))
            return;
        Reward(new() { [nextId] = count }, "TID_UI_COMBINE_SUCCESS");
    }

    // The rewards are rolled first: a chest that holds nothing is not spent.
    private void OpenChest(int itemId)
    {
        // TypeParam carries the chest's id as text. Chests of another type than 0 are left alone
        // here; those with a choice come through OpenSelectChest.
        if (ZTableManager.Instance.GetItemByID(itemId) is not { Type: ItemType.CHEST } item
            || !int.TryParse(item.TypeParam, out var chestId)
            || ZTableManager.Instance.GetItemChestByID(chestId) is not { Type: 0 } chest)
            return;
        var rewards = ZDropHelper.GetDropItems(chest.DropId, false, 0, ZGameTools.GetTargetsCanImprove(true));
        if (rewards.Count == 0 || !Pay(itemId, 1))
            return;
        Reward(rewards, "TID_OPEN_CHEST_CONGRATULATION");
    }

    private void OpenSelectChest(int itemId, int selectedItemId)
    {
        if (ZTableManager.Instance.GetItemByID(selectedItemId) is not { Type: ItemType.FRAGMENT } || !Pay(itemId, 1))
            return;
        Reward(new() { [selectedItemId] = 1 }, "TID_OPEN_SELSECT_CHEST");
    }

    private void UseOnTarget(int itemId, ImproveTargetData targetData)
    {
        var target = targetData.target;
        var name = target.ToString();
        var isScroll = ZBagHelper.IsMagicScroll(itemId);
        // A scroll needs a level above 1: level 2 drops to 1, level 1 is refused unpaid. A soap
        // needs a target with a skill, and any other item has no effect.
        var hasEffect = isScroll ? UserData.m3UserData.GetTargetLevel(name) > 1
            : ZBagHelper.IsSoap(itemId) && ZSkillHelper.SkillData.IsTargetHasSkill(name);
        if (!hasEffect || !Pay(itemId, 1))
            return;

        // The skills must be read before the change, because the success dialog compares both
        // states.
        var before = new TargetDataWithSkill { data = new ImproveTargetData(targetData), skillList = ZSkillHelper.GetTargetSkillList(target) };
        var after = new ImproveTargetData(targetData);
        if (isScroll)
        {
            UserData.m3UserData.ChangeTargetLevel(name, -1);
            // The stored level was changed by name, so this object is lowered by hand to match.
            after.level--;
        }
        else
        {
            GetEventComp().Send(RemoveSkill.Create(target));
        }
        if (ZUIManager.Instance.PushDialog("Main_Use_Item_To_Target_Success_Dialog") is ZMainUseItemToTargetSuccessDialog dialog)
            dialog.Init(itemId, before, new TargetDataWithSkill { data = after, skillList = ZSkillHelper.GetTargetSkillList(target) });
    }

    private static bool Has(int itemId, int count) => count > 0 && UserData.otherItemData.GetItemCount(itemId) >= count;

    private static bool Pay(int itemId, int count) => ZWallet.Pay(itemId, count, ResourceSlot.BagOperation);

    /// <summary>Gives what the operation has made, and shows it.</summary>
    private static void Reward(Dictionary<int, int> items, string text)
    {
        ZWallet.Give(items, ResourceSlot.BagOperation);
        ZCommonRewardFullScreenDialog.Show(items, text);
    }
}
