/*
 * Lets single pieces fall on a small drawn board and watches their views frame by frame. Move does
 * what the rules would do: it puts the piece on its new cell in the map and queues the steps in
 * dropInfo, which the board then plays as the host steps. While dropInfo.hasMove is true the fall
 * is still running; afterwards the tests give the view time to settle and compare the board with
 * the map. Other tests create a piece above its cell, clear the falls halfway, or push a resting
 * piece. The test class is constructed anew for each case, so none sees a board that another has
 * changed.
 */
namespace Orvane.Game.Tests;

public sealed class FallingTests : IDisposable
{
    private const string Drawing = """
        a b c # # # #
        # # . # # # #
        . ~ . # # # #
        . . . # # # #
        . . . d d e d
        """;

    /// <summary>
    /// Cells count from the bottom left, so the top row is y 4. Column 2 is open from top to bottom
    /// for plain falls, column 1 has the gap for AIR, and the wormhole in column 0 serves TRANS.
    /// </summary>
    private readonly ShownBoard _shown = new(Drawing, page => page.wormHole.Add(new() { from = new(0, 4), to = new(0, 2) }));

    public void Dispose() => _shown.Dispose();

    // The rules move a piece at once and queue the way that its view has to go.
    private ZEraseElement Move(int x, int fromY, int toY, ZEraseDropType type = ZEraseDropType.NORMAL)
    {
        // The piece has to leave the map first, while its coordinate still names the old cell;
        // SetElement then gives it the new one.
        var piece = _shown.Piece(x, fromY);
        _shown.Map.RemoveElement(piece.coordinate, piece.layer, piece.shape);
        _shown.Map.SetElement(new(x, toY), piece, true);
        if (type == ZEraseDropType.NORMAL)
        {
            // One step for each cell: from 4 to 0 it queues 4-3, 3-2, 2-1 and 1-0, all with state
            // 0.
            for (var y = fromY; y > toY; y--)
                piece.dropInfo.AddDrop(new(x, y), new(x, y - 1), 0, type);
            return piece;
        }
        // Only the two ends of a way across a gap are queued: state 1 leaves the old cell
        // downwards, state 2 enters the new one from above. From 4 to 1 that is 4-3 and then 2-1.
        piece.dropInfo.AddDrop(new(x, fromY), new(x, fromY - 1), 1, type);
        piece.dropInfo.AddDrop(new(x, toY + 1), new(x, toY), 2, type);
        return piece;
    }

    /// <summary>
    /// Game seconds until the queue of moves is empty. Time is only looked at after whole frames,
    /// so the answer can be up to one frame too long.
    /// </summary>
    private float FallTime(ZEraseElement piece, float frame)
    {
        var start = Clock.Time;
        for (var i = 0; piece.dropInfo.hasMove; i++)
        {
            // A fall that got stuck would otherwise hang the test run.
            Assert.True(i < 1000, "it never lands");
            _shown.Game.Host.Step(frame);
        }
        return (float)(Clock.Time - start);
    }

    [Theory]
    [InlineData(30, 1, 0.17f)]
    [InlineData(60, 1, 0.17f)]
    [InlineData(144, 1, 0.17f)]
    [InlineData(30, 4, 0.56f)]
    [InlineData(60, 4, 0.56f)]
    [InlineData(144, 4, 0.56f)]
    public void Falls_take_the_same_time_at_any_frame_rate(int framesASecond, int cells, float seconds)
    {
        var piece = Move(2, 4, 4 - cells);
        var frame = 1f / framesASecond;
        // The extra frame above allows for that rounding: one cell at 30 frames a second may take
        // from 0.15 to about 0.22 seconds.
        Assert.InRange(FallTime(piece, frame), seconds - 0.02f, seconds + frame + 0.02f);

        // It sinks in a little and comes to rest exactly on its cell.
        var view = piece.elementView!;
        var rest = piece.coordinate.ToMapPosition().Y;
        var lowest = rest;
        // The queue is already empty here, but the view still moves, so its lowest point is sought
        // during one more second.
        for (var time = 0f; time < 1; time += frame)
        {
            _shown.Game.Host.Step(frame);
            lowest = Math.Min(lowest, view.Node.LocalPosition.Y);
        }
        Assert.InRange(lowest, rest - 20, rest - 3);
        BoardViews.AssertAtRest(_shown.Map, _shown.Board);
    }

    [Fact]
    public void A_fall_never_turns_back_or_stops_between_cells()
    {
        var piece = Move(2, 4, 0);
        var view = piece.elementView!;
        var (last, lastStep) = (view.Node.LocalPosition.Y, 0f);
        // Ends as soon as the last move, the one into y 0, is current, so the landing isn't
        // measured. Until then each frame must cover strictly more than the one before, which
        // rules out a pause at a cell's border.
        while (piece.dropInfo.currentMove!.to.y > 0)
        {
            _shown.Game.Host.Step();
            var step = last - view.Node.LocalPosition.Y;
            Assert.True(step > lastStep, $"slower at {last}");
            (last, lastStep) = (view.Node.LocalPosition.Y, step);
        }
    }

