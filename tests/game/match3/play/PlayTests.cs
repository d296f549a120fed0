/*
 * Plays small boards drawn as text and checks what each play does to pieces, moves, time and the
 * result. A test builds its board with BoardGame.Start, acts through game.Flow or through
 * shorthands such as Move and Tap, and then compares a drawing or the values in game.Runtime. The
 * calls on Flow answer at once whether the action was accepted, while its effects take ticks of
 * the timeline. Settle therefore comes before a look at the outcome, and tests about timing leave
 * it out or tick by hand to act while the board is still busy.
 */
namespace Orvane.Game.Tests;

/// <summary>How a play goes: boosters, limits, the win and its bonus time.</summary>
public class PlayTests
{
    /// <summary>
    /// Rows are drawn from the top down but counted from the bottom up, so (0, 0) is the lower left
    /// "a" and (1, 3) is the "b" in the top row. No special piece is on this board, so one that
    /// shows up later was made by the test.
    /// </summary>
    private const string Start = """
        a b b a b c
        c a a b c a
        b c b a a b
        a b c c b c
        """;

    [Fact]
    public void Boosters_act_on_the_board_and_cost_no_move()
    {
        var game = BoardGame.Start(Start);
        Assert.True(game.Flow.Spade(new(0, 0)));
        game.Settle();
        Assert.True(game.Flow.BoomSet(new(5, 0)));
        game.Settle();
        Assert.True(game.Flow.LineEraseV(new(3, 1)));
        game.Settle().Shows("""
            a b b . b c
            c a a . c a
            b c b . a b
            . b c . b *
            """);
        // The bomb at (5, 0) lies outside the erased row and has to survive it.
        Assert.True(game.Flow.LineEraseH(new(1, 3)));
        game.Settle().Shows("""
            . . . . . .
            c a a . c a
            b c b . a b
            . b c . b *
            """);
        Assert.Equal(20, game.Runtime.moveLeft);

        // A bare cell has nothing to hit, a special piece is no piece to turn.
        Assert.False(game.Flow.Spade(new(0, 0)));
        Assert.False(game.Flow.BoomSet(new(5, 0)));
        // The board is six cells wide and four high, so (9, 9) lies outside it and must be refused
        // like a cell with nothing to hit.
        Assert.False(game.Flow.LineEraseH(new(9, 9)));
    }

    /// <summary>What is larger than a cell can be covered in part.</summary>
    [Fact]
    public void The_hammer_hits_the_cell_that_was_tapped()
    {
        var game = BoardGame.Start("""
            gadfly4       gadfly4 *
            gadfly4:honey gadfly4 a
            """, targets: "GADFLY 9, HONEY 9");
        // The tap lands on the upper right cell of the large piece, while the honey lies on its
        // lower left cell. The honey must stay, and the 10 points show that the hit was still
        // counted.
        Assert.True(game.Flow.Spade(new(1, 1)));
        game.Settle().Shows("""
            gadfly4       gadfly4 *
            gadfly4:honey gadfly4 a
            """);
        Assert.Equal(10, game.Runtime.levelScore);
    }

    [Fact]
    public void Two_taps_beside_each_other_swap()
    {
        var game = BoardGame.Start("""
            a b a
            c a *
            """);
        Assert.False(game.Flow.SingleTap(new(0, 0)));
        // (1, 1) touches (0, 0) only at a corner, so no swap is tried and the second tap replaces
        // the first as the remembered one. (1, 0) lies right below it: "b" and "a" change places,
        // the top row becomes "a a a" and is cleared, and the memory is reset.
        Assert.False(game.Flow.SingleTap(new(1, 1)));
        Assert.Equal(new(1, 1), game.Flow.lastTapCoordinate);
        Assert.True(game.Flow.SingleTap(new(1, 0)));
        Assert.Equal(ZCoordinate.invalid, game.Flow.lastTapCoordinate);
        game.Settle().Shows("""
            . . .
            c b *
            """);
    }

    [Fact]
    public void Chosen_boosters_come_onto_the_board()
    {
        var game = BoardGame.Start(Start, setUp: page => page.itemBoosterConfig.normal = 1);
        // An unknown name among the boosters is passed over without spoiling the others. In the
        // last call the list holds nothing that can be placed before a play, and the answer is
        // false.
        Assert.True(game.Flow.ReplaceBoosterItems(true, ["pre_line_erase", "no such booster", "pre_color_erase"], null, false));
        foreach (var kind in new[] { ZElementName.LINE_H, ZElementName.LINE_V, ZElementName.COLOR_ERASE })
            Assert.Equal(1, game.Map.CountElementOfName(kind, ZElementLayer.OBJECT));
        Assert.False(game.Flow.ReplaceBoosterItems(true, ["in_shuffle"], null, false));
    }

