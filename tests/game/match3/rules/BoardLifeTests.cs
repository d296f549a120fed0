/*
 * Plays small drawn boards and compares the drawing afterwards, to pin down what spreads, closes,
 * leaves or turns over once a move is done. BoardGame.Start builds the game, Move swaps the piece
 * in brackets with the one in parentheses, Tap sets off a special piece, and Shows compares. Cells
 * count from the lower left, so (0, 0) is the first cell of the last row drawn. Without falls,
 * emptied cells stay empty and are drawn as dots. Where two moves overlap, the tests drive
 * game.Flow themselves, tick by tick.
 */
namespace Orvane.Game.Tests;

/// <summary>What the board does on its own: after a move, when pieces have come to rest, at the end of a chain.</summary>
public class BoardLifeTests
{
    /// <summary>
    /// In each entry b goes down and lifts an a into the top row, where a a a is cleared; the rest
    /// of the difference is the board's own doing. What the match touches matters: the jewelrybox1
    /// under the first a is hit and gone, while the one at (2, 0), out of reach, closes to
    /// jewelrybox2. In the iceberg entry stones fill the other cells beside it, so d is the one
    /// plain piece it can coat.
    /// </summary>
    public static TheoryData<string, string, string> AfterAMove => new()
    {
        {
            "sand creeps on", """
            a [b]                a *
            c (a)                b c
            c stone1             a c
            b stone1:spreadsand  c a
            """, """
            . .                  . *
            c b                  b c
            c stone1:spreadsand  a c
            b stone1:spreadsand  c a
            """
        },
        {
            "sand that the match hits is gone and creeps nowhere", """
            a:spreadsand [b] a *
            c            (a) b c
            """, """
            .            .   . *
            c            b   b c
            """
        },
        {
            "ice makers coat a piece beside them", """
            a [b] a       *       c      c
            c (a) b       c       b      c
            b c   stone1  stone1  stone1 stone1
            c b   stone1  iceberg iceberg d
            b c   stone1  iceberg iceberg stone1
            """, """
            .  .  .       *       c       c
            c  b  b       c       b       c
            b  c  stone1  stone1  stone1  stone1
            c  b  stone1  iceberg iceberg d:jelly1
            b  c  stone1  iceberg iceberg stone1
            """
        },
        {
            "open clams close, touched ones don't", """
            a            [b] a            *
            jewelrybox1  (a) b            c
            b            a   jewelrybox1  jewelrybox2
            """, """
            .            .   .            *
            .            b   b            c
            b            a   jewelrybox2  jewelrybox2
            """
        },
        {
            "open shells stay while one is still closed", """
            a      [b] a      *
            c      (a) b      c
            shell2 a   shell1 shell1
            """, """
            .      .   .      *
            c      b   b      c
            shell2 a   shell1 shell1
            """
        },
        {
            "the last shell to open takes all along", """
            a      [b] a      *
            shell2 (a) b      c
            a      a   shell1 shell1
            """, """
            .      .   .      *
            .      b   b      c
            a      a   .      .
            """
        },
        {
            "a fish leaves when nothing covers it", """
            a            [b] a *
            diamond:ice1 (a) b c
            diamond:ice2 a   c diamond:wood1
            """, """
            .            .   . *
            .            b   b c
            diamond:ice2 a   c diamond:wood1
            """
        },
    };

    [Theory, MemberData(nameof(AfterAMove))]
    public void The_board_moves_on(string what, string start, string result)
    {
        // The name has no part in the play; it tells the cases apart in a test report.
        Assert.NotEmpty(what);
        BoardGame.Start(start).Move().Shows(result);
    }

    /// <summary>
    /// The three rockets in the first column are the three moves. Both flaps must keep their state
    /// through two of them and change with the third.
    /// </summary>
    [Fact]
    public void A_trapdoor_turns_over_with_every_third_move()
    {
        var game = BoardGame.Start("""
            - c b:flap(False) a
            - a d:flap(True)  b
            - c b             a
            | b a             c
            """);
        // A flap that is True shields its piece and stops the rocket: the second one takes a, but
        // d and the b behind it stay.
        game.Tap(0, 1).Tap(0, 2).Shows("""
            - c b:flap(False) a
            . . d:flap(True)  b
            . . .             .
            | b a             c
            """);
        // A flap that is False lets the rocket through, so b and the a behind it go. The flaps
        // change only after that, which is why the cell ends up empty under a flap that is now
        // True.
        game.Tap(0, 3).Shows("""
            . . .:flap(True)  .
            . . d:flap(False) b
            . . .             .
            | b a             c
            """);
    }

