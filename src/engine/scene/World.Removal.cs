namespace Orvane.Engine;

// How objects and components leave.
internal sealed partial class World
{
    private readonly List<SceneObject> doomedObjects = [];
    private readonly List<Component> doomedComponents = [];
    private readonly List<SceneObject> leaving = [];

    public void Doom(SceneObject top)
    {
        doomedObjects.Add(top);
        Switch(top);
    }

    public void Doom(Component component)
    {
        doomedComponents.Add(component);
        component.Settle();
    }

    /// <summary>Last phase of a frame: removes what was destroyed, also what is destroyed meanwhile.</summary>
    public void RemoveDoomed()
    {
        while (doomedObjects.Count + doomedComponents.Count > 0)
        {
            var first = leaving.Count;
            leaving.AddRange(doomedObjects);
            doomedObjects.Clear();
            Remove(first);
        }
        SweepTurns();
    }

    public void RemoveNow(SceneObject top)
    {
        leaving.Add(top);
        Remove(leaving.Count - 1, single: true);
    }

    /// <summary>Everything at the root, but for what is kept when another scene comes.</summary>
    public void Clear(bool keptToo)
    {
        var first = leaving.Count;
        foreach (var root in roots)
        {
            if (keptToo || !root.Object.Kept)
                leaving.Add(root.Object);
        }
        Remove(first, single: true);
    }

    // The objects in "leaving" from the first on, and unless it is a single removal the doomed components with them.
    private void Remove(int first, bool single = false)
    {
        int end = leaving.Count, lowest = concerned.Count;
        var components = single ? 0 : doomedComponents.Count;
        while (true)
        {
            // The hooks may add something below an object that is leaving: that goes too.
            var from = concerned.Count;
            for (var i = 0; i < components; i++)
                Gather(doomedComponents[i]);
            for (var i = first; i < end; i++)
                Gather(leaving[i]);
            var to = concerned.Count;
            if (from == to)
                break;
            for (var i = from; i < to; i++)
                concerned[i].Leave();
            for (var i = from; i < to; i++)
                concerned[i].SayFarewell();
        }
        for (var i = lowest; i < concerned.Count; i++)
            concerned[i].Remove();
        for (var i = 0; i < components; i++)
            doomedComponents[i].Object.Components.Remove(doomedComponents[i]);
        for (var i = first; i < end; i++)
        {
            if (leaving[i].Removed)
                continue;
            Unlink(leaving[i].Node);
            leaving[i].Erase();
        }
        concerned.RemoveRange(lowest, concerned.Count - lowest);
        leaving.RemoveRange(first, end - first);
        doomedComponents.RemoveRange(0, components);
        someRemoved = true;
        TreeChanged();
    }

    private void Gather(SceneObject at)
    {
        if (at.Removed)
            return;
        foreach (var child in at.Node.ChildList)
            Gather(child.Object);
        foreach (var component in at.Components)
            Gather(component);
    }

    private void Gather(Component component)
    {
        // One that is leaving already may be removed at once by a hook of something that leaves with it.
        if (component.SaidFarewell || component.Removed)
            return;
        component.Ending = true;
        concerned.Add(component);
    }
}
