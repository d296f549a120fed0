/*
 * Plays swaps and double taps and checks both the board and the moves left out of 20. Most tests
 * mark the action in the drawing: two marked cells are a swap, a single one is a double tap. Where
 * several actions meet in one chain, the tests call Flow.Swap and Flow.DoubleTap themselves and
 * settle afterwards. The result of such a call is not the whole answer, since an action can be
 * accepted and still cost nothing.
 */
namespace Orvane.Game.Tests;

/// <summary>Which swaps and taps count, and what skills and colours add to a special piece; see also <see cref="SpecialTests"/>.</summary>
public class SwapTests
{
    /// <summary>Enough pieces of the colour turn into the partner to leave nothing standing.</summary>
    [Theory]
    [InlineData("-")]
    [InlineData("|")]
    [InlineData("+")]
    public void A_colour_clearer_multiplies_its_partner(string partner) => BoardGame.Start($"""
        a b c   a         b c a
        c a b   c         a b c
        b c a   b         c a b
        a b [@] ({partner}) b c a
        c a b   c         a b c
        b c a   b         c a b
        a b c   a         b c a
        """).Move().Shows("""
        . . . . . . .
        . . . . . . .
        . . . . . . .
        . . . . . . .
        . . . . . . .
        . . . . . . .
        . . . . . . .
        """);

    /// <summary>Without its skill the same swap leaves more standing.</summary>
    [Theory]
    [InlineData(SkillType.LineLine, """
        a b c a b c a
        c a b c a b c
        b c [-] (|) b c a
        a b c a b c a
        c a b c a b c
        """, """
        a b c . b c a
        c a . . . b c
        . . . . . . .
        a b . . . c a
        c a b . a b c
        """)]
    [InlineData(SkillType.LineSquare, """
        a b c a b c hanoi2
        c a b c a b c
        b c [+] (-) b c a
        a b c a b c a
        """, """
        . . . . . . hanoi1
        c a b . a b c
        . . . . . . .
        a b c . b c a
        """)]
    [InlineData(SkillType.BombSquare, """
        a b c a b c hanoi2
        c a b c a b c
        b c [+] (*) b c a
        a b c a b c a
        """, """
        a b c . . . hanoi1
        c a . . . . .
        b . . . . . .
        a b . . . c a
        """)]
    public void A_skill_adds_to_its_combination(SkillType skill, string start, string result)
    {
        // The skill is built before BoardGame.Start is called, so the tables are loaded here
        // first.
        GameTables.Load();
        var extra = new ZEraseMapExtraData(new(), 1);
        // Only the skill under test is entered, so no other one can account for a larger result.
        extra.skillData.Init(new() { [skill] = RandomPages.Skill(skill, 1) });
        BoardGame.Start(start, targets: "HANOI 99", extra: extra).Move().Shows(result);
    }

    [Fact]
    public void A_swap_that_leads_to_nothing_is_taken_back_and_costs_no_move()
    {
        // After the swap the top row would be b a a, which matches nothing, so the expected board
        // equals the first one.
        var game = BoardGame.Start("""
            [a] (b) a
            c   b   *
            """).Move().Shows("""
            a b a
            c b *
            """);
        // The board must also be open for the next action, not just look the same.
        Assert.True(game.Flow.isWaitingForInput);
        Assert.Equal(20, game.Runtime.moveLeft);
    }

    [Fact]
    public void A_special_piece_goes_off_by_a_double_tap()
    {
        // A single marked cell is tapped twice without a swap. The rocket clears its row, and this
        // costs a move like a swap does.
        var game = BoardGame.Start("""
            a b   c
            c [-] a
            b c   b
            """).Move().Shows("""
            a b c
            . . .
            b c b
            """);
        Assert.Equal(19, game.Runtime.moveLeft);
    }

    [Fact]
    public void Of_two_actions_on_the_same_pieces_only_the_first_counts()
    {
        // The first swap turns the upper rows into b b b c and a a a b, two matches at once. The
        // rocket in the bottom row is untouched by them and can be tapped in the same chain.
        var game = BoardGame.Start("""
            a b b c
            b a a b
            c - c a
            """);
        Assert.True(game.Flow.Swap(new(0, 2), new(0, 1)));
        // The same two pieces are swapped back while the first swap is under way. The call returns
        // true but has no effect on the result, and the same goes for the second tap below.
        Assert.True(game.Flow.Swap(new(0, 1), new(0, 2)));
        Assert.True(game.Flow.DoubleTap(new(1, 0)));
        Assert.True(game.Flow.DoubleTap(new(1, 0)));
        game.Settle().Shows("""
            . . . c
            . . . b
            . . . .
            """);
        // Four calls were accepted, but only one swap and one tap are paid for: 20 - 2 = 18.
        Assert.Equal(18, game.Runtime.moveLeft);
    }

    [Fact]
    public void A_tap_on_a_piece_that_a_colour_clearer_has_turned_costs_no_move()
    {
        // Five a make it the most frequent colour, and the one at (0, 2) is watched while it is a
        // bomb.
        var game = BoardGame.Start("""
            a b a c
            b @ * a
            a c a d
            """);
        Assert.True(game.Flow.Swap(new(1, 1), new(2, 1)));
        var taps = 0;
        // The timeline is ticked by hand because Settle would run past the moments in which the
        // bomb can be tapped.
        for (var tick = 0; tick < 200; tick++)
        {
            game.Flow.timeline.Tick();
            if (game.Map.GetCell(0, 2)!.piece?.group != ZElementGroup.BOMB)
                continue;
            taps++;
            Assert.False(game.Flow.DoubleTap(new(0, 2)));
        }
        // Without this the test would pass even if the cell had never held a bomb and no tap had
        // been tried.
        Assert.NotEqual(0, taps);
        Assert.Equal(19, game.Settle().Runtime.moveLeft);
    }

    [Fact]
    public void A_colour_without_pieces_ends_the_chain_all_the_same()
    {
        // The coin has no colour to clear. The clearer is used up, the coin stays on the cell it
        // was swapped to, and the chain must still come to its end.
        BoardGame.Start("""
            [@] (coin) *
            """).Move().Shows("""
            coin . *
            """);
    }
}