    /// <summary>The cell is chosen as the board begins, and the piece comes a moment later.</summary>
    [Fact]
    public void A_special_piece_that_a_skill_brings_takes_no_animal_that_fell_into_its_cell()
    {
        var game = BoardGame.Start("""
            a b           a
            b collection1 c
            c a           b
            a c           a
            """, setUp: page => page.itemBoosterConfig.normal = 1);
        // The chosen cell (1, 2) holds a collection piece. That piece must stay, and the bomb must
        // still come, so it has to land in some other cell.
        game.Flow.PreBoosterSkillReplace(new() { [new(1, 2)] = ZElementName.BOMB });
        Assert.Equal(ZElementName.COLLECTION1, game.Map.GetPiece(new(1, 2))?.name);
        Assert.Equal(1, game.Map.CountElementOfName(ZElementName.BOMB, ZElementLayer.OBJECT));
    }

    [Fact]
    public void Moves_run_out_and_the_level_is_lost()
    {
        var game = BoardGame.Start("""
            - a b c
            - b c a
            - c a b
            """, limit: 2);
        // Each rocket in the left column is worth one move. After the first, one of two moves is
        // left and Won is still null, which means undecided; after the second it is false.
        game.Tap(0, 0);
        Assert.Null(game.Won);
        game.Tap(0, 1);
        Assert.False(game.Won);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void The_last_move_is_made_once_however_quick_the_second_hand(int ticksBetween)
    {
        var game = BoardGame.Start("""
            a b a c b c *
            c a b b c d d
            """, limit: 1);
        // Both swaps would match on their own: column 1 makes "a a a" in the top row and column 4
        // makes "c c c". With a limit of one, the first swap has to claim the move as it starts,
        // or the second would slip in before the match is counted. The cases try this in the same
        // tick and four ticks later.
        Assert.True(game.Flow.Swap(new(1, 1), new(1, 0)));
        for (var tick = 0; tick < ticksBetween; tick++)
            game.Flow.timeline.Tick();
        Assert.False(game.Flow.Swap(new(4, 1), new(4, 0)));
        Assert.False(game.Flow.DoubleTap(new(6, 1)));
        game.Settle();
        Assert.Equal((false, 1), (game.Won, game.Runtime.moveUsed));
    }

    [Fact]
    public void A_swap_that_leads_to_nothing_leaves_the_last_move()
    {
        var game = BoardGame.Start("""
            a b a c b c *
            c a b b c d d
            """, limit: 1);
        // Trading "d" and "c" in column 5 lines up nothing. The swap in column 1 makes "a a a" and
        // is the one move that is counted.
        game.Swap(5, 0, 5, 1);
        game.Swap(1, 1, 1, 0);
        Assert.Equal(1, game.Runtime.moveUsed);
    }

    [Fact]
    public void Time_runs_out_only_while_the_board_waits()
    {
        var game = BoardGame.Start("""
            [-] a b c
            -   b c a
            """, targets: "NORMAL_F 9999", limit: 5, setUp: page => page.mode = ZMapMode.TIME);
        game.Flow.DoubleTap(new(0, 1));
        // Six seconds are taken from a limit of five while the rocket is still at work, so the
        // loss may be declared only after the board has settled.
        game.Flow.DecreaseTime(6);
        Assert.Null(game.Won);
        game.Settle();
        Assert.False(game.Won);

        // The play is over: the clock has nothing left to end.
        game.Flow.Continue();
        game.Flow.ForceEndGame();
        game.Flow.DecreaseTime(1);
        // The second taken off last must leave no trace, so the time stays just below zero instead
        // of a whole second lower.
        Assert.Equal(-0.000001f, game.Runtime.timeLeft);
    }

    [Fact]
    public void A_swap_in_the_last_moment_still_counts()
    {
        var game = BoardGame.Start("""
            b   [a] b c
            (a) b   a a
            *   c   c b
            """, targets: "COIN 9999", limit: 5);
        // The swap completes two lines: "b b b" in the top row and four "a" below it, which leave
        // a rocket at (1, 1). Time runs out before either is cleared, and both must still be
        // carried out.
        Assert.True(game.Flow.Swap(new(1, 2), new(1, 1)));
        game.Flow.DecreaseTime(6);
        Assert.False(game.IsBonusOffered);
        game.Settle().Shows("""
            . . . c
            . | . .
            * c c b
            """);
    }

    [Fact]
    public void A_continue_on_a_board_without_a_move_brings_one()
    {
        var game = BoardGame.Start("""
            [-] a b
            b   c a
            """, setUp: page => page.itemBoosterConfig.normal = 1);
        // The rocket clears the top row and leaves "b c a", where no swap can match. The play is
        // lost for that reason, so going on is of use only if a new move is provided.
        game.Move();
        Assert.False(game.Won);
        Assert.False(game.Map.HasPossibleMove());
        game.Flow.Continue();
        Assert.True(game.Map.HasPossibleMove());
    }

    [Fact]
    public void A_piece_that_goes_off_anyway_costs_no_second_move()
    {
        var game = BoardGame.Start("""
            - a b |
            a b c a
            b c a b
            """);
        Assert.True(game.Flow.DoubleTap(new(0, 2)));
        for (var tick = 0; tick < 5; tick++)
            game.Flow.timeline.Tick();
        // The first rocket is on its way along the top row towards the one at (3, 2). A tap on
        // that one is refused, and only one of the 20 moves is spent.
        Assert.False(game.Flow.DoubleTap(new(3, 2)));
        Assert.Equal(19, game.Settle().Runtime.moveLeft);
    }

    [Fact]
    public void A_coin_board_without_a_move_rests_until_the_bonus_time()
    {
        var game = BoardGame.Start("""
            [-] a b
            b   c a
            """, targets: "COIN 9999", falls: true, setUp: page => page.mode = ZMapMode.TIME);
        game.Move();
        Assert.True(game.IsBonusOffered);

        var attempts = 0;
        // The text is ignored because any log entry during the 100 ticks counts as a sign that the
        // resting board is still being worked on.
        void Count(string text, string stack, LogKind kind) => attempts++;
        Log.Written += Count;
        for (var tick = 0; tick < 100; tick++)
            game.Flow.timeline.Tick();
        Log.Written -= Count;
        Assert.Equal(0, attempts);
        Assert.True(game.PlayBonus().Won);
    }

    [Fact]
    public void A_won_board_is_cleared_and_what_is_left_turns_into_specials()
    {
        var game = BoardGame.Start("""
            a b   c a b c
            b [-] a b c a
            c a   b c a b
            a b   c a b c:ice2
            b c   a b c a
            """, targets: "HANOI 0, NORMAL_B 1", limit: 5, falls: true, drops: "a b c d e f");
        // The rocket's row holds a "b", which meets the target with one of five moves and leaves
        // four. The ice at (5, 1) lies outside that row, so its absence shows the clearing that
        // follows the win.
        game.Move();
        Assert.True(game.IsBonusOffered);
        Assert.Equal(0, game.Map.CountElementOfGroup(ZElementGroup.ICE, ZElementLayer.ICE));
        Assert.Equal(4, game.Runtime.successMoveLeft);

        game.PlayBonus();
        Assert.True(game.Won);
        Assert.Equal(0, game.Runtime.moveLeft);
        Assert.True(game.Runtime.BonusCoin >= 4 * 5);
        foreach (var cell in game.Map.cells)
            Assert.False(ZEraseDefine.IsSpecialElement(cell!.Get(ZElementLayer.OBJECT, ZCellShape.CENTER)!.group));
    }

    [Fact]
    public void A_full_power_meter_hits_what_the_level_asks_for()
    {
        var game = BoardGame.Start("""
            [-] a b c
            |   | * hanoi3
            """, targets: "HANOI 99");
        // The rocket's row does not include the hanoi. The full meter takes one layer off it,
        // passes over the special pieces beside it, and is empty afterwards.
        game.Runtime.IncreasePower(99);
        game.Move().Shows("""
            . . . .
            | | * hanoi2
            """);
        Assert.Equal(0, game.Runtime.powerValue);
    }

    [Fact]
    public void A_board_that_matches_for_ever_comes_to_an_end()
    {
        var errors = new List<string>();
        void Listen(string text, string stack, LogKind kind) => errors.Add(text);
        Log.Written += Listen;
        // New pieces are all "a", so each refill can match again without end. The test finishes
        // only because the play gives up and logs it.
        BoardGame.Start("""
            * a b
            a b a
            """, falls: true, drops: "a").Tap(0, 1);
        Log.Written -= Listen;
        Assert.All(errors, error => Assert.Contains("still matches", error));
        // Assert.All also passes on an empty list, so this line is what demands that the message
        // was written.
        Assert.NotEmpty(errors);
    }
}
