namespace Orvane.Game.Tests.Match3;

/// <summary>What matches on a board, and what it leaves behind.</summary>
public class MatchTests
{
    [Fact]
    public void Three_in_a_row_vanish()
    {
        BoardGame.Start("""
            b  c  b  d
            c [a] c  b
            a (b) a  *
            """).Move().Shows("""
            b  c  b  d
            c  b  c  b
            .  .  .  *
            """);
    }
}
