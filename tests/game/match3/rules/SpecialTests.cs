/*
 * Plays one swap of special pieces on a drawn board and compares what is left. Swapped puts many
 * pairs into the same Field and tries each in both directions; Cleared then reduces the board to
 * dots, "o" and the strength of the planks. The other tests use boards of their own for what Field
 * can't show: shared targets, a special made by the same move, and the choice of a colour.
 */
using System.Text.RegularExpressions;

namespace Orvane.Game.Tests;

/// <summary>What special pieces clear, alone and combined. In the drawings "." is cleared and "o" still stands.</summary>
public class SpecialTests
{
    /// <summary>Planks are what planes like best here, so it is certain where they fly.</summary>
    private const string Field = """
        b b c c b b c c b:wood2
        c c b b c c b b c
        b b c c d b c c b
        c c b [1] (2) c b b c
        b b c c e b c c b
        c c b b c c b b c
        b b c c b b c c b
        """;

    /// <summary>
    /// Effects centre on (4, 3), where the swapped piece arrives. The digit at the top right is
    /// what is left of the planks: 2 means untouched, 1 means hit once. When a plane carries a
    /// partner, the partner goes off at the planks in (8, 6): "-" clears the top row, "|" the last
    /// column, and "*" as much of its diamond as fits into the corner. With "@" and "a" only two
    /// cells go, because Field has no other a.
    /// </summary>
    [Theory]
    [InlineData("-", "a", 12, """
        o o o o o o o o 2
        o o o o o o o o o
        o o o o o o o o o
        . . . . . . . . .
        o o o o o o o o o
        o o o o o o o o o
        o o o o o o o o o
        """)]
    [InlineData("|", "a", 10, """
        o o o o . o o o 2
        o o o o . o o o o
        o o o o . o o o o
        o o o o . o o o o
        o o o o . o o o o
        o o o o . o o o o
        o o o o . o o o o
        """)]
    [InlineData("*", "a", 17, """
        o o o o o o o o 2
        o o o o . o o o o
        o o o . . . o o o
        o o . . . . . o o
        o o o . . . o o o
        o o o o . o o o o
        o o o o o o o o o
        """)]
    [InlineData("@", "a", 9, """
        o o o o o o o o 2
        o o o o o o o o o
        o o o o o o o o o
        o o o . . o o o o
        o o o o o o o o o
        o o o o o o o o o
        o o o o o o o o o
        """)]
    [InlineData("+", "a", 9, """
        o o o o o o o o 1
        o o o o o o o o o
        o o o o . o o o o
        o o o . . . o o o
        o o o o . o o o o
        o o o o o o o o o
        o o o o o o o o o
        """)]
    [InlineData("-", "|", 21, """
        o o o o . o o o 2
        o o o o . o o o o
        o o o o . o o o o
        . . . . . . . . .
        o o o o . o o o o
        o o o o . o o o o
        o o o o . o o o o
        """)]
    [InlineData("-", "-", 21, """
        o o o o . o o o 2
        o o o o . o o o o
        o o o o . o o o o
        . . . . . . . . .
        o o o o . o o o o
        o o o o . o o o o
        o o o o . o o o o
        """)]
    [InlineData("-", "*", 49, """
        o o o . . . o o 2
        o o o . . . o o o
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        o o o . . . o o o
        o o o . . . o o o
        """)]
    [InlineData("|", "*", 49, """
        o o o . . . o o 2
        o o o . . . o o o
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        o o o . . . o o o
        o o o . . . o o o
        """)]
    [InlineData("*", "*", 35, """
        o o o o . o o o 2
        o o o . . . o o o
        o o . . . . . o o
        o . . . . . . . o
        o o . . . . . o o
        o o o . . . o o o
        o o o o . o o o o
        """)]
    [InlineData("-", "+", 25, """
        . . . . . . . . 1
        o o o o o o o o o
        o o o o . o o o o
        o o o . . . o o o
        o o o o . o o o o
        o o o o o o o o o
        o o o o o o o o o
        """)]
    [InlineData("+", "|", 23, """
        o o o o o o o o 1
        o o o o o o o o .
        o o o o . o o o .
        o o o . . . o o .
        o o o o . o o o .
        o o o o o o o o .
        o o o o o o o o .
        """)]
    [InlineData("+", "*", 25, """
        o o o o o o . . 1
        o o o o o o o . .
        o o o o . o o o .
        o o o . . . o o o
        o o o o . o o o o
        o o o o o o o o o
        o o o o o o o o o
        """)]
    [InlineData("@", "@", 85, """
        . . . . . . . . 1
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        """)]
    public void Swapped(string first, string second, int power, string cleared)
    {
        // Both directions must give the same drawing and the same power, whichever of the two
        // pieces is moved.
        foreach (var (from, to) in new[] { (first, second), (second, first) })
        {
            // With the plain piece first, the special would arrive at (3, 3) instead of (4, 3),
            // and the drawings would no longer fit.
            if (from == "a")
                continue;
            // The brackets are part of what is replaced, so the 2 in "b:wood2" is left alone.
            var game = BoardGame.Start(Field.Replace("1]", from + "]").Replace("(2", "(" + to)).Move();
            Assert.Equal(cleared, Cleared(game));
            // A game starts with 20 moves; the swap costs one, even when both pieces go off.
            Assert.Equal((power, 19), (game.Runtime.powerValue, game.Runtime.moveLeft));
        }
    }

