namespace Orvane;

// Items, and everything that gives them.
public sealed partial class ContentCheck
{
    private void CheckItems()
    {
        ExpectRows(_tables.GetItem(), "item", [1, 2, 3, 4, 11, 12, 13, 14, 15, 16, 17, 18, 48, 101, 102, 103, 105, 106, 111, 112, 113, 1151]);
        foreach (var item in _tables.GetItem().entries)
        {
            Text("item", item.Id, "title", item.Title);
            Text("item", item.Id, "desc", item.Desc);
            Picture("item", item.Id, "icon", item.Icon);
            Template("item", item.Id, "prefab", item.Prefab);
            Expect(item.Quality is >= 1 and <= 4, "item", item.Id, "quality", "must be 1 to 4");
            for (var i = 0; i < item.ObtainCount; i++)
                if (!CommonUtils.IsConfigStringNull(item.GetObtainByIndex(i)))
                    Expect(_tables.GetNewFeatureByID(item.GetObtainByIndex(i)) is not null, "item", item.Id, $"obtain_{i + 1}", $"there is no feature \"{item.GetObtainByIndex(i)}\"");
            for (var i = 0; i < item.OperationCount; i++)
                if (item.GetOperationByIndex(i) == 2)
                    Expect(item.SellPrice > 0, "item", item.Id, "sell_price", "it can be sold, so it has a price");
            switch (item.Type)
            {
                case ZUserData.ItemType.CHEST:
                    Expect(int.TryParse(item.TypeParam, out var chest) && _tables.GetItemChestByID(chest) is not null, "item", item.Id, "type_param", $"there is no item chest \"{item.TypeParam}\"");
                    break;
                case ZUserData.ItemType.FRAGMENT:
                    Expect(Enum.GetNames<ZLvTarget>().Contains(item.TypeParam), "item", item.Id, "type_param", $"there is no target \"{item.TypeParam}\"");
                    break;
                case ZUserData.ItemType.BOOSTER:
                    Expect(_tables.GetBoosterByID(item.TypeParam) is not null || _continueBoosters.Contains(item.TypeParam), "item", item.Id, "type_param", $"there is no booster \"{item.TypeParam}\"");
                    break;
            }
        }
        // Costs, drops and combining take the fragment of a target and a quality: there is exactly one.
        foreach (var goal in _tables.GetM3Goal().entries.Where(goal => goal.CanImprove > 0))
            for (var quality = 1; quality <= 3; quality++)
            {
                var count = _tables.GetItem().entries.Count(item => item.Type == ZUserData.ItemType.FRAGMENT && item.TypeParam == goal.Id.ToString() && item.Quality == quality);
                Expect(count == 1, "item", goal.Id, "type_param", $"{count} fragments of quality {quality}, there must be one");
            }
    }

    private const int RandomFragment = 113;

    /// <summary>Pieces that come with a bought continue; the bag never holds them.</summary>
    private static readonly string[] _continueBoosters = ["line_h", "line_v", "line_r", "bomb", "color_erase", "square_erase"];

