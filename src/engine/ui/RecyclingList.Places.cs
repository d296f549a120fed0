/*
 * Keeps objects only for the items near the view of a long list. Follow derives the wanted range
 * from the scroll position, Show releases and fills objects to match it, and Arrange measures
 * them, stores their lengths and places them. The list shown holds the objects in order and first
 * is the index of its first entry, so the two must change together. New lengths can move the
 * range, which is why Follow repeats these steps.
 */
using System.Numerics;

namespace Orvane.Engine;

// Where the items lie, and which of them are shown.
public sealed partial class RecyclingList
{
    /// <summary>
    /// Looked up again on each use until one is found, then kept.
    /// </summary>
    private ScrollView? View => field ??= Object.Get<ScrollView>();
    private RectNode? Content => View?.Content;
    private bool Upright => View is { Vertical: true };

    private float ViewSize => Node is not RectNode node ? 0 : Upright ? node.Size.Y : node.Size.X;

    /// <summary>How far the near edge of the view lies behind the beginning of the list.</summary>
    private double Scrolled
    {
        // Scrolling on moves upright content up, so Y grows, but lying content to the left, so X
        // falls.
        get => Content is not { } content ? 0 : Upright ? content.AnchoredPosition.Y : -content.AnchoredPosition.X;
        set
        {
            var way = (float)(value - Scrolled);
            if (way != 0)
                View?.Shift(Upright ? new(0, way) : new(-way, 0));
        }
    }

    /// <summary>The last place to scroll to.</summary>
    private double End => Math.Max(0, Length - ViewSize);

    /// <summary>
    /// The spacing behind the last item doesn't count, as far as that item is shown: three items of
    /// 100 with a spacing of 10 sum to 330 and give 320.
    /// </summary>
    private double Length => lengths.Before(Count) - (Shown(Count - 1)?.Spacing ?? 0);

    /// <summary>
    /// The scroll position at which an item rests: at its beginning, or, if paged, with its middle
    /// in the middle of the view. With a view of 300, an item of 200 plus 10 spacing that begins at
    /// 420 rests at 420 - (300 - 210 + 10) / 2 = 370.
    /// </summary>
    private double RestOf(int index) =>
        lengths.Before(index) - (Paged ? (ViewSize - lengths[index] + (Shown(index)?.Spacing ?? 0)) / 2 : 0);

    private int NearestTo(double place)
    {
        if (Count == 0)
            return 0;
        var at = lengths.At(Paged ? place + ViewSize / 2 : place);
        // Neighbours are compared too, since the next item's resting place can be nearer than that
        // of the item found.
        var nearest = at;
        for (var i = Math.Max(0, at - 1); i <= Math.Min(Count - 1, at + 1); i++)
            if (Math.Abs(RestOf(i) - place) < Math.Abs(RestOf(nearest) - place))
                nearest = i;
        return nearest;
    }

    /// <summary>Shows the items in view and one on each side, and nothing else.</summary>
    private void Follow()
    {
        // While the fill function runs, shown is only half updated, so a call from within it must
        // not start another round.
        if (fill is null || filling >= 0 || Content is null)
            return;
        // Items that are smaller than expected make room for more.
        for (var round = 0; round < 50; round++)
        {
            var (from, end) = (0, 0);
            if (Count > 0)
            {
                from = Math.Max(0, lengths.At(Scrolled) - 1);
                // End is exclusive. Items of 100 in a view of 300 at 0 give 0 to 4; without the
                // 0.01, item 3, which only touches the edge, would count as in view and bring in
                // item 4.
                end = Math.Min(Count, lengths.At(Math.Max(0, Scrolled + ViewSize - 0.01)) + 2);
            }
            if (from == first && end == first + shown.Count)
            {
                // The range is the same, but a shown item may have changed its size.
                if (!Settled())
                    Arrange();
                return;
            }
            Show(from, end);
            Arrange();
        }
    }

    private void Show(int from, int end)
    {
        while (shown.Count > 0 && first < from)
        {
            Release(shown[0]);
            shown.RemoveAt(0);
            first++;
        }
        while (shown.Count > 0 && first + shown.Count > end)
        {
            Release(shown[^1]);
            shown.RemoveAt(shown.Count - 1);
        }
        // Nothing is left after a long jump or a reset, so the row starts anew at the wanted
        // index.
        if (shown.Count == 0)
            first = from;
        while (first > from)
        {
            // Both change only after Fill has returned, so they match while the fill function
            // runs.
            shown.Insert(0, Fill(first - 1));
            first--;
        }
        while (first + shown.Count < end)
            shown.Add(Fill(first + shown.Count));
        foreach (var pool in pools.Values)
            foreach (var free in pool.Free)
                free.Object.Active = false;
    }

