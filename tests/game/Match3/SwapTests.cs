/*
 * Plays moves on a drawn board and compares what is left with a second drawing. A drawing marks
 * its move: the pieces in [ ] and ( ) change places, while a board with [ ] alone gets a double
 * tap. Dots are emptied cells; the pieces above them are drawn still in place, so a result can be
 * read cell by cell against its start. The theories go through the combinations of special pieces,
 * with and without a skill, and the facts check which actions count and what they cost of the 20
 * moves. Positions in code are column and row, with row 0 at the bottom.
 */
namespace Orvane.Game.Tests.Match3;

/// <summary>What a swap with a special piece clears, and which swaps count.</summary>
public class SwapTests
{
    /// <summary>
    /// A case holds a name, the start and the result. An effect is centred where the special piece
    /// lands, or on the ( ) cell when two of them meet: in "column with piece" the column piece
    /// goes from column 2 to 3, and column 3 is emptied. A bomb clears what lies within two steps,
    /// 1+3+5+3+1 = 13 cells; two bombs reach three steps, 25 cells. A missile clears a plus of five
    /// cells and turns a hanoi2 into a hanoi1. With a row, column or bomb it takes that effect
    /// along, so "missile with row" empties the hanoi's row too.
    /// </summary>
    public static TheoryData<string, string, string> Outcomes => new()
    {
        {
            "row with piece", """
            b c a   b   c a b
            a b c   a   b c a
            c a [-] (b) a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            b c a b c a b
            a b c a b c a
            . . . . . . .
            b c a b c a b
            a b c a b c a
            """
        },
        {
            "column with piece", """
            b c a   b   c a b
            a b c   a   b c a
            c a [|] (b) a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            b c a . c a b
            a b c . b c a
            c a b . a b c
            b c a . c a b
            a b c . b c a
            """
        },
        {
            "piece with bomb", """
            b c a   b   c a b
            a b c   a   b c a
            c a [a] (*) a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            b c . b c a b
            a . . . b c a
            . . . . . b c
            b . . . c a b
            a b . a b c a
            """
        },
        {
            "colour with piece", """
            b c a   b   c a b
            a b c   a   b c a
            c a [@] (c) a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            b . a b . a b
            a b . a b . a
            . a . . a b .
            b . a b . a b
            a b . a b . a
            """
        },
        {
            "missile with piece", """
            b c a   b   c a hanoi2
            a b c   a   b c a
            c a [+] (b) a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            b c a b c a hanoi1
            a b c . b c a
            c a . . . b c
            b c a . c a b
            a b c a b c a
            """
        },
        {
            "row with row", """
            b c a   b   c a b
            a b c   a   b c a
            c a [-] (-) a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            b c a . c a b
            a b c . b c a
            . . . . . . .
            b c a . c a b
            a b c . b c a
            """
        },
        {
            "column with row", """
            b c a   b   c a b
            a b c   a   b c a
            c a [|] (-) a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            b c a . c a b
            a b c . b c a
            . . . . . . .
            b c a . c a b
            a b c . b c a
            """
        },
        {
            "row with bomb", """
            a b c   a   b c a
            c a b   c   a b c
            b c a   b   c a b
            a b [-] (*) b c a
            c a b   c   a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            a b . . . c a
            c a . . . b c
            . . . . . . .
            . . . . . . .
            . . . . . . .
            b c . . . a b
            a b . . . c a
            """
        },
        {
            "row with colour", """
            a b c   a   b c a
            c a b   c   a b c
            b c a   b   c a b
            a b [-] (@) b c a
            c a b   c   a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            """
        },
        {
            "bomb with colour", """
            a b c   a   b c a
            c a b   c   a b c
            b c a   b   c a b
            a b [*] (@) b c a
            c a b   c   a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            """
        },
        {
            "missile with colour", """
            a b c   a   b c a
            c a b   c   a b c
            b c a   b   c a b
            a b [+] (@) b c a
            c a b   c   a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            """
        },
        {
            "bomb with bomb", """
            a b c   a   b c a
            c a b   c   a b c
            b c a   b   c a b
            a b [*] (*) b c a
            c a b   c   a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            a b c . b c a
            c a . . . b c
            b . . . . . b
            . . . . . . .
            c . . . . . c
            b c . . . a b
            a b c . b c a
            """
        },
        {
            "colour with colour", """
            b c a   b   c a b
            a b c   a   b c a
            c a [@] (@) a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            """
        },
        {
            "missile with row", """
            a b c   a   b c hanoi2
            c a b   c   a b c
            b c a   b   c a b
            a b [+] (-) b c a
            c a b   c   a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            . . . . . . hanoi1
            c a b c a b c
            b c a . c a b
            a b . . . c a
            c a b . a b c
            b c a b c a b
            a b c a b c a
            """
        },
        {
            "missile with column", """
            a b c   a   b c hanoi2
            c a b   c   a b c
            b c a   b   c a b
            a b [+] (|) b c a
            c a b   c   a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            a b c a b c hanoi1
            c a b c a b .
            b c a . c a .
            a b . . . c .
            c a b . a b .
            b c a b c a .
            a b c a b c .
            """
        },
        {
            "missile with bomb", """
            a b c   a   b c hanoi2
            c a b   c   a b c
            b c a   b   c a b
            a b [+] (*) b c a
            c a b   c   a b c
            b c a   b   c a b
            a b c   a   b c a
            """, """
            a b c a . . hanoi1
            c a b c a . .
            b c a . c a .
            a b . . . c a
            c a b . a b c
            b c a b c a b
            a b c a b c a
            """
        },
        {
            "missile with missile", """
            hanoi2 b c   a   b c hanoi2
            c      a b   c   a b c
            b      c a   b   c a b
            a      b [+] (+) b c a
            c      a b   c   a b c
            b      c a   b   c a b
            a      b c   a   b c hanoi2
            """, """
            hanoi1 b c a b c hanoi1
            c      a b c a b c
            b      c . . . a b
            a      b . . . c a
            c      a . . . b c
            b      c a b c a b
            a      b c a b c hanoi1
            """
        },
    };