    private void CheckRewards()
    {
        foreach (var group in _tables.GetDropGroup().entries)
        {
            Expect(group.Min >= 0 && group.Min <= group.Max, "drop_group", group.Id, "max", "must not be below min");
            if (group.ItemId > 0)
                Item("drop_group", group.Id, "item_id", group.ItemId, group.ItemType);
            else
                Expect(_tables.GetItem().entries.Any(item => item.Type == group.ItemType && item.Quality == group.Quality), "drop_group", group.Id, "quality", "no item has this type and quality");
        }
        foreach (var drop in _tables.GetDrop().entries)
        {
            for (var i = 0; i < drop.FixedDropCount; i++) Group($"fixed_drop_{i + 1}", drop.GetFixedDropByIndex(i));
            for (var i = 0; i < drop.RateDropCount; i++) Group($"rate_drop_{i + 1}", drop.GetRateDropByIndex(i));
            for (var i = 0; i < drop.SelectDropCount; i++) Group($"select_drop_{i + 1}", drop.GetSelectDropByIndex(i));

            void Group(string column, int id) =>
                Expect(id <= 0 || _tables.GetDropGroupByID(id) is not null, "drop", drop.Id, column, $"there is no drop group {id}");
        }
        Drop("drop", "the test of the debug panel", "id", 7001);

        foreach (var row in _tables.GetPassLevelDrop().entries)
            Drop("pass_level_drop", row.Id, "drop", row.Drop);
        foreach (var row in _tables.GetItemChest().entries.Where(row => row.Type == 0))
            Drop("item_chest", row.Id, "drop_id", row.DropId);
        ExpectRows(_tables.GetOrvaneTreasureChest(), "orvane_treasure_chest", [1, 2, 3, 4]);
        foreach (var row in _tables.GetOrvaneTreasureChest().entries)
            Drop("orvane_treasure_chest", row.Id, "drop", row.Drop);

        ExpectRows(_tables.GetTaskActivity(), "task_activity", Enumerable.Range(1, 6));
        foreach (var row in _tables.GetTaskActivity().entries)
        {
            ShownDrop("task_activity", row.Id, "drop_id", row.DropId);
            Expect(row.ActivityType == "weekly" == row.Id > 3, "task_activity", row.Id, "activity_type", "1 to 3 are daily, the others \"weekly\"");
        }

        ExpectRows(_tables.GetDailyBonus(), "daily_bonus", Enumerable.Range(1, 28));
        foreach (var row in _tables.GetDailyBonus().entries)
            Item("daily_bonus", row.Id, "item_id", row.ItemId);

        var need = 0;
        foreach (var row in _tables.GetLevelChest().entries)
        {
            Expect(row.NeedLevel > need, "level_chest", row.Id, "need_level", "rows stand in the order of their levels");
            need = row.NeedLevel;
            for (var i = 0; i < row.ItemCount; i++)
            {
                Item("level_chest", row.Id, $"item_{i + 1}", row.GetItemByIndex(i));
                Expect(row.GetItemByIndex(i) != RandomFragment, "level_chest", row.Id, $"item_{i + 1}", "the random fragment can't be granted by itself");
                Expect(row.GetCounByIndex(i) > 0 && row.GetWeightByIndex(i) > 0, "level_chest", row.Id, $"coun_{i + 1}", "every slot has a count and a weight");
            }
        }

        var step = 0;
        foreach (var row in _tables.GetMushroom().entries)
        {
            Expect(row.Id == ++step, "mushroom", row.Id, "id", "ids run from 1 without a gap");
            ShownDrop("mushroom", row.Id, "drop", row.Drop);
        }
    }

    private ZTableDrop.Entry? Drop(string table, object row, string column, int id)
    {
        var drop = _tables.GetDropByID(id);
        Expect(drop is not null, table, row, column, $"there is no drop {id}");
        return drop;
    }

    // These are rolled once to be shown and once more to be given: both must come out alike.
    private void ShownDrop(string table, object row, string column, int id)
    {
        if (Drop(table, row, column, id) is not { } drop)
            return;
        var certain = true;
        for (var i = 0; i < drop.RateDropCount; i++)
            certain &= drop.GetRateDropByIndex(i) <= 0;
        for (var i = 0; i < drop.SelectDropCount; i++)
            certain &= drop.GetSelectDropByIndex(i) <= 0;
        for (var i = 0; i < drop.FixedDropCount; i++)
            if (_tables.GetDropGroupByID(drop.GetFixedDropByIndex(i)) is { } group)
                certain &= group.ItemId is > 0 and not RandomFragment && group.Min == group.Max;
        Expect(certain, table, row, column, $"drop {id} is shown before it is given, so nothing in it may be left to chance");
    }
}
