/*
 * Keeps what is drawn as a flat list sorted by key, draws it, and finds the graphic or box at a
 * point. Refresh walks the tree with Visit when the world's version or Sortings has changed, and
 * fills items, keys, boxes and branches. Draw first brings the branches up to date from their
 * components, then goes through the items, changing clips, layers and effects only where
 * neighbours differ. Hit and BoxAt search the same lists, so they too see the tree as of the last
 * Refresh.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>All renderers and graphics in the order in which they are drawn. It is made anew when the tree or an order
/// has changed; what moves or fades meanwhile is read at each drawing.</summary>
internal sealed class DrawingList
{
    /// <summary>
    /// The index is the rank in the sort key, so later names lie above earlier ones. The key has
    /// four bits for it, room for 16 names.
    /// </summary>
    private static readonly string[] layers = ["Default", "Ground", "Element", "Effect", "GameUI", "UponGameUI", "UI"];

    /// <summary>Rises whenever a sorting layer or order changes.</summary>
    public static int Sortings { get; set; }

    // Room for the liveliest moments.
    private readonly List<Item> items = new(4096);
    private readonly List<Branch> branches = [];
    private readonly List<(Box Box, ulong Key)> boxes = [];
    private readonly List<ulong> keys = new(4096);
    /// <summary>
    /// Sortings starts at 0 and rises, so the -1 here makes the first Refresh build the list.
    /// </summary>
    private int version = -1, sortings = -1, entries;

    /// <summary>Something drawn, and the innermost branch that holds it.</summary>
    private readonly record struct Item(IDrawn What, Node Node, Canvas? Canvas, int Branch);

    // What a part of the tree shares: how much it fades, whether it is pressed, where it is cut off, what filters its
    // touches. Each one refers to the next outside; the first is the whole scene.
    private struct Branch
    {
        public int Outer;
        public Component? Owner;
        public float Fade;
        public bool Moved;
        public Matrix3x2 Change;
        /// <summary>
        /// Index of the innermost branch whose owner is a Mask, or -1 for none.
        /// </summary>
        public int Cut;
        // The group around it that fades as one picture just now, and how much that one fades.
        public int Layer;
        public float LayerFade;
    }

    public void Refresh()
    {
        var world = Host.Current.World;
        if (version == world.Version && sortings == Sortings)
            return;
        (version, sortings, entries) = (world.Version, Sortings, 0);
        items.Clear();
        keys.Clear();
        boxes.Clear();
        branches.Clear();
        // Branch 0 has no owner and keeps these values, since Draw updates from 1 on.
        branches.Add(new() { Outer = -1, Fade = 1, Cut = -1, Layer = -1 });
        for (var i = 0; i < world.Roots.Count; i++)
            Visit(world.Roots[i], null, 0, 0);
        // The item's index in the low bits keeps the keys apart, so the order is settled although
        // this sort isn't stable. Items name their branch by index, and the branches stay where
        // they are.
        CollectionsMarshal.AsSpan(keys).Sort(CollectionsMarshal.AsSpan(items));
    }

    private void Visit(Node node, Canvas? canvas, ulong entry, int branch)
    {
        if (!node.Object.Live)
            return;
        var components = node.Object.Components;
        Mask? mask = null;
        // Canvas, groups and mask are gathered before anything is added, so a graphic belongs to
        // its own node's canvas and group even if it stands before them among the components.
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Live)
                continue;
            switch (components[i])
            {
                case Canvas own:
                    canvas = own;
                    entry = Entry(own.SortingLayer, own.SortingOrder);
                    break;
                case Mask own:
                    mask = own;
                    break;
                case CanvasGroup or Button or TouchFilter:
                    branches.Add(new() { Outer = branch, Owner = components[i] });
                    branch = branches.Count - 1;
                    break;
            }
        }
        var boxKey = entry;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Live)
                continue;
            if (components[i] is Graphic graphic)
            {
                if (canvas is not null)
                    Add(graphic, node, canvas, entry, branch);
            }
            else if (components[i] is Renderer renderer)
            {
                // A renderer without a layer of its own goes along with the canvas around it, in
                // the order of the tree. Otherwise it gets an entry for itself.
                boxKey = renderer.SortingLayer is null && canvas is not null ? entry : Entry(renderer.SortingLayer, renderer.SortingOrder);
                Add(renderer, node, canvas, boxKey, branch);
            }
        }
        // The box takes the key of the node's last live renderer, or else the entry around it. The
        // count is read after the node's own items were added, so the box doesn't rank below a box
        // visited earlier under the same entry.
        if (node.Object.Get<Box>() is { Live: true } box)
            boxes.Add((box, boxKey | (uint)items.Count));
        // Added only after the node's own graphics, so the mask cuts its children and not itself.
        if (mask is not null)
        {
            branches.Add(new() { Outer = branch, Owner = mask });
            branch = branches.Count - 1;
        }
        for (var i = 0; i < node.Children.Count; i++)
            Visit(node.Children[i], canvas, entry, branch);
    }

    private void Add(IDrawn what, Node node, Canvas? canvas, ulong entry, int branch)
    {
        keys.Add(entry | (uint)items.Count);
        items.Add(new(what, node, canvas, branch));
    }

    // Layer, order, place in the tree; the lowest 20 bits are for what lies inside.
    private ulong Entry(string? layer, int order)
    {
        var rank = layer is null ? 0 : Array.IndexOf(layers, layer);
        if (rank < 0)
        {
            Log.WarnOnce($"there is no sorting layer \"{layer}\"");
            rank = 0;
        }
        // Shifts the order to 1 to 0xfffff, so that negative ones sort below 0 and none spills
        // over its 20 bits: -1 becomes 0x7ffff, 0 becomes 0x80000.
        var place = (ulong)(Math.Clamp(order, -0x7ffff, 0x7ffff) + 0x80000);
        // From the top: 4 bits of rank, 20 of order, 20 of entry, 20 left for the item's index.
        // "Ground" with order 2 has rank 1 and place 0x80002, and so lies above anything in
        // "Default", whatever its order.
        return (ulong)rank << 60 | place << 40 | (ulong)(entries++ & 0xfffff) << 20;
    }

    public void Draw(Pen pen, Effects effects)
    {
        var shared = CollectionsMarshal.AsSpan(branches);
        // An outer branch is added before those inside it, so one pass forward finds it already
        // updated.
        for (var i = 1; i < shared.Length; i++)
            Update(ref shared[i], shared[shared[i].Outer], i);

        // These tell what is open at the moment, as indexes of branches or -1. The saves on the
        // canvas nest in a fixed way: the group's layer outermost, then the clip, then the effect,
        // and they have to be closed in reverse.
        var (cut, trails, layer) = (-1, -1, -1);
        Material? open = null;
        pen.Canvas.Save();
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items)[FirstSeen(shared)..])
        {
            ref readonly var branch = ref shared[item.Branch];
            if (branch.Fade <= 0)
                continue;
            var material = item.What.Material;
            // Trails that follow each other are drawn together.
            if (trails >= 0 && (item.What is not TrailView || item.Branch != trails || material is not null))
                EndTrails(pen, ref trails);
            // The effect's layer is the innermost save, so it must end before the clip or the
            // group changes, even if the next item has the same material.
            if (open is not null && (open != material || cut != branch.Cut || layer != branch.Layer))
            {
                effects.End(pen, open);
                open = null;
            }
            if (layer != branch.Layer)
            {
                EndTrails(pen, ref trails);
                // The first Restore ends the clip, the second the group's layer. Since the new
                // save starts without a mask, cut goes back to -1 and the step below sets the clip
                // again.
                pen.Canvas.Restore();
                if (layer >= 0)
                    pen.Canvas.Restore();
                (layer, cut) = (branch.Layer, -1);
                if (layer >= 0)
                    pen.BeginLayer(branch.LayerFade);
                pen.Canvas.Save();
            }
            if (cut != branch.Cut)
            {
                // Clipping can only narrow what is left, so the old clip is dropped by going back
                // to the save before it.
                pen.Canvas.Restore();
                pen.Canvas.Save();
                cut = branch.Cut;
                // Goes from the innermost mask outwards, and the clips intersect. The Cut of the
                // branch around a mask is the next mask further out.
                for (var b = cut; b >= 0; b = shared[shared[b].Outer].Cut)
                    CutTo(pen, (Mask)shared[b].Owner!, shared[b]);
            }
            if (material is not null && open is null && effects.Begin(pen, material))
                open = material;

            pen.Fade = branch.Fade;
            pen.Adds = material?.Effect == "add";
            // The node's own matrix comes first, then the shrinking of the buttons around it.
            pen.MoveTo(branch.Moved ? item.Node.Matrix * branch.Change : item.Node.Matrix);
            Draw(item, pen);
            if (item.What is TrailView)
                trails = item.Branch;
            // A trail with a material is drawn at once, while its effect is still open.
            if (material is not null || pen.Ribbon.IsLong)
                EndTrails(pen, ref trails);
        }
        EndTrails(pen, ref trails);
        if (open is not null)
            effects.End(pen, open);
        pen.Canvas.Restore();
        if (layer >= 0)
            pen.Canvas.Restore();
    }

    // What can't be drawn is left out: the others are seen.
    private static void Draw(in Item item, Pen pen)
    {
        // A drawing that fails halfway may leave saves open; going back to this depth keeps the
        // saves counted by the loop in step.
        var depth = pen.Canvas.SaveCount;
        try
        {
            item.What.Draw(pen);
        }
        catch (Exception e)
        {
            Log.ErrorOnce($"{item.Node.Object.Name} can't be drawn: {e}");
            pen.Canvas.RestoreToCount(depth);
        }
    }

    // Where the last picture lies that hides everything below.
    private int FirstSeen(ReadOnlySpan<Branch> shared)
    {
        // Only an opaque image counts that is neither faded, shrunk, cut nor part of a group's
        // layer, as something below might show otherwise. Index 0 needs no look, since the result
        // would be 0 anyway.
        for (var i = items.Count - 1; i > 0; i--)
            if (items[i].What is Image { Covers: true, Color.A: >= 1 } && shared[items[i].Branch] is { Fade: >= 1, Moved: false, Cut: < 0, Layer: < 0 })
                return i;
        return 0;
    }

    /// <summary>
    /// Draws the trails gathered so far, if any, and sets the caller's mark to -1. The loop calls
    /// it before the pen gets the next item's fade, so that of the last trail still holds.
    /// </summary>
    private static void EndTrails(Pen pen, ref int branch)
    {
        if (branch < 0)
            return;
        branch = -1;
        pen.MoveTo(Matrix3x2.Identity);
        pen.Ribbon.Draw(pen);
    }

    private static void Update(ref Branch branch, in Branch outer, int index)
    {
        (branch.Fade, branch.Moved, branch.Change, branch.Cut) = (outer.Fade, outer.Moved, outer.Change, outer.Cut);
        (branch.Layer, branch.LayerFade) = (outer.Layer, outer.LayerFade);
        switch (branch.Owner)
        {
            // Faded as one picture, its overlapping parts don't show through each other. With an
            // outer fade of 0.5 and an Alpha of 0.4 the layer gets 0.2 and the content 1. Inside
            // another such layer the next case multiplies instead, so Draw has one group's layer
            // open at a time.
            case CanvasGroup { Whole: true, Alpha: > 0 and < 1 } group when outer.Layer < 0:
                (branch.Layer, branch.LayerFade, branch.Fade) = (index, outer.Fade * group.Alpha, outer.Fade > 0 ? 1 : 0);
                break;
            case CanvasGroup group:
                branch.Fade *= group.Alpha;
                break;
            case Mask:
                branch.Cut = index;
                break;
            // Scales about the button's middle in the world: at 0.9, a point 10 away from it comes
            // to 9. A button within a button applies its own scale first, then the outer one.
            case Button button when button.Shrink is not 1 and var size:
                ref readonly var place = ref button.Node.Matrix;
                var middle = button.Node is RectNode node ? Vector2.Transform(node.Rect.Middle, place) : place.Translation;
                var smaller = Matrix3x2.CreateScale(size, middle);
                branch.Change = branch.Moved ? smaller * branch.Change : smaller;
                branch.Moved = true;
                break;
        }
    }

    private static void CutTo(Pen pen, Mask mask, in Branch branch)
    {
        if (mask.Node is not RectNode node)
            return;
        pen.MoveTo(branch.Moved ? node.Matrix * branch.Change : node.Matrix);
        pen.Clip(node.Rect);
    }

    /// <summary>
    /// Goes from the topmost item down, so the first one found is the one on top; unless all is
    /// set, it ends there. With a null canvas the items of any canvas count.
    /// </summary>
    public void Hit(Vector2 point, Canvas? canvas, List<Graphic> found, bool all)
    {
        for (var i = items.Count - 1; i >= 0; i--)
        {
            var item = items[i];
            if (item.What is not Graphic { Touchable: true } graphic || canvas is not null && canvas != item.Canvas)
                continue;
            if (item.Node is not RectNode node || !node.Contains(point) || !Reaches(item.Branch, point))
                continue;
            found.Add(graphic);
            if (!all)
                return;
        }
    }

    // Whether no mask, filter or invisible group keeps a touch away.
    private bool Reaches(int branch, Vector2 point)
    {
        // Ends at branch 0, which has no owner. The components are asked directly, so this doesn't
        // depend on a Draw having updated the branches.
        for (; branch > 0; branch = branches[branch].Outer)
        {
            var open = branches[branch].Owner switch
            {
                CanvasGroup group => group.Alpha > 0,
                Mask mask => mask.Node is not RectNode node || node.Contains(point),
                TouchFilter filter => Catches(filter, point),
                _ => true,
            };
            if (!open)
                return false;
        }
        return true;
    }

    // A broken filter is as good as none.
    private static bool Catches(TouchFilter filter, Vector2 point)
    {
        try
        {
            return filter.Catches(point);
        }
        catch (Exception e)
        {
            Log.Error(e);
            return true;
        }
    }

    /// <summary>
    /// The boxes lie in the order of the visit, not sorted, so all are looked through. With equal
    /// keys the later one wins, and comparing keys first spares the test of boxes already beaten.
    /// </summary>
    public Box? BoxAt(Vector2 world)
    {
        Box? best = null;
        ulong top = 0;
        foreach (var (box, key) in boxes)
            if ((best is null || key >= top) && box.Contains(world))
                (best, top) = (box, key);
        return best;
    }
}
