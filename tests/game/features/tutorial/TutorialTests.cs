/*
 * Plays the game through a simulated player and checks what may cut across a lesson that is on
 * screen: skipping, losing, closing and reopening, pausing, a vanished dialog or a turning clock.
 * Many tests begin with At, which starts a newcomer at a level and plays on until a named step
 * shows; others take Person.At directly to act before any step is there. They then act through the
 * player or by sending events, and read the outcome from static state: the record of finished
 * lessons, the running level and the shown step. That state belongs to whichever game is running,
 * so a test with two games disposes of the first before it starts the second, and a shared data
 * folder carries the saved state across.
 */
namespace Orvane.Game.Tests;

/// <summary>What else can happen while a tutorial has the screen.</summary>
public sealed class TutorialTests
{
    /// <summary>
    /// Evaluated on every access, so after a restart within one test it reads the record of the
    /// running game and not that of the closed one.
    /// </summary>
    private static ZIntroData Record => ZGameRuntime.UserData.introData;
    /// <summary>
    /// Usable only once a level has begun: the "!" merely quiets the compiler, and without a
    /// controller this throws.
    /// </summary>
    private static ZEraseRuntimeData Play => ZEraseManager.Instance.eraseController!.eraseRuntime;
    /// <summary>
    /// Empty both without a lesson and with a lesson that shows no step yet, so comparing with ""
    /// covers both.
    /// </summary>
    private static string Shown => Person.Lesson?.shownStep?.stepName ?? "";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_skipped_counts_as_seen_and_the_board_is_free(bool withKey)
    {
        using var person = At(14, "level_14_1");
        if (withKey)
            person.Game.Host.Press(Key.Escape);
        else
            person.Click(Person.Lesson!.skip.Node);
        person.Wait(0.1f);
        Assert.True(Record.IsIntroFinished(IntroName.Intro_Level_14));
        Assert.Equal(("", "Game_Dialog"), (Shown, Person.Sees));
        // The condition is itself the attempt: the move is tried again until the board accepts it,
        // and the limit fails the test if the lesson still holds the board.
        person.WaitUntil(() => person.Move(), 2);
    }

    [Fact]
    public void The_first_lessons_are_the_move_and_can_not_be_skipped()
    {
        using var person = At(1, "level_1_1");
        person.Game.Host.Press(Key.Escape);
        person.Wait(0.5f);
        // The step is still there and its skip button is inactive, so Escape had nothing to act
        // on.
        Assert.Equal(("level_1_1", "Game_Dialog", false), (Shown, Person.Sees, Person.Lesson!.skip.Active));
        // Beside the bright cells nothing can be touched.
        person.Game.Host.Tap("pause");
        // Time for the pause dialog to open if the tap had got through; without it the next check
        // would pass even then.
        person.Wait(0.5f);
        Assert.Equal("Game_Dialog", Person.Sees);
    }

