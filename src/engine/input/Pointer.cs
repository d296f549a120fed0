using System.Numerics;

namespace Orvane.Engine;

/// <summary>The mouse as one touch, and the keys. Hosts hand in what the window reports at any time, in screen points;
/// <see cref="Frame"/> makes touches and callbacks of it.</summary>
internal sealed class Pointer
{
    private const float DragAfter = 10;

    private enum Kind { Press, Move, Release, Cancel }

    private readonly Queue<(Kind Kind, Vector2 At)> reported = new();
    private readonly List<Touch> touches = new(1);
    private readonly List<Component> receivers = [];
    private readonly HashSet<Key> arriving = [], pressed = [];

    private Vector2 pressedAt, at;
    private bool dragging, overGui;
    private Graphic? touched;
    private SceneObject? target, downOn, clickOn, dragOn;

    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Object of the control pressed last.</summary>
    public SceneObject? Selected { get; private set; }

    /// <summary>The text field that takes the keys.</summary>
    public IEdited? Focus { get; private set; }

    /// <summary>The touch lies on a touchable graphic or on a control of the immediate-mode GUI, or began on such a one.</summary>
    public bool OverControl => touches.Count > 0 && (overGui || Gui.Covers(at) || Host.Current.Painter.Topmost(at) is not null);

    /// <summary>Where the mouse is, pressed or not.</summary>
    public Vector2 Place { get; private set; } = new(-1, -1);

    private static Gui Gui => Host.Current.Gui;

    public void Press(Vector2 at) => reported.Enqueue((Kind.Press, Place = at));
    public void Move(Vector2 to) => reported.Enqueue((Kind.Move, Place = to));
    public void Release() => reported.Enqueue((Kind.Release, default));

    /// <summary>The window lost the focus: a touch in progress is cancelled.</summary>
    public void Cancel() => reported.Enqueue((Kind.Cancel, default));

    public void Press(Key key)
    {
        // While a text is edited its keys do nothing else; Escape leaves it.
        var passes = Focus is null || key != Key.Escape && Focus.LetsKeysThrough;
        if (Focus is not null && (passes || key == Key.Escape))
            Leave();
        if (passes)
            arriving.Add(key);
    }

    public bool Pressed(Key key) => pressed.Contains(key);

