/*
 * Checks a scrolling list that shows ten thousand items with a handful of reused objects. List
 * builds a masked view around it and hands Init a callback that takes rows from the list's store
 * and sets them up; made collects each new object once, so tests can count them. Drag, the wheel,
 * velocity and direct jumps move the list. Place then tells how far an item stands from the near
 * edge of the view, top or left, so the same numbers serve both directions.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public sealed class RecyclingListTests : IDisposable
{
    private const int Count = 10_000;
    private static readonly Vector2 middle = new(960, 540);
    private readonly Stage stage = new();
    private readonly List<SceneObject> made = [];

    public void Dispose() => stage.Dispose();

    // A view of 400 units, and rows of 100 that stand 10 apart.
    private RecyclingList List(bool upright = true, bool paged = false, Func<int, float>? length = null)
    {
        var frame = stage.Image("view", 400, 400, Color.White).Object;
        frame.Add<Mask>();
        var view = frame.Add<ScrollView>();
        (view.Vertical, view.Horizontal) = (upright, !upright);
        view.Content = (RectNode)stage.Rect("content", 400, 400, frame).Node;
        // The pattern that Take("Row") asks for by name. It is off so that it does not show as a
        // row itself.
        stage.Image("Row", 100, 100, Color.White, view.Content.Object).Object.Active = false;
        var list = frame.Add<RecyclingList>();
        list.Paged = paged;
        list.Init(Count, (from, index) =>
        {
            if (index < 0 || index >= from.Count)
                return null;
            var item = from.Take("Row");
            // A reused item keeps SetUp, so only an object handed out for the first time is added
            // to made.
            if (!item.SetUp)
                made.Add(item.Object);
            item.SetUp = true;
            // With a length of 100 this gives the 110 passed to Init as the expected length of
            // items not yet made.
            item.Spacing = 10;
            if (length is not null)
                ((RectNode)item.Node).Size = upright ? new(100, length(index)) : new(length(index), 100);
            return item;
        }, 110);
        return list;
    }

    /// <summary>
    /// Spreads the way evenly over the steps, one frame each. With release false the finger stays
    /// down and the caller has to let go.
    /// </summary>
    private void Drag(Vector2 way, int steps = 10, bool release = true)
    {
        stage.Host.Press(middle);
        stage.Host.Step();
        for (var i = 1; i <= steps; i++)
        {
            stage.Host.Move(middle + way * i / steps);
            stage.Host.Step();
        }
        if (!release)
            return;
        stage.Host.Release();
        stage.Host.Step();
    }

    // From the near edge of the view to the near edge of an item.
    private static float Place(RecyclingList list, int index)
    {
        var item = (RectNode)list.Shown(index)!.Node;
        // Zero is the middle of the view and y grows upwards, so the top edge is at 200 and the
        // left one at -200. A row of 100 centred at y 150 gives 200 - (150 + 50) = 0.
        return list.Object.Get<ScrollView>()!.Vertical
            ? 200 - (item.Position.Y + item.Size.Y / 2)
            : item.Position.X - item.Size.X / 2 + 200;
    }

    [Fact]
    public void A_long_list_is_dragged_wheeled_shortened_and_refilled_with_a_handful_of_objects()
    {
        var list = List();
        Assert.Equal(0, Place(list, 0));
        Assert.Null(list.Shown(6));

        Drag(new(0, 165), release: false);
        // Row 1 began at 110 and the finger moved 165, so none of the way is lost to starting the
        // drag.
        Assert.Equal(-55, Place(list, 1), 0.1f);
        stage.Host.Release();
        stage.Host.Play(2);
        for (var i = 0; i < 20; i++)
        {
            stage.Host.Wheel(middle, -1);
            stage.Host.Play(0.1f);
        }
        Assert.InRange(list.Nearest, 20, 200);

        list.MoveTo(5_000, 30);
        Assert.Equal((30, 5_000), (Place(list, 5_000), list.Nearest));
        list.SnapTo(5_003);
        stage.Host.Play(0.15f);
        // Row 5,003 starts at 30 + 3 * 110 = 360, so this range shows that the snap is under way
        // and not a jump.
        Assert.InRange(Place(list, 5_003), 1, 359);
        stage.Host.Play(0.2f);
        Assert.Equal(0, Place(list, 5_003), 0.1f);

        list.MoveTo(Count - 1);
        // The last row cannot reach the near edge: it stops where its end meets the end of the
        // view, 400 - 100 = 300, without its spacing.
        Assert.Equal(300, Place(list, Count - 1), 0.1f);
        // False keeps the position where it can. Here it lies past the new end, so the list is
        // pulled back to its last row, 299; growing again below moves nothing.
        list.SetCount(300, false);
        Assert.Equal(300, Place(list, 299), 0.1f);
        Assert.Null(list.Shown(300));
        list.MoveTo(200);
        list.SetCount(Count, false);
        Assert.Equal(0, Place(list, 200), 0.1f);
        var before = list.Shown(200);
        list.Refresh();
        Assert.Same(before, list.Shown(200));

        // True goes back to the start, where two rows stand at 0 and 110 and the other objects are
        // switched off.
        list.SetCount(2, true);
        Assert.Equal([0, 110], [Place(list, 0), Place(list, 1)]);
        Assert.Equal(2, made.Count(m => m.Active));
        list.SetCount(0, false);
        stage.Host.Play(0.1f);
        Assert.DoesNotContain(made, m => m.Active);
        list.SetCount(Count, true);
        Assert.Equal(0, Place(list, 0));

        // Four and a bit fit the view; one waits on each side.
        Assert.InRange(made.Count, 5, 7);
        Assert.Empty(stage.Play.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Items_that_turn_out_larger_or_smaller_move_nothing_in_view(bool upright)
    {
        // With the spacing, items really take up 50 or 160, never the expected 110, so each one
        // that comes into view corrects the layout.
        var list = List(upright, length: i => i % 3 == 0 ? 40 : 150);
        list.MoveTo(5_000);
        var scrolled = 0f;
        // Back over items that were never seen, under a finger.
        stage.Host.Press(middle);
        stage.Host.Step();
        for (var i = 1; i <= 40; i++)
        {
            var seen = list.Nearest;
            var before = Place(list, seen);
            stage.Host.Move(middle + (upright ? new Vector2(0, -i * 10) : new(i * 10, 0)));
            stage.Host.Step();
            // The item under watch must follow the finger by exactly its 10 units, whatever was
            // corrected before it.
            Assert.Equal(before + 10, Place(list, seen), 0.2f);
            scrolled += 10;
        }
        Assert.Equal(400, scrolled);
        // Going back from 5,000, items 4,999 to 4,997 take up 160 + 50 + 160 = 370, so 400 units
        // end inside 4,996.
        Assert.InRange(list.Nearest, 4_995, 4_997);
    }

    [Fact]
    public void A_paged_list_comes_to_rest_in_the_middle_and_the_wheel_turns_one_page()
    {
        var list = List(upright: false, paged: true, length: _ => 300);
        list.MoveTo(7);
        // A page of 300 in a view of 400 rests with 50 on each side.
        Assert.Equal((50, 7), (Place(list, 7), list.Nearest));

        // Too short a way for the next page, and held still before the end.
        Drag(new(-120, 0), release: false);
        stage.Host.Play(0.5f);
        stage.Host.Release();
        stage.Host.Play(0.5f);
        Assert.Equal(50, Place(list, 7), 0.1f);
        // A shorter way than the one before, but let go while still moving, so the speed turns the
        // page.
        Drag(new(-100, 0), steps: 4);
        stage.Host.Play(0.5f);
        Assert.Equal(50, Place(list, 8), 0.1f);

        // Two notches before the next frame count as two pages, from 8 to 10.
        stage.Host.Wheel(middle, -1);
        stage.Host.Wheel(middle, -1);
        stage.Host.Play(0.5f);
        Assert.Equal(50, Place(list, 10), 0.1f);
        // Half a notch turns nothing but is remembered: the second half completes it and goes back
        // one page.
        stage.Host.Wheel(middle, 0.5f);
        stage.Host.Play(0.5f);
        Assert.Equal(50, Place(list, 10), 0.1f);
        stage.Host.Wheel(middle, 0.5f);
        stage.Host.Play(0.5f);
        Assert.Equal(50, Place(list, 9), 0.1f);
    }

    [Fact]
    public void Scrolling_allocates_nothing()
    {
        var list = List();
        var view = list.Object.Get<ScrollView>()!;
        stage.Host.Draw(192, 108).Dispose();
        void Scroll()
        {
            for (var i = 0; i < 100; i++)
            {
                // Set anew each frame so the scroll does not slow down. At 60 frames a second it
                // makes 50 units a frame, so 200 frames pass 10,000 units, or about 90 rows of
                // 110.
                view.Velocity = new(0, 3_000);
                stage.Host.Step();
            }
        }
        // A first round, uncounted, so that objects and buffers made on first use do not enter the
        // measurement.
        Scroll();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Scroll();
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 100, 0, 20);
        Assert.InRange(list.Nearest, 80, 100);
    }

    [Fact]
    public void A_missing_item_leaves_an_empty_place_and_a_failing_one_is_told()
    {
        var list = List();
        list.Init(10, (from, index) => index switch
        {
            1 => null,
            2 => throw new InvalidOperationException("no row 2"),
            _ => from.Take("Row"),
        }, 150);
        // A row of 100 with the 10 behind it that it had, and two empty places.
        Assert.Equal(410, Place(list, 3));
        Assert.Contains("no row 2", Assert.Single(stage.Play.Errors));
        Assert.Contains("\"Nothing\"", Assert.Throws<InvalidOperationException>(() => list.Take("Nothing")).Message);
    }
}
