/*
 * Sends taps, presses and moves through a headless stage and checks which components hear them.
 * Listeners made by Listen write "name:event" into the one list heard, so a single string shows
 * both who was called and in which order. Tapped empties that list first; tests that press by hand
 * start from the empty list of their own instance, since xUnit builds a new one per test. Input
 * given to the host is read when it steps, so the steps between calls decide what falls into one
 * frame.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public sealed class PointerTests : IDisposable
{
    private static readonly Vector2 middle = new(960, 540);
    private readonly Stage stage = new();
    private readonly List<string> heard = [];

    public void Dispose() => stage.Dispose();

    private Listener Listen(string name, float width = 100, float height = 100, SceneObject? parent = null, float x = 0, float y = 0)
    {
        var listener = stage.Image(name, width, height, Color.White, parent, x, y).Object.Add<Listener>();
        listener.Heard = heard;
        return listener;
    }

    private string Tapped(Vector2 at)
    {
        heard.Clear();
        stage.Host.Tap(at);
        return string.Join(" ", heard);
    }

    [Fact]
    public void The_topmost_touchable_graphic_decides_and_its_nearest_handler_hears()
    {
        Listen("below", 300, 300);
        // Centred on the middle, "above" reaches 50 units each way and "below" 150, so a tap 100
        // to the right finds only "below" and one at 300 finds nothing. "inner" has no handler, so
        // its touch goes up to its parent "above".
        var above = Listen("above");
        stage.Image("inner", 50, 50, Color.White, above.Object);
        Assert.Equal("above:down above:up above:click", Tapped(middle));
        Assert.Equal("below:down below:up below:click", Tapped(middle + new Vector2(100, 0)));
        Assert.Equal("", Tapped(middle + new Vector2(300, 0)));

        // The tap at 40 is outside "inner", which reaches 25, but still on "above"; being
        // untouchable, that lets it fall through to "below".
        above.Object.Get<Image>()!.Touchable = false;
        Assert.Equal("below:down below:up below:click", Tapped(middle + new Vector2(40, 0)));
        // Switches off the child "inner" as well, so even the middle now belongs to "below".
        above.Object.Active = false;
        Assert.StartsWith("below", Tapped(middle));
    }

    [Fact]
    public void Masks_filters_and_invisible_groups_let_touches_through()
    {
        Listen("ground", 600, 600);
        var frame = stage.Rect("frame", 100, 100);
        Listen("wide", 300, 40, frame);
        // "wide" reaches 150 units to each side and its frame only 50. Without a mask a child is
        // touched outside its parent too; with one, the same point falls to "ground".
        Assert.StartsWith("wide", Tapped(middle + new Vector2(100, 0)));
        frame.Add<Mask>();
        Assert.StartsWith("ground", Tapped(middle + new Vector2(100, 0)));
        Assert.StartsWith("wide", Tapped(middle));

        var group = frame.Add<CanvasGroup>();
        group.Alpha = 0;
        Assert.StartsWith("ground", Tapped(middle));
        // Barely visible is enough to be touched again; only then can the filter below be what
        // turns a touch away.
        group.Alpha = 0.01f;
        // The filter sits on the frame but also rules its child "wide": x 950 is refused, 970 is
        // caught.
        frame.Add<RightHalf>();
        Assert.StartsWith("ground", Tapped(middle - new Vector2(10, 0)));
        Assert.StartsWith("wide", Tapped(middle + new Vector2(10, 0)));
    }

    [Fact]
    public void A_broken_filter_or_handler_ends_nothing_but_its_own_call()
    {
        var field = stage.Rect("field", 100, 100).Add<InputField>();
        field.Object.Add<Image>();
        field.Object.Add<Broken>();
        field.Changed += _ => throw new InvalidOperationException("handler");
        Tapped(middle);
        stage.Host.Type("ab");
        Assert.Equal("ab", field.Text);
        // The text has arrived, so neither exception stopped the input. Distinct leaves open how
        // often each was thrown and compares only the order in which they first came.
        Assert.Equal(["InvalidOperationException: filter", "InvalidOperationException: handler"], stage.Play.Errors.Distinct());
    }

    [Fact]
    public void A_box_of_the_world_is_touched_only_where_no_graphic_lies()
    {
        var thing = new SceneObject("thing");
        thing.Add<Box>().Size = new(400, 400);
        thing.Add<Listener>().Heard = heard;
        // The button reaches 50 units from the middle and the box lies beneath it, so at 150 to
        // the right only the box is left to hear.
        Listen("button");
        Assert.StartsWith("button", Tapped(middle));
        Assert.Equal("thing:down thing:up thing:click", Tapped(middle + new Vector2(150, 0)));
        Assert.Same(thing, Box.At(Vector2.Zero)!.Object);
    }

    [Fact]
    public void A_press_let_go_elsewhere_is_no_click()
    {
        Listen("a");
        Listen("b", x: 200);
        stage.Host.Press(middle);
        // Lets the press land on "a" in a frame of its own before the pointer moves. The up then
        // still goes to "a", where the press was, and "b" hears nothing.
        stage.Host.Step();
        stage.Host.Move(middle + new Vector2(200, 0));
        stage.Host.Release();
        stage.Host.Step();
        Assert.Equal("a:down a:up", string.Join(" ", heard));
    }

    [Fact]
    public void A_drag_begins_after_ten_units_where_the_press_was_and_ends_without_a_click()
    {
        var list = stage.Image("list", 400, 400, Color.White).Object.Add<Dragged>();
        Listen("item", parent: list.Object);
        stage.Host.Press(middle);
        stage.Host.Step();
        stage.Host.Move(middle + new Vector2(8, 0));
        stage.Host.Step();
        Assert.Empty(list.Heard);
        stage.Host.Move(middle + new Vector2(8, 15));
        stage.Host.Step();
        stage.Host.Move(middle + new Vector2(8, 20));
        stage.Host.Release();
        stage.Host.Step();
        // A move of 8 stays under the threshold; 8,15 is 17 units from the press and passes it.
        // The begin is told at the press with no delta, and the first drag carries the whole way
        // since then. The last move shares its frame with the release and is still told before the
        // end. That release lies over "item", yet gives no click.
        Assert.Equal(["begin 960,540 +0,0", "drag 968,555 +8,15", "drag 968,560 +0,5", "end 968,560 +0,0"], list.Heard);
        Assert.DoesNotContain("item:click", heard);
    }

    [Fact]
    public void Press_and_release_in_one_frame_become_two()
    {
        stage.Host.Press(middle);
        stage.Host.Release();
        // The release waits for the following step, so a tap shorter than a frame is still seen as
        // Began and then Ended.
        stage.Host.Step();
        Assert.Equal(TouchPhase.Began, Input.Touches.Single().Phase);
        stage.Host.Step();
        Assert.Equal(TouchPhase.Ended, Input.Touches.Single().Phase);
        stage.Host.Step();
        Assert.Empty(Input.Touches);

        // A press that starts outside the canvas makes no touch at all, unlike one that leaves it
        // later.
        stage.Host.Press(new Vector2(-5, 10));
        stage.Host.Step();
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void A_touch_that_leaves_the_canvas_is_held_at_its_edge()
    {
        stage.Host.Press(middle);
        stage.Host.Step();
        stage.Host.Move(new Vector2(5000, -50));
        stage.Host.Step();
        // Each axis is held by itself: 5000 becomes 1920 and -50 becomes 0.
        Assert.Equal(new Vector2(1920, 0), Input.Touches.Single().Position);
    }

    public sealed class Listener : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public List<string> Heard = [];
        public void OnPointerDown(PointerEvent e) => Heard.Add(Object.Name + ":down");
        public void OnPointerUp(PointerEvent e) => Heard.Add(Object.Name + ":up");
        public void OnPointerClick(PointerEvent e) => Heard.Add(Object.Name + ":click");
    }

    public sealed class Dragged : Component, IBeginDrag, IDrag, IEndDrag
    {
        public List<string> Heard { get; } = [];
        private void Note(string what, PointerEvent e) => Heard.Add($"{what} {e.Position.X},{e.Position.Y} +{e.Delta.X},{e.Delta.Y}");
        public void OnBeginDrag(PointerEvent e) => Note("begin", e);
        public void OnDrag(PointerEvent e) => Note("drag", e);
        public void OnEndDrag(PointerEvent e) => Note("end", e);
    }

    public sealed class Broken : TouchFilter
    {
        public override bool Catches(Vector2 screenPoint) => throw new InvalidOperationException("filter");
    }

    public sealed class RightHalf : TouchFilter
    {
        public override bool Catches(Vector2 screenPoint) => screenPoint.X > 960;
    }
}
