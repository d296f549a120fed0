/*
 * Checks which special piece a shape leaves and in which cell. For the table of shapes falls are
 * off, so the drawing after the move shows just the new piece among empty cells. The last test
 * turns falls on and lets a shape come together by itself. In both, BoardGame.Start, Move and
 * Shows do the work, and the result drawing is the whole check.
 */
namespace Orvane.Game.Tests;

/// <summary>Which shapes match, and what each leaves where the moved piece has come to stand.</summary>
public class MatchTests
{
    /// <summary>
    /// The bracketed a moves into the empty cell in parentheses and leaves its own cell empty, so
    /// that one is not part of the shape: a a (.) [a] is three in a row and leaves nothing. Five in
    /// a line give @, corners and bars with a stem *, a square +. Four upright leave - and four
    /// across |, so the rocket flies across the line that made it. The new piece stands where the
    /// moved one arrived, even when that is not the middle, as in the four upright.
    /// </summary>
    public static TheoryData<string, string, string> Shapes => new()
    {
        {
            "five upright", """
            . a
            . a
            [a] (.)
            . a
            . a
            """, """
            . .
            . .
            . @
            . .
            . .
            """
        },
        {
            "five across", """
            . . [a] . .
            a a (.) a a
            """, """
            . . . . .
            . . @ . .
            """
        },
        {
            "corner, arms left and down", """
            . . [a]
            a a (.)
            . . a
            . . a
            """, """
            . . .
            . . *
            . . .
            . . .
            """
        },
        {
            "corner, arms right and up", """
            . a . .
            . a . .
            [a] (.) a a
            """, """
            . . . .
            . . . .
            . * . .
            """
        },
        {
            "corner, arms right and down", """
            [a] (.) a a
            . a . .
            . a . .
            """, """
            . * . .
            . . . .
            . . . .
            """
        },
        {
            "corner, arms left and up", """
            . . a
            . . a
            a a (.)
            . . [a]
            """, """
            . . .
            . . .
            . . *
            . . .
            """
        },
        {
            "bar above a stem", """
            . [a] .
            a (.) a
            . a .
            . a .
            """, """
            . . .
            . * .
            . . .
            . . .
            """
        },
        {
            "bar left of a stem", """
            . a . .
            [a] (.) a a
            . a . .
            """, """
            . . . .
            . * . .
            . . . .
            """
        },
        {
            "bar below a stem", """
            . a .
            . a .
            a (.) a
            . [a] .
            """, """
            . . .
            . . .
            . * .
            . . .
            """
        },
        {
            "bar right of a stem", """
            . . a .
            a a (.) [a]
            . . a .
            """, """
            . . . .
            . . * .
            . . . .
            """
        },
        {
            "four upright", """
            . a
            . a
            [a] (.)
            . a
            """, """
            . .
            . .
            . -
            . .
            """
        },
        {
            "four across", """
            . [a] . .
            a (.) a a
            """, """
            . . . .
            . | . .
            """
        },
        {
            "square", """
            a a .
            a (.) [a]
            """, """
            . . .
            . + .
            """
        },
        {
            "three across", """
            a a (.) [a]
            """, """
            . . . .
            """
        },
        {
            "three upright", """
            a .
            a .
            (.) [a]
            """, """
            . .
            . .
            . .
            """
        },
    };

    /// <summary>
    /// The boards hold little besides the shape, so a stray match can't blur which piece came from
    /// it.
    /// </summary>
    [Theory, MemberData(nameof(Shapes))]
    public void A_shape_leaves_its_piece(string shape, string start, string result)
    {
        Assert.NotEmpty(shape);
        BoardGame.Start(start).Move().Shows(result);
    }

    /// <summary>
    /// Two steps: d goes to (1, 3) and completes d d d in the middle column. The two a above then
    /// fall three cells each and join the a at the bottom, which gives a column of three crossed by
    /// the a on either side at (0, 1) and (2, 1). That plus leaves one bomb, which comes to rest at
    /// (1, 0), and the pieces above the cleared cells move down with new balls after them.
    /// </summary>
    [Fact]
    public void A_plus_falls_into_place()
    {
        BoardGame.Start("""
            ball a   ball
            ball a   ball
            [d]  (e) ball
            c    d   ball
            a    d   a
            f    a   f
            """, falls: true, drops: "ball").Move().Shows("""
            ball ball ball
            ball ball ball
            ball ball ball
            e    ball ball
            c    ball ball
            f    *    f
            """);
    }
}
