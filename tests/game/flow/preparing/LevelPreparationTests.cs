/*
 * Checks the start dialog's choice of board file, the protection after repeated failures, and the
 * way from the first wins to the home screen. Show sets up a dialog for a level and a player
 * without playing up to it; only the last test plays a whole game.
 */
namespace Orvane.Game.Tests;

/// <summary>Which board is played, and how the way into a level goes on.</summary>
public sealed class LevelPreparationTests
{
    // Level 9 brings the first booster to take along.
    [Theory]
    [InlineData(9, 9, false, "9")]
    [InlineData(9, 9, true, "9_booster")]
    [InlineData(9, 12, false, "9_booster")]
    [InlineData(8, 12, false, "8")]
    // A level without a file of its own for the booster is played as it is.
    [InlineData(8, 8, true, "8")]
    public void A_level_that_brings_a_booster_has_a_board_for_it(int level, int playerLevel, bool withBooster, string file)
    {
        using var game = GameRun.Empty();
        var dialog = Show(level, playerLevel);
        // Level 9 is played from "9" only by a player who is at 9 and takes no booster. A player
        // at 12 who returns to it gets "9_booster" either way.
        Assert.Equal([file], dialog.GetLevelFileNames(withBooster));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Whoever_takes_no_booster_along_plays_the_board_that_has_it()
    {
        using var game = GameRun.Empty();
        var dialog = Show(16, 16);
        var plain = dialog.eraseMapDatas;
        // With the booster named in the list the very same data comes back. With an empty list
        // another board is returned, which already has a LINE_H among its pieces.
        Assert.Same(plain, dialog.GetMapData(plain, 16, ["pre_double_bomb"]));
        Assert.Contains("LINE_H", dialog.GetMapData(plain, 16, [])[0].GetLayer(ZElementLayer.OBJECT)!);
    }

    /// <summary>
    /// A rate of 1 means untouched weights: level 14 gets no help even after 9 failures, and level
    /// 15 none before the third.
    /// </summary>
    [Theory]
    [InlineData(14, 9, 1)]
    [InlineData(15, 2, 1)]
    [InlineData(15, 3, 0.7f)]
    [InlineData(15, 5, 0.5f)]
    [InlineData(15, 9, 0.4f)]
    public void Repeated_failures_make_rare_colours_rarer(int level, int failures, float rate)
    {
        using var game = GameRun.Empty();
        ZTableManager.Instance.LoadTables("Tables/0");
        ZGameRuntime.UserData = new ZUserData();
        var page = ZGameTools.LoadMapData("15")!;
        var extra = new ZEraseMapExtraData(page, level);
        new SceneObject("logic").Add<ZEraseGameLogic>().OpenProtect(extra, page, level, failures);
        // Five colours drop, each in a fifth of all cases.
        var lowest = extra.defaultDropWeightModify2.Values.SelectMany(weights => weights.Values).DefaultIfEmpty(20).Min();
        Assert.Equal(20 * rate, lowest, 0.001f);
    }

    [Fact]
    public void Without_the_energy_for_the_next_level_the_first_wins_lead_home()
    {
        using var person = Person.At(1);
        person.WaitUntil(() => person.IsReady);
        // Takes all but 8 from a full store, so that one win, which brings level 2, is followed by
        // home and not by the next level.
        ZGameRuntime.UserData.energyData.DecreaseEnergy(ZGameRuntime.TableGameConfig.MaxEnergy - 8);
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.Equal(2, ZGameRuntime.UserData.GetLevel());
        Assert.Empty(person.Game.Errors);
    }

    private static ZGameLevelStartDialog Show(int level, int playerLevel)
    {
        var dialog = ZStage.Show("Dialogs/Game_Level_Start_Dialog").Get<ZGameLevelStartDialog>()!;
        // Set before Init, because the choice of the board depends on the player's level as well
        // as on the one to be played.
        ZGameRuntime.UserData.SetLevel(playerLevel);
        ZGameRuntime.UserData.SetFinishedLevel(playerLevel - 1);
        dialog.Init(ZGameMode.NORMAL, level, false);
        return dialog;
    }
}
