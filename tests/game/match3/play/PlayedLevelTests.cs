/*
 * Runs whole levels through the real dialogs, input and events, and checks that the board, the
 * panel, the player's goods and the way home agree. PlayedLevel starts a level and stands in for
 * the player: Until runs the game up to a condition, Play lets some seconds pass, and Move makes a
 * move or answers false when there is none to make. Touches and events take effect only as game
 * time passes, so a wait stands between an action and its check. Where a win is needed, tests lift
 * the score to one point below the target and let the next points decide. Many end by asserting
 * that the game logged no errors.
 */
namespace Orvane.Game.Tests;

/// <summary>Levels of the real game, from their start to the way home.</summary>
public class PlayedLevelTests
{
    // Pieces have landed by then, and the next hint has not come.
    private const float Rest = 0.8f;

    [Theory]
    [InlineData(2, 60)]
    [InlineData(8, 30)]
    public void A_level_is_played_by_touches_to_its_result(int level, int frameRate)
    {
        using var play = new PlayedLevel(level, frameRate: frameRate);
        while (play.Move())
        {
            // A move can end the level, and then the board never becomes ready again. Waiting for
            // either state keeps the loop from hanging, and the check of the board at rest is
            // skipped once the level is over.
            play.Until(() => play.IsReady || play.IsOver);
            if (play.IsOver)
                break;
            play.Play(Rest);
            BoardViews.AssertAtRest(play.Level.eraseMap, play.Level.eraseMapBoard);
        }
        // Whether the moves lead to a win or a loss is left open, and each result has its own
        // dialogs on the way home. The long wait leaves room for the bonus time that comes before
        // the dialog of a win.
        if (play.Runtime.goal.IsTargetFinished())
            play.Until(() => Scene.Find("Game_Complete_Dialog") is not null, 200).Tap("continue");
        else
            play.Tap("giveUp").Tap("close");
        play.Until(() => Scene.Find("Main_Home_Dialog") is not null);
        Assert.Empty(play.Game.Errors);
    }

    /// <summary>Each target flies to the panel in its own way.</summary>
    [Theory]
    [InlineData(84)]
    [InlineData(107)]
    [InlineData(162)]
    public void The_panel_counts_every_point(int level)
    {
        using var play = new PlayedLevel(level);
        // The statistics are fetched once and read again after every move, so the loop sees new
        // points without asking for them again. It stops as soon as every target has scored, or
        // when no move is left.
        var scored = play.Until(() => play.IsReady).Runtime.EraseStatisticsData.scored;
        while (play.Runtime.goal.targets.Any(t => scored[(int)t.target] == 0) && play.Move())
            play.Until(() => play.IsReady || play.IsOver);
        // Points are counted at once, but the panel follows when the flying pieces arrive, so the
        // label is compared only after this wait.
        play.Play(3.5f);
        Assert.All(play.Runtime.goal.targets, t => Assert.NotEqual(0, scored[(int)t.target]));
        Assert.Equal(play.Runtime.levelScore.ToString(), Scene.Find("Game_Dialog")!.Get<ZEraseGameDialog>()!.scoreProgress.scoreLabel!.Text);
    }

    [Fact]
    public void The_meter_is_empty_once_its_plane_has_left()
    {
        using var play = new PlayedLevel(21);
        // Filling the meter directly spares the moves it would take. Fill is animated, which is
        // why time passes before each of the two checks.
        play.UntilReady().Runtime.IncreasePower(play.Runtime.fullPower);
        var meter = Scene.Find("Game_Dialog")!.Get<ZEraseGameDialog>()!.powerProgress;
        play.Play(1.2f);
        Assert.Equal(1, meter.Fill);
        Assert.True(ZStableUtil.TriggerEnergyItem(play.Level.eraseFlow));
        play.Play(1.2f);
        Assert.Equal(0, meter.Fill);
    }

    /// <summary>What something shut covers may come later; an open trapdoor covers nothing. Chance chooses the way in which boards appear.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void Every_piece_is_seen_soon_after_the_play_begins(int seed)
    {
        using var play = new PlayedLevel(186, prepare: _ => SharedRandom.Seed(seed));
        play.Until(() => !play.Level.appearAnimPlaying).Play(0.5f);
        // A cell is reported if its piece has a view, nothing lies over it in the object layer,
        // and the view is not at full size. Collecting the coordinates rather than a yes or no
        // makes a failure name the cells.
        Assert.Empty(play.Level.eraseMap.cells.ToArray()
            .Where(cell => cell?.piece is { elementView: { } view } && cell.GetTopElement(ZElementLayer.OBJECT) == cell.piece && view.Node.LocalScale != Vector3.One)
            .Select(cell => cell!.coordinate));
    }

