/*
 * Leaves levels by loss, pause, advertisement, quitting or closing the window, and checks the
 * dialog reached and the record kept. InLevel brings a player to where a move can be made;
 * LoseAllMoves, Pause or direct calls on Play then bring about the exit, and IsHome checks the
 * state after it. Play and User look up the current objects at each use: Play follows a restart to
 * the new run, and needs a level to be open. The tests that close the window keep the saved data
 * in a TempFolder and start a second game on it.
 */
namespace Orvane.Game.Tests;

/// <summary>Every way out of a level ends at the right place, with the right record.</summary>
public sealed class WaysOutTests
{
    private const int Level = 7;

    private static ZUserData User => ZGameRuntime.UserData;
    private static ZEraseRuntimeData Play => ZEraseManager.Instance.eraseController!.eraseRuntime;

    [Fact]
    public void Giving_up_offers_the_level_again_and_closing_that_goes_home()
    {
        using var person = InLevel();
        LoseAllMoves(person);
        person.Click("Game_Continue_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == "Game_Lose_Restart_Dialog");
        // The counters of the dialog stand where the pause button was.
        person.WaitUntil(() => Scene.Find("pause")!.Node.Position.X > 1000, 1);
        person.Click("Game_Lose_Restart_Dialog", "panel/close");
        IsHome(person, failures: 1, isFailed: true);
    }

    [Fact]
    public void A_pause_during_the_last_chain_is_over_with_the_level()
    {
        using var person = InLevel();
        LoseAllMoves(person);
        person.Game.Host.Press(Key.Escape);
        person.Wait(0.1f);
        Assert.Equal("Game_Setting_Dialog", Person.Sees);
        person.Click("Game_Continue_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == "Game_Lose_Restart_Dialog");
        // The dump runs from the top down. The pause dialog that Escape opened over the last chain
        // must be gone from it, not merely covered.
        Assert.Equal("Game_Lose_Restart_Dialog\nGame_Dialog\n", ZUIManager.Instance.DumpUIStack());
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void An_ad_between_levels_leads_on_by_itself()
    {
        using var person = Person.At(36);
        AdManager.Instance.UseInterstitials(new DesktopAds(AdType.INTERSTITIAL));
        person.PlayUntil(() => person.IsReady);
        LoseAllMoves(person);
        person.Click("Game_Continue_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == "Editor_Ad");
        // Nothing is pressed during this wait: the ad must close by itself within
        // INTERSTITIAL_MAX_TIME.
        person.WaitUntil(() => Person.Sees == "Game_Lose_Restart_Dialog", ZAdLogic.INTERSTITIAL_MAX_TIME);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_lost_level_can_be_tried_again_at_once()
    {
        using var person = InLevel();
        LoseAllMoves(person);
        person.Click("Game_Continue_Dialog", "panel/close");
        person.Click("Game_Lose_Restart_Dialog", "panel/prepare/buttons/start/root");
        person.WaitUntil(() => Person.Sees == "Game_Target_Description_Dialog");
        person.WaitUntil(() => person.Move());
        Assert.Equal(Level, Play.levelId);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_video_brings_more_moves_once()
    {
        using var person = InLevel();
        LoseAllMoves(person);
        person.Click("Game_Continue_Dialog", "panel/watch");
        person.WaitUntil(() => Scene.Find("Editor_Ad") is not null);
        person.WaitUntil(() => Scene.Find("reward") is not null, 120);
        person.Game.Tap("reward");
        person.WaitUntil(() => Person.Sees == "Game_Dialog" && Play.moveLeft == 5);
        LoseAllMoves(person);
        person.WaitUntil(() => Person.Sees == "Game_Continue_Dialog");
        Assert.False(ZUIManager.Instance.GetTop()!.Node.Find("panel/watch")!.Object.Active);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_coin_level_ends_without_a_pause_when_its_video_is_left_early()
    {
        using var person = InLevel(level: 40);
        LoseAllMoves(person);
        person.Click("Game_CoinLevel_Continue_Dialog", "panel/watch");
        person.Click("Editor_Ad", "close");
        // Taps the pause button at each check until the success dialog comes, so a pause that
        // opens at any of those moments fails the test.
        person.WaitUntil(() =>
        {
            if (Person.Sees == "Game_Success_Dialog")
                return true;
            person.Game.Host.Tap("pause");
            Assert.NotEqual("Game_Setting_Dialog", Person.Sees);
            return false;
        });
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Quitting_goes_home_and_counts_as_no_failure_while_most_moves_are_left()
    {
        using var person = InLevel();
        person.WaitUntil(() => person.Move());
        Pause(person, "panel/leave");
        // One move is too few to add to failedCount, yet the level is marked as failed: the two
        // records are kept apart.
        IsHome(person, failures: 0, isFailed: true);
    }

    [Fact]
    public void Starting_over_needs_no_further_question()
    {
        using var person = InLevel();
        var first = Play;
        person.WaitUntil(() => person.Move());
        Pause(person, "panel/restart");
        // A restart builds a new runtime object; without this wait the move and the checks below
        // could still meet the old one.
        person.WaitUntil(() => Play != first);
        person.WaitUntil(() => person.Move());
        Assert.Equal((Level, Play.mapData.limit), (Play.levelId, Play.moveLeft));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Closing_the_window_late_in_a_level_counts_as_a_failure_and_costs_nothing_else()
    {
        using var data = new TempFolder();
        using (var person = InLevel(data.Path))
        {
            // Half the moves go at once, rounded down, and the next move brings what is left below
            // half: of 21, 10 are taken and 11 become 10. The failure is recorded while the level
            // is still running, so it must be waited for before the window closes.
            Play.CostMoveOrTime(Play.moveLeft / 2);
            person.WaitUntil(() => person.Move());
            person.WaitUntil(() => Play.IsRecordedFail);
        }
        var game = new GameRun("Main", data: data.Path);
        using var again = new Person(game);
        game.Until(() => ZGameRuntime.UserData is not null);
        // The new start finds the failure counted, but the level no longer marked as failed,
        // unlike after giving up or quitting.
        IsHome(again, failures: 1, isFailed: false);
    }

    public enum Won { LastChain, Announced, Fireworks, Skipped, BoardGoes, MoreTimeOffered }

    [Theory]
    [InlineData(Won.LastChain)]
    [InlineData(Won.Announced)]
    [InlineData(Won.Fireworks)]
    [InlineData(Won.Skipped)]
    [InlineData(Won.BoardGoes)]
    [InlineData(Won.MoreTimeOffered, 40)] // a level with coins
    public void Closing_the_window_after_a_win_keeps_it(Won moment, int level = Level)
    {
        using var data = new TempFolder();
        using (var person = InLevel(data.Path, level))
        {
            // A level with coins ends when its moves or time run out, the others when the target
            // is reached.
            if (Play.goal.IsCoinGoal)
                LoseAllMoves(person);
            else
                person.PlayUntil(() => Play.goal.IsTargetFinished());
            var flow = ZEraseManager.Instance.eraseController!.eraseFlow;
            // Fireworks and Skipped share the last arm, as both wait for the bonus mode; Skipped
            // then calls OnSkip below. LastChain waits for nothing.
            person.WaitUntil(() => moment switch
            {
                Won.LastChain => true,
                Won.Announced => flow.isBonusModeWaiting,
                Won.BoardGoes => Person.Sees == "",
                Won.MoreTimeOffered => Person.Sees == "Game_CoinLevel_Continue_Dialog",
                _ => flow.isInBonusMode,
            });
            if (moment == Won.Skipped)
                Scene.Find("Game_Success_Dialog")!.Get<ZGameSuccessDialog>()!.OnSkip();
            // The level has not yet moved on here, so the level + 1 found after the restart shows
            // that the win outlived the closing.
            Assert.Equal(level, User.GetLevel());
            // Disposed inside its using so that errors raised by the closing itself are in the
            // list checked next; Dispose therefore runs twice.
            person.Dispose();
            Assert.Empty(person.Game.Errors);
        }
        var game = new GameRun("Main", data: data.Path);
        using var again = new Person(game);
        game.Until(() => ZGameRuntime.UserData is not null);
        Assert.Equal((level + 1, level), (User.GetLevel(), User.GetFinishedLevel()));
        Assert.Equal(1, User.m3UserData.GetWinCount());
    }

    private static Person InLevel(string? data = null, int level = Level)
    {
        var person = Person.At(level, data);
        // Until the person is returned no caller's using holds it, so a failure on the way must
        // dispose it here.
        try
        {
            person.PlayUntil(() => ZEraseManager.Instance.IsInM3());
            person.WaitUntil(() => person.IsReady);
            return person;
        }
        catch
        {
            person.Dispose();
            throw;
        }
    }

    private static void LoseAllMoves(Person person)
    {
        // The cost of 1000 uses up the moves or the time, and one ordinary move then lets the game
        // find the level lost. Move answers false while none can be made, so it is tried until it
        // succeeds.
        Play.CostMoveOrTime(1000);
        person.WaitUntil(() => person.Move());
    }

    private static void Pause(Person person, string button)
    {
        person.WaitUntil(() => person.IsReady);
        person.Game.Tap("pause");
        person.Click("Game_Setting_Dialog", button);
        person.Click("Game_Confirm_Dialog", "panel/yes");
    }

    /// <summary>
    /// Compares with the constant Level, so it suits only a person placed at level 7. Energy must
    /// be full, so the way out may leave none missing.
    /// </summary>
    private static void IsHome(Person person, int failures, bool isFailed)
    {
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.NotNull(Scene.Find("Orvane"));
        Assert.False(ZEraseManager.Instance.IsInM3());
        Assert.Equal((Level, Level - 1), (User.GetLevel(), User.GetFinishedLevel()));
        Assert.Equal(failures, User.m3UserData.failedCount);
        Assert.Equal(isFailed, User.m3UserData.IsLevelFailed(Level));
        Assert.Equal(ZGameRuntime.TableGameConfig.MaxEnergy, User.energyData.curValue);
        Assert.Empty(person.Game.Errors);
    }
}
