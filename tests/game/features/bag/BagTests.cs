/*
 * Tests the logic behind the bag without its dialogs: a message is sent to a PlayerRun and the
 * items, coins and progress are compared afterwards. Messages are handled within Send, so results
 * can be read on the next line. The drop tests call ZDropHelper directly and repeat their random
 * draws, checking limits instead of exact results. Held turns the items into a short string, which
 * lets a table row describe the whole outcome.
 */
namespace Orvane.Game.Tests;

/// <summary>What the bag's dialogs ask for, and what drops give.</summary>
public class BagTests
{
    [Fact]
    public void The_bag_lists_the_best_of_each_type_first()
    {
        using var run = new PlayerRun();
        // Given out of order on purpose, so the order expected below has to come from the sorting.
        foreach (var item in new[] { PlayerRun.Pebble, PlayerRun.Chest, 101, PlayerRun.GreySand, PlayerRun.GreyBalloon, PlayerRun.PurpleBalloon, 111, 14 })
            run.Give(item, 10);
        // A booster with a count of 0 must not get a cell; 14 stays the one booster in the lists
        // below.
        run.User.m3UserData.AddBoosterCount("pre_double_bomb", 0);

        // Within one target the better fragment leads, so 203 comes before 201. Item 111 shows up
        // here but under none of the three kinds below.
        Assert.Equal([14, 203, 201, 211, 101, 111, 301, 401], List(ZMainBagDialog.ItemKind.All));
        Assert.Equal([203, 201, 211], List(ZMainBagDialog.ItemKind.Fragment));
        Assert.Equal([14], List(ZMainBagDialog.ItemKind.Booster));
        Assert.Equal([101, 301, 401], List(ZMainBagDialog.ItemKind.Other));
        Assert.True(ZMenuButtonManager.Instance.GetState(ZMenuButtonManager.MenuButtonId.Bag).notify);

        // Returns the item ids in the order of the list, and checks on the way that each index
        // matches its place and that the red point sits on 201, 211 and 401 alone.
        int[] List(ZMainBagDialog.ItemKind kind)
        {
            List<ZBagItemData> cells = [];
            run.Send(ShowBagItemList.Create(kind, list => cells = list));
            Assert.Equal(Enumerable.Range(0, cells.Count), cells.Select(cell => cell.index));
            Assert.All(cells, cell => Assert.Equal(cell.itemId is 201 or 211 or 401, cell.needRedPoint));
            return [.. cells.Select(cell => cell.itemId)];
        }
    }

    /// <summary>
    /// The fourth value is an amount for combining and decomposing, the wanted fragment for
    /// choosing, and unused for a chest. Combining takes ten of 201 for one 202, so 25 held and 2
    /// asked leaves 5 and gives 2, while 3 would need 30 and changes nothing. A 202 comes apart
    /// into five of 106, a 201 into one.
    /// </summary>
    [Theory]
    [InlineData("combine", 201, 25, 2, "201:5 202:2")]
    [InlineData("combine", 201, 25, 3, "201:25")]
    [InlineData("combine", 201, 25, -1, "201:25")]
    [InlineData("combine", 203, 25, 1, "203:25")]
    [InlineData("decompose", 202, 4, 4, "106:20")]
    [InlineData("decompose", 201, 4, 3, "106:3 201:1")]
    [InlineData("decompose", 201, 4, 5, "201:4")]
    [InlineData("decompose", 201, 4, -2, "201:4")]
    [InlineData("chest", 301, 1, 0, "fragments")]
    [InlineData("chest", 101, 1, 0, "101:1")]
    [InlineData("choose", 301, 1, 203, "203:1")]
    [InlineData("choose", 301, 1, 1, "301:1")]
    [InlineData("choose", 301, 0, 203, "")]
    public void Items_turn_into_others_and_nothing_gets_lost(string what, int itemId, int held, int count, string expected)
    {
        using var run = new PlayerRun();
        // With one known target the random chest has a single possible outcome.
        run.User.m3UserData.UnlockTarget("BALLOON");
        run.Give(itemId, held);
        run.Send(what switch
        {
            "combine" => CombineFragment.Create(itemId, count),
            "decompose" => DecomposeFragment.Create(itemId, count),
            "chest" => OpenItemChest.Create(itemId),
            _ => OpenSelectFragmentChest.Create(itemId, count),
        });
        // The chest gives three grey fragments of the one target the player knows.
        Assert.Equal(expected == "fragments" ? "201:3" : expected, Held(run));
        // None of these operations may touch the coins and gems a new player starts with.
        Assert.Equal((1000, 50), (run.User.GetCoins(), run.User.GetGems()));
    }

