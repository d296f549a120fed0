namespace Orvane.Game.Tests;

public sealed class GestureTests(GestureTests.OneBoard board) : IClassFixture<GestureTests.OneBoard>
{
    /// <summary>Shared by all touches: they leave nothing behind but the memory of a first tap.</summary>
    public sealed class OneBoard : IDisposable
    {
        internal ShownBoard Shown { get; } = new("""
            a b c d
            b b d b
            c d e f
            """);

        public void Dispose() => Shown.Dispose();
    }

    private readonly ShownBoard _shown = board.Shown;

    /// <summary>
    /// A way is a list of points, in screen units from the middle of cell (1, 1): pressed at the first, let go at the last.
    /// Ways follow each other at once; "wait" is half a second.
    /// </summary>
    [Theory]
    [InlineData("0,0", "TAP")]
    [InlineData("0,0 | 0,0", "TAP, TAP, DOUBLE_TAP")]
    [InlineData("0,0 | 0,0 | 0,0", "TAP, TAP, DOUBLE_TAP, TAP")]
    [InlineData("0,0 | 0,0 | 0,0 | 0,0", "TAP, TAP, DOUBLE_TAP, TAP, TAP, DOUBLE_TAP")]
    [InlineData("0,0 | wait | 0,0", "TAP, TAP")]
    // A second tap far from the first ends the pair, and is no first one itself.
    [InlineData("0,0 | 140,0 | 140,0", "TAP, TAP@2, TAP@2")]
    [InlineData("0,0 30,0 110,0 | 140,0 | 140,0", "DRAG RIGHT, TAP@2, TAP@2, DOUBLE_TAP@2")]
    [InlineData("0,0 12,0", "TAP")]
    [InlineData("0,0 19,0 0,0", "TAP")]
    [InlineData("0,0 30,0", "DRAG RIGHT")]
    [InlineData("0,0 -25,10 -60,0 -120,0", "DRAG LEFT")]
    [InlineData("0,0 8,40", "DRAG TOP")]
    [InlineData("0,0 0,-21", "DRAG BOTTOM")]
    [InlineData("0,0 30,30", "DRAG TOP")]
    [InlineData("0,0 -30,-30", "DRAG BOTTOM")]
    // Exactly at the threshold it is both: a drag on the way and a tap at the end.
    [InlineData("0,0 20,0", "DRAG RIGHT, TAP")]
    [InlineData("0,0 21,0 5,0", "DRAG RIGHT")]
    // Off the board: what began there means nothing, what ends there still counts.
    [InlineData("900,0", "nothing")]
    [InlineData("0,0 300,0 900,0", "DRAG RIGHT")]
    public void Touches_become_actions(string ways, string expected)
    {
        var host = _shown.Game.Host;
        var start = _shown.ScreenOf(1, 1);
        host.Play(0.5f);
        foreach (var way in ways.Split('|', StringSplitOptions.TrimEntries))
        {
            if (way == "wait")
            {
                host.Play(0.5f);
                continue;
            }
            var points = way.Split(' ').Select(p => start + new Vector2(float.Parse(p.Split(',')[0]), float.Parse(p.Split(',')[1]))).ToArray();
            host.Press(points[0]);
            host.Step();
            foreach (var point in points[1..])
            {
                host.Move(point);
                host.Step();
            }
            host.Release();
            host.Step();
        }
        Assert.Equal(expected, string.Join(", ", _shown.TakeActions().Select(Text)));
    }

    private static string Text((ZEraseActionType Type, ZCoordinate Cell, ZDirection Direction) action)
    {
        if (action.Type == ZEraseActionType.NONE)
            return "nothing";
        var text = action.Type.ToString();
        if (action.Direction != ZDirection.NONE)
            text += " " + action.Direction;
        return action.Cell == new ZCoordinate(1, 1) ? text : $"{text}@{action.Cell.x}";
    }

    [Fact]
    public void A_touch_on_a_control_is_none_on_the_board()
    {
        var host = _shown.Game.Host;
        var canvas = new SceneObject("Canvas", null, rect: true);
        ((RectNode)canvas.Node).Size = new(1920, 1080);
        canvas.Add<Canvas>();
        new SceneObject("button", canvas, rect: true).Add<Image>();
        host.Step();
        var control = new Vector2(960, 540);
        host.Tap(control);

        // One touch slips off the board onto the control, the next comes from there.
        Touch(control + new Vector2(0, 55), control + new Vector2(0, 45));
        Touch(control, control + new Vector2(0, 140));
        Assert.Empty(_shown.TakeActions());
        canvas.DestroyNow();

        void Touch(Vector2 from, Vector2 to)
        {
            host.Press(from);
            host.Step();
            host.Move(to);
            host.Step();
            host.Release();
            host.Step();
        }
    }

    [Fact]
    public void Every_cell_answers_to_its_own_middle_and_corners()
    {
        for (var x = 0; x < 4; x++)
        {
            for (var y = 0; y < 3; y++)
            {
                foreach (var corner in (Vector2[])[default, new(-63, -63), new(63, 63)])
                    Assert.Equal(new ZCoordinate(x, y), _shown.Board.input.GetTouchCoordinate(_shown.ScreenOf(x, y) + corner));
            }
        }
        Assert.Equal(ZCoordinate.invalid, _shown.Board.input.GetTouchCoordinate(_shown.ScreenOf(0, 0) - new Vector2(70, 0)));
    }
}
