/*
 * Checks how master levels are chosen once the ordinary ones are finished, first by playing
 * through the game and then directly on the helper. The helper draws on the level table and the
 * user's record, which are both shared state, so WithRecord loads the tables and sets a fresh
 * record before the direct tests ask for a level.
 */
namespace Orvane.Game.Tests;

/// <summary>The game goes on after its last level.</summary>
public sealed class MasterLevelTests
{
    [Fact]
    public void After_the_last_level_there_is_a_word_of_praise_and_then_one_master_level_after_the_other()
    {
        var last = GameTables.Loaded.GetLevel().entries[^1].Id;
        using var person = Person.At(last);
        var user = ZGameRuntime.UserData;
        var offered = new List<int>();
        ZEventManager.Instance.Listen<EraseMasterPrepare>(e => offered.Add(e.levelId));
        person.PlayUntil(() => user.m3UserData.masterLevelPassed == 2 && Person.Sees == "Main_Home_Dialog", 3600);

        Assert.Equal(last, user.GetFinishedLevel());
        Assert.Single(person.Seen, "Common_Message_Dialog");
        Assert.All(offered, level => Assert.True(level > 50 && level % 10 != 0, $"level {level} is no master level"));
        // A level can be offered more than once, so Distinct folds the repeats and leaves the
        // levels in the order of their first offer.
        Assert.Equal(user.m3UserData.masterLevels, offered.Distinct());
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_master_level_stays_until_it_is_won()
    {
        using var game = WithRecord();
        var record = ZGameRuntime.UserData.m3UserData;
        var first = ZEraseGameHelper.TakeMasterLevel();
        Assert.Equal(first, ZEraseGameHelper.TakeMasterLevel());
        // The kept level is released and then recorded as won; after that the next call must give
        // another.
        record.masterFailedLevel = 0;
        record.PassMasterLevel(first);
        Assert.NotEqual(first, ZEraseGameHelper.TakeMasterLevel());
        // A level that a later version has dropped can't be won.
        record.masterFailedLevel = 9999;
        Assert.InRange(ZEraseGameHelper.GetMasterLevelId(), 51, 999);
    }

    [Fact]
    public void Won_master_levels_come_again_when_none_is_left()
    {
        using var game = WithRecord();
        var rows = Assets.Load<TextAsset>("Tables/0/level")!.Text.Split('\n');
        try
        {
            // Of 52 levels only 51 and 52 are master levels. With both won, the choice starts over
            // and the list of won ones is emptied.
            KeepLevels(52);
            var record = ZGameRuntime.UserData.m3UserData;
            record.PassMasterLevel(51);
            record.PassMasterLevel(52);
            Assert.InRange(ZEraseGameHelper.GetMasterLevelId(), 51, 52);
            Assert.Empty(record.masterLevels);
            // Fifty levels hold no master level, which gives 0.
            KeepLevels(50);
            Assert.Equal(0, ZEraseGameHelper.GetMasterLevelId());
        }
        finally
        {
            // The table outlives the test, so the full one is put back even when a check fails.
            ZTableManager.Instance.LoadOneTable("level", string.Join('\n', rows));
        }

        // The first line opens the list; each level has one.
        void KeepLevels(int count) =>
            ZTableManager.Instance.LoadOneTable("level", string.Join('\n', rows[..(count + 1)]).TrimEnd(',') + "]");
    }

    private static GameRun WithRecord()
    {
        var game = GameRun.Empty();
        ZTableManager.Instance.LoadTables("Tables/0");
        ZGameRuntime.UserData = new ZUserData();
        return game;
    }
}