    [Theory]
    [InlineData(true, "Game_Success_Dialog")]
    [InlineData(false, "Game_Continue_Dialog")]
    public void When_the_move_shown_decides_the_level_nothing_lies_over_what_follows(bool wins, string next)
    {
        using var person = At(4, "level_4_1");
        // Brings the level to the brink, so that the one move the hand shows decides it: the score
        // ends one short of the target, or, with 20 moves left, 19 are spent and one remains.
        if (wins)
            Play.IncreaseLevelScore(Play.goal.targetLevelScore - 1);
        else
            Play.CostMoveOrTime(Play.moveLeft - 1);
        person.FollowHand();
        person.WaitUntil(() => Person.Sees == next);
        // Checked the moment the next dialog is on top, since a lesson still open then would lie
        // over it.
        Assert.Null(Person.Lesson);
        // Playing on to the end of the level shows that the dialog that followed can really be
        // used.
        person.PlayUntil(() => Person.Sees is "Game_Complete_Dialog" or "Game_Lose_Restart_Dialog");
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_lesson_begins_anew_after_a_lost_level_and_after_the_game_was_closed_and_gives_nothing_twice()
    {
        // Declared before both games and therefore disposed of last, so the folder outlives them.
        using var data = new TempFolder();
        using (var person = At(7, "level_7_1", data.Path))
        {
            // Leaves a single move, so that playing on soon loses the level.
            Play.CostMoveOrTime(Play.moveLeft - 1);
            person.PlayUntil(() => Person.Sees == "Game_Lose_Restart_Dialog");
            // Spends as many as the player owns, which leaves none of his own when the lesson
            // begins again.
            ZGameRuntime.UserData.m3UserData.CostBooster("in_one_erase", Count(false));
            person.PlayUntil(() => Shown == "level_7_1");
            // Who has none left is lent one.
            Assert.Equal((0, 1), (Count(false), Count(true)));
        }
        using var again = new Person(new GameRun("Main", data: data.Path));
        again.PlayUntil(() => Shown == "level_7_1");
        // Still one lent booster and not two: the loan from before the restart was saved, and the
        // lesson that begins anew doesn't add to it.
        Assert.Equal((0, 1), (Count(false), Count(true)));
        again.PlayUntil(() => Record.IsIntroFinished(IntroName.Intro_Level_7));
        // The level has moved from 7 to 8 by the time the lesson counts as finished, so the
        // repeated lesson was played in a level that was won.
        Assert.Equal(8, ZGameRuntime.UserData.GetLevel());

        static int Count(bool isLent) => ZGameRuntime.UserData.m3UserData.GetBoosterCount("in_one_erase", isLent);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the gift of the day opens first
    public void What_follows_an_announcement_begins_anew_after_the_game_was_closed(bool online)
    {
        using var data = new TempFolder();
        // The first game is there only to leave its saved state in the folder, at the moment when
        // the step after the announcement shows.
        At(31, "owl_shop_tutorial_1", data.Path).Dispose();
        using var again = new Person(new GameRun("Main", data: data.Path));
        // Gives the game a network time one hour after the build time. Only in this case is the
        // daily bonus expected among the dialogs seen.
        if (online)
            ZNewTimeUtils.SyncNtpTime(ZGameConfig.BuildTime + 3600);
        again.PlayUntil(() => Shown == "owl_shop_tutorial_1");
        Assert.Equal(online, again.Seen.Contains("Main_Daily_Bonus_Dialog"));
        // The announcement was already made before the restart, so the lesson must come back
        // without it.
        Assert.DoesNotContain("Main_New_Feature_Dialog", again.Seen);
        again.PlayUntil(() => Record.IsIntroFinished(IntroName.Intro_Owl_Shop_Tutorial));
    }

    [Fact]
    public void An_armed_booster_that_is_put_back_brings_the_hand_back_to_its_button()
    {
        using var person = At(7, "level_7_1");
        // The second step shows once the booster is armed; calling OnMask on the level's dialog
        // then puts it back.
        person.PlayUntil(() => Shown == "level_7_2");
        ((ZEraseGameDialog)ZUIManager.Instance.GetTop()!).OnMask();
        person.Wait(0.1f);
        Assert.Equal("level_7_1", Shown);
        // The lesson has to be playable to its end from the step it fell back to.
        person.PlayUntil(() => Record.IsIntroFinished(IntroName.Intro_Level_7));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Who_skips_with_a_booster_in_hand_has_put_it_back()
    {
        using var person = At(7, "level_7_1");
        person.PlayUntil(() => Shown == "level_7_2");
        person.Game.Host.Press(Key.Escape);
        person.Wait(0.5f);
        // An ordinary move is accepted and then counted as used, which shows that no booster is in
        // hand any more.
        Assert.True(person.Move());
        person.WaitUntil(() => Play.moveUsed == 1, 2);
    }

    [Fact]
    public void The_first_match_starts_the_plane_at_the_second_try_too()
    {
        using var person = At(20, "level_20_1");
        // Loses the first try with the lesson unfinished, so that the second try has to set up the
        // plane again.
        Play.CostMoveOrTime(Play.moveLeft - 1);
        person.PlayUntil(() => Person.Sees == "Game_Lose_Restart_Dialog");
        person.PlayUntil(() => Shown == "level_20_1");
        // One short of full power, so a single match is enough to start the plane. A new try that
        // began with empty power would leave the lesson waiting.
        Assert.Equal(Play.fullPower - 1, Play.powerValue);
    }

    /// <summary>While the lock of a new booster falls off nobody has to wait for the hand.</summary>
    [Theory]
    [InlineData(7)]
    [InlineData(9)]
    [InlineData(20)]
    public void Who_knows_it_all_plays_at_once(int level)
    {
        // Person.At is used instead of At, because the player has to act before the first step
        // shows.
        using var person = Person.At(level, isNewcomer: true);
        person.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        person.Wait(0.4f);
        person.Click("panel/prepare/buttons/start/root");
        person.WaitUntil(() => person.IsReady);
        Assert.True(person.Move());
        // The tight limit is the point: the move must count at once, not after the lock has fallen
        // and the hand has come.
        person.WaitUntil(() => Play.moveUsed == 1, 1);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_lesson_waits_until_the_pause_is_over()
    {
        using var person = Person.At(7, isNewcomer: true);
        person.PlayUntil(() => person.IsReady);
        person.Game.Host.Press(Key.Escape);
        // Long enough for the lesson to show itself if the pause didn't hold it back.
        person.Wait(3);
        Assert.Equal(("Game_Setting_Dialog", null), (Person.Sees, Person.Lesson));
        // Playing on leaves the pause dialog, and the lesson that was held back comes after all.
        person.PlayUntil(() => Shown == "level_7_1");
    }

    [Fact]
    public void Words_and_clock_rest_while_the_window_is_minimised()
    {
        using var person = At(30, "level_30_1");
        // Taken while the words are still being written out, so any progress during the pause
        // would change the text.
        var words = Person.Lesson!.msg.Text;
        Minimise();
        Assert.Equal(words, Person.Lesson!.msg.Text);
        // The clock hasn't started before the first move, so the full limit must be left.
        Assert.Equal(Play.mapData.limit, Play.timeLeft);
        person.FollowHand();
        // The shown move sets the clock going; only then can the second pause tell whether a
        // running clock stands still.
        person.WaitUntil(() => Play.timeLeft < Play.mapData.limit);
        var time = Play.timeLeft;
        Minimise();
        person.Wait(0.1f);
        // One unit of play is allowed for, as the clock may tick during the short wait. From 50 it
        // may show 49 or 50, but if the pause of 5 had counted it would be near 45.
        Assert.InRange(Play.timeLeft, time - 1, time);

        // Time goes on for the test while the host is paused, so whatever ignores the pause would
        // move on by 5.
        void Minimise()
        {
            person.Game.Host.Pause(true);
            person.Wait(5);
            person.Game.Host.Pause(false);
        }
    }

    [Fact]
    public void A_dialog_that_goes_takes_its_lesson_along()
    {
        using var person = Person.At(9, isNewcomer: true);
        // The lesson still waits for the lock to fall off.
        person.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        // First case: the dialog goes while its lesson is only waiting. The wait that follows
        // gives a forgotten lesson time to appear over nothing.
        ZUIManager.Instance.ClearDialogsTillLevel(1);
        person.Wait(2);
        Assert.Null(Person.Lesson);
        person.PlayUntil(() => Shown == "level_9_1");
        // Second case: the dialog goes while the step is on screen.
        ZUIManager.Instance.ClearDialogsTillLevel(1);
        person.Wait(0.1f);
        Assert.Null(Person.Lesson);
        // A lesson that was taken away counts as neither seen nor skipped, so it can come again.
        Assert.False(Record.IsIntroFinished(IntroName.Intro_Level_9));
    }

    [Fact]
    public void The_way_to_the_workshop_stands_before_the_level_once()
    {
        using var person = At(5, "improve_unlock_1");
        // The step has stood in the way of the level once; after the skip the same play button
        // must lead to the start dialog.
        person.Click(Person.Lesson!.skip.Node);
        person.Wait(1);
        person.Click("Main_Home_Dialog", "bottom/play/root/button");
        person.WaitUntil(() => Person.Sees == "Game_Level_Start_Dialog");
    }

    [Fact]
    public void Nobody_is_led_to_a_workshop_that_is_still_locked()
    {
        using var person = Person.At(6, isNewcomer: true);
        person.PlayUntil(() => Record.IsIntroFinished(IntroName.Intro_Chest_Unlock));
        person.GoHome();
        // Hides the button the lesson would point at. Play must then go straight to the level
        // instead of waiting for a control that isn't there.
        ZMenuButtonManager.Instance.SetVisible(ZMenuButtonManager.MenuButtonId.Improve, false);
        person.Click("bottom/play/root/button");
        person.WaitUntil(() => Person.Sees == "Game_Level_Start_Dialog", 3);
    }

    [Theory]
    [InlineData(5, IntroName.Intro_Improve_Tutorial, "Main_Improve_Dialog")]
    [InlineData(6, IntroName.Intro_Improve_Again, "Main_Improve_Dialog")]
    [InlineData(32, IntroName.Intro_Pass_Level_Unlock, "Game_Level_Start_Dialog")]
    public void Who_closes_the_game_on_the_way_to_a_lesson_is_led_there_again(int level, IntroName lesson, string place)
    {
        using var data = new TempFolder();
        using (var person = Person.At(level, data.Path, isNewcomer: true))
        {
            // Stops at the place where the lesson is given but before it is finished, which is the
            // gap in which a player could lose it.
            person.PlayUntil(() => Person.Sees == place);
            person.Wait(0.1f);
        }
        using var again = new Person(new GameRun("Main", data: data.Path));
        // The user data is null until the game has loaded it, and Record would throw before that.
        again.WaitUntil(() => ZGameRuntime.UserData is not null);
        // Arriving at the place mustn't be enough to mark the lesson as finished.
        Assert.False(Record.IsIntroFinished(lesson));
        again.PlayUntil(() => Record.IsIntroFinished(lesson));
        // The level is unchanged, so the lesson came back before the level was played and not at
        // some later one.
        Assert.Equal(level, ZGameRuntime.UserData.GetLevel());
        Assert.Empty(again.Game.Errors);
    }

    [Fact]
    public void The_hand_stays_on_its_goods_when_the_owl_lays_out_new_ones()
    {
        using var person = At(31, "owl_shop_tutorial_3");
        ZNewTimeUtils.SyncNtpTime(ZGameConfig.BuildTime + 3600); // the game day turns
        person.Wait(1);
        // Follows the hand to wherever it points now. The buy dialog opens only if goods still lie
        // there after the new ones were laid out.
        person.FollowHand();
        person.WaitUntil(() => Person.Sees == "Main_Buy_Dialog", 2);
        Assert.True(Record.IsIntroFinished(IntroName.Intro_Owl_Shop_Tutorial));
    }

    [Theory]
    [InlineData(6, "chest_unlock_1", "left/grid/chest/open/badge")]
    [InlineData(32, "pass_level_unlock_1", "panel/prepare/buttons/pass/root/badge")]
    public void The_red_dot_of_a_button_lies_on_its_frame(int level, string step, string dot)
    {
        using var person = At(level, step);
        person.Wait(0.5f);
        // The mask draws a dot of its own on the highlighted frame, and it must lie exactly on the
        // badge of the button underneath.
        var shown = Person.Lesson!.introMask.highlightBorder!.Find("dot")!;
        Assert.True(shown.Object.ActiveInTree);
        Assert.Equal(Person.Find(dot).Position, shown.Position);
    }

    [Fact]
    public void Nothing_is_said_about_fragments_when_the_first_quick_run_brings_none()
    {
        using var person = At(32, "level_list_unlock_1");
        // Skips the lesson that leads here, so that the step checked at the end can only come from
        // the quick run.
        person.Game.Host.Press(Key.Escape);
        person.Wait(1);
        ZEventManager.Instance.Send(EraseLevelPrepare.Create(1, true));
        person.PlayUntil(() => Person.Sees == "Common_Reward_Full_Screen_Dialog");
        // Leaves time for a step about fragments to appear over the rewards before its absence is
        // checked.
        person.Wait(1);
        Assert.Empty(Shown);
    }

    [Fact]
    public void A_tap_completes_the_words_before_another_goes_on()
    {
        using var person = At(22, "recommend_level_1");
        person.Game.Host.Tap(new Vector2(300, 900));
        // The first tap only finishes writing the words: the step stays and now offers to go on.
        Assert.Equal("recommend_level_1", Shown);
        Assert.True(Person.Lesson!.tapContinue.Active);
        person.Wait(0.6f);
        person.Game.Host.Tap(new Vector2(300, 900));
        // The second tap ends the step, and as it was the last one, the lesson with it.
        Assert.Equal("", Shown);
        Assert.True(Record.IsIntroFinished(IntroName.Intro_Recommend_Level));
    }

    [Fact]
    public void A_step_without_its_control_ends_with_a_tap()
    {
        using var person = Person.At(40);
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        person.Wait(1);
        var started = false;
        // Sent from the home screen, where the step's control is missing. The answer must come
        // before Send returns, as it is checked on the next line.
        ZEventManager.Instance.Send(ForceTriggerIntro.Create(IntroName.Intro_Improve_Tutorial, answer => started = answer));
        Assert.True(started);
        person.Wait(2);
        // Exactly one error may be logged, and it must name the step, so that the missing control
        // can be found.
        Assert.Contains("improve_tutorial_6", Assert.Single(person.Game.Errors));
        person.Game.Host.Tap(new Vector2(300, 900));
        Assert.Null(Person.Lesson);
        // A name without a template begins nothing.
        ZEventManager.Instance.Send(ForceTriggerIntro.Create(IntroName.Intro_Level_742, answer => started = answer));
        // The variable still held true from the first request, so false shows that this one was
        // answered and refused.
        Assert.False(started);
    }

    [Fact]
    public void Pieces_that_come_before_the_first_move_stay_off_the_cells_of_the_lesson()
    {
        using var person = Person.At(14, isNewcomer: true);
        // The cells can be asked for only when the map exists; the pattern also covers the time
        // when there is no controller yet.
        person.PlayUntil(() => ZEraseManager.Instance.eraseController is { eraseMap: not null });
        var cells = ZEraseManager.Instance.eraseController!.GetIntroPosition()!;
        // The expected subset comes first: these five cells must be kept free, and further ones
        // may be.
        Assert.Superset(new HashSet<ZCoordinate> { new(4, 2), new(4, 3), new(5, 2), new(5, 3), new(6, 2) }, cells.ToHashSet());
    }

    /// <summary>Somebody with enough plain fragments learns to make finer ones.</summary>
    [Fact]
    public void The_bag_shows_how_fragments_are_combined()
    {
        using var person = Person.At(35, isNewcomer: true);
        // Raises one target to level 4 directly, without spending fragments or playing for it.
        ZGameRuntime.UserData.m3UserData.ChangeTargetLevel("BALLOON", 4);
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        person.Wait(1);
        ZUIManager.Instance.PushDialog("Main_Bag_Dialog");
        person.PlayUntil(() => Record.IsIntroFinished(IntroName.Intro_Shards_Combine));
        // One visit to the bag has to finish both lessons, the one on fragments and the one on
        // combining them.
        Assert.True(Record.IsIntroFinished(IntroName.Intro_Shards));
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>
    /// The cells form a block of 3 by 3 from (2, 3), so columns 2 to 4 and rows 3 to 5. A move up
    /// begins in row 3 to have room above it, a move left in column 4, and a tap takes (2, 5).
    /// </summary>
    [Theory]
    [InlineData(HandAnim.MoveUp, 2, 3)]
    [InlineData(HandAnim.MoveLeft, 4, 5)]
    [InlineData(HandAnim.Tap, 2, 5)]
    public void Without_a_cell_of_its_own_the_hand_begins_where_the_gesture_does(HandAnim gesture, int x, int y)
    {
        using var game = GameRun.Empty();
        var step = new SceneObject("step").Add<ZIntroBase>();
        (step.handAnim, step.clickableCoords) = (gesture, [new(2, 3, 3, 3)]);
        Assert.Equal(new(x, y), step.GetCellCoordinate());
        // A cell that is set wins over the gesture and comes back unchanged; the -1 isn't taken
        // for "not set".
        step.handCellCoordinate = new(0, -1);
        Assert.Equal(new(0, -1), step.GetCellCoordinate());
    }

    /// <summary>A newcomer up to the moment at which a step shows itself.</summary>
    private static Person At(int level, string step, string? data = null)
    {
        var person = Person.At(level, data, isNewcomer: true);
        // If the step doesn't show, the caller has no person yet and its using can't clean up. The
        // game is therefore disposed of here, so that it doesn't live on into the next test.
        try
        {
            person.PlayUntil(() => Shown == step);
            return person;
        }
        catch
        {
            person.Dispose();
            throw;
        }
    }
}
