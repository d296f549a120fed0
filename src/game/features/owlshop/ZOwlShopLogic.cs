/*
 * Runs the owl's shop by events. A new day refreshes the stock, sets the badge and announces the
 * change; a click on the owl clears the badge and opens the dialog, or tells the unlock level; a
 * purchase pays, hands over the goods and reports them. Whether there is news is kept only in the
 * menu button's badge, which hasNews reads back.
 */
namespace Orvane;

/// <summary>The owl's shop: opens it, lays out new goods each game day, and sells them.</summary>
public sealed class ZOwlShopLogic : ZHomeFeatureLogic
{
    protected override string feature => ZNewFeatureHelper.Feature_Owl_Shop;
    protected override ZMenuButtonManager.MenuButtonId button => ZMenuButtonManager.MenuButtonId.Owl_Shop;

    /// <summary>The badge itself remembers that the player has not seen the new goods.</summary>
    protected override bool hasNews => ZMenuButtonManager.Instance.GetState(button).notify;

    protected override void registerEvents()
    {
        base.registerEvents();
        var events = GetEventComp();
        events.Listen<ClickOwl>(_ => OnClickOwl());
        events.Listen<BuyShopItem>(e => Buy(e.data, e.buyCount, e.costType));
    }

    protected override void Begin()
    {
        // While the unlock flag is unset, the first stock is laid out here instead of waiting for
        // the next day.
        if (!ZOwlShopHelper.OwlShopData.unlock)
            BeginDay();
    }

    protected override void BeginDay()
    {
        // The stock is renewed before the event goes out, so that listeners find the new goods.
        ZOwlShopHelper.OwlShopData.RefreshShop();
        NotifyRedPoint(true);
        GetEventComp().Send(RefreshOwlShop.Create(true));
    }

    /// <summary>
    /// Reads the badge and writes it back, so this can keep or clear it but never set it; only
    /// BeginDay does that.
    /// </summary>
    protected override void NotifyRedPoint() => NotifyRedPoint(IsUnlocked() && hasNews);

    private void NotifyRedPoint(bool show)
    {
        ZMenuButtonManager.Instance.SetNotify(button, show);
        Tell();
    }

    private void OnClickOwl()
    {
        if (!IsUnlocked())
        {
            ZNewFeatureHelper.PromptUnlockLevel(feature);
            return;
        }
        NotifyRedPoint(false);
        ZUIManager.Instance.PushDialogIfNotExist("Main_Owl_Shop_Dialog");
        GetEventComp().Send<OpenOwlShop>();
    }

    private void Buy(ShopItem goods, int count, ZUserData.ItemType currency)
    {
        // Zero or a negative count would make the total zero or negative.
        if (count < 1)
            return;
        // The total is worked out from the goods, not taken from the event: 3 units at 35 cost
        // 105. Nothing is handed over unless the payment succeeds.
        if (!ZWallet.Pay(currency, Saturating.Multiply(ZOwlShopHelper.GetShopItemRealPrice(goods), count), ResourceSlot.OwlShop))
        {
            // Whoever lacks gems has been told by the payment.
            if (currency != ZUserData.ItemType.GEM && ZGameTools.GetItemTitle(ZGameTools.GetItemIdOfType(currency)) is { } name)
                CommonUtils.Prompt(ZLocalizationManager.Instance.Translate("TID_CODE_THE_ITEM_NOT_ENOUGH", name.ToLowerInvariant()));
            return;
        }
        ZWallet.Give(goods.itemId, count, ResourceSlot.OwlShop);
        // One purchase is one step of the task, however many units it held.
        GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.owl_shop, 1));
        ZCommonRewardFullScreenDialog.Show(new() { [goods.itemId] = count }, "TID_UI_BUY_SUCCESS");
        GetEventComp().Send(RefreshOwlShop.Create(false));
    }
}
