/*
 * Tests the level part of a player's record, mostly by calling it directly and reading it back.
 * Two other classes are tested through it: ZEraseRuntimeData, whose moves add a failure to the
 * record, and ZTargetHelper, which works out a level's score and prefers one remembered in the
 * record as long as the targets are the same. Each test case has a PlayerRun of its own, which
 * starts at level 1.
 */
namespace Orvane.Game.Tests;

/// <summary>What the player's record knows of levels: boosters, stars, failures and what a level asked for.</summary>
public class LevelProgressTests : IDisposable
{
    private const string Booster = "in_one_erase";

    private readonly PlayerRun _run = new();
    /// <summary>
    /// Looked up at each use, so it also fits after the user has loaded a record.
    /// </summary>
    private ZM3UserData Progress => _run.User.m3UserData;

    public void Dispose() => _run.Dispose();

    // Handed-out boosters go first, and nothing is spent when there are too few.
    [Theory]
    [InlineData(2, 5, 3, true, 0, 4)]
    [InlineData(2, 5, 2, true, 0, 5)]
    [InlineData(2, 5, 1, true, 1, 5)]
    [InlineData(2, 0, 3, false, 2, 0)]
    [InlineData(0, 1, 0, true, 0, 1)]
    public void Boosters_are_spent(int handedOut, int owned, int cost, bool paid, int handedOutLeft, int ownedLeft)
    {
        // Cleared first, so that only the numbers of the row count. With 2 handed out, 5 owned and
        // a cost of 3, both handed-out ones go and one owned, which leaves 0 and 4. A cost of 0
        // counts as paid.
        Progress.ClearBoosters();
        Progress.AddBoosterCount(Booster, owned);
        Progress.AddTempBooster(Booster, handedOut);
        var told = 0;
        // Summed up, because a payment out of both stocks may be told in parts. A refused one must
        // add up to 0.
        Progress.BoosterChangeEvent += (_, change) => told += change;
        Assert.Equal(paid, Progress.CostBooster(Booster, cost));
        Assert.Equal((handedOutLeft, ownedLeft), (Progress.GetBoosterCount(Booster, true), Progress.GetBoosterCount(Booster, false)));
        Assert.Equal(paid ? -cost : 0, told);
    }

    [Fact]
    public void Only_the_current_level_changes_the_record_of_failures()
    {
        Progress.RecordFail();
        // The recorded failure and the lost finish of the same level together count as one.
        Progress.LevelFinish(1, false);
        Assert.Equal((1, true), (Progress.failedCount, Progress.IsLevelFailed(1)));
        // Level 5 isn't the current one, so winning it doesn't clear the count; winning level 1
        // does.
        Progress.LevelFinish(5, true);
        Assert.Equal(1, Progress.failedCount);
        Progress.LevelFinish(1, true);
        Assert.Equal((0, false), (Progress.failedCount, Progress.IsLevelFailed(1)));
    }

    [Fact]
    public void Targets_grow_to_level_thirty_and_unknown_ones_survive()
    {
        Progress.UnlockTarget("BALLOON");
        Progress.ChangeTargetLevel("BALLOON", 40);
        Progress.ChangeTargetLevel("SAND", 5);
        // 40 is cut to 30, while SAND, which was never unlocked, stays at 1.
        Assert.Equal((30, 1), (Progress.GetTargetLevel("BALLOON"), Progress.GetTargetLevel("SAND")));

        Progress.UnlockTarget("FROM_A_NEWER_VERSION");
        // The unknown name is left out of the list of targets but stays in the record, and handing
        // the whole record to the map data must not fail because of it.
        Assert.Equal([ZLvTarget.BALLOON], Progress.GetTargetList());
        var extra = new ZEraseMapExtraData(new(), 1);
        extra.SetTargetLevel(Progress.targetUnlock);
        Assert.Equal((30, 1), (extra.GetTargetLevel(ZLvTarget.BALLOON), extra.GetTargetLevel(ZLvTarget.SAND)));
        Assert.True(Progress.IsTargetUnlocked("FROM_A_NEWER_VERSION"));
    }

