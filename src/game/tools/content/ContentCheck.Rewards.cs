/*
 * Tests the items and the tables that hand them out: drop groups, drops, chests, task rewards,
 * daily bonuses and mushroom steps. CheckRewards takes the chain from giver to drop, from drop to
 * group and from group to item one link at a time, each at its own table. A broken group is
 * therefore reported at the drop that names it and not again at every giver. The pieces in
 * _continueBoosters also serve CheckShops, which lets nothing else be sold with a continue.
 */
namespace Orvane;

// Items, and everything that gives them.
public sealed partial class ContentCheck
{
    /// <summary>Pieces that come with a bought continue; the bag never holds them.</summary>
    private static readonly string[] _continueBoosters = ["line_h", "line_v", "line_r", "bomb", "color_erase", "square_erase"];

    private void CheckItems()
    {
        // ExpectRows only looks for what is missing, so rows with other ids are free to be there.
        ExpectRows(_tables.GetItem(), "item",
            [1, 2, 3, 4, 11, 12, 13, 14, 15, 16, 17, 18, 48, 101, 102, 103, 105, 106, 111, 112, RandomFragment, 1151]);
        foreach (var item in _tables.GetItem().entries)
        {
            var at = At("item", item.Id);
            at.Text("title", item.Title);
            at.Text("desc", item.Desc);
            at.Picture("icon", item.Icon);
            at.Template("prefab", item.Prefab);
            at.Expect(item.Quality is >= 1 and <= 4, "quality", "must be 1 to 4");
            for (var i = 0; i < item.ObtainCount; i++)
            {
                var feature = item.GetObtainByIndex(i);
                var known = CommonUtils.IsConfigStringNull(feature) || _tables.GetNewFeatureByID(feature) is not null;
                at.Expect(known, $"obtain_{i + 1}", $"there is no feature \"{feature}\"");
            }
            // Operation 2 is selling; an item without it needs no price.
            for (var i = 0; i < item.OperationCount; i++)
                at.Expect(item.GetOperationByIndex(i) != 2 || item.SellPrice > 0, "sell_price", "it can be sold, so it has a price");

            var param = item.TypeParam;
            // What type_param must hold depends on the type: the id of an item chest, the name of
            // a ZLvTarget, or a booster or continue piece. For other types it isn't tested.
            if (item.Type == ZUserData.ItemType.CHEST)
                at.Expect(int.TryParse(param, out var chest) && _tables.GetItemChestByID(chest) is not null,
                    "type_param", $"there is no item chest \"{param}\"");
            else if (item.Type == ZUserData.ItemType.FRAGMENT)
                at.Name<ZLvTarget>("type_param", param);
            else if (item.Type == ZUserData.ItemType.BOOSTER)
                at.Expect(_tables.GetBoosterByID(param) is not null || _continueBoosters.Contains(param),
                    "type_param", $"there is no booster \"{param}\"");
        }

        // Costs, drops and combining take "the" fragment of a target and a quality.
        foreach (var goal in _tables.GetM3Goal().entries.Where(goal => goal.CanImprove > 0))
            for (var quality = 1; quality <= 3; quality++)
            {
                // None is as wrong as two. The fault carries the id of the goal, since a missing
                // fragment has no row of its own.
                var count = _tables.GetItem().entries.Count(item => item.TypeParam == goal.Id.ToString() && item.Quality == quality);
                At("item", goal.Id).Expect(count == 1, "type_param", $"{count} fragments of quality {quality}, there must be one");
            }
    }

