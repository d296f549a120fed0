namespace Orvane.Engine;

/// <summary>An object of the scene: a name, a place and components.</summary>
public sealed class SceneObject : ILiving
{
    private readonly List<Component> components = [];
    private bool active = true;

    /// <summary>A new object is active and stands last below its parent, or at the root of the scene.</summary>
    /// <param name="rect">With a rectangle, as everything of the interface needs it.</param>
    public SceneObject(string name, SceneObject? parent = null, bool rect = false) : this(name, rect) =>
        Host.Current.World.Place(this, parent);

    /// <summary>An object apart from the scene: nothing on it runs until it is placed there.</summary>
    internal SceneObject(string name, bool rect)
    {
        Name = name;
        Node = rect ? new RectNode(this) : new Node(this);
    }

    public string Name { get; set; }

    /// <summary>Kept for the game; changes nothing here.</summary>
    public string Layer { get; set; } = "Default";
    public Node Node { get; }
    public bool Removed { get; private set; }

    /// <summary>The own switch. What is below goes off and on with it.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || Removed)
                return;
            active = value;
            Host.Current.World.Switch(this);
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>Active in the tree and neither it nor an object above about to be removed.</summary>
    internal bool Live => ActiveInTree && !Leaving;

    /// <summary>It or an object above is about to be removed: no more hooks until then.</summary>
    internal bool Leaving { get; private set; }
    internal bool IsRoot { get; set; }

    /// <summary>How often it has become active in the tree.</summary>
    internal int Activations { get; private set; }
    internal bool Kept { get; set; }

    /// <summary>Destroy was called on this very object.</summary>
    internal bool Doomed { get; private set; }

    /// <summary>In authored order; to be read without allocation.</summary>
    internal List<Component> Components => components;

    /// <summary>Only while a tree is copied: the copy of this object.</summary>
    internal SceneObject? Twin { get; set; }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        Attach(component);
        return component;
    }

    internal void Attach(Component component)
    {
        component.Join(this);
        if (Removed)
            return;
        components.Add(component);
        if (ActiveInTree)
            Host.Current.World.Wake(component);
    }

    /// <summary>The first in authored order, also by a base class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// <summary>All on this object and below it, depth first. Objects that are switched off are left out with all below
    /// them, but for this one itself, unless <paramref name="inactive"/>.</summary>
    public IEnumerable<T> Below<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, inactive);
        return found;
    }

    private void Collect<T>(List<T> found, bool inactive) where T : class
    {
        foreach (var component in components)
        {
            if (component is T match)
                found.Add(match);
        }
        foreach (var child in Node.ChildList)
        {
            if (inactive || child.Object.active)
                child.Object.Collect(found, inactive);
        }
    }

    /// <summary>The nearest, from this object upward.</summary>
    public T? Above<T>() where T : class
    {
        for (var at = Node; at is not null; at = at.Parent)
        {
            if (at.Object.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>A copy of the whole tree as it is now. Taken along are names, places, switches and authored members;
    /// references into the tree point into the copy.</summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var copy = Copier.Copy(this);
        if (!copy.Removed)
            Host.Current.World.Place(copy, parent);
        return copy;
    }

    /// <summary>Removes the object at the end of the frame. Until then it exists, but is no longer drawn or touched, and
    /// nothing on it runs.</summary>
    public void Destroy()
    {
        if (Removed || Doomed)
            return;
        Doomed = true;
        Host.Current.World.Doom(this);
    }

    /// <summary>Removes the object at once.</summary>
    public void DestroyNow()
    {
        if (!Removed)
            Host.Current.World.RemoveNow(this);
    }

    /// <summary>It is gone; nothing on it does anything any more.</summary>
    internal void Erase()
    {
        Removed = true;
        ActiveInTree = false;
        foreach (var component in components)
            component.Remove();
        foreach (var child in Node.ChildList)
            child.Object.Erase();
    }

    /// <summary>Takes over what the parent's state and the own switches make of it; false if nothing changed.</summary>
    internal bool Settle()
    {
        var above = Node.Parent?.Object;
        bool inTree = active && (above?.ActiveInTree ?? IsRoot), leaving = Doomed || above is { Leaving: true };
        if (inTree == ActiveInTree && leaving == Leaving)
            return false;
        if (inTree && !ActiveInTree)
            Activations++;
        (ActiveInTree, Leaving) = (inTree, leaving);
        return true;
    }
}
