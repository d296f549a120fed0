namespace Orvane;

// Levels, targets, the kinds on the board and the rules between them.
public sealed partial class ContentCheck
{
    private const string Atlas = "Match3/Texture/elements/";

    private static readonly string[] _reactions =
    [
        "", "ignore", "hold", "genBomb", "genLineH", "genLineV", "genColorErase", "genSquareErase", "genBombWithoutScore", "genJam", "genSpreadSand", "genHoney", "turnSpecial",
        "squareLineH", "squareLineV", "squareBomb", "magicTurnLineErase", "magicTurnBombErase", "magicTurnSquareErase", "ropeWithoutColor",
    ];

    private static readonly ZElementGroup[] _withoutReaction =
    [
        ZElementGroup.NULL, ZElementGroup.TREASURE_ICE, ZElementGroup.JAM, ZElementGroup.COLLECTION, ZElementGroup.ICEBERG, ZElementGroup.FLAP, ZElementGroup.ROPE_BODY,
        ZElementGroup.CONVEYER, ZElementGroup.MOUSE,
    ];

    private static readonly string[] _swaps =
    [
        "", "Default", "LineH", "LineV", "Bomb", "SquareBase", "EraseColor", "LineCross", "LineBomb", "LineColor", "SuperBomb", "BombColor", "FullScreen", "SquareLineH", "SquareLineV",
        "SquareBomb", "SquareColor", "SuperSquare",
    ];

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

        var element = _tables.GetM3Element();
        foreach (var row in element.entries)
        {
            if (!string.IsNullOrEmpty(row.Prefab)) Template("m3_element", row.Id, "prefab", "Match3/Prefabs/Element/" + row.Prefab);
            if (!string.IsNullOrEmpty(row.Resource)) Picture("m3_element", row.Id, "resource", Atlas + row.Resource);
            if (!string.IsNullOrEmpty(row.GroundLayer)) Template("m3_element", row.Id, "ground_layer", "Match3/Prefabs/Layer/" + row.GroundLayer);
            Expect(row.Width > 0 && row.Height > 0, "m3_element", row.Id, "width", "covers at least one cell");
            Expect(row.Level is >= 1 and <= 5, "m3_element", row.Id, "level", "must be 1 to 5");
            if (row.Width * row.Height > 1)
                Expect(row is { CanSwap: 0, CanDrop: 0, CanShuffle: 0 }, "m3_element", row.Id, "can_swap", "larger pieces never move");
            if (row.CanSwap == 1 && row.Layer == ZElementLayer.OBJECT)
                Expect(_tables.GetM3SwapByID(row.Group.ToString().ToLowerInvariant()) is not null, "m3_element", row.Id, "can_swap", $"m3_swap has no row for {row.Group}");
            if (row.Layer == ZElementLayer.SAND)
                Expect(row is { Frozen: 0, HideObject: 0 }, "m3_element", row.Id, "frozen", "the ground neither freezes nor hides its piece");
        }

        var groups = Enum.GetValues<ZElementGroup>().Where(group => group != ZElementGroup.COUNT).ToDictionary(group => group.ToString().ToLowerInvariant());
        var messages = Enum.GetValues<ZTableM3Msg._ID>().Where(id => id is > ZTableM3Msg._ID.ID_ID and < ZTableM3Msg._ID.MAX_RECORD).ToArray();
        ExpectRows(_tables.GetM3Msg(), "m3_msg", ["_notify_other_level", "_notify_neighbor", .. groups.Keys]);
        foreach (var row in _tables.GetM3Msg().entries)
            foreach (var message in messages)
            {
                var cell = row.strCol[(int)message];
                var sound = groups.TryGetValue(row.Id, out var group)
                    ? _reactions.Contains(cell) || (cell == "default" && !_withoutReaction.Contains(group))
                    : cell is "" or "true";
                Expect(sound, "m3_msg", row.Id, message.ToString()[3..].ToLowerInvariant(), $"there is no reaction \"{cell}\"");
            }

        foreach (var row in _tables.GetM3Swap().entries)
            foreach (var other in _tables.GetM3Swap().entries)
            {
                var action = row.GetValue(other.Id);
                Expect(_swaps.Contains(action), "m3_swap", row.Id, other.Id, $"there is no swap \"{action}\"");
                Expect(action == other.GetValue(row.Id), "m3_swap", row.Id, other.Id, "is another one the other way round");
            }

        foreach (var row in _tables.GetM3Power().entries)
            Expect(row.Power >= 0, "m3_power", row.Id, "power", "must not be below 0");
    }
}
