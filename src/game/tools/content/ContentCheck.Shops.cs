/*
 * Tests everything in CheckShops, table by table: first the rows that must exist, then the columns
 * of those that do. Items on offer are followed to the item table and bundles to the drop table,
 * whose own contents CheckRewards tests. Some rules tie a table to code, such as the shelves of
 * the owl and the items behind the boosters, so a change on one side must be made on the other.
 */
namespace Orvane;

// What things cost: boosters, videos, the owl's shop, continues, the store.
public sealed partial class ContentCheck
{
    /// <summary>
    /// The beginning "pre" marks the boosters for the start of a level, and the price rule in
    /// CheckShops goes by it.
    /// </summary>
    private static readonly string[] _boosters =
        ["pre_double_bomb", "pre_line_erase", "pre_color_erase", "in_one_erase", "in_line_erase_h", "in_line_erase_v", "in_bomb_set", "in_shuffle"];

    private void CheckShops()
    {
        ExpectRows(_tables.GetBooster(), "booster", _boosters);
        foreach (var row in _tables.GetBooster().entries)
        {
            var at = At("booster", row.Id);
            at.Text("title", row.Title);
            at.Text("desc", row.Desc);
            at.Picture("resource", row.Resource);
            at.Expect(row is { Buy1Price: > 0, Buy3Price: > 0, NewBuy1Price: > 0, NewBuy3Price: > 0 }, "buy_1_price", "all four prices are needed");
            // The way must lead back to where it began: booster id to item id, item to its
            // type_param, and that to the same booster id. A missing item gives null and fails as
            // well.
            at.Expect(_tables.GetItemByID(ZGameTools.GetBoosterItemId(row.Id))?.TypeParam == row.Id,
                "id", "who buys it gets nothing: its item needs this as type_param, and a line in ZGameTools.GetBoosterItemId");
            // The more expensive piece takes its place on the board first.
            var equals = _tables.GetBooster().entries.Count(other => other.Id.StartsWith("pre") && other.Buy1Price == row.Buy1Price);
            // The count includes the row itself, so 1 means that no other has its price. With 30,
            // 30 and 50, both rows at 30 are reported.
            at.Expect(!row.Id.StartsWith("pre") || equals == 1, "buy_1_price", "another booster for the start has the same");
        }

        ExpectRows(_tables.GetAdsVideo(), "ads_video", ["gem", "energy", "add_step", "add_time", "level_chest", "extra_coin"]);
        foreach (var row in _tables.GetAdsVideo().entries)
        {
            var at = At("ads_video", row.Id);
            at.Text("title", row.Title);
            at.Text("desc", row.Desc);
            if (row.ItemId > 0)
                at.Item("item_id", row.ItemId);
            if (row.Drop > 0)
                at.Drop("drop", row.Drop);
        }

        var shelves = Enum.GetValues<ZMainOwlShopDialog.ShopType>().Length;
        ExpectRows(_tables.GetOwlShop(), "owl_shop", Enumerable.Range(1, shelves));
        foreach (var row in _tables.GetOwlShop().entries)
        {
            var at = At("owl_shop", row.Id);
            // Together with ExpectRows above, this keeps the rows in step with the values of
            // ShopType.
            at.Expect(row.Id <= shelves, "id", "the owl has no shelf for it: ZMainOwlShopDialog names them");
            for (var i = 0; i < row.ExtraCount; i++)
            {
                if (row.GetExtraByIndex(i) <= 0)
                    continue;
                at.Item($"extra_{i + 1}", row.GetExtraByIndex(i));
                at.Expect(row.GetExtraItemCountByIndex(i) > 0 && row.GetExtraPriceByIndex(i) > 0,
                    $"extra_price_{i + 1}", "an offer has a count and a price");
            }
            // Doubling makes halves whole: 7.5 gives 15 and passes, 7.25 gives 14.5 and fails.
            at.Expect(row.Discount is > 0 and <= 10 && row.Discount * 2 % 1 == 0, "discount", "is in tenths, by halves");
        }

        var purchase = 0;
        foreach (var row in _tables.GetTimesPrice().entries)
        {
            var at = At("times_price", row.Id);
            at.Expect(row.Id == ++purchase, "id", "ids run from 1 without a gap");
            for (var i = 0; i < row.ExtraBoosterCount; i++)
            {
                // Names the item only when the id is above 0; other slots are empty and skipped.
                if (row.GetExtraBoosterByIndex(i) is not (> 0 and var item))
                    continue;
                at.Item($"extra_booster_{i + 1}", item, ZUserData.ItemType.BOOSTER);
                // Being a booster isn't enough: one from the bag, such as "in_shuffle", fails
                // here.
                at.Expect(_continueBoosters.Contains(_tables.GetItemByID(item)?.TypeParam),
                    $"extra_booster_{i + 1}", $"item {item} can't be placed on the board");
            }
        }
        // The loop above finds no fault in an empty table, so the first row is asked for by
        // itself.
        ExpectRows(_tables.GetTimesPrice(), "times_price", [1]);

        // A missing product has no type and so fails the same test.
        foreach (var (id, type) in new[] { (3, "gem"), (101, "package"), (1101, "mushroom") })
            At("iap_store", id).Expect(_tables.GetIapStoreByID(id)?.Type == type, "type", $"a product of type \"{type}\" is needed here");
        foreach (var row in _tables.GetIapStore().entries)
        {
            var at = At("iap_store", row.Id);
            at.Picture("icon_res", row.IconRes);
            for (var i = 0; i < row.DropCount; i++)
                if (row.GetDropByIndex(i) > 0)
                    at.ShownDrop($"drop_{i + 1}", row.GetDropByIndex(i));
        }
    }
}
