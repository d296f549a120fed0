/*
 * Drives buttons, toggles, text fields, scroll views and layouts through a Stage, by taps, drags,
 * typed text and time. Results are read from the controls' state, from drawn colours or from the
 * places of child nodes. Node positions count from the parent's centre with Y upwards, whereas
 * pointer positions are screen points, with (960, 540) in the middle of the stage. Each test has a
 * stage of its own.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public sealed class ControlTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_button_runs_its_handlers_while_it_is_interactable()
    {
        var button = stage.Image("button", 100, 100, Color.White).Object.Add<Button>();
        var clicks = 0;
        // A handler that throws is reported as an error and doesn't keep the next one from
        // running.
        button.Click.Add(() => throw new InvalidOperationException("broken"));
        button.Click.Add(() => clicks++);
        stage.Host.Tap("button");
        Assert.Equal(1, clicks);
        Assert.Single(stage.Play.Errors);

        button.Interactable = false;
        stage.Host.Tap("button");
        button.Interactable = true;
        button.Click.Clear();
        stage.Host.Tap("button");
        // The tap while the button was off and the one after Clear both added nothing.
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void A_pressed_button_is_drawn_smaller_unless_it_is_rigid_and_keeps_its_node(bool rigid, float edge)
    {
        var image = stage.Image("button", 400, 400, new(1, 0, 0));
        image.Object.Add<Button>().Rigid = rigid;
        stage.Host.Press(new Vector2(960, 540));
        stage.Host.Play(0.2f);
        // The picture reaches 200 from its centre, so 195 lies just inside its edge. Pressed, it
        // shrinks enough to bare that point but still covers 185; a rigid one covers both.
        Assert.Equal(edge, stage.ColorAt(195, 0).R);
        Assert.Equal(1, stage.ColorAt(185, 0).R);
        // Only the drawing shrinks. The node keeps its scale, so whatever reads or animates that
        // isn't disturbed.
        Assert.Equal(Vector3.One, image.Node.LocalScale);
        stage.Host.Release();
        stage.Host.Play(0.3f);
        Assert.Equal(1, stage.ColorAt(195, 0).R);
    }

    [Fact]
    public void Of_grouped_toggles_exactly_one_is_on()
    {
        var heard = new List<string>();
        var group = stage.Rect("group", 300, 100);
        var toggles = Enumerable.Range(0, 3).Select(i =>
        {
            var toggle = stage.Image("toggle" + i, 100, 100, Color.White, group, x: i * 100).Object.Add<Toggle>();
            toggle.Group = group;
            toggle.IsOn = i == 0;
            // Listening begins after IsOn is set, so the first state isn't among the things heard.
            toggle.Changed += on => heard.Add($"{i} {on}");
            return toggle;
        }).ToArray();

        stage.Host.Tap("toggle1");
        Assert.Equal([false, true, false], toggles.Select(t => t.IsOn));
        // A tap on the toggle that is on leaves it on and raises no Changed, or the group would
        // have none.
        stage.Host.Tap("toggle1");
        Assert.True(toggles[1].IsOn);
        toggles[2].IsOn = true;
        // The toggle that goes off is heard before the one that comes on, whether by tap or by
        // code.
        Assert.Equal(["0 False", "1 True", "1 False", "2 True"], heard);
    }

    [Fact]
    public void A_field_takes_the_keys_until_it_is_left()
    {
        var field = Field("field");
        var heard = new List<string>();
        field.Ended += text => heard.Add("ended " + text);
        var button = stage.Image("button", 100, 100, Color.White, x: 500).Object.Add<Button>();
        button.Click.Add(() => heard.Add("click"));

        // No field has been tapped yet, so this text goes nowhere.
        stage.Host.Type("lost");
        stage.Host.Tap("field");
        // The backspace takes away the whole emoji, although it is two chars in a string; half of
        // it would be left otherwise.
        stage.Host.Type("中x😀\b");
        stage.Host.Press(Key.F1);
        stage.Host.Step();
        // While the field has the keys, the game doesn't see them.
        Assert.False(Input.Pressed(Key.F1));
        Assert.Equal("中x", field.Text);
        Assert.Equal("中x", field.Label!.Text);
        Assert.False(field.Placeholder!.Enabled);

        stage.Host.Tap("button");
        // A tap elsewhere ends the entry first, so the button's handler can rely on the finished
        // text.
        Assert.Equal(["ended 中x", "click"], heard);
        stage.Host.Tap("field");
        stage.Host.Pointer.Press(TextKey.End, false);
        // The line break ends the entry: y is still taken and z is not.
        stage.Host.Type("y\nz");
        Assert.Equal("中xy", field.Text);
    }

    [Fact]
    public void Selected_text_is_replaced_copied_and_pasted()
    {
        var field = Field("field");
        field.Text = "hello";
        stage.Host.Tap("field");
        var keys = stage.Host.Pointer;
        keys.Press(TextKey.End, false);
        keys.Press(TextKey.Left, true);
        // The two steps left with the selection held mark "lo". Cutting leaves "hel", and pasting
        // at the start gives "lohel".
        keys.Press(TextKey.Left, true);
        keys.Press(TextKey.Cut, false);
        Assert.Equal("hel", field.Text);
        keys.Press(TextKey.Home, false);
        keys.Press(TextKey.Paste, false);
        Assert.Equal("lohel", field.Text);
        keys.Press(TextKey.SelectAll, false);
        stage.Host.Type("<size=9>");
        stage.Host.Step();
        // Typed markup reaches the label unchanged.
        Assert.Equal("<size=9>", field.Label!.Text);
    }

    private InputField Field(string name)
    {
        var field = stage.Image(name, 300, 60, Color.White).Object.Add<InputField>();
        field.Label = stage.Rect("text", 280, 50, field.Object).Add<Label>();
        field.Placeholder = stage.Rect("hint", 280, 50, field.Object).Add<Label>();
        return field;
    }

    [Fact]
    public void Released_content_glides_on_and_comes_back_from_beyond_its_end()
    {
        var view = stage.Image("view", 400, 400, Color.White).Object.Add<ScrollView>();
        // Content of 1400 in a view of 400 has 1000 to travel. At Y -500 its top edge meets the
        // view's, both at 200, which is 1 when normalized.
        view.Content = (RectNode)stage.Rect("content", 400, 1400, view.Object, y: -500).Node;
        Assert.Equal(1, view.Normalized.Y, 0.001f);

        stage.Host.Press(new Vector2(960, 400));
        stage.Host.Step();
        for (var y = 420; y <= 600; y += 20)
        {
            stage.Host.Move(new Vector2(960, y));
            stage.Host.Step();
        }
        // The pointer went from 400 to 600, and 200 of 1000 takes 0.2 off.
        Assert.Equal(0.8f, view.Normalized.Y, 0.01f);
        stage.Host.Release();
        stage.Host.Play(1);
        // The content glides at least another tenth of its way after the release.
        Assert.InRange(view.Normalized.Y, 0, 0.7f);

        // A value beyond 1 is accepted, and the view then brings the content back to its end.
        view.Normalized = new(0, 1.1f);
        stage.Host.Play(0.5f);
        Assert.Equal(1, view.Normalized.Y, 0.002f);

        view.Enabled = false;
        stage.Host.Press(new Vector2(960, 400));
        stage.Host.Step();
        stage.Host.Move(new Vector2(960, 600));
        stage.Host.Step();
        Assert.Equal(1, view.Normalized.Y, 0.002f);
    }

    [Theory]
    [InlineData(Align.TopLeft, false, "-150,75 -40,75 -150,25")]
    [InlineData(Align.Center, false, "-55,25 55,25 -55,-25")]
    [InlineData(Align.Center, true, "-55,25 55,25 0,-25")]
    [InlineData(Align.BottomRight, false, "40,-25 150,-25 40,-75")]
    public void A_grid_fills_rows_from_the_top_left_and_places_them_as_a_block(Align align, bool centerLast, string places)
    {
        var grid = stage.Rect("grid", 400, 200).Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Columns, grid.Align, grid.CenterLast) = (new(100, 50), new(10, 0), 2, align, centerLast);
        for (var i = 0; i < 3; i++)
            stage.Rect("cell", 10, 10, grid.Object);
        // An inactive child takes no cell. If it did, the last row would be full and CenterLast
        // would have nothing to centre.
        stage.Rect("off", 10, 10, grid.Object).Active = false;
        grid.Rebuild();
        // Two columns with their gap are 210 wide and two rows 100 high. Centred, the block begins
        // at -105, so its first cell has its centre at -55; a lone last cell moves to 0.
        Assert.Equal(places, Places(grid.Object, 3));
    }

    [Fact]
    public void A_column_that_fits_grows_with_its_texts_in_one_frame()
    {
        var column = stage.Rect("column", 200, 10).Add<RowLayout>();
        (column.Vertical, column.Fit, column.Spacing) = (true, true, new(0, 10));
        stage.Rect("a", 100, 40, column.Object);
        var inner = stage.Rect("b", 100, 0, column.Object).Add<RowLayout>();
        (inner.Vertical, inner.Fit) = (true, true);
        stage.Rect("c", 100, 50, inner.Object);
        stage.Host.Step();
        // The inner column must have grown to 50 before the outer one adds up 40 + 10 + 50.
        Assert.Equal(100, ((RectNode)column.Node).Size.Y);
        Assert.Equal("-50,30 -50,-25", Places(column.Object, 2));
    }

    private sealed class Overfull : Layout
    {
        private protected override void Arrange(RectNode node, List<RectNode> children) => throw new InvalidOperationException("no room");
    }

    [Fact]
    public void What_cant_be_arranged_is_told_once_and_all_others_get_their_places()
    {
        var row = stage.Rect("row", 200, 10).Add<RowLayout>();
        var inner = stage.Rect("inner", 100, 10, row.Object);
        inner.Add<Overfull>();
        // The second step would bring a second error if the failing layout were reported again.
        stage.Play.Step(2);
        Assert.Equal("-50,0", Places(row.Object, 1));
        Assert.Contains("no room", Assert.Single(stage.Play.Errors));
    }

    private static string Places(SceneObject parent, int count) =>
        string.Join(" ", parent.Node.Children.Take(count).Select(c => $"{c.LocalPosition.X:0},{c.LocalPosition.Y:0}"));
}
