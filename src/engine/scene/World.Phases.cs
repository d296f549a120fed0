namespace Orvane.Engine;

// Who takes a turn in which phase of a frame.
internal sealed partial class World
{
    // By hook; in the order of creation.
    private readonly List<Component>[] turns = [.. Enum.GetValues<Hook>().Select(_ => new List<Component>())];
    private List<Component> starting = [], startingNow = [];
    private int created;
    private bool someRemoved;

    /// <summary>Gives a component its turns; answers its rank.</summary>
    public int Enlist(Component component)
    {
        foreach (var hook in HookTable.Of(component.GetType()))
            turns[(int)hook].Add(component);
        return ++created;
    }

    public void AwaitStart(Component component) => starting.Add(component);

    /// <summary>Starts all that came up, also what comes up meanwhile.</summary>
    public void RunStarts()
    {
        while (starting.Count > 0)
        {
            (starting, startingNow) = (startingNow, starting);
            startingNow.Sort(static (a, b) => a.Rank.CompareTo(b.Rank));
            foreach (var component in startingNow)
                component.Start();
            startingNow.Clear();
        }
    }

    public void Run(Hook phase)
    {
        var list = turns[(int)phase];
        // What is created meanwhile has its first turn in the next frame; only animations begin at once.
        for (var i = 0; i < list.Count; i++)
            list[i].TakeTurn(phase);
    }

    /// <summary>Tells everything active about a pause or the end of the run.</summary>
    public void Tell(Hook hook)
    {
        var list = turns[(int)(hook == Hook.Resume ? Hook.Pause : hook)];
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i].Object.Live && !list[i].Removed)
                list[i].Call(hook);
        }
    }

    private void SweepTurns()
    {
        if (!someRemoved)
            return;
        someRemoved = false;
        foreach (var list in turns)
            list.RemoveAll(static c => c.Removed);
    }
}
