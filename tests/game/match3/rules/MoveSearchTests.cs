/*
 * Asks the map questions between moves and checks the answers: the best move to hint at, whether a
 * shuffle can help, and where boosters may go. Most tests take game.Map from BoardGame.Start and
 * call GetHintMove, CheckAndShuffle or FindItemReplace on it without playing a move. Boards.Draw
 * and Boards.Tidy bring the map and the drawing into the same form, which shows whether a question
 * has left the board untouched.
 */
namespace Orvane.Game.Tests;

/// <summary>What the board finds out about itself: moves to show, a new order, places for boosters.</summary>
public class MoveSearchTests
{
    /// <summary>
    /// A weight stands for the move that wins, so the boards hold rivals. The second has the same
    /// upper rows as the first, and with them the five in a row worth 6000, yet the pair * and -
    /// beats it with 10000. In the third, a a a lies on two cells of sand, the target, and weighs
    /// 1020.
    /// </summary>
    public static TheoryData<string, string, int, string> Hints => new()
    {
        { "five before three", """
            b d a c b e
            a a b a a d
            d c e d c b
            """, 6000, "" },
        { "two special pieces before anything", """
            b d a c b e
            a a b a a d
            d c * - c b
            """, 10000, "" },
        { "a match on what the level asks for before a plain one", """
            b d       a       c b
            d a:sand1 b:sand1 a d
            c b       d       c b
            """, 1020, "SAND 9" },
        { "a special piece beside anything", """
            b d c
            d - b
            c b d
            """, 100, "" },
    };

    [Theory, MemberData(nameof(Hints))]
    public void The_best_move_is_shown(string what, string drawing, int weight, string targets)
    {
        Assert.NotEmpty(what);
        // Cases without a target get one for f, which none of these boards contains, so no move
        // gains from it.
        var game = BoardGame.Start(drawing, targets: targets.Length > 0 ? targets : "NORMAL_F 9999");
        Assert.Equal(weight, game.Map.GetHintMove(game.Runtime)!.weight);
        // The search must leave the board as it found it, whatever it tries out on the way.
        Assert.Equal(Boards.Tidy(drawing), Boards.Draw(game.Map));
    }

    /// <summary>
    /// The target is what the source gives, not the source itself. Moving a down from (2, 2) makes
    /// a a a in the middle row, which ends right beside the source at (3, 1).
    /// </summary>
    [Theory]
    [InlineData("dish(3)", "PLANT")]
    [InlineData("breadmachine", "BREAD")]
    [InlineData("rainbowcake", "TOWEL")]
    [InlineData("collection1gen1", "COLLECTION")]
    [InlineData("jambag1", "JAM")]
    [InlineData("honeyjar", "HONEY")]
    [InlineData("spreadsandjar1", "SPREAD_SAND")]
    [InlineData("bubblemachine", "BUBBLE")]
    public void A_match_beside_what_gives_a_target_is_shown_before_a_plain_one(string source, string target)
    {
        var game = BoardGame.Start($"""
            b d a c b e b
            a a b {source} {source} d c
            d c e {source} {source} b e
            """, targets: target + " 9");
        Assert.Equal(1010, game.Map.GetHintMove(game.Runtime)!.weight);
    }

    [Fact]
    public void A_hint_covers_the_cells_of_the_match_and_not_where_the_piece_came_from()
    {
        var game = BoardGame.Start("""
            b d a c
            a a b d
            d c e b
            """);
        // A hint can be had without a running level: null means no targets to weigh.
        var hint = game.Map.GetHintMove(null)!;
        Assert.Equal((new ZCoordinate(2, 2), new ZCoordinate(2, 1)), (hint.from, hint.to));
        // The cell at (2, 2), where a starts, must be missing from the list. Sorting keeps the
        // check free of the order in which the cells are found.
        Assert.Equal([new(0, 1), new(1, 1), new(2, 1)], hint.cos.OrderBy(co => co.x));
    }