    private void CheckRewards()
    {
        foreach (var group in _tables.GetDropGroup().entries)
        {
            var at = At("drop_group", group.Id);
            // Equal bounds are fine, such as 2 to 2, but 3 to 2 is not. A min below 0 is reported
            // under max as well.
            at.Expect(group.Min >= 0 && group.Min <= group.Max, "max", "must not be below min");
            // A group either names its item, which must then have the type of the group, or leaves
            // the choice open by type and quality, and then at least one item must fit.
            if (group.ItemId > 0)
                at.Item("item_id", group.ItemId, group.ItemType);
            else
                at.Expect(_tables.GetItem().entries.Any(item => item.Type == group.ItemType && item.Quality == group.Quality),
                    "quality", "no item has this type and quality");
        }
        foreach (var drop in _tables.GetDrop().entries)
        {
            var at = At("drop", drop.Id);
            // Columns are numbered from 1 and the getters from 0, so index 0 is fixed_drop_1.
            for (var i = 0; i < drop.FixedDropCount; i++)
                Group($"fixed_drop_{i + 1}", drop.GetFixedDropByIndex(i));
            for (var i = 0; i < drop.RateDropCount; i++)
                Group($"rate_drop_{i + 1}", drop.GetRateDropByIndex(i));
            for (var i = 0; i < drop.SelectDropCount; i++)
                Group($"select_drop_{i + 1}", drop.GetSelectDropByIndex(i));

            // An id of 0 or below is an empty slot.
            void Group(string column, int id) =>
                at.Expect(id <= 0 || _tables.GetDropGroupByID(id) is not null, column, $"there is no drop group {id}");
        }
        ExpectRows(_tables.GetDrop(), "drop", [7001]); // the test of the debug panel

        foreach (var row in _tables.GetPassLevelDrop().entries)
            At("pass_level_drop", row.Id).Drop("drop", row.Drop);
        // The drop id is followed only for chests of type 0.
        foreach (var row in _tables.GetItemChest().entries.Where(row => row.Type == 0))
            At("item_chest", row.Id).Drop("drop_id", row.DropId);
        ExpectRows(_tables.GetOrvaneTreasureChest(), "orvane_treasure_chest", [1, 2, 3, 4]);
        foreach (var row in _tables.GetOrvaneTreasureChest().entries)
            At("orvane_treasure_chest", row.Id).Drop("drop", row.Drop);

        ExpectRows(_tables.GetTaskActivity(), "task_activity", Enumerable.Range(1, 6));
        foreach (var row in _tables.GetTaskActivity().entries)
        {
            var at = At("task_activity", row.Id);
            at.ShownDrop("drop_id", row.DropId);
            // The comparison with 3 binds first, then both truths must agree: row 4 with "weekly"
            // passes, row 2 with "weekly" fails, and so does row 5 without it.
            at.Expect(row.ActivityType == "weekly" == row.Id > 3, "activity_type", "1 to 3 are daily, the others \"weekly\"");
        }

        ExpectRows(_tables.GetDailyBonus(), "daily_bonus", Enumerable.Range(1, 28));
        foreach (var row in _tables.GetDailyBonus().entries)
            At("daily_bonus", row.Id).Item("item_id", row.ItemId);

        var reached = 0;
        foreach (var row in _tables.GetLevelChest().entries)
        {
            var at = At("level_chest", row.Id);
            // Levels must rise strictly, beginning above 0: with 10, 20, 20 the third row fails.
            // As reached is set even after a fault, each row is measured against its neighbour: in
            // 10, 5, 8 only the 5 is reported.
            at.Expect(row.NeedLevel > reached, "need_level", "rows stand in the order of their levels");
            reached = row.NeedLevel;
            for (var i = 0; i < row.ItemCount; i++)
            {
                at.Item($"item_{i + 1}", row.GetItemByIndex(i));
                at.Expect(row.GetItemByIndex(i) != RandomFragment, $"item_{i + 1}", "only a drop can turn this into a real fragment");
                // Unlike in drops, no slot may stay empty here. A missing weight is reported under
                // the count column too.
                at.Expect(row.GetCounByIndex(i) > 0 && row.GetWeightByIndex(i) > 0, $"coun_{i + 1}", "every slot has a count and a weight");
            }
        }

        var step = 0;
        foreach (var row in _tables.GetMushroom().entries)
        {
            var at = At("mushroom", row.Id);
            // The counter moves on whatever the row says, so with ids 1, 2, 4, 5 both 4 and 5 are
            // reported, not only the gap.
            at.Expect(row.Id == ++step, "id", "ids run from 1 without a gap");
            at.ShownDrop("drop", row.Drop);
            at.Picture("chest_index", $"UI/Mushroom/body-{row.ChestIndex}");
        }
    }
}
