namespace Orvane.Engine;

public sealed class SceneObject : ILiving
{
    public SceneObject(string name, SceneObject? parent = null, bool rect = false) => throw new NotImplementedException();
    public string Name { get; set; } = null!;
    public string Layer { get; set; } = null!;
    public bool Active { get; set; }
    public bool ActiveInTree => throw new NotImplementedException();
    public Node Node => throw new NotImplementedException();
    public bool Removed => throw new NotImplementedException();
    public T Add<T>() where T : Component, new() => throw new NotImplementedException();
    public Component Add(Type type) => throw new NotImplementedException();
    public T? Get<T>() where T : class => throw new NotImplementedException();
    public IEnumerable<T> Below<T>(bool inactive = false) where T : class => throw new NotImplementedException();
    public T? Above<T>() where T : class => throw new NotImplementedException();
    public SceneObject Copy(SceneObject? parent = null) => throw new NotImplementedException();
    public void Destroy() => throw new NotImplementedException();
    public void DestroyNow() => throw new NotImplementedException();

    /// <summary>Active in the tree and neither it nor an object above about to be removed.</summary>
    internal bool Live => throw new NotImplementedException();

    /// <summary>In authored order; to be read without allocation.</summary>
    internal IReadOnlyList<Component> Components => throw new NotImplementedException();
}
