/*
 * Checks the tree of nodes: changing parents, scales of zero, rectangles laid out by anchors,
 * searching and the order of children. The constructor starts a host for each test, since the
 * objects are created in its scene, and Dispose ends it. The tests build small trees and compare
 * local with world values.
 */
namespace Orvane.Engine.Tests;

[Collection("host")]
public class TreeTests : IDisposable
{
    private readonly Play play = new();

    public TreeTests() => play.Start();

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_node_kept_in_the_world_stays_where_it_was()
    {
        var from = new SceneObject("from").Node;
        from.LocalPosition = new Vector3(10, 20, 1);
        from.LocalAngle = 30;
        var to = new SceneObject("to").Node;
        to.LocalPosition = new Vector3(-5, 3, 0);
        to.LocalScale = new Vector3(2, 2, 1);
        var node = new SceneObject("node", from.Object).Node;
        node.LocalPosition = new Vector3(4, 0, 2);
        var place = node.Position;

        // The new parent has scale 2, so the local scale must become 0.5 for the world scale to
        // stay 1; position and angle are converted likewise. Without keepWorld, as below, the
        // local values are kept and the place in the world changes.
        node.SetParent(to, keepWorld: true);
        Assert.True(Vector3.Distance(place, node.Position) < 1e-4f);
        Assert.Equal(30, node.Angle, 3);
        Assert.Equal(1, node.Scale.X, 4);
        Assert.Equal(0.5f, node.LocalScale.X, 4);

        node.SetParent(from);
        Assert.Equal(0.5f, node.LocalScale.X, 4);
    }

    [Fact]
    public void A_scale_of_nothing_does_no_harm()
    {
        var flat = new SceneObject("flat").Node;
        flat.LocalScale = new Vector3(0, 2, 1);
        flat.LocalPosition = new Vector3(1, 1, 0);
        // Along x the scale is 0 and cannot be divided by, so the result is 0 there; along y it is
        // (5 - 1) / 2 = 2.
        Assert.Equal(new Vector3(0, 2, 0), flat.ToLocal(new Vector3(7, 5, 0)));
        var child = new SceneObject("child", flat.Object).Node;
        child.Position = new Vector3(3, 3, 0);
        // Under a scale of 0 the child cannot leave x = 1, its parent's own place; y comes back as
        // 3.
        Assert.Equal(new Vector3(1, 3, 0), child.Position);
    }

    [Theory]
    [InlineData(0, 0, 1, 1, 0, 0, 0.5f, 0.5f, -100, -50, 200, 100)]          // fills the parent
    [InlineData(0, 0, 1, 1, -20, -10, 0.5f, 0.5f, -90, -45, 180, 90)]        // with a margin
    [InlineData(1, 1, 1, 1, 40, 20, 1, 1, 60, 30, 40, 20)]                   // upper right corner
    [InlineData(0, 0.5f, 0, 0.5f, 10, 10, 0, 0.5f, -100, -5, 10, 10)]        // middle of the left edge
    [InlineData(0, 0, 1, 0, 0, 30, 0.5f, 0, -100, -50, 200, 30)]             // along the lower edge
    public void A_rectangle_follows_its_anchors(float x0, float y0, float x1, float y1, float w, float h, float px, float py, float left, float low, float width, float height)
    {
        var parent = new SceneObject("parent", null, rect: true);
        ((RectNode)parent.Node).Size = new Vector2(200, 100);
        var rect = (RectNode)new SceneObject("rect", parent, rect: true).Node;
        rect.AnchorMin = new Vector2(x0, y0);
        rect.AnchorMax = new Vector2(x1, y1);
        rect.Pivot = new Vector2(px, py);
        // The size is the parent's size times the span of the anchors, plus ExtraSize: 200 * 1 -
        // 20 = 180 for the margin. The pivot is then laid on the anchor: the upper right corner
        // lies at (100, 50), and with pivot (1, 1) a size of 40 by 20 puts the lower left at (60,
        // 30).
        rect.ExtraSize = new Vector2(w, h);
        var corners = rect.Corners;
        Assert.Equal(new Vector3(left, low, 0), corners[0]);
        Assert.Equal(new Vector3(left + width, low + height, 0), corners[2]);
        // Contains takes points counted from the lower left of a 1920 by 1080 screen, whose middle
        // (960, 540) is the parent's centre. One unit inside and one outside tests the left edge.
        Assert.True(rect.Contains(new Vector2(960 + left + 1, 540 + low + 1)));
        Assert.False(rect.Contains(new Vector2(960 + left - 1, 540 + low + 1)));

        var place = rect.LocalPosition;
        rect.LocalPosition = place + new Vector3(5, 6, 0);
        // AnchoredPosition was zero, so it shows exactly the move made through LocalPosition.
        Assert.Equal(new Vector2(5, 6), rect.AnchoredPosition);
        ((RectNode)parent.Node).Size = new Vector2(400, 100);
        // Only the stretched part follows the parent: 200 more units add 200 between anchors 0 and
        // 1, and nothing where both anchors have the same x.
        Assert.Equal(width + 200 * (x1 - x0), rect.Size.X);
    }

    [Fact]
    public void An_inset_counts_from_the_upper_left()
    {
        var parent = new SceneObject("parent", null, rect: true);
        ((RectNode)parent.Node).Size = new Vector2(200, 100);
        var rect = (RectNode)new SceneObject("rect", parent, rect: true).Node;
        rect.Inset(new Vector2(10, 20), new Vector2(30, 40));
        // The parent's upper left is (-100, 50); 10 to the right and 20 down gives (-90, 30).
        // Corner 3 is the lower right, 30 further right and 40 further down.
        Assert.Equal(new Vector3(-90, 30, 0), rect.Corners[1]);
        Assert.Equal(new Vector3(-60, -10, 0), rect.Corners[3]);
    }

    [Fact]
    public void Searching_below_leaves_out_what_is_off_but_for_the_start()
    {
        var a = new SceneObject("a") { Active = false };
        foreach (var name in new[] { "b", "c" })
            new SceneObject(name, a).Add<Recorder>();
        a.Add<Recorder>();
        a.Node.Find("b")!.Object.Active = false;
        new SceneObject("d", a.Node.Find("b")!.Object).Add<Recorder>();
        // The start a counts although it is off, but b is left out together with d below it. With
        // inactive set, the order is parent before children, so d comes straight after b.
        Assert.Equal("a c", string.Join(' ', a.Below<Recorder>().Select(r => r.Object.Name)));
        Assert.Equal("a b d c", string.Join(' ', a.Below<Recorder>(inactive: true).Select(r => r.Object.Name)));
        // A path given to Find leads through objects that are off.
        Assert.Equal("d", a.Node.Find("b/d")!.Object.Name);
        Assert.Null(Scene.Find("c"));
    }

    [Fact]
    public void An_index_beyond_the_end_means_last()
    {
        var parent = new SceneObject("parent");
        Node[] nodes = [.. "abc".Select(c => new SceneObject(c.ToString(), parent).Node)];
        // 99 is cut down to the last place, giving b c a; moving c to 0 then gives c b a.
        nodes[0].Index = 99;
        nodes[2].Index = 0;
        Assert.Equal("cba", string.Concat(parent.Node.Children.Select(n => n.Object.Name)));
    }
}