    /// <summary>Planes fly to the bushes, the only thing that the level asks for.</summary>
    [Theory, MemberData(nameof(Outcomes))]
    public void A_special_piece_acts_with_its_partner(string pair, string start, string result)
    {
        // The name tells the cases apart in the test report; this check is its one use in the
        // body.
        Assert.NotEmpty(pair);
        // No drawing holds more than three hanoi pieces, so the target of 99 stays out of reach
        // and the level isn't won by the move. As the missiles aim at what the level asks for, a
        // hanoi2 that became a hanoi1 shows where one came down.
        var game = BoardGame.Start(start, targets: "HANOI 99").Move().Shows(result);
        // Two special pieces that go off together still cost a single move: 20 - 1 = 19.
        Assert.Equal(19, game.Runtime.moveLeft);
    }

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
        // The tables are loaded ahead of the extra data and its skills, which are filled before
        // BoardGame.Start runs.
        GameTables.Load();
        var extra = new ZEraseMapExtraData(new(), 1);
        // The map holds just the skill under test, with the value 1, so a difference from the
        // plain combination can be put down to that skill.
        extra.skillData.InitEditor(new() { [skill] = 1 });
        // LineLine adds the 3 by 3 square around the crossing to the plain cross of row and
        // column. With LineSquare the row of the swap is emptied as well as the row of the hanoi.
        // BombSquare adds a bomb's diamond around the swap: in the top row, column 3 is emptied by
        // that diamond, two steps up from (3, 1), and columns 4 and 5 by the one around the hanoi.
        BoardGame.Start(start, targets: "HANOI 99", extra: extra).Move().Shows(result);
    }

    /// <summary>
    /// After the swap the top row would read b a a, and no three equal pieces would stand in line,
    /// so both pieces go back. The expected drawing is therefore the start without its marks.
    /// </summary>
    [Fact]
    public void A_swap_that_leads_to_nothing_is_taken_back_and_costs_no_move()
    {
        var game = BoardGame.Start("""
            [a] (b) a
            c   b   *
            """).Move().Shows("""
            a b a
            c b *
            """);
        // The drawing alone wouldn't tell whether the flow is ready for the next move after the
        // pieces went back.
        Assert.True(game.Flow.isWaitingForInput);
        Assert.Equal(20, game.Runtime.moveLeft);
    }

    /// <summary>
    /// With no ( ) on the board, Move taps the marked piece instead of swapping it. The piece
    /// doesn't travel first, so it clears the row in which it was drawn, and the tap costs a move
    /// just as a swap does.
    /// </summary>
    [Fact]
    public void A_special_piece_goes_off_by_a_double_tap()
    {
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

    /// <summary>
    /// The four actions are given without a step of the game in between, so the second swap and the
    /// second tap meet pieces that are already in use. Swap and DoubleTap answer true for these as
    /// well; whether an action counted shows in the board and in the moves left.
    /// </summary>
    [Fact]
    public void Of_two_actions_on_the_same_pieces_only_the_first_counts()
    {
        // Swapping (0, 2) with (0, 1) turns the upper rows into b b b c and a a a b, two matches
        // at once. The row piece at (1, 0) then empties the bottom row.
        var game = BoardGame.Start("""
            a b b c
            b a a b
            c - c a
            """);
        Assert.True(game.Flow.Swap(new(0, 2), new(0, 1)));
        // Carried out, this would put both pieces back where they came from and undo the two
        // matches.
        Assert.True(game.Flow.Swap(new(0, 1), new(0, 2)));
        Assert.True(game.Flow.DoubleTap(new(1, 0)));
        Assert.True(game.Flow.DoubleTap(new(1, 0)));
        game.Settle().Shows("""
            . . . c
            . . . b
            . . . .
            """);
        // One swap and one tap are paid for, 20 - 2 = 18, though four actions were accepted.
        Assert.Equal(18, game.Runtime.moveLeft);
    }

    /// <summary>
    /// The board holds no coloured piece, so the @ finds nothing to clear. The swap stands
    /// nevertheless: the coin has moved to the left cell, the @ is used up and the bomb isn't set
    /// off. The result can be compared only if the chain also ends with zero pieces to wait for.
    /// </summary>
    [Fact]
    public void A_colour_without_pieces_ends_the_chain_all_the_same()
    {
        BoardGame.Start("""
            [@] (coin) *
            """).Move().Shows("""
            coin . *
            """);
    }
}
