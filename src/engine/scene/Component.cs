namespace Orvane.Engine;

/// <summary>What an object is or does. The hooks are called by the frame; an exception in one ends that call alone.</summary>
public abstract class Component : ILiving
{
    private bool enabled = true, created, awaitsStart, started, hooksOn;
    private Routine? firstRoutine;

    public SceneObject Object { get; private set; } = null!;
    public Node Node => Object.Node;
    public bool Removed { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (created && !Removed)
                Settle();
        }
    }

    /// <summary>Removes the component alone, at the end of the frame.</summary>
    public void Destroy()
    {
        if (Removed || Doomed)
            return;
        Doomed = true;
        Host.Current.World.Doom(this);
    }

    /// <summary>Once, when the object is first active in the tree, enabled or not.</summary>
    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }

    /// <summary>Once, before the first step and frame, after the code that made the component has gone on.</summary>
    protected virtual void OnStart() { }
    protected virtual void OnFixedStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisable() { }

    /// <summary>Once, also when <see cref="OnCreate"/> never ran.</summary>
    protected virtual void OnDestroy() { }
    protected virtual void OnPause(bool paused) { }
    protected virtual void OnQuit() { }

    /// <summary>Runs the routine to its first wait at once. It ends for good when the object is switched off.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, steps);
        if (Removed || Doomed || Ending || !Object.Live)
            return routine;
        routine.NextOfOwner = firstRoutine;
        firstRoutine = routine;
        Host.Current.World.Routines.Start(routine);
        return routine;
    }

    public void StopRoutines()
    {
        while (firstRoutine is not null)
            firstRoutine.Stop();
    }

    internal void Forget(Routine routine)
    {
        if (firstRoutine == routine)
        {
            firstRoutine = routine.NextOfOwner;
            return;
        }
        for (var at = firstRoutine; at is not null; at = at.NextOfOwner)
        {
            if (at.NextOfOwner == routine)
                at.NextOfOwner = routine.NextOfOwner;
        }
    }

    // The engine's own components use these in place of the protected hooks, which belong to the game's subclasses
    // (a label with its own OnEnable must still be drawn).

    /// <summary>Enabled, active in the tree and not about to be removed: from now on it is drawn, touched, laid out,
    /// heard. Comes before OnEnable.</summary>
    internal virtual void SwitchedOn() { }

    /// <summary>The end of what <see cref="SwitchedOn"/> began; comes already with Destroy, before the removal.</summary>
    internal virtual void SwitchedOff() { }

    /// <summary>Takes from the original what its members don't tell; comes after them, before the copy is placed.</summary>
    internal virtual void Copied(Component original) { }

    /// <summary>Removed for good, after OnDestroy, also when it was never active: frees what it holds.</summary>
    internal virtual void Freed() { }

    /// <summary>True between <see cref="SwitchedOn"/> and <see cref="SwitchedOff"/>.</summary>
    internal bool Live { get; private set; }

    /// <summary>Destroy was called on this very component.</summary>
    internal bool Doomed { get; private set; }

    /// <summary>Its last hooks run or have run.</summary>
    internal bool Ending { get; set; }

    /// <summary>The very last one too.</summary>
    internal bool SaidFarewell { get; private set; }

    /// <summary>Rank by creation: in each phase components take their turn in this order.</summary>
    internal int Rank { get; private set; }

    /// <summary>Only while a tree is copied: the copy of this component.</summary>
    internal Component? Twin { get; set; }

    internal void Join(SceneObject owner)
    {
        Object = owner;
        Removed = owner.Removed;
    }

    internal void Create(World world)
    {
        if (created || Ending || Doomed || !Object.Live)
            return;
        created = true;
        Rank = world.Enlist(this);
        Call(Hook.Create);
    }

    /// <summary>Does what a change of the switches asks for.</summary>
    internal void Settle()
    {
        if (Ending)
            return;
        var on = created && enabled && !Doomed && Object.Live;
        if (on != Live)
        {
            Live = on;
            Host.Current.World.TreeChanged();
            Call(on ? Hook.SwitchOn : Hook.SwitchOff);
        }
        if (!Object.ActiveInTree)
            StopRoutines();
        if (Doomed || Object.Leaving)
            return;
        if (created && hooksOn != (enabled && Object.ActiveInTree))
        {
            hooksOn = !hooksOn;
            Call(hooksOn ? Hook.Enable : Hook.Disable);
        }
        if (!Live || started || awaitsStart)
            return;
        awaitsStart = true;
        Host.Current.World.AwaitStart(this);
    }

    internal void Start()
    {
        awaitsStart = false;
        if (started || !Live)
            return;
        started = true;
        Call(Hook.Start);
    }

    /// <summary>Its turn in one of the phases of a frame.</summary>
    internal void TakeTurn(Hook phase)
    {
        if (Live && (started || phase == Hook.Animate))
            Call(phase);
    }

    /// <summary>First half of the removal; everything removed together still exists.</summary>
    internal void Leave()
    {
        if (Live)
        {
            Live = false;
            Call(Hook.SwitchOff);
        }
        if (hooksOn)
        {
            hooksOn = false;
            Call(Hook.Disable);
        }
        StopRoutines();
    }

    /// <summary>The second half.</summary>
    internal void SayFarewell()
    {
        if (SaidFarewell)
            return;
        SaidFarewell = true;
        Call(Hook.Destroy);
    }

    internal void Remove()
    {
        if (Removed)
            return;
        Removed = true;
        StopRoutines();
        Freed();
    }

    internal void Call(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Frame: OnFrame(); break;
                case Hook.LateFrame: OnLateFrame(); break;
                case Hook.FixedStep: OnFixedStep(); break;
                case Hook.Animate: ((IAnimated)this).Animate(Clock.Delta); break;
                case Hook.Gui: ((IGui)this).OnGui(Host.Current.Gui); break;
                case Hook.SwitchOn: SwitchedOn(); break;
                case Hook.SwitchOff: SwitchedOff(); break;
                case Hook.Create: OnCreate(); break;
                case Hook.Enable: OnEnable(); break;
                case Hook.Start: OnStart(); break;
                case Hook.Disable: OnDisable(); break;
                case Hook.Destroy: OnDestroy(); break;
                case Hook.Pause: OnPause(true); break;
                case Hook.Resume: OnPause(false); break;
                case Hook.Quit: OnQuit(); break;
            }
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }
}