    [Fact]
    public void The_same_touches_give_the_same_board()
    {
        // The two runs follow one another, and each disposes of its game before the next begins.
        // Drawing and score are joined in one string, so a difference in either fails the test.
        Assert.Equal(Play(), Play());

        static string Play()
        {
            using var play = new PlayedLevel(5, seed: 7);
            for (var i = 0; i < 6; i++)
                play.Move();
            play.UntilReady();
            return $"{Boards.Draw(play.Level.eraseMap)}\n{play.Runtime.levelScore}";
        }
    }

    /// <summary>
    /// The points at which a level is left, in the order in which a level reaches the first ones.
    /// Reach must know how to get to each of them; Rest needs no step beyond waiting until the
    /// board is ready.
    /// </summary>
    public enum Moment { Targets, Appearance, Chain, ArmedBooster, BoosterAtWork, Rest }

    /// <summary>The second visit at home finds the same objects as the first.</summary>
    [Fact]
    public void A_level_left_at_any_moment_leaves_nothing_behind()
    {
        using var play = new PlayedLevel(5, prepare: user =>
        {
            user.m3UserData.UnlockBooster("in_line_erase_h");
            user.m3UserData.AddBoosterCount("in_line_erase_h", 9);
        });
        List<string>? before = null;
        // Rest comes first as an extra round that only provides the count to compare with. The six
        // moments follow, Rest among them again, which makes seven rounds.
        foreach (var moment in (Moment[])[Moment.Rest, .. Enum.GetValues<Moment>()])
        {
            Reach(moment, play);
            ZEventManager.Instance.Send(EraseExitManually.Create(ZEraseExitOption.MANUALLY_EXIT));
            play.Until(() => Scene.Find("Main_Home_Dialog") is not null).Play(3);
            // This dialog may or may not open at home. It is closed when it does, because its
            // objects would otherwise be part of the count.
            if (Scene.Find("Main_New_Feature_Dialog") is not null)
                play.Tap("ok");
            play.Play(2);
            var now = Census();
            // Entries carry their number, so a changed count shows up twice in the message, once
            // with the new number and once with the old one.
            if (before is not null)
                Assert.True(now.SequenceEqual(before), $"{moment}: {string.Join(", ", now.Except(before).Concat(before.Except(now)))}");
            before = now;
            Assert.Null(Scene.Find("Game_Map_Board"));
            Assert.Empty(play.Game.Errors);
            // The next round needs a running level again. Without the wait, Reach could look for
            // dialogs while home is still being left.
            ZEventManager.Instance.Send(EraseDirectlyStart.Create(5));
            play.Until(() => ZEraseManager.Instance.IsInM3());
        }
    }

    [Fact]
    public void A_level_that_cannot_be_built_leads_home()
    {
        using var play = new PlayedLevel(3);
        play.UntilReady();
        var broken = ZGameTools.LoadLevelMapDatas(3)!;
        // One unknown piece name is enough to make the board impossible to build. The player must
        // end up at home with a single logged error, not in a half-built level.
        broken[0].layers[0].elements[0] = "NO_SUCH_PIECE";
        ZEventManager.Instance.Send(EraseStartGame.Create(3, broken, new(broken[0], 3), null, ZGameMode.NORMAL, true));
        play.Until(() => Scene.Find("Main_Home_Dialog") is not null);
        Assert.False(ZEraseManager.Instance.IsInM3());
        Assert.Single(play.Game.Errors);
    }

    [Fact]
    public void A_level_asked_for_twice_starts_once()
    {
        using var play = new PlayedLevel(3);
        play.UntilReady();
        var exits = 0;
        // Listening starts after level 3 is ready, so the count holds only what the two requests
        // cause.
        ZEventManager.Instance.Listen<EraseExitGame>(_ => exits++);
        for (var level = 4; level <= 5; level++)
        {
            var pages = ZGameTools.LoadLevelMapDatas(level)!;
            ZEventManager.Instance.Send(EraseStartGame.Create(level, pages, new(pages[0], level), null, ZGameMode.NORMAL, true));
            play.Play(0.3f);
        }
        play.Play(1).UntilReady();
        // Level 5 is asked for 0.3 seconds after level 4, while the change is under way, and must
        // be ignored. The one exit is that of level 3; a second would mean that level 4 had been
        // left as well.
        Assert.Equal((4, 1), (play.Runtime.levelId, exits));
    }

