namespace Orvane;

/// <summary>The goods of the owl's three shops, and what they cost.</summary>
public static class ZOwlShopHelper
{
    public const int coinShopId = 1, owlCoinShopId = 2, gemShopId = 3;

    private const float FullPrice = 10;

    public static ZOwlShopData OwlShopData => ZGameRuntime.UserData.owlShopData;

    public static bool IsUnlocked() => ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Owl_Shop);

    /// <summary>What one unit costs today.</summary>
    public static int GetShopItemRealPrice(ShopItem data) => (int)((decimal)data.discount * data.price / 10);

    /// <summary>
    /// What a shop offers on this game day: its own goods, then a fragment of each target that the player knows. Asked
    /// again on the same day it answers the same.
    /// </summary>
    public static List<ShopItem> GetGoods(int shopId, int qualityIndex)
    {
        var goods = new List<ShopItem>();
        if (ZTableManager.Instance.GetOwlShopByID(shopId) is not { } shop)
        {
            Log.Error($"There is no owl shop {shopId}.");
            return goods;
        }
        var state = SharedRandom.State;
        SharedRandom.Seed(ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime()) * 10 + shopId);
        for (var i = 0; i < shop.ExtraCount; i++)
        {
            var discount = DrawDiscount(shop);
            if (IsSold(shop.GetExtraByIndex(i)))
                goods.Add(Offer(shop.GetExtraByIndex(i), shop.GetExtraItemCountByIndex(i), shop.GetExtraPriceByIndex(i), discount));
        }
        foreach (var target in ZGameRuntime.UserData.m3UserData.GetTargetList())
            foreach (var item in ZGameTools.GetItemCfgsByTarget(target, qualityIndex + 1))
                goods.Add(Offer(item.Id, shop.GetQualityCountByIndex(qualityIndex), shop.GetQualityPriceByIndex(qualityIndex), DrawDiscount(shop)));
        SharedRandom.State = state;
        return goods;
    }

    private static ShopItem Offer(int itemId, int count, int price, float discount) =>
        new() { itemId = itemId, leftCount = count, price = price, discount = discount };

    private static float DrawDiscount(ZTableOwlShop.Entry shop) => SharedRandom.Range(0f, 1f) < shop.DiscountRate ? shop.Discount : FullPrice;

    private static bool IsSold(int itemId)
    {
        var combiner = itemId == ZBagHelper.GetCombinerId((int)ItemQuality.GREY) || itemId == ZBagHelper.GetCombinerId((int)ItemQuality.BLUE);
        return itemId > 0 && (!combiner || ZBagHelper.IsHaveCombiner());
    }
}
