/*
 * Checks how gaps are filled, in most tests without a move: with falls on, BoardGame.Start lets
 * the pieces fall, brings in new ones from drops and plays out the matches that follow, so Shows
 * can come right after it. What a level can prescribe, such as worm holes, generators, limits and
 * animals, is put into the page by setUp. Where a drawing can't tell enough, the tests count
 * elements on the map or collect what Log.Written reports.
 */
namespace Orvane.Game.Tests;

/// <summary>How pieces fall and what comes after them.</summary>
public class DropTests
{
    /// <summary>
    /// The boards settle without a move. In the second one the stone blocks the way down to (1, 0),
    /// so d slides in from the left and its own column moves up behind it. In the third, a drops
    /// past the gap from (0, 2) to (0, 0), while c stays in its ice and (1, 0) is filled by the a
    /// from the right.
    /// </summary>
    [Theory]
    [InlineData("straight down, and new ones after them", "balloon", """
        a . b *
        . . c .
        . d . .
        """, """
        balloon balloon balloon balloon
        balloon balloon b       balloon
        a       d       c       *
        """)]
    [InlineData("sideways below a wall", "balloon", """
        a b      c *
        d stone1 a b
        c .      b a
        """, """
        balloon b      c *
        a       stone1 a b
        c       d      b a
        """)]
    [InlineData("across a gap, but not out of ice", "balloon", """
        a b      *
        ~ c:ice1 a
        . .      b
        """, """
        balloon b      balloon
        ~       c:ice1 *
        a       a      b
        """)]
    public void Pieces_fall(string what, string drops, string start, string result)
    {
        Assert.NotEmpty(what);
        BoardGame.Start(start, falls: true, drops: drops).Shows(result);
    }

    /// <summary>
    /// The bomb takes one layer off the stone and clears b, so (1, 0) is open but lies under a
    /// rock. The coin has to come in slantwise from (2, 1).
    /// </summary>
    [Fact]
    public void A_piece_slides_in_below_a_rock_while_something_holds_the_cell_on_its_other_side() => BoardGame.Start("""
        @   stone2 coin a
        [*] b      #    #
        """, falls: true).Move().Shows("""
        . stone1 . .
        . coin   # #
        """);

    /// <summary>
    /// What leaves at (1, 0) comes out at (3, 2). First * falls to the bottom of the last column,
    /// then a and d follow through the hole in the order they stood, and b with two balloons fills
    /// the column they left.
    /// </summary>
    [Fact]
    public void Pieces_go_in_at_the_entrance_of_a_worm_hole_and_come_out_at_its_exit() => BoardGame.Start("""
        a b # *
        c d # .
        d a # .
        """, falls: true, drops: "balloon", setUp: page =>
        {
            // Without its own generators the last column can be filled through the worm hole only.
            page.genPositions.RemoveAll(gen => gen.x == 3);
            page.wormHole.Add(new() { from = new(1, 0), to = new(3, 2) });
        }).Shows("""
        a balloon # d
        c balloon # a
        d b       # *
        """);

    [Fact]
    public void A_gap_that_circles_through_a_worm_hole_comes_to_rest()
    {
        // The piece leaves below and comes back above the same two cells; nothing else can reach them.
        var errors = new List<string>();
        void Listen(string text, string stack, LogKind kind) => errors.Add(text);
        // Listening has to begin before the start, since the board already falls while the game is
        // being set up.
        Log.Written += Listen;
        var game = BoardGame.Start("""
            . # *
            a # b
            . # c
            """, falls: true, setUp: page => page.wormHole.Add(new() { from = new(0, 0), to = new(0, 2) }));
        // The event belongs to the static Log, so the listener must come off or it would go on
        // collecting messages from other tests.
        Log.Written -= Listen;
        // Both must hold: the board gives up the endless fall and takes input again, and it
        // reports the worm hole as the reason.
        Assert.True(game.Flow.isWaitingForInput);
        Assert.Contains(errors, error => error.Contains("worm hole"));
    }

    /// <summary>
    /// The counterpart of the circling gap: thousands of ordinary falls on a board with a worm hole
    /// must not add up to the same error.
    /// </summary>
    [Fact]
    public void A_worm_hole_stays_open_however_many_moves_are_made()
    {
        var errors = new List<string>();
        void Listen(string text, string stack, LogKind kind) => errors.Add(text);
        Log.Written += Listen;
        var game = BoardGame.Start("""
            a b # c *
            b c # d a
            """, falls: true, drops: "balloon", setUp: page => page.wormHole.Add(new() { from = new(1, 0), to = new(3, 1) }));
        for (var step = 0; step < 5000; step++)
        {
            // Empties the upper left cell, away from the worm hole, so that each pass has exactly
            // one gap and DropOneSeg must find something to drop.
            game.Map.RemoveElement(new(0, 1), ZElementLayer.OBJECT, ZCellShape.CENTER);
            Assert.NotEmpty(game.Map.DropOneSeg(game.Flow));
            // Only steps 0, 100, 200 and so on go further, which makes fifty rounds of input over
            // the 5000 falls.
            if (step % 100 > 0)
                continue;
            game.Flow.DebugInput();
            game.Flow.WaitForInput();
        }
        Log.Written -= Listen;
        Assert.Empty(errors);
    }