    [Fact]
    public void The_back_key_puts_an_armed_booster_back_before_it_pauses()
    {
        using var play = new PlayedLevel(5, prepare: user =>
        {
            user.m3UserData.UnlockBooster("in_one_erase");
            user.m3UserData.AddBoosterCount("in_one_erase", 1);
        });
        play.UntilReady().Play(2);
        play.Game.Host.Tap(FirstBooster);
        play.Play(0.2f);
        var hud = Scene.Find("Game_Dialog")!.Get<ZEraseGameDialog>()!;
        Assert.Equal("in_one_erase", hud.boosterId);
        play.Game.Host.Press(Key.Escape);
        play.Play(0.5f);
        // The first press only disarms the booster: its name is empty and the game dialog is still
        // on top. Pausing takes a second press.
        Assert.Equal(("", hud), (hud.boosterId, ZUIManager.Instance.GetTop()));
        play.Game.Host.Press(Key.Escape);
        play.Play(0.5f);
        Assert.NotNull(Scene.Find("Game_Setting_Dialog"));
    }

    [Fact]
    public void A_bought_booster_is_armed_and_paid_once()
    {
        using var play = new PlayedLevel(5, prepare: user => user.m3UserData.UnlockBooster("in_one_erase"));
        play.UntilReady();
        var user = ZGameRuntime.UserData;
        var gems = user.GetGems();
        play.Game.Host.Tap(FirstBooster);
        play.Until(() => Scene.Find("Game_Buy_Booster_Dialog") is not null).Play(1);
        // Three taps land on the same spot with no time between them, as from an impatient player.
        // Only one may buy: 8 gems are gone and one booster is owned.
        for (var i = 0; i < 3; i++)
            play.Game.Host.Tap(new Vector2(960 - 188, 540 - 198));
        play.Play(1);
        Assert.Equal((gems - 8, 1), (user.GetGems(), user.m3UserData.GetBoosterCount("in_one_erase", false)));

        var target = AnyNormalPiece(play.Level.eraseMap);
        // The piece is remembered before the hit, since its cell may hold another one afterwards.
        // Having no cell any more shows that this very piece was removed.
        var piece = play.Level.eraseMap.GetElement(target, ZElementLayer.OBJECT, ZCellShape.CENTER);
        play.Tap(target);
        play.UntilReady();
        Assert.Null(piece!.currentCell);
        Assert.Equal(0, user.m3UserData.GetBoosterCount("in_one_erase", false));
        // The booster is used up, yet all moves of the level are still there.
        Assert.Equal(play.Runtime.mapData.limit, play.Runtime.moveLeft);
        Assert.True(play.Move());
        Assert.Empty(play.Game.Errors);
    }

    [Fact]
    public void What_is_locked_tells_its_level_while_pieces_fall()
    {
        using var play = new PlayedLevel(8);
        var tips = new List<string>();
        ZGameEventComponent.Create(new SceneObject("listener")).Listen<PromptShowTip>(e => tips.Add(e.text));
        play.Move();
        play.Play(0.6f);
        // The taps are meant to fall into the time when the board is busy, so the test first makes
        // sure that it is.
        Assert.False(play.IsReady);
        play.Game.Host.Tap(FirstBooster);
        play.Game.Host.Tap("cover");
        Assert.Equal(["Unlocks at level 7", "Unlocks at level 20"], tips);
    }

    [Fact]
    public void A_lost_level_goes_on_for_gems()
    {
        using var play = new PlayedLevel(8);
        play.UntilReady();
        // Taking far more moves than the level has brings the loss after a single played move.
        play.Runtime.CostMoveOrTime(99);
        play.Move();
        play.Until(() => Scene.Find("Game_Continue_Dialog") is not null).Play(0.4f);
        var gems = ZGameRuntime.UserData.GetGems();
        // This tap comes 0.4 seconds after the dialog was found and must cost nothing, even a
        // second later. Of the three quick taps that follow, one is charged: 10 gems for five
        // moves.
        play.Game.Host.Tap("continue");
        play.Play(1);
        Assert.Equal(gems, ZGameRuntime.UserData.GetGems());
        for (var i = 0; i < 3; i++)
            play.Game.Host.Tap("continue");
        play.UntilReady();
        Assert.Equal((5, gems - 10), (play.Runtime.moveLeft, ZGameRuntime.UserData.GetGems()));
        // One more move brings the five down to four, which shows that play really goes on after
        // the purchase.
        play.Move();
        play.UntilReady();
        Assert.Equal(4, play.Runtime.moveLeft);
        Assert.Empty(play.Game.Errors);
    }

