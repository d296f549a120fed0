namespace ZMatch3;

/// <summary>
/// How a template looks: place, switch and colour of everything below a node. Clips and tweens that were cut short
/// leave parts turned, hidden or pale; this brings them back.
/// </summary>
public sealed class ZNodeLooks
{
    private readonly record struct Look(Node Node, Vector3 Place, Vector3 Scale, float Angle, bool Active);

    private readonly Look[] _nodes;
    private readonly (Renderer Renderer, Color Color)[] _renderers;

    public ZNodeLooks(Node root)
    {
        _nodes = new Look[CountBelow(root)];
        var next = 0;
        NoteBelow(root, ref next);
        _renderers = [.. root.Object.Below<Renderer>(inactive: true).Select(r => (r, r.Color))];
    }

    private static int CountBelow(Node node)
    {
        var count = node.Children.Count;
        for (var i = 0; i < node.Children.Count; i++)
            count += CountBelow(node.Children[i]);
        return count;
    }

    private void NoteBelow(Node node, ref int next)
    {
        for (var i = 0; i < node.Children.Count; i++)
        {
            var child = node.Children[i];
            _nodes[next++] = new(child, child.LocalPosition, child.LocalScale, child.LocalAngle, child.Object.Active);
            NoteBelow(child, ref next);
        }
    }

    public void Restore()
    {
        foreach (var look in _nodes)
        {
            look.Node.LocalPosition = look.Place;
            look.Node.LocalScale = look.Scale;
            look.Node.LocalAngle = look.Angle;
            look.Node.Object.Active = look.Active;
        }
        foreach (var (renderer, color) in _renderers)
            renderer.Color = color;
    }
}
