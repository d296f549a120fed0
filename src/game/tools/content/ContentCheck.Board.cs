namespace Orvane;

// Levels, targets, the kinds on the board and the rules between them.
public sealed partial class ContentCheck
{
    private const string Atlas = "Match3/Texture/elements/";

    private void CheckLevels()
    {
        var number = 0;
        foreach (var row in _tables.GetLevel().entries)
        {
            Expect(row.Id == ++number, "level", row.Id, "id", "levels run from 1 without a gap");
            NeedFile("levels", "level", row.Id, "level_file", "Levels/" + row.LevelFile, ".json");
            if (_tables.GetBooster().entries.Any(booster => booster.UnlockLevel == row.Id))
                NeedFile("levels", "level", row.Id, "level_file", $"Levels/{row.LevelFile}_booster", ".json");
            if (row.FirstDrop > 0) Drop("level", row.Id, "first_drop", row.FirstDrop);
            if (row.Drop > 0) Drop("level", row.Id, "drop", row.Drop);

            var coins = false;
            for (var i = 0; i < row.TargetCount; i++)
            {
                var name = row.GetTargetByIndex(i);
                if (CommonUtils.IsConfigStringNull(name))
                    continue;
                Expect(Enum.GetNames<ZLvTarget>().Contains(name), "level", row.Id, $"target_{i + 1}", $"there is no target \"{name}\"");
                coins |= name == nameof(ZLvTarget.COIN);
            }
            Expect(coins == (row.Id >= 30 && row.Id % 10 == 0), "level", row.Id, "target_1", "every tenth level from 30 on is for coins, and no other");
            Expect(coins || row.Coin > 0, "level", row.Id, "coin", "a win gives coins");
        }
    }

    private void CheckBoard()
    {
        ExpectRows(_tables.GetM3Goal(), "m3_goal", Enum.GetValues<ZLvTarget>().Where(target => target is not (ZLvTarget.NULL or ZLvTarget.COUNT)));
        foreach (var row in _tables.GetM3Goal().entries)
        {
            Text("m3_goal", row.Id, "title", row.Title);
            Picture("m3_goal", row.Id, "resource", Atlas + row.Resource);
            Expect(row.InitScore > 1, "m3_goal", row.Id, "init_score", "must be above 1, which is the point of a colour skill");
        }

        foreach (var row in _tables.GetM3Element().entries)
        {
            if (!string.IsNullOrEmpty(row.Prefab)) Template("m3_element", row.Id, "prefab", "Match3/Prefabs/Element/" + row.Prefab);
            if (!string.IsNullOrEmpty(row.Resource)) Picture("m3_element", row.Id, "resource", Atlas + row.Resource);
            if (!string.IsNullOrEmpty(row.GroundLayer)) Template("m3_element", row.Id, "ground_layer", "Match3/Prefabs/Layer/" + row.GroundLayer);
        }

        // A name that the rules don't know does nothing when its moment comes.
        var groups = Enum.GetValues<ZElementGroup>().Where(group => group != ZElementGroup.COUNT).ToDictionary(ZEraseDefine.GetGroupString);
        ExpectRows(_tables.GetM3Msg(), "m3_msg", ["_notify_other_level", "_notify_neighbor", .. groups.Keys]);
        foreach (var row in _tables.GetM3Msg().entries.Where(row => groups.ContainsKey(row.Id)))
            for (var message = ZTableM3Msg._ID.ID_ID + 1; message < ZTableM3Msg._ID.MAX_RECORD; message++)
            {
                var cell = row.strCol[(int)message];
                Expect(cell == "" || ZMsgUtil.FindAction(groups[row.Id], cell) is not null, "m3_msg", row.Id, message.ToString()[3..].ToLowerInvariant(), $"there is no reaction \"{cell}\"");
            }
        foreach (var row in _tables.GetM3Swap().entries)
            for (var partner = ZTableM3Swap._ID.ID_ID + 1; partner < ZTableM3Swap._ID.MAX_RECORD; partner++)
            {
                var cell = row.strCol[(int)partner];
                Expect(cell == "" || ZSwapOverUtil.HasAction(cell), "m3_swap", row.Id, partner.ToString()[3..].ToLowerInvariant(), $"there is no swap \"{cell}\"");
            }
    }
}