    /// <summary>However many moves are left, and without a change to what they bring.</summary>
    [Fact]
    public void A_long_bonus_time_goes_faster_and_faster()
    {
        var (seconds, result) = Play(hurries: true);
        var (fullSeconds, fullResult) = Play(hurries: false);
        // Score, coins and final board must be the same at both speeds; only the duration may
        // differ.
        Assert.Equal(fullResult, result);
        Assert.True(fullSeconds > 20);
        Assert.True(seconds < 12);

        static (double, string) Play(bool hurries)
        {
            using var play = new PlayedLevel(8);
            play.UntilReady();
            play.Runtime.IncreaseLevelScore(play.Runtime.goal.targetLevelScore - 1);
            // The body is empty because Move does all the work; it answers false once the win has
            // ended the player's part.
            while (play.Move())
            {
            }
            var start = Clock.RealTime;
            play.Until(() =>
            {
                // The condition is checked again and again during the wait, so setting the scale
                // back here cancels the hurry and gives the duration at normal speed.
                if (!hurries)
                    Clock.Scale = 1;
                return Scene.Find("Game_Complete_Dialog") is not null;
            }, 300);
            // The speed-up must be gone by the time the result is shown, or everything after it
            // would run too fast.
            Assert.Equal(1, Clock.Scale);
            return (Clock.RealTime - start, $"{play.Runtime.levelScore} {play.Runtime.BonusCoin}\n{Boards.Draw(play.Level.eraseMap)}");
        }
    }

    [Fact]
    public void The_basket_of_the_bonus_time_waits_for_its_last_coin()
    {
        using var play = new PlayedLevel(5);
        play.UntilReady();
        play.Runtime.IncreaseLevelScore(play.Runtime.goal.targetLevelScore - 1);
        while (play.Move())
        {
        }
        play.Until(() => play.Level.IsInBonusTime);
        var basket = Scene.Find("Game_Success_Dialog")!.Get<ZGameSuccessDialog>()!;
        var coins = int.Parse(basket.chestLabel!.Text);
        // The coin sets off from the board just before the basket is told to finish. If the basket
        // closed at once, its label would lack this coin; it must show one more than before.
        ZEventManager.Instance.Send(EraseOwlCoin.Create(play.Level.eraseMap.GetElement(new(3, 3), ZElementLayer.OBJECT, ZCellShape.CENTER)!));
        basket.Finish(null);
        play.Until(() => basket.isClosing);
        Assert.Equal(coins + 1, int.Parse(basket.chestLabel.Text));
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(2.5f)]
    public void The_bonus_time_can_be_skipped(float after)
    {
        using var play = new PlayedLevel(5, prepare: user => user.SetLevel(10));
        play.UntilReady();
        play.Runtime.IncreaseLevelScore(play.Runtime.goal.targetLevelScore - 1);
        while (play.Move())
        {
        }
        play.Until(() => play.Level.IsInBonusTime).Play(after);
        // More than five moves are still unspent, so the result can come within the short wait
        // below only if the tap really skips something.
        Assert.True(play.Runtime.moveLeft > 5);
        play.Game.Host.Tap(new Vector2(960, 540));
        play.Until(() => Scene.Find("Game_Complete_Dialog") is not null, 5);
        // Skipping shortens the show but must not take away the reward.
        Assert.True(play.Runtime.BonusCoin > 0);
        Assert.Empty(play.Game.Errors);
    }