    /// <summary>
    /// Each hanoi2 in a corner loses exactly one level, so no target is hit twice while another is
    /// missed. The combination itself clears three by three cells around (3, 3), the cell that the
    /// first missile is moved to.
    /// </summary>
    [Fact]
    public void The_planes_of_two_missiles_share_the_targets() => BoardGame.Start("""
        hanoi2 b c   a   b c hanoi2
        c      a b   c   a b c
        b      c a   b   c a b
        a      b [+] (+) b c a
        c      a b   c   a b c
        b      c a   b   c a b
        a      b c   a   b c hanoi2
        """, targets: "HANOI 99").Move().Shows("""
        hanoi1 b c a b c hanoi1
        c      a b c a b c
        b      c . . . a b
        a      b . . . c a
        c      a . . . b c
        b      c a b c a b
        a      b c a b c hanoi1
        """);

    /// <summary>The rocket that the same swap sets off passes the one that its match has just made.</summary>
    [Fact]
    public void A_special_piece_survives_the_move_that_made_it() => BoardGame.Start("""
        b c d  d c
        a a (|) a e
        c c [a] c d
        b b e  b d
        """).Move().Shows("""
        b c .  d c
        . . |  . e
        c c .  c d
        b b .  b d
        """);

    /// <summary>Every piece of the most frequent colour turns into the partner and goes off.</summary>
    [Fact]
    public void A_colour_clearer_turns_a_colour_into_its_partner()
    {
        // Three b stand against one c, so b is the colour that turns into bombs. The balls fill
        // the rest of the board and show how far each bomb reaches.
        var game = BoardGame.Start("""
            b o o o o o b
            o o o o o o o
            o o o [@] (*) o o
            o o o o o o o
            o o o o o o o
            b o o o o o c
            """.Replace("o", "ball")).Move();
        // Each b in a corner leaves a gap of three, two and one cells, the part of a bomb's
        // diamond that lies on the board. The gaps at (3, 3) and (4, 3) are the swapped pieces,
        // and the c still stands. Cells are drawn as wide as "ball", so a dot is followed by three
        // blanks of padding and one between columns; replacing four blanks by one restores the
        // narrow drawing.
        Assert.Equal("""
            . . . o . . .
            . . o o o . .
            . o o . . o .
            . o o o o o o
            . . o o o o o
            . . . o o o c
            """, Boards.Draw(game.Map).Replace("ball", "o").Replace("    ", " "));
    }

    /// <summary>Pieces still standing as "o", planks as their strength.</summary>
    private static string Cleared(BoardGame game) => Regex.Replace(Regex.Replace(Boards.Draw(game.Map), @"\w:wood(\d)", "$1"), " +|[a-f]", m => m.Value[0] == ' ' ? " " : "o");
}
