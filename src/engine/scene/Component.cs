namespace Orvane.Engine;

public abstract class Component : ILiving
{
    public SceneObject Object => throw new NotImplementedException();
    public Node Node => throw new NotImplementedException();
    public bool Removed => throw new NotImplementedException();
    public bool Enabled { get; set; }
    public void Destroy() => throw new NotImplementedException();
    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnStart() { }
    protected virtual void OnFixedStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }
    protected virtual void OnPause(bool paused) { }
    protected virtual void OnQuit() { }
    public Routine StartRoutine(IEnumerator<Wait> steps) => throw new NotImplementedException();
    public void StopRoutines() => throw new NotImplementedException();

    // The engine's own components use these in place of the protected hooks, which belong to the game's subclasses
    // (a label with its own OnEnable must still be drawn).

    /// <summary>Enabled, active in the tree and not about to be removed: from now on it is drawn, touched, laid out,
    /// heard. Comes before OnEnable.</summary>
    internal virtual void SwitchedOn() { }

    /// <summary>The end of what <see cref="SwitchedOn"/> began; comes already with Destroy, before the removal.</summary>
    internal virtual void SwitchedOff() { }

    /// <summary>Removed for good, after OnDestroy, also when it was never active: frees what it holds.</summary>
    internal virtual void Freed() { }

    /// <summary>True between <see cref="SwitchedOn"/> and <see cref="SwitchedOff"/>.</summary>
    internal bool Live => throw new NotImplementedException();
}
