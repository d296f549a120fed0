using System.Numerics;

namespace Orvane.Engine;

// What the pointer and the keys do, and the turn of each frame.
public sealed partial class Gui
{
    private const float WheelStep = 90, DoubleClickTime = 0.5f, DoubleClickWay = 10;

    private readonly GuiEdited edited = new();

    // Identities: what is held down, what was clicked since the last frame, the list that is open, the group whose next
    // button Enter presses.
    private int held, clicked, open, beside;
    private (int Id, float Way) scrolled;
    private bool acting, used, editsNext;
    private Vector2 heldAt;
    private double heldSince;

    internal IEdited? Edited => edited.Id != 0 && held == edited.Id ? edited : null;

    /// <summary>The next field takes the keys at once.</summary>
    internal void EditNext() => editsNext = true;

    /// <summary>From the edited field on to the next one, or to the one before; after the last comes the first.</summary>
    internal void EditBeside(bool back)
    {
        if (!known.TryGetValue(edited.Id, out var field))
            return;
        var fields = items.GetRange(0, count).FindAll(item => item is { Kind: GuiKind.Field, Enabled: true } && item.Layer == field.Layer);
        var next = fields[(fields.IndexOf(field) + (back ? fields.Count - 1 : 1)) % fields.Count];
        edited.Begin(next, 0);
        if (next.Cut is { } view)
            scrolled = (view.Id, Math.Min(0, next.Y - view.Y) + Math.Max(0, next.Y + next.H - view.Y - view.H));
    }

    /// <summary>Something of the GUI lies under a screen point.</summary>
    internal bool Covers(Vector2 point) => open != 0 || At(point) is not null;

    /// <summary>Asks all for their controls and gives these their places.</summary>
    internal void Frame(World world)
    {
        acting = true;
        used = false;
        Build(world);
        acting = false;
        clicked = beside = 0;
        scrolled = default;
        edited.Left.Clear();
        if (used)
            Build(world);
        texts.ForgetUnused();
    }

    internal void Draw(Pen pen) => painter.Draw(pen, items, count, edited, held, At(Host.Current.Pointer.Place)?.Id ?? 0);

    /// <summary>True when the touch is one for the GUI, and for nothing else.</summary>
    internal bool Press(Vector2 point)
    {
        held = 0;
        var hit = At(point);
        if (open != 0 && hit?.Layer != 2)
        {
            open = 0;
            return true;
        }
        // The second click of two is for nobody when the first one has closed what was there, as a list of files.
        if (hit is null)
            return Clock.RealTime - heldSince < DoubleClickTime && Vector2.Distance(point, heldAt) < DoubleClickWay;
        (heldAt, heldSince) = (point, Clock.RealTime);
        if (!hit.Enabled || !hit.IsControl && !IsScrollBar(hit, point))
            return true;
        held = hit.Id;
        if (hit.Kind == GuiKind.Field)
            edited.Begin(hit, IndexAt(hit, point));
        return true;
    }

    internal void Drag(Vector2 to)
    {
        if (held == 0 || !known.TryGetValue(held, out var item))
            return;
        if (item.Kind == GuiKind.Field && edited.Id == held)
            edited.Editing.MoveTo(IndexAt(item, to), select: true);
        else if (item.Kind == GuiKind.Scroll)
        {
            scrolled = (held, scrolled.Way + (heldAt.Y - to.Y) * item.Content / Math.Max(1, item.H));
            heldAt = to;
        }
    }

    internal void Release(Vector2 at, bool clicks)
    {
        if (clicks && held != 0 && At(at)?.Id == held)
            clicked = held;
        held = 0;
    }

    /// <summary>True when the wheel turned over the GUI.</summary>
    internal bool Wheel(Vector2 at, float turns)
    {
        if (At(at) is not { } hit)
            return false;
        var view = hit.Kind == GuiKind.Scroll ? hit : hit.Cut;
        if (view is not null)
            scrolled = (view.Id, (scrolled.Id == view.Id ? scrolled.Way : 0) - turns * WheelStep);
        return true;
    }

    /// <summary>Where a person would click for a caption, in screen points; none if nothing seen has it.</summary>
    /// <param name="field">The text field after it is meant.</param>
    /// <param name="number">Of several with this caption, counted from 0.</param>
    internal Vector2? Find(string caption, bool field = false, int number = 0)
    {
        for (var i = 0; i < count; i++)
        {
            var item = items[i];
            if (item.Text != caption || item.Kind == GuiKind.Field || number-- > 0)
                continue;
            while (field && item is not null && item.Kind != GuiKind.Field)
                item = item.Next;
            if (item is null)
                return null;
            var middle = new Vector2(item.X + item.W / 2, Screen.Height - item.Y - item.H / 2);
            return At(middle) == item || !item.IsControl ? middle : null;
        }
        return null;
    }

    private void Build(World world)
    {
        (items, before) = (before, items);
        (count, group, Enabled) = (0, null, true);
        Array.Clear(roots);
        world.Run(Hook.Gui);
        group = null;
        Enabled = true;
        FilePicker.Show(this);
        Arrange();
    }

    private void Arrange()
    {
        known.Clear();
        // What popped up stands below its opener, which has its place by then.
        for (var layer = 0; layer <= 2; layer++)
        {
            for (var i = 0; i < count; i++)
            {
                var root = items[i];
                if (root.Parent is not null || root.Layer != layer)
                    continue;
                if (root.Opener is { } opener)
                    layout.ArrangeBelow(root, opener);
                else
                    layout.Arrange(root, root.X, root.Y, root.Width, root.H);
            }
        }
        for (var i = 0; i < count; i++)
            known[items[i].Id] = items[i];
        // Their owner shows something else by now.
        if (!known.ContainsKey(open))
            open = 0;
        if (!known.ContainsKey(edited.Id))
            edited.Stop();
    }

    private bool Clicked(GuiItem item)
    {
        if (!acting || !item.Enabled)
            return false;
        if (item.Id == clicked)
            clicked = 0;
        else if (beside != 0 && item.Kind == GuiKind.Button && item.Parent?.Id == beside)
            beside = 0;
        else
            return false;
        return used = true;
    }

    private string Edit(GuiItem item, string text)
    {
        if (acting && edited.Left.TryGetValue(item.Id, out var left))
        {
            used = true;
            if (left.Entered)
                beside = item.Parent!.Id;
            return left.Text;
        }
        if (edited.Id != item.Id)
            return text;
        // Somebody else has changed the text, or switched the field off.
        if (text != edited.Shown || !item.Enabled)
        {
            edited.Stop();
            return text;
        }
        if (!acting || edited.Editing.Text == text)
            return text;
        used = true;
        return edited.Shown = edited.Editing.Text;
    }

    private GuiItem? At(Vector2 point)
    {
        var (x, y) = (point.X, Screen.Height - point.Y);
        GuiItem? top = null;
        for (var i = count - 1; i >= 0; i--)
        {
            var item = items[i];
            if ((top is null || item.Layer > top.Layer) && (item.IsControl || item.Boxed || item.Kind == GuiKind.Scroll) && item.Contains(x, y))
                top = item;
        }
        return top;
    }

    private static bool IsScrollBar(GuiItem item, Vector2 point) => item.Kind == GuiKind.Scroll && point.X > item.X + item.W - GuiLayout.ScrollBar;

    private int IndexAt(GuiItem field, Vector2 point) => texts.Lay(field.Text).IndexAt(point.X - field.X - GuiPainter.FieldInset + edited.Shift);
}
