namespace Orvane;

// What things cost: boosters, the owl's shop, the store, videos, continues.
public sealed partial class ContentCheck
{
    private static readonly string[] _boosters =
        ["pre_double_bomb", "pre_line_erase", "pre_color_erase", "in_one_erase", "in_line_erase_h", "in_line_erase_v", "in_bomb_set", "in_shuffle"];

    private void CheckShops()
    {
        ExpectRows(_tables.GetBooster(), "booster", _boosters);
        foreach (var row in _tables.GetBooster().entries)
        {
            Text("booster", row.Id, "title", row.Title);
            Text("booster", row.Id, "desc", row.Desc);
            Picture("booster", row.Id, "resource", row.Resource);
            Expect(row.NewBuy1Price > 0 && row.NewBuy3Price > 0 && row.Buy1Price > 0 && row.Buy3Price > 0, "booster", row.Id, "buy_1_price", "all four prices are needed");
        }
        // The more expensive piece takes its place on the board first, so two prices must not be equal.
        var prices = _tables.GetBooster().entries.Where(row => row.Id.StartsWith("pre", StringComparison.Ordinal)).Select(row => row.Buy1Price).ToList();
        Expect(prices.Distinct().Count() == prices.Count, "booster", "pre…", "buy_1_price", "must differ");

        ExpectRows(_tables.GetAdsVideo(), "ads_video", ["gem", "energy", "add_step", "add_time", "level_chest", "extra_coin"]);
        foreach (var row in _tables.GetAdsVideo().entries)
        {
            Text("ads_video", row.Id, "title", row.Title);
            Text("ads_video", row.Id, "desc", row.Desc);
            if (row.ItemId > 0) Item("ads_video", row.Id, "item_id", row.ItemId);
            if (row.Drop > 0) Drop("ads_video", row.Id, "drop", row.Drop);
        }

        ExpectRows(_tables.GetOwlShop(), "owl_shop", [1, 2, 3]);
        foreach (var row in _tables.GetOwlShop().entries)
        {
            for (var i = 0; i < row.ExtraCount; i++)
            {
                if (row.GetExtraByIndex(i) <= 0)
                    continue;
                Item("owl_shop", row.Id, $"extra_{i + 1}", row.GetExtraByIndex(i));
                Expect(row.GetExtraItemCountByIndex(i) > 0 && row.GetExtraPriceByIndex(i) > 0, "owl_shop", row.Id, $"extra_price_{i + 1}", "an offer has a count and a price");
            }
            Expect(row.Discount is > 0 and <= 10 && row.Discount * 2 % 1 == 0, "owl_shop", row.Id, "discount", "is in tenths, by halves");
        }

        var purchase = 0;
        foreach (var row in _tables.GetTimesPrice().entries)
        {
            Expect(row.Id == ++purchase, "times_price", row.Id, "id", "ids run from 1 without a gap");
            for (var i = 0; i < row.ExtraBoosterCount; i++)
                if (row.GetExtraBoosterByIndex(i) is > 0 and var item)
                {
                    Item("times_price", row.Id, $"extra_booster_{i + 1}", item, ZUserData.ItemType.BOOSTER);
                    Expect(_continueBoosters.Contains(_tables.GetItemByID(item)?.TypeParam), "times_price", row.Id, $"extra_booster_{i + 1}", $"item {item} can't be placed on the board");
                }
        }
        Expect(purchase > 0, "times_price", 1, "id", "at least one price is needed");

        foreach (var (id, type) in new[] { (3, "gem"), (101, "package"), (1101, "mushroom") })
            Expect(_tables.GetIapStoreByID(id)?.Type == type, "iap_store", id, "type", $"a product of type \"{type}\" is needed here");
        foreach (var row in _tables.GetIapStore().entries)
        {
            Picture("iap_store", row.Id, "icon_res", row.IconRes);
            for (var i = 0; i < row.DropCount; i++)
                if (row.GetDropByIndex(i) > 0)
                    ShownDrop("iap_store", row.Id, $"drop_{i + 1}", row.GetDropByIndex(i));
        }
    }
}
