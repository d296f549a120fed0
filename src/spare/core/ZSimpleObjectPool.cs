namespace Orvane;

/// <summary>Names the pool that a scene object belongs to.</summary>
public sealed class PooledObject : Component
{
    public ZSimpleObjectPool? pool;
}

/// <summary>Copies of one template, used again and again.</summary>
public sealed class ZSimpleObjectPool(SceneObject parent, Template prefab)
{
    private readonly SceneObject m_Parent = parent;
    private readonly Stack<SceneObject> inactiveInstances = [];

    /// <summary>An active copy without a parent.</summary>
    public SceneObject GetObject()
    {
        // Those that lay here when the scene below their parent was cleared are gone.
        SceneObject? instance;
        while (inactiveInstances.TryPop(out instance) && !instance.Exists())
        {
        }
        if (!instance.Exists())
        {
            instance = prefab.Copy();
            instance.Add<PooledObject>().pool = this;
        }
        instance.Node.SetParent(null);
        instance.Active = true;
        return instance;
    }

    /// <summary>Takes a copy back. What another pool made is destroyed; what lies here already stays.</summary>
    public void ReturnObject(SceneObject? toReturn)
    {
        if (!toReturn.Exists() || inactiveInstances.Contains(toReturn))
            return;
        if (toReturn.Get<PooledObject>()?.pool != this)
        {
            Log.Warning(toReturn.Name + " was returned to a pool it wasn't spawned from! Destroying.");
            toReturn.Destroy();
            return;
        }
        toReturn.Node.SetParent(m_Parent.Node);
        toReturn.Active = false;
        inactiveInstances.Push(toReturn);
    }
}
