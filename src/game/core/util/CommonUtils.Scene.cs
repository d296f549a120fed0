namespace Orvane;

// Searches and changes in the scene tree. "Below" a node never means the node itself.
public static partial class CommonUtils
{
    /// <summary>A node of that name: the last such child, else the first found by the same rule below a child.</summary>
    public static Node? FindChildRecursive(Node parent, string childName)
    {
        Node? found = null;
        foreach (var child in parent.Children)
        {
            if (child.Object.Name == childName)
                found = child;
            found ??= FindChildRecursive(child, childName);
        }
        return found;
    }

    /// <summary>The component of a node of that name: of the first such child that has one, else of one further below.</summary>
    public static T? FindChildRecursiveNameAndType<T>(Node parent, string childName) where T : class
    {
        T? found = null;
        foreach (var child in parent.Children)
        {
            if (child.Object.Name == childName && child.Object.Get<T>() is { } own)
                return own;
            found ??= FindChildRecursiveNameAndType<T>(child, childName);
        }
        return found;
    }

    /// <summary>The first component below the node, each child before what lies below it. Inactive ones count.</summary>
    public static T? FindChildTypeRecursive<T>(Node parent) where T : class
    {
        foreach (var child in parent.Children)
            if ((child.Object.Get<T>() ?? FindChildTypeRecursive<T>(child)) is { } found)
                return found;
        return null;
    }

    /// <summary>Adds all components below the node to the list, in the same order.</summary>
    public static List<T> FindChildTypeRecursive<T>(Node parent, List<T> list) where T : class
    {
        foreach (var child in parent.Children)
        {
            if (child.Object.Get<T>() is { } found)
                list.Add(found);
            FindChildTypeRecursive(child, list);
        }
        return list;
    }

    public static T? FindParentType<T>(Node self) where T : class => self.Object.Above<T>();

    public static T? GetComponentInSelfOrChild<T>(Node trans) where T : class =>
        trans.Object.Get<T>() ?? trans.Object.Below<T>().FirstOrDefault();

    public static T GetOrAddComponent<T>(SceneObject obj) where T : Component, new() => obj.Get<T>() ?? obj.Add<T>();
    public static T GetOrAddComponent<T>(Node node) where T : Component, new() => GetOrAddComponent<T>(node.Object);

    /// <summary>Calls back for the node and everything below it, parents first.</summary>
    public static void TraverseTransform(Node root, Action<Node> callback)
    {
        callback(root);
        foreach (var child in root.Children)
            TraverseTransform(child, callback);
    }

    /// <summary>Negative when A comes before B in the tree, and so is drawn below it; an ancestor comes first.</summary>
    public static int CompareHierarchy(Node A, Node B)
    {
        List<Node> a = [A], b = [B];
        GetParents(A, a);
        GetParents(B, b);

        // From the roots down to where the two ways part.
        int i = a.Count, j = b.Count;
        while (i > 0 && j > 0 && a[i - 1] == b[j - 1])
        {
            i--;
            j--;
        }
        if (i == 0 || j == 0)
            return i - j;
        return a[i - 1].Index - b[j - 1].Index;
    }

    /// <summary>Adds the ancestors of a node to the list, the nearest first.</summary>
    public static void GetParents(Node A, List<Node> parents)
    {
        for (var parent = A.Parent; parent is not null; parent = parent.Parent)
            parents.Add(parent);
    }

    public static void RemoveAllChildren(Node parent)
    {
        foreach (var child in parent.Children.ToArray())
            child.Object.Destroy();
    }

    /// <summary>Puts a node exactly on its parent: no offset, no turn, full size.</summary>
    public static void Normalize(Node tran)
    {
        tran.LocalPosition = Vector3.Zero;
        tran.LocalScale = Vector3.One;
        tran.LocalAngle = 0;
    }

    public static void SetRenderLayerAndOrder(SceneObject obj, string layer, int order)
    {
        foreach (var renderer in obj.Below<Renderer>())
        {
            renderer.SortingLayer = layer;
            renderer.SortingOrder = order;
        }
    }

    public static void SetLayerRecursive(Node parent, string layer) => TraverseTransform(parent, node => node.Object.Layer = layer);

    public static void SetVisible(SceneObject obj, bool isVisible)
    {
        if (obj.Active != isVisible)
            obj.Active = isVisible;
    }

    /// <summary>Pictures and texts on and below the node let touches through, buttons don't.</summary>
    public static void DisableRaycastTargetRecursive(Node root) => TraverseTransform(root, static node =>
    {
        if (node.Object.Get<Graphic>() is { } graphic && node.Object.Get<Button>() is null)
            graphic.Touchable = false;
    });

    /// <summary>Calls the action again and again, first one interval (seconds of real time) from now, until it answers true.</summary>
    public static LoopedCallback ScheduleTimedCallback(SceneObject obj, float timeInterval, Func<bool> action) =>
        ZTimerManager.ScheduleTimedCallback(obj, timeInterval, action);

    /// <summary>The same for as long as the game runs.</summary>
    public static LoopedCallback ScheduleTimedCallback(float timeInterval, Func<bool> action) =>
        ZTimerManager.Instance.ScheduleTimedCallback(timeInterval, action);
}
