using System.Numerics;

namespace Orvane.Engine;

/// <summary>A rectangle of the interface: pinned to a part of its parent's rectangle, the anchors, and larger or
/// smaller than that by <see cref="ExtraSize"/>.</summary>
public sealed class RectNode : Node
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);
    private Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, anchoredPosition, extraSize = new(100, 100), size;

    internal RectNode(SceneObject owner) : base(owner, anchored: true) { }

    /// <summary>Fractions of the parent's rectangle, from its lower left corner.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>Way from the pivot's place in the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Change(ref anchoredPosition, value); }
    public Vector2 ExtraSize { get => extraSize; set => Change(ref extraSize, value); }

    public Vector2 Size
    {
        get
        {
            Refresh();
            return size;
        }
        set => ExtraSize = value - AnchorSize(ParentRect);
    }

    /// <summary>In its own space, the pivot at 0.</summary>
    public Rect Rect
    {
        get
        {
            Refresh();
            return new Rect(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
        }
    }

    /// <summary>In the world: lower left, upper left, upper right, lower right.</summary>
    public Vector3[] Corners
    {
        get
        {
            var r = Rect;
            return [ToWorld(new(r.X, r.Y, 0)), ToWorld(new(r.X, r.Y + r.Height, 0)), ToWorld(new(r.X + r.Width, r.Y + r.Height, 0)), ToWorld(new(r.X + r.Width, r.Y, 0))];
        }
    }

    /// <summary>Pins the rectangle to the parent's left and top edges.</summary>
    public void Inset(Vector2 leftTop, Vector2 size)
    {
        AnchorMin = AnchorMax = new Vector2(0, 1);
        ExtraSize = size;
        AnchoredPosition = new Vector2(leftTop.X + size.X * pivot.X, -leftTop.Y - size.Y * (1 - pivot.Y));
    }

    public bool Contains(Vector2 screenPoint)
    {
        if (!Matrix3x2.Invert(Matrix, out var back))
            return false;
        return Rect.Contains(Vector2.Transform(Screen.ToWorld(screenPoint), back));
    }

    private Rect ParentRect => Parent is RectNode above ? above.Rect : default;

    private Vector2 AnchorSize(Rect parent) => (anchorMax - anchorMin) * new Vector2(parent.Width, parent.Height);

    private Vector2 PivotInAnchors(Rect parent) =>
        new Vector2(parent.X, parent.Y) + anchorMin * new Vector2(parent.Width, parent.Height) + AnchorSize(parent) * pivot;

    private protected override void Place(Vector3 local)
    {
        base.Place(local);
        anchoredPosition = new Vector2(local.X, local.Y) - PivotInAnchors(ParentRect);
    }

    private protected override Vector3 FindPlace(Vector3 last)
    {
        var parent = ParentRect;
        size = AnchorSize(parent) + extraSize;
        return new Vector3(PivotInAnchors(parent) + anchoredPosition, last.Z);
    }

    internal override void CopyPlace(Node original)
    {
        base.CopyPlace(original);
        if (original is not RectNode from)
            return;
        (anchorMin, anchorMax, pivot) = (from.anchorMin, from.anchorMax, from.pivot);
        (anchoredPosition, extraSize) = (from.anchoredPosition, from.extraSize);
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkStale();
    }
}