    [Fact]
    public void A_level_that_is_won_while_the_player_gives_it_up_stays_won()
    {
        using var play = new PlayedLevel(5, prepare: user => user.SetLevel(5));
        play.UntilReady();
        play.Runtime.IncreaseLevelScore(play.Runtime.goal.targetLevelScore - 1);
        play.Move();
        // The exit is requested at the moment when the target is met but the result is not yet
        // shown. The win has to prevail, and the level is stored as finished.
        play.Until(() => play.Runtime.goal.IsTargetFinished());
        ZEventManager.Instance.Send(EraseExitManually.Create(ZEraseExitOption.MANUALLY_EXIT));
        play.Until(() => Scene.Find("Game_Complete_Dialog") is not null, 200);
        Assert.Equal(5, ZGameRuntime.UserData.GetFinishedLevel());
        Assert.Empty(play.Game.Errors);
    }

    /// <summary>The time is up: only a video that can be watched is offered, and what follows can't be paused.</summary>
    [Fact]
    public void A_coin_level_whose_videos_are_used_up_offers_time_for_gems_and_then_ends()
    {
        using var play = new PlayedLevel(30, prepare: user => user.SetLevel(30));
        play.UntilReady();
        // Watching the video as often as the table allows leaves none to offer, so the dialog must
        // show "continue" without "watch".
        for (var i = 0; i < ZTableManager.Instance.GetAdsVideoByID("add_time")!.MaxTimes; i++)
            ZGameRuntime.UserData.adData.WatchVideo("add_time");
        play.Runtime.CostMoveOrTime(1000);
        play.Move();
        var heard = new List<string>();
        // The listener is added before the dialog opens, so that it hears the opening sound: the
        // one for time running out in place of the usual one.
        ZEventManager.Instance.Listen<PlayAudio>(e => heard.Add(e.audioName));
        play.Until(() => Scene.Find("Game_CoinLevel_Continue_Dialog") is not null).Play(1);
        Assert.Equal((true, false), (heard.Contains("m3_time_up"), heard.Contains("ui_open")));
        Assert.Equal((true, false), (Scene.Find("continue") is not null, Scene.Find("watch") is not null));
        play.Tap("close");
        play.Until(() => Scene.Find("Game_Success_Dialog") is not null).Play(3);
        var paused = false;
        // The back key is pressed every tenth of a second until the result appears, and a single
        // pause dialog on the way fails the test. The limit of 30 seconds ends the loop if the
        // result never comes.
        for (var time = 0f; Scene.Find("Game_Complete_Dialog") is null; time += 0.1f)
        {
            Assert.True(time < 30);
            play.Game.Host.Press(Key.Escape);
            play.Play(0.1f);
            paused |= Scene.Find("Game_Setting_Dialog") is not null;
        }
        Assert.False(paused);
        Assert.Empty(play.Game.Errors);
    }

