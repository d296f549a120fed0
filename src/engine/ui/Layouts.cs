namespace Orvane.Engine;

/// <summary>All layouts, and labels whose height follows their text, that are switched on.</summary>
internal sealed class Layouts
{
    private readonly List<(Component What, int Depth)> all = [];
    private int version = -1;

    /// <summary>Right before drawing: inner layouts first.</summary>
    public void Arrange()
    {
        var world = Host.Current.World;
        if (version != world.Version)
        {
            version = world.Version;
            all.Clear();
            for (var i = 0; i < world.Roots.Count; i++)
                Collect(world.Roots[i], 0);
            all.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
        }
        foreach (var (what, _) in all)
        {
            // What can't be arranged stays as it is: the others get their places.
            try
            {
                if (what is Layout layout)
                    layout.Arrange();
                else
                    ((Label)what).FitHeight();
            }
            catch (Exception e)
            {
                Log.ErrorOnce($"{what.Object.Name} can't be arranged: {e}");
            }
        }
    }

    private void Collect(Node node, int depth)
    {
        if (!node.Object.Live)
            return;
        var components = node.Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Layout or Label && components[i].Live)
                all.Add((components[i], depth));
        for (var i = 0; i < node.Children.Count; i++)
            Collect(node.Children[i], depth + 1);
    }
}