    /// <summary>"\n" is Enter, "\b" Backspace.</summary>
    public void Type(string text)
    {
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            if (i > 0)
                Leave(entered: true);
            Focus?.Editing.Type(lines[i]);
        }
    }

    public void Press(TextKey key, bool select) => Focus?.Editing.Press(key, select);

    /// <summary>Tab leads from field to field in the tools; dialogs have one field at the most.</summary>
    public void Tab(bool back) => Gui.EditBeside(back);

    /// <summary>Turns of the mouse wheel over a point.</summary>
    public void Wheel(Vector2 at, Vector2 turns)
    {
        if (Gui.Wheel(at, turns.Y))
            return;
        for (var node = Host.Current.Painter.Topmost(at)?.Node; node is not null; node = node.Parent)
        {
            if (node.Object.Get<ScrollView>() is not { Live: true } view)
                continue;
            view.Wheel(turns);
            return;
        }
    }

    /// <summary>First phase of each frame. What was reported is worked off up to the next press or release, so that each
    /// of them has a frame of its own.</summary>
    public void Frame()
    {
        pressed.Clear();
        pressed.UnionWith(arriving);
        arriving.Clear();
        if (Focus is { Live: false })
            Leave();

        if (touches.Count > 0 && touches[0].Phase is TouchPhase.Ended or TouchPhase.Canceled)
            touches.Clear();
        var before = at;
        TouchPhase? end = null;
        while (end is null && reported.TryDequeue(out var report))
        {
            switch (report.Kind)
            {
                case Kind.Press when touches.Count == 0 && IsInside(report.At):
                    Begin(report.At);
                    return;
                case Kind.Move when touches.Count > 0:
                    at = Vector2.Clamp(report.At, Vector2.Zero, new(Screen.Width, Screen.Height));
                    break;
                case Kind.Release when touches.Count > 0:
                    end = TouchPhase.Ended;
                    break;
                case Kind.Cancel when touches.Count > 0:
                    end = TouchPhase.Canceled;
                    break;
            }
        }
        if (touches.Count == 0)
            return;
        touches[0] = new(at, end ?? (at == before ? TouchPhase.Stationary : TouchPhase.Moved));
        if (overGui)
        {
            if (at != before)
                Gui.Drag(at);
            if (end is not null)
                Gui.Release(at, clicks: end == TouchPhase.Ended);
            return;
        }
        if (at != before && end != TouchPhase.Canceled)
            Drag(before);
        if (end is not null)
            End(clicks: end == TouchPhase.Ended);
    }

    private static bool IsInside(Vector2 point) => point is { X: >= 0 and <= Screen.Width, Y: >= 0 and <= Screen.Height };

    private void Begin(Vector2 point)
    {
        pressedAt = at = point;
        dragging = false;
        touches.Add(new(point, TouchPhase.Began));
        overGui = Gui.Press(point);
        if (overGui)
        {
            if (Focus is not null && Focus != Gui.Edited)
                Leave();
            Focus = Gui.Edited;
            return;
        }
        touched = Host.Current.Painter.Topmost(point);
        target = touched?.Object ?? Box.At(Screen.ToWorld(point))?.Object;

        var field = target?.Above<InputField>();
        if (Focus is not null && Focus != field)
            Leave();
        // What ended the editing may have changed what lies under the touch.
        if (target is { Live: false })
            target = null;
        Focus = field is { Live: true } ? field : null;

        downOn = Nearest<IPointerDown>(target);
        clickOn = Nearest<IPointerClick>(target);
        dragOn = Nearest<IDrag>(target) ?? Nearest<IBeginDrag>(target) ?? Nearest<IEndDrag>(target);
        Selected = downOn ?? clickOn;
        if (downOn is not null)
            Tell<IPointerDown>(downOn, default, static (c, e) => c.OnPointerDown(e));
    }

    private void Drag(Vector2 before)
    {
        if (dragOn is not { Live: true })
            return;
        var way = at - before;
        if (!dragging)
        {
            if (Vector2.Distance(at, pressedAt) < DragAfter)
                return;
            dragging = true;
            way = at - pressedAt;
            var now = at;
            at = pressedAt;
            Tell<IBeginDrag>(dragOn, default, static (c, e) => c.OnBeginDrag(e));
            at = now;
        }
        Tell<IDrag>(dragOn, way, static (c, e) => c.OnDrag(e));
    }

    private void End(bool clicks)
    {
        if (Nearest<IPointerUp>(target) is { } up)
            Tell<IPointerUp>(up, default, static (c, e) => c.OnPointerUp(e));
        if (dragging)
        {
            if (dragOn is { Live: true })
                Tell<IEndDrag>(dragOn, default, static (c, e) => c.OnEndDrag(e));
        }
        else if (clicks && target is { Live: true })
        {
            var over = Host.Current.Painter.Topmost(at);
            var now = over?.Object ?? Box.At(Screen.ToWorld(at))?.Object;
            if (over is not null && over == touched && over is Label label)
                Safely.Call(() => label.ClickLink(at));
            if (clickOn is { Live: true } && Nearest<IPointerClick>(now) == clickOn)
                Tell<IPointerClick>(clickOn, default, static (c, e) => c.OnPointerClick(e));
        }
        touched = null;
        target = downOn = clickOn = dragOn = null;
        dragging = false;
    }

    /// <summary>Gives a text the keys without a touch.</summary>
    public void Edit(IEdited next)
    {
        if (Focus is not null && Focus != next)
            Leave();
        Focus = next;
    }

    /// <summary>The end of editing: "Ended" comes before anything else that the touch or key does.</summary>
    private void Leave(bool entered = false)
    {
        var field = Focus;
        Focus = null;
        field?.End(entered);
    }

    // From an object upward the first that has a component for the callback.
    private static SceneObject? Nearest<T>(SceneObject? from) where T : class
    {
        for (var node = from?.Node; node is not null; node = node.Parent)
            foreach (var component in node.Object.Components)
                if (component is T && component.Live)
                    return node.Object;
        return null;
    }

    private void Tell<T>(SceneObject receiver, Vector2 way, Action<T, PointerEvent> call) where T : class
    {
        var e = new PointerEvent(at, way, target ?? receiver);
        // A callback may add or remove components.
        receivers.Clear();
        foreach (var component in receiver.Components)
            if (component is T && component.Live)
                receivers.Add(component);
        foreach (var component in receivers.ToArray())
        {
            if (!component.Live)
                continue;
            try
            {
                call((T)(object)component, e);
            }
            catch (Exception exception)
            {
                Log.Error(exception);
            }
        }
    }
}
