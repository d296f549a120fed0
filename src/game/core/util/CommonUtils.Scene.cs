namespace Orvane;

// Searches and changes in the scene tree. "Below" a node never means the node itself.
public static partial class CommonUtils
{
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

    public static T GetOrAddComponent<T>(SceneObject obj) where T : Component, new() => obj.Get<T>() ?? obj.Add<T>();
    public static T GetOrAddComponent<T>(Node node) where T : Component, new() => GetOrAddComponent<T>(node.Object);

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

    public static void SetVisible(SceneObject obj, bool isVisible)
    {
        if (obj.Active != isVisible)
            obj.Active = isVisible;
    }

    /// <summary>Calls the action again and again, first one interval (seconds of real time) from now, until it answers true.</summary>
    public static LoopedCallback ScheduleTimedCallback(SceneObject obj, float timeInterval, Func<bool> action) =>
        ZTimerManager.ScheduleTimedCallback(obj, timeInterval, action);

    /// <summary>The same for as long as the game runs.</summary>
    public static LoopedCallback ScheduleTimedCallback(float timeInterval, Func<bool> action) =>
        ZTimerManager.Instance.ScheduleTimedCallback(timeInterval, action);

    /// <summary>Calls the action again and again for as long as the object lives, whatever it answers.</summary>
    public static LoopedCallback Repeat(SceneObject obj, float timeInterval, Action action) => ScheduleTimedCallback(obj, timeInterval, () =>
    {
        action();
        return false;
    });
}