    [Fact]
    public void A_shuffle_keeps_the_pieces_and_leaves_frozen_ones_alone()
    {
        var game = BoardGame.Start("""
            a b:ice1 a b c d
            c d      c d a b
            a b      a b c d
            c d      c d a b
            """);
        // Names are taken in sorted order, so the comparison with the shuffled board says that
        // nothing was lost or added and ignores where things are.
        var before = Pieces(game.Map);
        var old = Boards.Draw(game.Map);
        Assert.True(game.Map.CheckAndShuffle(true));
        Assert.NotEqual(old, Boards.Draw(game.Map));
        Assert.Equal(before, Pieces(game.Map));
        // The b in ice at (1, 3) must not have moved.
        Assert.Equal(ZElementName.NORMAL_B, game.Map.GetElement(new(1, 3), ZElementLayer.OBJECT, ZCellShape.CENTER)!.name);
        Assert.True(game.Map.HasPossibleMove());
    }

    /// <summary>
    /// Six different pieces can't make three alike in any order. The shuffle has to report that
    /// with false and leave the pieces in their old places.
    /// </summary>
    [Fact]
    public void A_board_that_no_order_helps_stays_as_it_was()
    {
        // The map is built here by hand and not by BoardGame.Start, so the tables are loaded
        // first.
        GameTables.Load();
        const string hopeless = """
            a b c
            d e f
            """;
        var map = new ZEraseMap(Boards.Page(hopeless), null, true);
        Assert.False(map.CheckAndShuffle(false));
        Assert.Equal(Boards.Tidy(hopeless), Boards.Draw(map));
    }

    [Theory]
    [InlineData("stone1 a b stone1", "BOMB BOMB", true, 2)] // side by side
    [InlineData("a stone1 b a", "LINE_H BOMB COLOR_ERASE LINE_V SQUARE_ERASE", false, 3)] // as many as there is room for
    [InlineData("a:ice1 stone1 a:jelly1 .", "BOMB BOMB", true, 1)] // only a bare cell is left
    public void Boosters_find_free_pieces(string row, string kinds, bool beside, int count)
    {
        // Setting normal to 1 lets boosters take the place of plain pieces. The stones in the
        // second row offer no room, so the row under test decides the count.
        var map = BoardGame.Start(row + "\nstone1 stone1 stone1 *", setUp: page => page.itemBoosterConfig.normal = 1).Map;
        var names = kinds.Split(' ').Select(Enum.Parse<ZElementName>).ToList();
        var cells = map.FindItemReplace(names, null, beside)!;
        // Counts places, not boosters: a cell named twice would not pass for two.
        Assert.Equal(count, cells.Distinct().Count());
        // An empty cell is as good as a plain piece; the last case has nothing else to offer.
        Assert.All(cells, co => Assert.True(map.GetElement(co, ZElementLayer.OBJECT, ZCellShape.CENTER) is null or { group: ZElementGroup.NORMAL }));
        if (beside && count == 2)
            Assert.True(cells[0].IsConnect(cells[1]));
    }

    /// <summary>
    /// Choices may differ from seed to seed, so twenty are tried.
    /// </summary>
    [Fact]
    public void Boosters_that_would_go_off_together_stand_apart_and_none_without_a_place()
    {
        const string board = """
            a b a b a
            c d c d c
            a b a b *
            """;
        for (var seed = 0; seed < 20; seed++)
        {
            var cells = BoardGame.Start(board, seed: seed, setUp: page => page.itemBoosterConfig.normal = 1).Map
                .FindItemReplace([ZElementName.COLOR_ERASE, ZElementName.BOMB, ZElementName.LINE_H], null, false)!;
            // Each cell is also compared with itself, so this relies on IsConnect being false for
            // the same cell.
            Assert.DoesNotContain(cells, a => cells.Exists(a.IsConnect));
        }
        // The same board without the setting for normal pieces has no place at all, and the answer
        // is then null, not an empty list.
        Assert.Null(BoardGame.Start(board).Map.FindItemReplace([ZElementName.BOMB], null, false));
    }

    /// <summary>
    /// A missing cell or one without a piece counts as NULL, so the list has one name per cell and
    /// an emptied cell shows up as a difference.
    /// </summary>
    private static IEnumerable<ZElementName> Pieces(ZEraseMap map) => map.cells.ToArray()
        .Select(cell => cell?.Get(ZElementLayer.OBJECT, ZCellShape.CENTER)?.name ?? ZElementName.NULL).Order();
}
