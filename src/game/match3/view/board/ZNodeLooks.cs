namespace ZMatch3;

/// <summary>
/// How a template looks: place, switch and colour of everything below a node. Clips and tweens that were cut short
/// leave parts turned, hidden or pale; this brings them back.
/// </summary>
public sealed class ZNodeLooks
{
    private readonly List<(Node Node, Vector3 Place, Vector3 Scale, float Angle, bool Active)> _nodes = [];
    private readonly List<(Renderer Renderer, Color Color)> _renderers = [];

    public ZNodeLooks(Node root)
    {
        foreach (var child in root.Children)
            Note(child);
        foreach (var renderer in root.Object.Below<Renderer>(inactive: true))
            _renderers.Add((renderer, renderer.Color));
    }

    private void Note(Node node)
    {
        _nodes.Add((node, node.LocalPosition, node.LocalScale, node.LocalAngle, node.Object.Active));
        foreach (var child in node.Children)
            Note(child);
    }

    public void Restore()
    {
        foreach (var (node, place, scale, angle, active) in _nodes)
        {
            node.LocalPosition = place;
            node.LocalScale = scale;
            node.LocalAngle = angle;
            node.Object.Active = active;
        }
        foreach (var (renderer, color) in _renderers)
            renderer.Color = color;
    }
}
