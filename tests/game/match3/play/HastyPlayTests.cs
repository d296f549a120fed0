/*
 * Plays drawn boards through PlayedBoard and checks at the end that map and views agree and that
 * the game has collected no errors. The first test makes moves while pieces may still be falling
 * and strains others in between. The second waits for the board to settle after each move until
 * the bonus time is offered, then plays that too.
 */
namespace Orvane.Game.Tests;

/// <summary>Players who don't wait: on boards with all effects, each piece still ends with its one view on its cell.</summary>
public class HastyPlayTests
{
    /// <summary>
    /// Play time added after the board has settled, so that effects still running then can end
    /// before AssertAtRest looks at the views.
    /// </summary>
    private const float Aftermath = 3.2f;

    private const string Plain = """
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        """;

    private const string Specials = """
        ? ? - ? ? | ? ?
        ? * ? ? + ? ? ?
        ? ? ? @ ? ? * ?
        | ? ? ? ? - ? ?
        ? + ? ? ? ? @ ?
        ? ? * ? + ? ? ?
        - ? ? ? ? ? | ?
        """;

    /// <summary>
    /// The letter before the colon is the piece in the cell, the word after it what covers it;
    /// brackets hold the element's parameter.
    /// </summary>
    private const string Covers = """
        ? ? ? ? ? ? ? ?
        a:ice1 b:ice2 c:ice1 ? ? a:cirrus1 b:cirrus2 ?
        ? ? b:honey ? a:honey ? c:bubble d:bubble
        a:wood1 b:wood2 c:wood3 d:wood4 ? ? ? ?
        ? ? ? ? a:jelly1 b:jelly2 c:jelly3 ?
        a:colorbox1(1) b:colorbox2(2) c:colorbox3(3) ? ? ? a:flap(True) b:flap(False)
        ? ? ? ? ? ? ? ?
        """;

    private const string Obstacles = """
        ? ? ? ? ? ? ? ?
        balloon ball coin tire tire2 hanoi1 hanoi2 hanoi3
        ? ? ? ? ? ? ? ?
        stone1 stone2 bulb1 bulb2 giftbox1 giftbox2 ? ?
        ? ? ? ? ? ? ? ?
        statue1 statue2 jewelrybox1 jewelrybox2 shell1 shell2 ? ?
        ? ? ? ? ? ? ? ?
        """;

    // What gives something away when it is hit.
    private const string Givers = """
        ? ? ? ? ? ? ? ?
        dish(4) dish(2) breadmachine rainbowcake(15) mousehole(1) mousehole gadfly1 ?
        ? ? ? ? ? ? ? ?
        spreadsandjar1 ? honeyjar ? jambag1 ? jambag2 ?
        ? ? ? ? ? ? ? ?
        A B C D E collection1gen1 collection2gen2 ?
        ? ? ? ? ? ? ? ?
        """;

    private const string Large = """
        ? ? ? ? ? ? ? ?
        iceberg iceberg ? bubblemachine bubblemachine ? gadfly4 gadfly4
        iceberg iceberg ? bubblemachine bubblemachine ? gadfly4 gadfly4
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        """;

    private const string Floors = """
        ? ? ? ? ? ? ? ?
        a:sand1 b:sand2 c:sand3 d:sand1 e:sand2 a:sand3 b:sand1 ?
        ? ? ? ? ? ? ? ?
        a:jam b:jam c:jam ? ? ? a:spreadsand b:spreadsand
        ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ?
        """;

    private const string Gaps = """
        ? ? ? # # ? ? ?
        ? ? ? ? ? ? ? ?
        ? ~ ? ? ? ~ ? ?
        ? ? ? # ? ? ? ?
        ? ? ? ? ? ? ~ ?
        # ? ? ? ? ? ? #
        """;

    [Theory]
    [InlineData(Plain)]
    [InlineData(Specials)]
    [InlineData(Covers)]
    [InlineData(Obstacles)]
    [InlineData(Givers)]
    [InlineData(Large)]
    [InlineData(Floors)]
    [InlineData(Gaps)]
    public void Moves_while_pieces_still_fall_leave_everything_in_its_place(string drawing)
    {
        // The limit of 1000 is far above the 30 rounds with at most one move each, so the game
        // can't run out of moves before Won is checked.
        using var board = PlayedBoard.Start(drawing, drops: "a b c d e", limit: 1000,
            setUp: page => page.magicBoxCreator = new() { elements = [new() { k = nameof(ZElementName.BOMB), v = 1 }] });
        for (var i = 0; i < 30; i++)
        {
            var hints = board.Map.GetAllHintMoves();
            // There may be no hint while pieces fall, and the flow may take no moves just now;
            // such a round only strains and waits. Whether the flow accepts the move doesn't
            // matter either.
            if (hints.Count > 0 && board.Flow.operatableWhileSegmentsNotEmpty)
                Try(board, hints[SharedRandom.Range(0, hints.Count)]);
            StrainEverywhere(board);
            // These short waits let a round begin before the falls of the last one have ended;
            // long ones would turn this into play from rest.
            board.Play(SharedRandom.Range(0.05f, 0.5f));
        }
        board.Settle().Play(Aftermath);
        Assert.Null(board.Won);
        BoardViews.AssertAtRest(board.Map, board.Board);
        Assert.Empty(board.Game.Errors);
    }

    [Theory]
    [InlineData(Plain)]
    [InlineData(Specials)]
    public void The_bonus_time_leaves_no_piece_behind(string drawing)
    {
        using var board = PlayedBoard.Start(drawing, drops: "a b c d e", targets: "NORMAL_A 4", limit: 12);
        while (!board.IsBonusOffered)
        {
            // Twelve moves must be enough for the four pieces. If the game is lost first, Won is
            // no longer null and the test fails here instead of going on.
            Assert.Null(board.Won);
            Try(board, board.Map.GetHintMove(board.Runtime)!);
            board.Settle();
        }
        board.PlayBonus().Play(Aftermath);
        Assert.True(board.Won);
        BoardViews.AssertAtRest(board.Map, board.Board);
        Assert.Empty(board.Game.Errors);
    }

    /// <summary>Drags every piece that can't go up just now: it may fall before it is back in its place.</summary>
    private static void StrainEverywhere(PlayedBoard board)
    {
        foreach (var cell in board.Map.cells)
        {
            // A piece that is being swapped is left alone. The animation goes straight to the
            // player and past the flow, so it strains the view without asking for a move.
            if (cell is { IsSwapping: false } && !board.Map.CanSwap(cell.coordinate, cell.coordinate + ZDirection.TOP))
                board.Board.animPlayer.AddAnim(board.Board.predefinedAnim.InValidMove(cell.coordinate, ZDirection.TOP));
        }
    }

    /// <summary>
    /// A hint with one cell is a piece to set off by a double tap; otherwise two cells are swapped.
    /// </summary>
    private static bool Try(PlayedBoard board, HintMove move) =>
        move.cos.Count == 1 ? board.Flow.DoubleTap(move.cos[0]) : board.Flow.Swap(move.from, move.to);
}
