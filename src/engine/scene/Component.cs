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
}
