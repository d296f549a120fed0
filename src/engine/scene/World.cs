namespace Orvane.Engine;

/// <summary>All living objects of a host, and the components that take part in its frames.</summary>
internal sealed partial class World
{
    private readonly List<Node> roots = [];
    // Components that a change concerns, from there to the end; changes made by their hooks pile up on top.
    private readonly List<Component> concerned = [];

    /// <summary>Root objects, back to front.</summary>
    public IReadOnlyList<Node> Roots => roots;
    internal List<Node> RootList => roots;

    /// <summary>Rises whenever an object comes, goes, moves in the tree or is switched, or a component is: what was
    /// derived from the tree (drawing lists, layouts) is valid as long as it stays the same.</summary>
    public int Version { get; private set; }

    public Routines Routines { get; } = new();

    public void TreeChanged() => Version++;

    /// <summary>Puts a new object, complete with all below it, into the scene and wakes it.</summary>
    public void Place(SceneObject top, SceneObject? parent)
    {
        if (parent is { Removed: true })
        {
            top.Erase();
            return;
        }
        Link(top.Node, parent?.Node);
        Switch(top);
    }

    /// <summary>The same for a whole scene: all hooks of creation run before the first OnEnable.</summary>
    public void Place(List<SceneObject> tops)
    {
        foreach (var top in tops)
            Link(top.Node, null);
        var first = concerned.Count;
        foreach (var top in tops)
            Mark(top);
        Settle(first);
    }

    public void Move(Node node, Node? parent)
    {
        Unlink(node);
        Link(node, parent);
        Switch(node.Object);
    }

    /// <summary>Carries a change of the object's switches, or of those above, to everything below.</summary>
    public void Switch(SceneObject top)
    {
        var first = concerned.Count;
        Mark(top);
        Settle(first);
    }

    /// <summary>A component added to an object that is active.</summary>
    public void Wake(Component component)
    {
        TreeChanged();
        component.Create(this);
        component.Settle();
    }

    private void Link(Node node, Node? parent)
    {
        node.Parent = parent;
        node.Object.IsRoot = parent is null;
        (parent?.ChildList ?? roots).Add(node);
        node.MarkStale();
        TreeChanged();
    }

    private void Unlink(Node node)
    {
        (node.Parent?.ChildList ?? roots).Remove(node);
        node.Parent = null;
        node.Object.IsRoot = false;
        TreeChanged();
    }

    private void Mark(SceneObject at)
    {
        if (!at.Settle())
            return;
        TreeChanged();
        concerned.AddRange(at.Components);
        foreach (var child in at.Node.ChildList)
            Mark(child.Object);
    }

    private void Settle(int first)
    {
        var end = concerned.Count;
        for (var i = first; i < end; i++)
            concerned[i].Create(this);
        for (var i = first; i < end; i++)
            concerned[i].Settle();
        concerned.RemoveRange(first, end - first);
    }
}
