using System.Numerics;

namespace Orvane.Engine;

/// <summary>Arranges the active children of its object. Disabled, it leaves them where they are.</summary>
public abstract class Layout : Component
{
    public Vector2 Spacing { get; set; }

    /// <summary>Where the children stand in the rectangle, as a block.</summary>
    public Align Align { get; set; }

    /// <summary>The own size follows the children.</summary>
    public bool Fit { get; set; }

    /// <summary>Arranges everything below at once, inner layouts first.</summary>
    public void Rebuild()
    {
        RebuildBelow(Node);
        Arrange();
    }

    internal void Arrange()
    {
        if (!Enabled || Object.Removed || Node is not RectNode node)
            return;
        children.Clear();
        foreach (var child in Node.ChildList)
            if (child is RectNode rect && child.Object.Active && !child.Object.Leaving)
                children.Add(rect);
        Arrange(node, children);
    }

    // Layouts are arranged on the main thread, one after another.
    private static readonly List<RectNode> children = [];

    private protected abstract void Arrange(RectNode node, List<RectNode> children);

    /// <param name="leftTop">Upper left corner of the child, in the space of its parent.</param>
    private protected static void Place(RectNode child, Vector2 leftTop, Vector2 size)
    {
        var at = new Vector3(leftTop.X + size.X * child.Pivot.X, leftTop.Y - size.Y * (1 - child.Pivot.Y), child.LocalPosition.Z);
        if (Vector3.DistanceSquared(child.LocalPosition, at) > 1e-6f)
            child.LocalPosition = at;
    }

    private static void RebuildBelow(Node node)
    {
        for (var i = 0; i < node.Children.Count; i++)
        {
            var child = node.Children[i];
            if (!child.Object.Active)
                continue;
            RebuildBelow(child);
            child.Object.Get<Label>()?.FitHeight();
            child.Object.Get<Layout>()?.Arrange();
        }
    }
}
