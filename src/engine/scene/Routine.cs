namespace Orvane.Engine;

/// <summary>A method that runs over several frames. It ends for good when its object is switched off or its component
/// removed; its finally blocks run, however it ends.</summary>
public sealed class Routine
{
    private readonly Component owner;
    private IEnumerator<Wait>? steps;
    // Those that wait for the present one, innermost last.
    private List<IEnumerator<Wait>>? outer;
    private Wait waiting = Wait.Frame;
    private double until;
    private int since;
    private bool atWork;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    public bool Running { get; private set; }

    /// <summary>The next in the component's chain of routines.</summary>
    internal Routine? NextOfOwner { get; set; }

    public void Stop()
    {
        if (!Running)
            return;
        Running = false;
        owner.Forget(this);
        // A method can't be ended while it runs: then it is once it has reached its next wait.
        if (!atWork)
            EndAll();
    }

    internal void Start()
    {
        Running = true;
        Run();
    }

    internal void RunIfDue(bool frameEnd)
    {
        if (!Running || atWork || waiting.Kind == WaitKind.FrameEnd != frameEnd)
            return;
        var due = waiting.Kind switch
        {
            WaitKind.FrameEnd => Host.Current.World.Routines.FrameEnds > since,
            WaitKind.Seconds => Clock.Frame > since && Clock.Time >= until,
            WaitKind.RealSeconds => Clock.Frame > since && Clock.RealTime >= until,
            WaitKind.Load => waiting.Load!.Done,
            _ => Clock.Frame > since,
        };
        if (due && owner.Object.Live && !owner.Doomed)
            Run();
    }

    private void Run()
    {
        atWork = true;
        while (Running && steps is not null)
        {
            Wait? next = null;
            try
            {
                if (steps.MoveNext())
                    next = steps.Current ?? Wait.Frame;
            }
            catch (Exception e)
            {
                Log.Error(e);
            }
            if (next is null)
                EndInner();
            else if (Running && !GoOn(next))
                break;
        }
        atWork = false;
        if (!Running)
            EndAll();
        else if (steps is null)
            Stop();
    }

    // Notes what is waited for; true if there is nothing to wait for.
    private bool GoOn(Wait next)
    {
        switch (next.Kind)
        {
            case WaitKind.Inner:
                (outer ??= []).Add(steps!);
                steps = next.Inner;
                return true;
            case WaitKind.Load when next.Load!.Done:
                return true;
            case WaitKind.Seconds:
                until = Clock.Time + next.Length - Clock.Tolerance;
                break;
            case WaitKind.RealSeconds:
                until = Clock.RealTime + next.Length - Clock.Tolerance;
                break;
        }
        waiting = next;
        since = next.Kind == WaitKind.FrameEnd ? Host.Current.World.Routines.FrameEnds : Clock.Frame;
        return false;
    }

    private void EndInner()
    {
        var ended = steps!;
        steps = null;
        if (outer is { Count: > 0 })
        {
            steps = outer[^1];
            outer.RemoveAt(outer.Count - 1);
        }
        try
        {
            ended.Dispose();
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }

    private void EndAll()
    {
        while (steps is not null)
            EndInner();
    }
}

/// <summary>All running routines, oldest first.</summary>
internal sealed class Routines
{
    private readonly List<Routine> running = [];

    /// <summary>How often the ends of frames have been announced.</summary>
    public int FrameEnds { get; private set; }

    public void Start(Routine routine)
    {
        running.Add(routine);
        routine.Start();
    }

    public void Run() => RunDue(frameEnd: false);

    public void RunFrameEnd()
    {
        FrameEnds++;
        RunDue(frameEnd: true);
        running.RemoveAll(static r => !r.Running);
    }

    private void RunDue(bool frameEnd)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            running[i].RunIfDue(frameEnd);
    }
}