    /// <summary>
    /// The four a come down into the bottom row. The one in the third column falls three cells and
    /// lands last, so the rocket stands at (2, 0) and not at an end of the row.
    /// </summary>
    [Fact]
    public void A_special_piece_made_by_a_fall_stands_where_the_last_piece_landed() => BoardGame.Start("""
        . . a . *
        . . . . b
        a . . . c
        . a . a d
        """, falls: true, drops: "balloon").Shows("""
        balloon balloon balloon balloon *
        balloon balloon balloon balloon b
        balloon balloon balloon balloon c
        balloon balloon |       balloon d
        """);

    /// <summary>
    /// The column has two generators, and the plan belongs to the upper one. The lower one fills
    /// (0, 0) with a balloon from drops; the upper one gives hanoi1, which falls to (0, 1), and
    /// then RANDOM, which becomes another balloon. The column is full by then, so BALL is not
    /// reached.
    /// </summary>
    [Fact]
    public void A_column_drops_its_planned_pieces_first_from_its_highest_generator() => BoardGame.Start("""
        . *
        . a
        . b
        """, falls: true, drops: "balloon", setUp: page =>
        {
            page.prePlacedElement.Add(new() { elements = ["HANOI_L1", "RANDOM", "BALL"] });
            page.genPositions.Add(new() { x = 0, y = 0 });
        }).Shows("""
        balloon *
        hanoi1  a
        balloon b
        """);

    [Fact]
    public void No_more_jam_bags_drop_than_the_level_allows()
    {
        var game = BoardGame.Start("""
            . . . . *
            . . . . a
            . . . . b
            """, falls: true, drops: "balloon jambag1", setUp: page =>
            {
                page.creators[0].elements[1].v = 1000;
                page.jamBagCountLimit = 2;
            });
        // Twelve cells were empty, and the number must be exactly the limit: fewer would mean that
        // bags hardly drop at all.
        Assert.Equal(2, game.Map.CountElementOfName(ZElementName.JAM_BAG1, ZElementLayer.OBJECT));
    }

    [Fact]
    public void New_animals_come_one_to_a_column_as_the_level_wants_them()
    {
        var game = BoardGame.Start("""
            . . . . *
            . . . . a
            . . . . b
            . . . . a
            """, falls: true, drops: "balloon", setUp: page =>
            {
                page.collectionTarget.isTarget = true;
                page.collectionTarget.min = 3;
                page.collectionTarget.total = 3;
                page.collectionTarget.elements.Add(nameof(ZElementName.COLLECTION2));
                page.collectionTarget.genPos.AddRange([new(0, 3), new(1, 3)]);
            });
        // Three are wanted, but only the first two columns bring them. Two is therefore enough,
        // one from each, and more than the total of three is wrong.
        Assert.InRange(game.Map.CountElementOfGroup(ZElementGroup.COLLECTION, ZElementLayer.OBJECT), 2, 3);
    }

    /// <summary>
    /// Jelly is among the things that drop, so new pieces can arrive with a coat, and each
    /// generator may also bring an animal. The two must not come together.
    /// </summary>
    [Fact]
    public void New_animals_wear_no_coat()
    {
        var game = BoardGame.Start("""
            . . . . . .
            . . . . . .
            """, falls: true, drops: "a b c d e f", setUp: page =>
            {
                page.creators[0].elements.Add(new() { k = nameof(ZElementName.JELLY_L1), v = 70 });
                page.collectionTarget = new() { isTarget = true, min = 6, total = 6, elements = [nameof(ZElementName.COLLECTION1)] };
                page.collectionTarget.genPos.AddRange(page.genPositions.Select(g => new ZCoordinate(g.x, g.y)));
            });
        // The sixes cancel out: the animals on the board must be as many as the creator says it
        // has dropped. With six dropped and six found, 6 + 6 - 6 is 6.
        Assert.Equal(6, game.Map.CountElementOfGroup(ZElementGroup.COLLECTION, ZElementLayer.OBJECT) + 6 - game.Map.creator.collectionCreator.dropped);
        foreach (var cell in game.Map.cells)
        {
            if (cell!.Get(ZElementLayer.OBJECT, ZCellShape.CENTER) is { group: ZElementGroup.COLLECTION })
                Assert.Null(cell.Get(ZElementLayer.JELLY, ZCellShape.CENTER));
        }
    }

    [Fact]
    public void A_cover_stops_the_fall_of_all_that_lies_under_it()
    {
        var game = BoardGame.Start("""
            [-] a b
            a   b c:bubble:honey
            """);
        var cell = game.Map.GetCell(2, 0)!;
        // Honey is the cover here; the bubble and the piece both lie under it and have to be
        // stopped together.
        ZEraseElement[] covered = [cell.Get(ZElementLayer.BUBBLE, ZCellShape.CENTER)!, cell.Get(ZElementLayer.OBJECT, ZCellShape.CENTER)!];
        // Marks both as falling by hand, because the board started without falls and nothing has
        // set the mark.
        foreach (var e in covered)
            e.SetCommonValue(ZEraseElement.CommonIntKey.FALLING, 1);
        // Falls must be on before the move, so that the drop after it deals with the marks.
        game.Flow.hasFalls = true;
        game.Move();
        Assert.All(covered, e => Assert.Equal(0, e.GetCommonValue(ZEraseElement.CommonIntKey.FALLING)));
    }
}
