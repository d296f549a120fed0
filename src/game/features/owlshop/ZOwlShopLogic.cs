using UserDataProps;

namespace Orvane;

/// <summary>The owl's shop: opens it, lays out new goods each game day, and sells them.</summary>
public sealed class ZOwlShopLogic : ZLogicBase
{
    private const string Feature = ZNewFeatureHelper.Feature_Owl_Shop;
    private const ZMenuButtonManager.MenuButtonId Button = ZMenuButtonManager.MenuButtonId.Owl_Shop;

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<NormalDayRefresh>(_ =>
        {
            if (ZOwlShopHelper.IsUnlocked())
                RefreshShop();
        });
        events.Listen<NormalDayNotRefresh>(_ => Open());
        events.Listen<GameToHome>(_ => Open());
        events.Listen<PopNewFeature>(_ => Open());
        events.Listen<Level>(_ =>
        {
            Open();
            if (!ZOwlShopHelper.IsUnlocked())
                NotifyRedPoint(false);
        });
        events.Listen<ClickOwl>(_ => OnClickOwl());
        events.Listen<BuyShopItem>(e => Buy(e.data, e.buyCount, e.costType));
    }

    /// <summary>The feature is open and, when it is announced, the player knows.</summary>
    public static bool IsButtonVisible() => ZOwlShopHelper.IsUnlocked()
        && (ZTableManager.Instance.GetNewFeatureByID(Feature) is not { ShowUi: > 0 } || ZGameRuntime.UserData.IsFeaturePopped(Feature));

    private static void NotifyRedPoint(bool show) => ZMenuButtonManager.Instance.SetNotify(Button, show);

    private void Open()
    {
        ZMenuButtonManager.Instance.SetVisible(Button, IsButtonVisible());
        if (ZOwlShopHelper.IsUnlocked() && !ZOwlShopHelper.OwlShopData.unlock)
            RefreshShop();
    }

    private void RefreshShop()
    {
        ZOwlShopHelper.OwlShopData.RefreshShop();
        NotifyRedPoint(true);
        GetEventComp().Send(RefreshOwlShop.Create(true));
    }

    private void OnClickOwl()
    {
        if (!ZOwlShopHelper.IsUnlocked())
        {
            ZNewFeatureHelper.PromptUnlockLevel(Feature);
            return;
        }
        NotifyRedPoint(false);
        ZUIManager.Instance.PushDialogIfNotExist("Main_Owl_Shop_Dialog");
        GetEventComp().Send<OpenOwlShop>();
    }

    private void Buy(ShopItem goods, int count, ZUserData.ItemType currency)
    {
        if (count < 1)
            return;
        if (!ZWallet.Pay(currency, Saturating.Multiply(ZOwlShopHelper.GetShopItemRealPrice(goods), count), ResourceSlot.OwlShop))
        {
            // Whoever lacks gems has been told by the payment.
            if (currency != ZUserData.ItemType.GEM && ZGameTools.GetItemTitle(ZGameTools.GetItemIdOfType(currency)) is { } name)
                CommonUtils.Prompt(ZLocalizationManager.Instance.Translate("TID_CODE_THE_ITEM_NOT_ENOUGH", name.ToLowerInvariant()));
            return;
        }
        ZWallet.Give(goods.itemId, count, ResourceSlot.OwlShop);
        GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.owl_shop, 1));
        ZCommonRewardFullScreenDialog.Show(new() { [goods.itemId] = count }, "TID_UI_BUY_SUCCESS");
        GetEventComp().Send(RefreshOwlShop.Create(false));
    }
}