    /// <summary>
    /// A failed fill is logged and gives null. That still takes an entry in shown, so the indexes
    /// after it stay right.
    /// </summary>
    private ListItem? Fill(int index)
    {
        (filling, taken) = (index, null);
        ListItem? item = null;
        try
        {
            item = fill!(this, index);
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
        filling = -1;
        // An object that was taken but not returned, for example because of an exception, goes
        // back to its pool.
        if (taken != item)
            Release(taken);
        taken = null;
        // Inner layouts settle now, so that LengthOf measures the final size.
        item?.Object.Get<Layout>()?.Rebuild();
        return item;
    }

    // In this order each object is taken again for the item that it showed.
    private void ReleaseAll()
    {
        for (var i = shown.Count - 1; i >= 0; i--)
            Release(shown[i]);
        shown.Clear();
        // No range begins at -1, so the next Follow is sure to call Show.
        first = -1;
    }

    // What goes and comes again at once is never switched off in between.
    private static void Release(ListItem? item) => item?.Home?.Push(item);

    private float LengthOf(ListItem? item)
    {
        // An entry without an object takes the expected size.
        if (item?.Node is not RectNode node)
            return itemSize;
        return (Upright ? node.Size.Y : node.Size.X) + item.Spacing;
    }

    private bool Settled()
    {
        for (var i = 0; i < shown.Count; i++)
            if (Math.Abs(LengthOf(shown[i]) - lengths[first + i]) > 0.01f)
                return false;
        return true;
    }

    /// <summary>Puts all shown items where they belong. What is in view stays there, whatever the size of new ones.</summary>
    private void Arrange()
    {
        // The item that must not move on screen. If the first one is cut by the near edge and the
        // next begins in view, it is the next: at 150 with items of 100, item 2 is kept. Should
        // item 1 grow to 130, item 2 moves from 200 to 230 and the scroll position to 180, so it
        // stays 50 behind the edge.
        var kept = Count == 0 ? 0 : lengths.At(Scrolled);
        if (kept + 1 < Count && lengths.Before(kept) < Scrolled - 0.01 && lengths.Before(kept + 1) < Scrolled + ViewSize)
            kept++;
        var before = lengths.Before(kept);
        for (var i = 0; i < shown.Count; i++)
        {
            var length = LengthOf(shown[i]);
            if (length != lengths[first + i])
                lengths[first + i] = length;
        }

        var content = Content!;
        Pin(content);
        var size = Upright ? new Vector2(content.ExtraSize.X, (float)Length) : new((float)Length, content.ExtraSize.Y);
        content.ExtraSize = size;
        Scrolled += lengths.Before(kept) - before;

        var place = lengths.Before(first);
        foreach (var item in shown)
        {
            if (item?.Node is RectNode node)
            {
                Pin(node);
                // Places count down from the top while y goes up: an item at 200, 100 high with
                // its pivot at 0.5, gets Y = -200 - 50 = -250.
                node.AnchoredPosition = Upright
                    ? node.AnchoredPosition with { Y = (float)-place - node.Size.Y * (1 - node.Pivot.Y) }
                    : node.AnchoredPosition with { X = (float)place + node.Size.X * node.Pivot.X };
            }
            place += LengthOf(item);
        }
    }

    // Content and items hang on the beginning of the list, so that a new length moves none of them.
    private void Pin(RectNode node)
    {
        // Read before the anchors meet, then written back, so that a node stretched by its parent
        // keeps its length.
        var size = node.Size;
        if (Upright && (node.AnchorMin.Y, node.AnchorMax.Y) != (1, 1))
        {
            (node.AnchorMin, node.AnchorMax) = (node.AnchorMin with { Y = 1 }, node.AnchorMax with { Y = 1 });
            node.ExtraSize = node.ExtraSize with { Y = size.Y };
        }
        else if (!Upright && (node.AnchorMin.X, node.AnchorMax.X) != (0, 0))
        {
            (node.AnchorMin, node.AnchorMax) = (node.AnchorMin with { X = 0 }, node.AnchorMax with { X = 0 });
            node.ExtraSize = node.ExtraSize with { X = size.X };
        }
    }

    private SceneObject FindTemplate(string name)
    {
        var found = Find(Node, name) ?? throw new InvalidOperationException($"the list \"{Object.Name}\" has no template \"{name}\"");
        // A template only serves as a model and isn't seen itself.
        found.Active = false;
        return found;
    }

    /// <summary>
    /// Looks at all direct children before going deeper; of several with the same name there, the
    /// first wins.
    /// </summary>
    private static SceneObject? Find(Node below, string name)
    {
        foreach (var child in below.Children)
            if (child.Object.Name == name)
                return child.Object;
        foreach (var child in below.Children)
            if (Find(child, name) is { } found)
                return found;
        return null;
    }
}
