/*
 * Builds a board of three pages of different sizes, fits it into an area away from the origin and
 * checks where cells, edges and touches end up. The constructor does this anew before every test,
 * and Dispose ends the game it runs in. Tests of page moves start a move and then let the host
 * play time, reading positions and callbacks between the stretches. The last two tests need no
 * page: they fill a ground mesh directly and ask the UV adapter for its tiles.
 */
namespace Orvane.Game.Tests;

public sealed class BoardPageTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly ZEraseMapBoard _board;
    private readonly List<ZEraseMap> _maps;

    public BoardPageTests()
    {
        ZTableManager.Instance.LoadTables("Tables/0");
        new SceneObject("Camera").Add<Camera>();
        // The pages measure 5 by 2, 4 by 4 and 6 by 1 cells, so the widest and the tallest are not
        // the same page.
        ZEraseMapData[] pages =
        [
            Boards.Page("a a b a c\nb c d e f"),
            Boards.Page("a a b a\nb c d e\nd e f a\nf b d a"),
            Boards.Page("a a b a c d"),
        ];
        _maps = [.. pages.Select(page => new ZEraseMap(page, null, true))];
        _board = Assets.Load<Template>("Dialogs/Game_Map_Board")!.Copy().Add<ZEraseMapBoard>();
        _board.InitMap(pages);
        _board.FullFillMap([.. _maps]);
        var area = new SceneObject("area", null, rect: true);
        ((RectNode)area.Node).Size = new(1408, 576);
        area.Node.Position = new(100, -20, 0);
        _board.FixBoardIntoRect((RectNode)area.Node);
        _game.Host.Step();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_board_fits_its_area_at_the_scale_of_the_largest_one()
    {
        Assert.Equal(0.5f, _board.contentScale);
        // Cell centres have whole coordinates, so (2, 0.5) is the middle of the 5 by 2 page and
        // must fall on the middle of the area.
        Assert.Equal(new(100, -20, 0), _board.Coordinate2WordPos(2, 0.5f));
        // Five by two cells of 128 at scale 0.5 are 320 by 128, which is 160 and 64 to either side
        // of (100, -20). The corners run clockwise from the lower left.
        Assert.Equal([new(-60, -84, 0), new(-60, 44, 0), new(260, 44, 0), new(260, -84, 0)], _board.GetMapBoardRect());
        Assert.Equal(new(320, 128), _board.GetMapBoardCenter());
        // A piece of 2 by 2 cells at (0, 1) begins at (0, 128), and its middle lies one cell
        // further both ways.
        Assert.Equal(new(128, 256), _board.Coordinate2Pos(new(0, 1), 2, 2));
        Assert.Equal(new(64, 64, 0), _board.World2Local(_board.Coordinate2WordPos(ZCoordinate.zero)));
    }

    /// <summary>
    /// Points exactly on the edge still belong to the board; one unit further out they do not.
    /// </summary>
    [Theory]
    [InlineData(-60, -84, true)]
    [InlineData(260, 44, true)]
    [InlineData(-61, 0, false)]
    [InlineData(0, 45, false)]
    public void The_board_ends_at_its_outer_edge(float x, float y, bool isOn) => Assert.Equal(isOn, _board.IsWorldPosOnBoard(new(x, y, 0)));

    [Fact]
    public void The_next_page_slides_in_and_takes_the_touches()
    {
        var calls = 0;
        // Going to the page already shown starts no move and does not run its callback, so the
        // count below stays at 0 until the real move ends.
        _board.MoveToPage(0, () => calls++);
        Assert.False(_board.isMoving);
        _board.MoveToPage(1, () => calls++);
        _game.Host.Play(0.9f);
        Assert.True(_board.isMoving);
        Assert.Equal(0, calls);
        _game.Host.Play(0.2f);
        Assert.False(_board.isMoving);
        Assert.Equal(1, calls);

        // The middle of the 4 by 4 page now lies where the middle of the first page was.
        Assert.Equal(new(100, -20, 0), _board.Coordinate2WordPos(1.5f, 1.5f));
        // Touches count from the corner of the screen, hence the added (960, 540). Cell (3, 3) is
        // 1.5 cells from the middle of the page, and 1.5 * 128 * 0.5 = 96.
        Assert.Equal(new ZCoordinate(3, 3), _board.input.GetTouchCoordinate(new Vector2(960, 540) + new Vector2(100 + 96, -20 + 96)));
        BoardViews.AssertAtRest(_maps[1], _board);
        Assert.False(_maps[0].GetTopElement(ZCoordinate.zero)!.elementView!.Object.ActiveInTree);
    }

    [Fact]
    public void The_way_along_all_pages_ends_where_it_began()
    {
        var home = _board.Coordinate2WordPos(ZCoordinate.zero);
        var end = 0.0;
        _board.Wander(() => end = Clock.Time);
        var start = Clock.Time;
        _game.Host.Play(1 + 2.1f + 0.1f);
        // By now the last page is shown, two steps of 2008 at scale 0.5 away, so the first cell of
        // page 0 has moved 2008 to the left.
        Assert.Equal(home.X - 2 * 2008 * 0.5f, _board.Coordinate2WordPos(ZCoordinate.zero).X, 1f);
        _game.Host.Play(2.5f);
        Assert.InRange(end - start, 5.35, 5.5);
        Assert.False(_board.isMoving);
        Assert.Equal(home, _board.Coordinate2WordPos(ZCoordinate.zero));
        BoardViews.AssertAtRest(_maps[0], _board);
    }

    [Fact]
    public void A_level_that_is_left_on_the_way_goes_on_nowhere()
    {
        var calls = 0;
        _board.Wander(() => calls++);
        // Two seconds are in the middle of the way, and the six that follow outlast the rest of
        // it, so a callback still pending would be noticed.
        _game.Host.Play(2);
        _board.Object.DestroyNow();
        _game.Host.Play(6);
        Assert.Equal(0, calls);
        Assert.Empty(_game.Errors);
    }

    /// <summary>
    /// A mask adds 8 for the filled cell to the upper right of the corner, 4 for the upper left, 2
    /// for the lower right and 1 for the lower left. In the last case corner (1, 2) touches one
    /// cell at its upper left and one at its lower right, which makes 4 + 2 = 6.
    /// </summary>
    [Theory]
    // Each corner of the grid, row by row from below: which of its four cells are filled.
    [InlineData(". . .\n. x .\n. . .", "0 0 0 0 | 0 8 4 0 | 0 2 1 0 | 0 0 0 0")]
    [InlineData("x x .\nx x .\n. . .", "0 0 0 0 | 8 12 4 0 | 10 15 5 0 | 2 3 1 0")]
    [InlineData("x . .\n. x .\n. . .", "0 0 0 0 | 0 8 4 0 | 8 6 1 0 | 2 1 0 0")]
    public void The_ground_knows_how_cells_meet(string cells, string masks)
    {
        var holder = new SceneObject("ground");
        holder.Add<MeshView>();
        var mesh = holder.Add<ZEraseGroundMesh>();
        mesh.InitMap(3, 3, 128, new ZUVElementAdapter(true));
        // Every cell is filled twice and emptied where nothing belongs.
        for (var round = 0; round < 2; round++)
        {
            // The text begins with the top row while y counts from below, hence 2 - i / 3.
            for (var i = 0; i < 9; i++)
                mesh.SetPiece(i % 3, i / 3, round == 0 || cells.Split('\n')[2 - i / 3].Split(' ')[i % 3] == "x");
        }
        var found = Enumerable.Range(0, 4).Select(y => string.Join(' ', Enumerable.Range(0, 4).Select(x => mesh.MaskOf(x, y))));
        Assert.Equal(masks, string.Join(" | ", found));
    }

    [Fact]
    public void A_full_corner_of_a_decorated_ground_always_shows_the_same_tile()
    {
        var ground = new ZUVElementAdapter(true);
        var tiles = Enumerable.Range(0, 12).Select(x => ground.GetUV(x, 3, 0, 15)).ToArray();
        // Mask 15 is a corner with all four cells filled. Asking again must give the same tiles,
        // though they differ from place to place.
        Assert.Equal(tiles, Enumerable.Range(0, 12).Select(x => ground.GetUV(x, 3, 0, 15)));
        Assert.True(tiles.Distinct().Count() >= 3);
        Assert.All(tiles, tile => Assert.InRange(tile.Y, 0.6f, 0.82f));
    }
}