    [Fact]
    public void A_trapdoor_turns_once_though_the_next_move_comes_at_once()
    {
        var game = BoardGame.Start("""
            - c b:flap(False) a
            - a d:flap(True)  b
            - c b             a
            | b a             c
            """);
        game.Tap(0, 1).Tap(0, 2);
        // The third move is started on the flow directly and given only ten ticks, so that the tap
        // after it follows right behind.
        Assert.True(game.Flow.DoubleTap(new(0, 3)));
        for (var tick = 0; tick < 10; tick++)
            game.Flow.timeline.Tick();
        // The fourth move clears nothing but its own rocket. One turn swaps True and False; a
        // second would bring back the flaps of the start, so the drawing tells the two apart.
        game.Tap(0, 0).Shows("""
            . . .:flap(True)  .
            . . d:flap(False) b
            . . .             .
            . b a             c
            """);
    }

    /// <summary>The board moves on with the second move, while the plane of the first is still in the air.</summary>
    [Theory]
    [InlineData("JEWELRY_BOX 9", """
        jewelrybox1 c      d [a] c b *
        c           stone1 b (b) a a d
        d           stone1 c d   c b +
        """, 0, 2)]
    [InlineData("NORMAL_F 9", """
        stone1  stone1  stone1 [a] c b *
        iceberg iceberg f      (b) a a d
        iceberg iceberg stone1 d   c b +
        """, 2, 1)]
    public void What_a_plane_flies_to_is_not_shut_away(string targets, string start, int x, int y)
    {
        // Each target is something the board would change by itself when a move ends: jewelrybox1
        // at (0, 2) would close to jewelrybox2, and f at (2, 1), the only plain piece beside the
        // iceberg, would get a coat. Either would then outlast the single hit of the plane.
        var game = BoardGame.Start(start, targets: targets);
        Assert.True(game.Flow.DoubleTap(new(6, 0)));
        for (var tick = 0; tick < 10; tick++)
            game.Flow.timeline.Tick();
        // The plane must have claimed this very cell before the second move, or the last check
        // would say nothing about claimed cells.
        Assert.True(game.Map.GetCell(x, y)!.IsRocketTarget);
        game.Move();
        // The match of the second move does not reach this cell, so an empty one shows that the
        // plane's hit met it unchanged.
        Assert.Null(game.Map.GetCell(x, y)!.piece);
    }

    [Fact]
    public void Gophers_change_their_holes_and_come_back()
    {
        // The a in the upper left corner belongs to the match and touches the hole at (0, 1), so
        // the gopher there is hit. Afterwards two are up among the three holes, as
        // mouseRefreshCount says; the test counts them and leaves open which holes they choose.
        var game = BoardGame.Start("""
            a            [b]       a *
            mousehole(1) (a)       b c
            b            mousehole c mousehole
            """, targets: "MOUSE 9", setUp: page => page.mouseRefreshCount = 2);
        Assert.Equal(1, Gophers(game.Map));
        game.Move();
        Assert.Equal(2, Gophers(game.Map));
        // Plain pieces that are no target bring no points, so the score must come from the gopher
        // that was hit.
        Assert.True(game.Runtime.levelScore > 0);

        // Goes by holeState, because a hole with a gopher and one without are the same kind of
        // element. Missing cells and cells without a hole don't fit the pattern and are passed
        // over.
        static int Gophers(ZEraseMap map)
        {
            var count = 0;
            foreach (var cell in map.cells)
            {
                if (cell?.Get(ZElementLayer.OBJECT, ZCellShape.CENTER) is ZEraseMouseHoleElement { holeState: ZEraseMouseHoleElement.HoleState.MOUSE })
                    count++;
            }
            return count;
        }
    }

    /// <summary>
    /// The animal gets down by a chain. When d d d in the bottom row goes, three b come to lie side
    /// by side at the bottom and go too; then collection1 reaches its exit at (1, 0), leaves, and a
    /// ball takes its place. Of the first column only c is left, one cell lower.
    /// </summary>
    [Fact]
    public void Animals_fall_to_their_exit_and_leave()
    {
        BoardGame.Start("""
            ball collection1 ball ball
            c    [b]         b    ball
            b    (d)         d    d
            """, falls: true, drops: "ball", setUp: page => page.collectionTarget.collectPos = [new(1, 0)]).Move().Shows("""
            ball ball ball ball
            ball ball ball ball
            c    ball ball ball
            """);
    }

    /// <summary>
    /// No move is made: the fall at the start brings the animal to (0, 0), and it has to leave
    /// without waiting for one. Nothing is named in drops, so the column stays empty.
    /// </summary>
    [Fact]
    public void An_animal_that_lands_last_leaves_at_once() => BoardGame.Start("""
        collection1 # *
        .           # #
        """, falls: true, setUp: page => page.collectionTarget.collectPos = [new(0, 0)]).Shows("""
        . # *
        . # #
        """);
}