    [Fact]
    public void Best_stars_and_the_last_fifty_master_levels_are_kept()
    {
        Assert.True(Progress.UpdateStarCount(3, 2));
        // The answer tells whether the record improved; the lower count doesn't replace the 2
        // stars.
        Assert.False(Progress.UpdateStarCount(3, 1));
        Assert.Equal(2, Progress.GetStarOfPassedLevel(3));
        for (var level = 1; level <= 51; level++)
            Progress.PassMasterLevel(level);
        // Level 51 is in the list already, so passing it again neither adds it twice nor pushes
        // out level 2. Only level 1 has gone.
        Progress.PassMasterLevel(51);
        Assert.Equal(Enumerable.Range(2, 50), Progress.masterLevels);
    }

    [Fact]
    public void A_level_counts_as_failed_when_half_of_its_moves_are_gone()
    {
        var page = new ZEraseMapData { limit = 20, targets = [new() { name = "BALLOON", count = 5 }] };
        var level = new ZEraseRuntimeData(1, [page], null, null, ZGameMode.NORMAL, false);
        for (var move = 1; move <= 20; move++)
        {
            level.DoMove();
            // Of 20 moves the ninth still leaves 0 failures and the tenth makes it 1. The moves
            // after that don't count again.
            Assert.Equal(move < 10 ? 0 : 1, Progress.failedCount);
        }
    }

    [Fact]
    public void A_level_goes_on_asking_for_the_score_it_asked_for_first_until_it_asks_for_something_else()
    {
        var page = new ZEraseMapData { targets = [new() { name = "BALLOON", count = 7 }] };
        // Each balloon is worth 10, so 7 ask for 70.
        Assert.Equal(70, ZTargetHelper.GetMapDataLevelScore(ZGameMode.NORMAL, page, 12));
        // As if it had been worth less then.
        Progress.SaveLevelScore(ZGameMode.NORMAL, 12, 55, "BALLOON:7");
        // The saved text names the same target and count as the page, so the saved 55 wins over
        // the reckoned 70. With 9 balloons it no longer fits, and the score is reckoned anew as
        // 90.
        Assert.Equal(55, ZTargetHelper.GetMapDataLevelScore(ZGameMode.NORMAL, page, 12));
        page.targets[0].count = 9;
        Assert.Equal(90, ZTargetHelper.GetMapDataLevelScore(ZGameMode.NORMAL, page, 12));
        // The score kept for normal level 12 holds for that mode and level only.
        Assert.Equal(90, ZTargetHelper.GetMapDataLevelScore(ZGameMode.MASTER, page, 12));
        Assert.Equal(90, ZTargetHelper.GetMapDataLevelScore(ZGameMode.NORMAL, page, 1));
        Assert.Equal(0, ZTargetHelper.GetMapDataLevelScore(ZGameMode.NORMAL, page, 999));

        // The memory holds some fifty levels and never lets go of the current one.
        Progress.SaveLevelScore(ZGameMode.NORMAL, 1, 10);
        // Seventy more levels push out level 12. Level 1 is older than all of them and stays,
        // because it is the player's current level.
        for (var level = 20; level < 90; level++)
            Progress.SaveLevelScore(ZGameMode.NORMAL, level, 10);
        Assert.Equal((10, 0, 10), (Progress.GetLevelScore(ZGameMode.NORMAL, 1), Progress.GetLevelScore(ZGameMode.NORMAL, 12), Progress.GetLevelScore(ZGameMode.NORMAL, 89)));
    }

    [Fact]
    public void The_goal_of_a_changed_level_is_reckoned_anew_after_a_restart_and_on_the_treasure_trail()
    {
        var page = new ZEraseMapData { targets = [new() { name = "BALLOON", count = 7 }] };
        _run.User.SetLevel(12);
        // Called only for what the record may remember of it: 70 for the 7 balloons.
        ZTargetHelper.GetMapDataLevelScore(ZGameMode.NORMAL, page, 12);
        ZTargetHelper.GetMapDataLevelScore(ZGameMode.TREASURE, page, 12);
        // Writing the record out and loading it again takes the place of a restart.
        _run.User.Load(_run.User.ToJson());

        page.targets[0].count = 4;
        // Four balloons ask for 40 in both modes; an answer of 70 would be the old goal.
        Assert.Equal(40, ZTargetHelper.GetMapDataLevelScore(ZGameMode.NORMAL, page, 12));
        Assert.Equal(40, ZTargetHelper.GetMapDataLevelScore(ZGameMode.TREASURE, page, 12));
    }
}