    [Fact]
    public void A_tool_is_only_spent_when_it_works()
    {
        using var run = new PlayerRun();
        run.Add<ZSkillLogic>();
        var progress = run.User.m3UserData;
        progress.UnlockTarget("SAND");
        run.Give(101, 1);
        run.Give(102, 1);
        // SAND is still at its first level and has no skill, so neither tool has anything to take
        // back, and 106 is no tool at all. All three calls must leave the items alone.
        Use(101);
        Use(102);
        Use(106);
        Assert.Equal("101:1 102:1", Held(run));

        // Raises SAND by three, from level 1 to 4; the scroll then takes one away, which gives the
        // 3 expected below.
        progress.ChangeTargetLevel("SAND", 3);
        run.User.skillData.UnlockSkillSuccess("SAND", "Coin");
        Use(101);
        Use(102);
        Assert.Equal("", Held(run));
        Assert.Equal(3, progress.GetTargetLevel("SAND"));
        Assert.False(run.User.skillData.IsTargetHasSkill("SAND"));

        // The level is read anew at each call, so the message carries the state at that moment.
        void Use(int itemId) =>
            run.Send(UseItemToTarget.Create(itemId, new ImproveTargetData { target = ZLvTarget.SAND, level = progress.GetTargetLevel("SAND") }));
    }

    [Theory]
    [InlineData(1, "201 211:3")] // so many of grey fragments, each drawn alone
    [InlineData(2, "1:100")] // always the rate of 1, never that of 0
    [InlineData(3, "2:2-4")] // a weight of 0 never wins
    [InlineData(4, "")] // no weight at all gives nothing
    [InlineData(5, "201 211:3")] // the random grey fragment; a greatest count below the least counts as the least
    [InlineData(0, "")] // a level without a drop
    [InlineData(99, "")]
    public void A_drop_gives_what_its_row_says(int dropId, string expected)
    {
        using var run = new PlayerRun();
        // An expectation holds the allowed ids, a colon and the total amount or its range: "2:2-4"
        // means item 2, between two and four of it. An empty one allows no ids and a total of 0.
        var ids = expected.Split(':')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToHashSet();
        var range = expected.Length == 0 ? [0, 0] : expected.Split(':')[1].Split('-').Select(int.Parse).ToArray();
        // The draws are random, so each row is tried 200 times to give a rare wrong result a
        // chance to appear.
        for (var i = 0; i < 200; i++)
        {
            var items = ZDropHelper.GetDropItems(dropId, false, 0, null);
            Assert.Subset(ids, items.Keys.ToHashSet());
            Assert.InRange(items.Values.Sum(), range[0], range[^1]);
        }
        // A drop id missing from the table is reported as an error, while 0 is a valid way to say
        // that there is no drop.
        Assert.Equal(dropId == 99, run.Game.Errors.Count > 0);
    }

    [Fact]
    public void Drops_keep_to_the_targets_asked_for_and_to_seven_kinds()
    {
        using var run = new PlayerRun();
        for (var i = 0; i < 50; i++)
            Assert.Equal([PlayerRun.GreySand], ZDropHelper.GetDropItems(1, false, 0, [ZLvTarget.SAND]).Keys);
        // When no fragment fits the targets asked for, nothing is given instead of a fragment for
        // another target.
        Assert.Empty(ZDropHelper.GetDropItems(1, false, 0, [ZLvTarget.JAM]));
        // With the second argument true, row 5 answers with the fixed item 113 where the draws
        // above get 201 or 211.
        Assert.Equal([113], ZDropHelper.GetDropItems(5, true, 0, null).Keys);

        // Two grey fragments, five other things and a blue fragment: one of the grey ones makes way.
        var many = ZDropHelper.GetDropItems(7, true, 0, null);
        // The row has eight kinds, 2 + 5 + 1, and one has to go. It must not be the blue fragment,
        // the better one.
        Assert.Equal(7, many.Count);
        Assert.Contains(PlayerRun.BlueBalloon, many.Keys);
        Assert.Equal([4, 5], new[] { ZDropHelper.GetPreViewDrop([5]), ZDropHelper.GetPreViewDrop([6]) }.Select(groups => groups[0].Id));
    }

    /// <summary>
    /// Sorted by id, so the text does not depend on the order of giving. An item that is used up
    /// has to leave the dictionary, or "301:0" would turn up here.
    /// </summary>
    private static string Held(PlayerRun run) =>
        string.Join(' ', run.User.otherItemData.itemDic.OrderBy(item => item.Key).Select(item => $"{item.Key}:{item.Value}"));
}
