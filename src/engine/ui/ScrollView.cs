using System.Numerics;

namespace Orvane.Engine;

/// <summary>Moves its content by dragging, in the directions that are free. Released it glides on, and past an end it
/// comes back. Content that fits the view stays where it is.</summary>
public class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IAnimated
{
    // The share of its speed that gliding content keeps for a second, and how hard it is pulled back to an end.
    private const float Keeps = 0.125f, Pull = 16;

    private Vector2 heldAt, startedAt, lastAt;
    private bool held;

    internal bool Held => held;

    /// <summary>Something else moves the content now: it neither glides nor comes back by itself.</summary>
    internal bool Led { get; set; }

    public RectNode? Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>The content has moved.</summary>
    public event Action? Changed;

    /// <summary>From 0 (left, bottom) to 1 (right, top); beyond while pulled past an end.</summary>
    public Vector2 Normalized
    {
        get
        {
            if (!Measure(out var view, out var content))
                return new(0, 1);
            var hidden = Hidden(view, content);
            return new(hidden.X > 0 ? (view.X - content.X) / hidden.X : 0, hidden.Y > 0 ? (view.Y - content.Y) / hidden.Y : 1);
        }
        set
        {
            if (!Measure(out var view, out var content))
                return;
            var hidden = Hidden(view, content);
            Move(new(hidden.X > 0 ? view.X - value.X * hidden.X - content.X : 0, hidden.Y > 0 ? view.Y - value.Y * hidden.Y - content.Y : 0));
        }
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (Content is null)
            return;
        held = true;
        heldAt = e.Position;
        startedAt = Content.AnchoredPosition;
        Velocity = default;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!held || Content is null || !Measure(out var view, out var content))
            return;
        var way = e.Position - heldAt;
        // Where the content would lie if it followed the pointer all the way.
        var free = startedAt + way - Content.AnchoredPosition;
        var beyond = Beyond(view, content with { X = content.X + free.X, Y = content.Y + free.Y });
        free -= beyond - new Vector2(Resisted(beyond.X, view.Width), Resisted(beyond.Y, view.Height));
        var hidden = Hidden(view, content);
        Move(new(Horizontal && hidden.X > 0 ? free.X : 0, Vertical && hidden.Y > 0 ? free.Y : 0));
    }

    public virtual void OnEndDrag(PointerEvent e) => held = false;

    /// <summary>Moves the content by code, also under a finger, whose drag then goes on from there.</summary>
    internal void Shift(Vector2 way)
    {
        Move(way);
        startedAt += way;
        if (held)
            lastAt += way;
    }

    /// <summary>Turns of a mouse wheel.</summary>
    internal void Wheel(Vector2 turns)
    {
        if (Object.Get<RecyclingList>() is { Paged: true, Live: true } pages)
        {
            pages.Wheel(turns);
            return;
        }
        const float perTurn = 700;
        if (Vertical)
            Velocity -= new Vector2(0, turns.Y * perTurn);
        else
            Velocity += new Vector2(turns.Y * perTurn, 0);
        if (Horizontal)
            Velocity -= new Vector2(turns.X * perTurn, 0);
    }

    void IAnimated.Animate(float delta)
    {
        if (Content is null)
            return;
        if (delta > 0)
        {
            if (held)
                Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - lastAt) / delta, Math.Min(1, delta * 12));
            else if (Led)
                Velocity = default;
            else
                Glide(delta);
        }
        if (Content.AnchoredPosition == lastAt)
            return;
        lastAt = Content.AnchoredPosition;
        Safely.Call(Changed);
    }

    internal override void SwitchedOn() => lastAt = Content?.AnchoredPosition ?? default;

    internal override void SwitchedOff()
    {
        held = false;
        Velocity = default;
    }

    private void Glide(float delta)
    {
        if (!Measure(out var view, out var content))
            return;
        var beyond = Beyond(view, content);
        var hidden = Hidden(view, content);
        var (x, vx) = Horizontal && hidden.X > 0 ? Glide(beyond.X, Velocity.X, delta) : (0, 0);
        var (y, vy) = Vertical && hidden.Y > 0 ? Glide(beyond.Y, Velocity.Y, delta) : (0, 0);
        Velocity = new(vx, vy);
        Move(new(x, y));
    }

    // The way that content goes in this frame along one direction, and its speed after it.
    private static (float Way, float Speed) Glide(float beyond, float speed, float delta)
    {
        if (Math.Abs(beyond) > 0.1f)
        {
            var left = MathF.Exp(-Pull * delta);
            var push = speed + Pull * beyond;
            return ((beyond + push * delta) * left - beyond, (speed - Pull * push * delta) * left);
        }
        if (Math.Abs(speed) < 2)
            return (-beyond, 0);
        return (speed * delta, speed * MathF.Pow(Keeps, delta));
    }

    private void Move(Vector2 way)
    {
        if (way != default && Content is not null)
            Content.AnchoredPosition += way;
    }

    // View and content in the space of the view.
    private bool Measure(out Rect view, out Rect content)
    {
        (view, content) = (default, default);
        if (Content is null || Content.Object.Removed || Node is not RectNode node || !Matrix3x2.Invert(node.Matrix, out var back))
            return false;
        (view, content) = (node.Rect, Content.Rect.Transformed(Content.Matrix * back));
        return true;
    }

    private static Vector2 Hidden(Rect view, Rect content) => new(content.Width - view.Width, content.Height - view.Height);

    // How far the content has been pulled off the edges that it should cover.
    private static Vector2 Beyond(Rect view, Rect content) => new(
        Beyond(view.X, view.Width, content.X, content.Width), Beyond(view.Y, view.Height, content.Y, content.Height));

    private static float Beyond(float view, float viewSize, float content, float size) =>
        size <= viewSize ? 0 : content > view ? content - view : Math.Min(0, content + size - view - viewSize);

    // The further it is pulled, the less it gives way.
    private static float Resisted(float beyond, float size) =>
        size <= 0 ? 0 : Math.Sign(beyond) * (1 - 1 / (Math.Abs(beyond) * 0.55f / size + 1)) * size;
}