    /// <summary>Each dialog of a level either answers the back key or ignores it.</summary>
    [Fact]
    public void The_back_key_never_strands_a_level()
    {
        using var play = new PlayedLevel(3);
        play.Until(() => Scene.Find("Game_Target_Description_Dialog") is not null).Play(0.5f);
        play.Game.Host.Press(Key.Escape);
        // The dialog with the targets may answer the key or ignore it; what counts is that the
        // board still becomes ready.
        play.UntilReady().Play(0.5f);
        play.Game.Host.Press(Key.Escape);
        play.Play(1);
        Assert.NotNull(Scene.Find("Game_Setting_Dialog"));
        play.Game.Host.Press(Key.Escape);
        play.Play(1);
        Assert.Null(Scene.Find("Game_Setting_Dialog"));

        play.Runtime.IncreaseLevelScore(play.Runtime.goal.targetLevelScore - 1);
        while (play.Move())
        {
        }
        play.Until(() => Scene.Find("Game_Success_Dialog") is not null).Play(0.5f);
        // A press during the bonus time may do nothing, but the result must still arrive. The
        // press after that leads home from the result.
        play.Game.Host.Press(Key.Escape);
        play.Until(() => Scene.Find("Game_Complete_Dialog") is not null, 200).Play(2);
        play.Game.Host.Press(Key.Escape);
        play.Until(() => Scene.Find("Main_Home_Dialog") is not null);
        Assert.Empty(play.Game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Time_runs_only_while_the_level_is_played(bool beginsWithBooster)
    {
        using var play = new PlayedLevel(30, prepare: user =>
        {
            user.m3UserData.UnlockBooster("in_one_erase");
            user.m3UserData.AddBoosterCount("in_one_erase", 1);
        });
        play.UntilReady().Play(2);
        float Left() => play.Runtime.timeLeft;
        // Two seconds have passed on a ready board and none are taken off: the clock waits for the
        // first action.
        Assert.Equal(play.Runtime.mapData.limit, Left());
        if (beginsWithBooster)
        {
            play.Game.Host.Tap(FirstBooster);
            play.Play(2);
            // Arming a booster is not yet an action, so the clock still stands. It starts when the
            // booster is used on a piece.
            Assert.Equal(play.Runtime.mapData.limit, Left());
            play.Tap(AnyNormalPiece(play.Level.eraseMap));
            play.Play(0.2f);
        }
        else
        {
            play.Move();
        }
        play.UntilReady();
        Assert.True(Left() < play.Runtime.mapData.limit);

        play.Game.Host.Tap("pause");
        play.Play(0.1f);
        // The time is read a moment after the tap, when the pause has taken hold. Two seconds in
        // the dialog must then change nothing at all.
        var before = Left();
        play.Play(2);
        Assert.Equal(before, Left());
        play.Game.Host.Press(Key.Escape);
        play.Play(2);
        // Of these two seconds some go into closing the dialog, so only more than one is asked
        // for.
        Assert.True(Left() < before - 1);
    }

    [Fact]
    public void The_clock_goes_on_while_a_loss_of_time_is_counted()
    {
        using var play = new PlayedLevel(30);
        play.UntilReady().Move();
        play.UntilReady().Runtime.CostMoveOrTime(20);
        play.Play(1);
        var shown = Scene.Find("Game_Dialog")!.Get<ZEraseGameDialog>()!.limitLabelTime.Text.Split(" : ");
        // The label reads minutes and seconds, so "1 : 05" gives 65. It shows whole seconds while
        // timeLeft has fractions, hence the tolerance of one.
        Assert.Equal(play.Runtime.timeLeft, int.Parse(shown[0]) * 60 + int.Parse(shown[1]), 1f);
    }

    /// <summary>
    /// Walks the cells row by row, turning an index into column and row: with a width of 9, index
    /// 10 is (1, 1). Missing cells are skipped, and First throws if the board has no normal piece.
    /// </summary>
    private static ZCoordinate AnyNormalPiece(ZEraseMap map) => Enumerable.Range(0, map.width * map.height)
        .Select(i => new ZCoordinate(i % map.width, i / map.width)).First(co => map.GetCell(co) is { HasNormalElement: true });

    private static Vector2 FirstBooster => new(1808, 1080 - 256);

    private static void Reach(Moment moment, PlayedLevel play)
    {
        switch (moment)
        {
            case Moment.Targets:
                play.Until(() => Scene.Find("Game_Target_Description_Dialog") is not null).Play(1);
                return;
            case Moment.Appearance:
                // The dialog must be seen before its absence means anything, since it is also
                // absent before it opens.
                play.Until(() => Scene.Find("Game_Target_Description_Dialog") is not null).Until(() => Scene.Find("Game_Target_Description_Dialog") is null).Play(0.4f);
                return;
        }
        // The moments above lie before the board is ready, so they had to return before this wait,
        // which would run past them.
        play.UntilReady();
        switch (moment)
        {
            case Moment.Chain:
                play.Move();
                play.Play(0.5f);
                break;
            case Moment.ArmedBooster or Moment.BoosterAtWork:
                play.Game.Host.Tap(new Vector2(1808, 1080 - 424));
                // The tap goes to a fixed place on the screen, so this check makes sure that it
                // armed the intended booster.
                Assert.Equal("in_line_erase_h", Scene.Find("Game_Dialog")!.Get<ZEraseGameDialog>()!.boosterId);
                if (moment == Moment.BoosterAtWork)
                {
                    play.Tap(new ZCoordinate(3, 3));
                    play.Play(0.4f);
                }
                break;
        }
    }

    /// <summary>
    /// Counts components by object name and type below the canvas, the pool of pieces and the game
    /// manager, with inactive ones included so that hidden leftovers show too. Two objects "a" with
    /// a component B give "a B 2". The lines are sorted, which lets two counts be compared in
    /// sequence.
    /// </summary>
    private static List<string> Census() => [.. ZGameRuntime.Canvas.Object.Below<Component>(inactive: true)
        .Concat(ZEraseElementPool.Instance.Object.Below<Component>(inactive: true)).Concat(ZEraseManager.Instance.Object.Below<Component>(inactive: true))
        .GroupBy(c => $"{c.Object.Name} {c.GetType().Name}").Select(g => $"{g.Key} {g.Count()}").Order()];
}
