using System.Numerics;

namespace Orvane.Engine;

/// <summary>Shows a list of any length with the few objects that fit the view. It stands on the object of a
/// <see cref="ScrollView"/>, runs along the free direction of that, and keeps its templates hidden somewhere below.
/// The content lies directly below the view.
/// <para>An item comes to rest at the near edge of the view, in a <see cref="Paged"/> list in its middle.</para></summary>
public sealed partial class RecyclingList : Component, IAnimated
{
    private const float SnapTime = 0.3f;

    private readonly Dictionary<string, (SceneObject Template, Stack<ListItem> Free)> pools = [];
    private readonly ListLengths lengths = new();
    // Without a gap from item "first" on; null is an empty place.
    private readonly List<ListItem?> shown = [];
    private int first, filling = -1;
    private ListItem? taken;
    private Func<RecyclingList, int, ListItem?>? fill;
    private float itemSize;

    private int snapTo = -1;
    private float snapped, wheel;
    private bool wasHeld;

    /// <summary>After a drag the list goes on to its <see cref="Nearest"/> item, and a turn of the wheel is one page.</summary>
    public bool Paged { get; set; }

    public int Count => lengths.Count;

    /// <summary>The item closest to its place of rest.</summary>
    public int Nearest => NearestTo(Scrolled);

    /// <param name="fill">Takes an object for the item with this index, fills it and answers it; or answers none, which
    /// leaves an empty place. It may be asked for indexes outside the list.</param>
    /// <param name="itemSize">About the length of an item with its spacing, for all that have not been seen yet.</param>
    public void Init(int count, Func<RecyclingList, int, ListItem?> fill, float itemSize)
    {
        (this.fill, this.itemSize) = (fill, Math.Max(1, itemSize));
        if (Content is { } content)
        {
            Pin(content);
            content.Pivot = Upright ? content.Pivot with { Y = 1 } : content.Pivot with { X = 0 };
        }
        SetCount(count, true);
    }

    /// <summary>Changes the number of items and fills the shown ones again.</summary>
    public void SetCount(int count, bool toStart)
    {
        ReleaseAll();
        snapTo = -1;
        if (toStart)
        {
            lengths.Resize(0, itemSize);
            View?.Velocity = default;
            Scrolled = 0;
        }
        lengths.Resize(Math.Max(0, count), itemSize);
        Scrolled = Math.Clamp(Scrolled, 0, End);
        Follow();
        // The last items may have turned out smaller.
        Scrolled = Math.Clamp(Scrolled, 0, End);
        Follow();
    }

    /// <summary>Gives a free or new copy of the hidden object with this name. It still shows what it showed last.</summary>
    public ListItem Take(string template)
    {
        if (!pools.TryGetValue(template, out var pool))
            pools[template] = pool = (FindTemplate(template), new());
        if (!pool.Free.TryPop(out var item))
        {
            var copy = pool.Template.Copy(Content!.Object);
            item = copy.Get<ListItem>() ?? copy.Add<ListItem>();
            item.Home = pool.Free;
        }
        item.Index = filling;
        item.Object.Active = true;
        taken = item;
        return item;
    }

    /// <summary>Fills all shown items again.</summary>
    public void Refresh()
    {
        ReleaseAll();
        Follow();
    }

    /// <summary>The object that shows an item now; one beside the view is there too.</summary>
    public ListItem? Shown(int index) => index >= first && index < first + shown.Count ? shown[index - first] : null;

    /// <summary>Puts an item at its place of rest at once, or that many units further into the view.</summary>
    public void MoveTo(int index, float offset = 0)
    {
        if (Count == 0)
            return;
        index = Math.Clamp(index, 0, Count - 1);
        snapTo = -1;
        // The sizes on the way are known only when the items are filled.
        for (var i = 0; i < 4; i++)
        {
            var place = Math.Clamp(RestOf(index) - offset, 0, End);
            if (i > 0 && Math.Abs(place - Scrolled) < 0.1)
                break;
            Scrolled = place;
            Follow();
        }
    }

    /// <summary>Moves an item to its place of rest in a short time.</summary>
    public void SnapTo(int index)
    {
        if (Count == 0)
            return;
        snapTo = Math.Clamp(index, 0, Count - 1);
        snapped = 0;
        wasHeld = false;
    }

    /// <summary>Turns of a mouse wheel in a paged list; a touch pad reports parts of them.</summary>
    internal void Wheel(Vector2 turns)
    {
        wheel -= turns.Y != 0 ? turns.Y : -turns.X;
        var pages = (int)wheel;
        if (pages == 0)
            return;
        wheel -= pages;
        SnapTo((snapTo >= 0 ? snapTo : Nearest) + pages);
    }

    void IAnimated.Animate(float delta)
    {
        if (View is not { } view || fill is null)
            return;
        if (view.Held)
            (wasHeld, snapTo) = (true, -1);
        else if (wasHeld)
        {
            wasHeld = false;
            if (Paged)
                SnapTo(AfterThrow(view));
        }
        view.Led = snapTo >= 0;
        if (snapTo >= 0)
            Snap(delta);
        Follow();
    }

    internal override void SwitchedOff()
    {
        if (View is { } view)
            view.Led = false;
    }

    // A quick short drag turns a page too.
    private int AfterThrow(ScrollView view)
    {
        var speed = Upright ? view.Velocity.Y : -view.Velocity.X;
        var now = Nearest;
        return Math.Clamp(NearestTo(Scrolled + speed * 0.2), now - 1, now + 1);
    }

    // The share of the way that is left, so that items that turn out larger on the way do no harm.
    private void Snap(float delta)
    {
        var before = 1 - snapped / SnapTime;
        snapped = Math.Min(SnapTime, snapped + delta);
        var after = 1 - snapped / SnapTime;
        var goal = Math.Clamp(RestOf(snapTo), 0, End);
        Scrolled = after <= 0 ? goal : goal + (Scrolled - goal) * (after * after) / (before * before);
        if (after <= 0)
            snapTo = -1;
    }
}