    [Theory]
    [InlineData(1, 1, ZEraseDropType.AIR)]
    [InlineData(0, 2, ZEraseDropType.TRANS)]
    public void Across_a_gap_a_piece_fades_out_below_its_cell_and_in_above_the_next(int x, int toY, ZEraseDropType type)
    {
        var piece = Move(x, 4, toY, type);
        var view = piece.elementView!;
        var icon = view.Object.Below<SpriteView>().First();
        var jumped = false;
        while (piece.dropInfo.hasMove)
        {
            // Both are taken before the step, because after the jump the icon shows the fade of
            // its new place.
            var (wasLeaving, fade) = (Leaves(), icon.Fade);
            _shown.Game.Host.Step();
            // Height in cells, with whole numbers at the middles of cells: 4 is the middle of the
            // top row.
            var y = view.Node.LocalPosition.Y / ZEraseDefine.CELL_SIZE - 0.5f;
            if (Leaves())
                Assert.InRange(y, 3, 4);
            else
                Assert.InRange(y, toY - 0.1f, toY + 1);
            // Only the one frame in which the piece changes from leaving to entering gets past
            // this.
            if (!wasLeaving || Leaves())
                continue;
            jumped = true;
            Assert.True(fade < 0.4f, $"it still showed with {fade} when it jumped");
        }
        Assert.True(jumped);
        _shown.Game.Host.Play(0.6f);
        BoardViews.AssertAtRest(_shown.Map, _shown.Board);
        Assert.Empty(_shown.Game.Errors);

        // False also when there is no current move, as after the landing.
        bool Leaves() => piece.dropInfo.currentMove is { state: 1 };
    }

    [Fact]
    public void A_new_piece_enters_from_above_its_cell_and_covers_travel_with_it()
    {
        var co = new ZCoordinate(2, 3);
        var piece = ZEraseElementFactory.Create(ZElementName.NORMAL_E, null, ZCellShape.CENTER);
        var jelly = ZEraseElementFactory.Create(ZElementName.JELLY_L1, null, ZCellShape.CENTER);
        foreach (var e in (ZEraseElement[])[piece, jelly])
        {
            // Both go into the same cell, and their drops are queued before their views are
            // created. A new piece's drop starts and ends on its own cell.
            _shown.Map.SetElement(co, e, true);
            e.dropInfo.AddDrop(co, co, 0, ZEraseDropType.GENERATE);
            _shown.Board.CreateElement(e);
        }
        _shown.Game.Host.Step();
        // After a single frame it has hardly moved, so this shows where it started.
        Assert.InRange(piece.elementView!.Node.LocalPosition.Y, co.ToMapPosition().Y + 100, co.ToMapPosition().Y + 128);
        while (piece.dropInfo.hasMove)
        {
            _shown.Game.Host.Step();
            Assert.Equal(piece.elementView!.Node.LocalPosition, jelly.elementView!.Node.LocalPosition);
        }
        _shown.Game.Host.Play(0.6f);
        BoardViews.AssertAtRest(_shown.Map, _shown.Board);
    }

    [Fact]
    public void Falls_that_are_cut_short_hold_nobody_up()
    {
        var piece = Move(2, 4, 0);
        _shown.Game.Host.Play(0.1f);
        var place = piece.elementView!.Node.LocalPosition;
        // The piece stays where it was caught between cells: neither the clearing nor the frames
        // after it may move the view.
        _shown.Board.dropDriver.ClearAllDrop();
        Assert.False(piece.dropInfo.hasMove);
        _shown.Game.Host.Play(0.1f);
        Assert.Equal(place, piece.elementView!.Node.LocalPosition);
    }

    [Fact]
    public void A_pushed_piece_swings_out_and_comes_back()
    {
        var view = _shown.Piece(2, 4).elementView!;
        view.body!.AddForce(new(300, 0), 0.1f);
        _shown.Game.Host.Play(0.05f);
        // Half of the 0.1 given to AddForce has gone by, and nothing has moved yet.
        Assert.Equal(0, view.content.LocalPosition.X);
        var farthest = 0f;
        for (var i = 0; i < 180; i++)
        {
            _shown.Game.Host.Step();
            farthest = Math.Max(farthest, view.content.LocalPosition.X);
        }
        Assert.InRange(farthest, 10, 60);
        Assert.InRange(view.content.LocalPosition.Length(), 0, 3);
        // Only the content swings inside the view; the view's own node stays on its cell.
        Assert.Equal(_shown.Piece(2, 4).coordinate.ToMapPosition().X, view.Node.LocalPosition.X);
    }
}
