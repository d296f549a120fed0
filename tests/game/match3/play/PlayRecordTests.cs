/*
 * Tests the counters of ZEraseRuntimeData and the drop changes of ZEraseMapExtraData without a
 * board on the screen. Level builds a game of two pages: a small first one with 3 moves, and a
 * main one with the limit and targets that a test asks for. Tests about the main page therefore
 * call NextPage first.
 */
namespace Orvane.Game.Tests;

/// <summary>The counters of a played level: limits, bonus steps, pages and target scores.</summary>
public class PlayRecordTests
{
    private static ZEraseRuntimeData Level(int limit, string targets = "NORMAL_A 30", ZEraseMapExtraData? extra = null, ZGameMode mode = ZGameMode.MASTER)
    {
        GameTables.Load();
        var page = Boards.Page("a b c", targets: targets, limit: limit);
        return new(GameTables.Level, [Boards.Page("a b", limit: 3), page], null, extra, mode, isEditor: true);
    }

    /// <summary>
    /// The time left divided by 3 is rounded to the nearest whole, and halves go to the even one:
    /// 7.5 / 3 = 2.5 gives 2, 10.5 / 3 = 3.5 gives 4.
    /// </summary>
    [Theory]
    [InlineData(7.4f, 2)]
    [InlineData(7.5f, 2)]
    [InlineData(7.6f, 3)]
    [InlineData(10.5f, 4)]
    [InlineData(12.5f, 4)]
    public void Three_seconds_are_one_step_of_the_bonus_time(float left, int steps)
    {
        var runtime = Level(60, "COIN 10");
        runtime.NextPage();
        runtime.DecreaseTime(60 - left);
        Assert.Equal(steps, runtime.GetBonusStep());
    }

    [Fact]
    public void The_last_page_alone_carries_the_extra_moves_and_moves_are_counted_over_all()
    {
        var extra = new ZEraseMapExtraData(new(), 20);
        // 20 - 30 would be -10, yet the main page still starts with 1 move; the 3 of the first
        // page are untouched.
        extra.AdjustMove(-30);
        var runtime = Level(20, extra: extra);
        Assert.Equal((3, false), (runtime.moveLeft, runtime.isInMainPage));
        runtime.DoMove();
        Assert.True(runtime.NextPage());
        Assert.Equal((1, 1), (runtime.moveLeft, runtime.moveUsed));
        Assert.False(runtime.NextPage());
        // One move is left for two calls: moveLeft stops at 0, while moveUsed counts both and goes
        // from 1 to 3.
        runtime.DoMove();
        runtime.DoMove();
        Assert.Equal((0, 3, true), (runtime.moveLeft, runtime.moveUsed, runtime.IsLimitReached()));
    }

    [Fact]
    public void The_panel_never_takes_the_last_move_and_skipping_tells_nobody()
    {
        var runtime = Level(5);
        runtime.NextPage();
        var told = 0;
        runtime.MoveChangeEvent += () => told++;
        // The 100 is cut to the 4 moves above the last one, and the event comes once, not per
        // move.
        runtime.CostMoveOrTime(100);
        Assert.Equal((1, 4, 1), (runtime.moveLeft, runtime.moveUsed, told));
        runtime.isSkip = true;
        runtime.DoBonusOnce();
        Assert.Equal((0, 1), (runtime.moveLeft, told));
    }

    [Fact]
    public void Tutorial_cells_are_handed_out_once_and_only_to_the_generator_they_are_for()
    {
        var runtime = Level(5);
        runtime.mapData.introCellKey = "giftbox";
        runtime.mapData.introCells.Add(new(1, 0));
        Assert.Null(runtime.GetAndFinishIntroCell("collection_gen"));
        Assert.Equal([new(1, 0)], runtime.GetAndFinishIntroCell("giftbox")!);
        Assert.Null(runtime.GetAndFinishIntroCell("giftbox"));
    }

    [Fact]
    public void A_coin_level_counts_its_coins_and_is_never_won_by_score()
    {
        // This is the goal of the first page, where a high score is enough. After NextPage the
        // same score doesn't finish the coin target.
        var goal = Level(60, "COIN 10").goal;
        goal.levelScore = int.MaxValue;
        Assert.True(goal.IsTargetFinished());

        var runtime = Level(60, "COIN 10");
        runtime.NextPage();
        runtime.goal.levelScore = int.MaxValue;
        runtime.goal.CollectCoin(ZLvTarget.COIN);
        runtime.goal.CollectCoin(ZLvTarget.NORMAL_A);
        Assert.Equal((false, 1), (runtime.goal.IsTargetFinished(), (int)runtime.goal.targets[0].current));
    }

    // Four colours: one is lowered; five: two; those that the level asks for never.
    [Theory]
    [InlineData("a b c d", "BALLOON 5", 0.7f, "17.5 27.5 27.5 27.5")]
    [InlineData("a b c d e", "BALLOON 5", 0.4f, "8 8 28 28 28")]
    [InlineData("a b c d e", "NORMAL_A 5, NORMAL_C 5", 0.4f, "28 8 28 8 28")]
    [InlineData("a b c", "BALLOON 5", 0.4f, "")]
    public void After_failures_some_colours_drop_less_often(string drops, string targets, float rate, string percents)
    {
        GameTables.Load();
        var page = Boards.Page("a b *", drops, targets);
        // Equal weights make the shares easy to follow: four colours have 25 percent each, one
        // falls to 25 x 0.7 = 17.5, and the lost 7.5 is split among the other three, 27.5 each.
        // With five, two fall from 20 to 8 and the rest rise to 28.
        foreach (var entry in page.creators[0].elements)
            entry.v = 10;
        var extra = new ZEraseMapExtraData(page, 20);
        extra.OpenProtect(rate);
        extra.OpenProtect(0.1f); // once is enough
        var weights = extra.defaultDropWeightModify2.TryGetValue(0, out var map) ? map.Values.Select(v => MathF.Round(v, 3)) : [];
        Assert.Equal(percents, string.Join(' ', weights));
    }
}
