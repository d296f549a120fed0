namespace Orvane.Engine;

public sealed class Handlers
{
    public void Add(Action a) => throw new NotImplementedException();
    public void Remove(Action a) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void Invoke() => throw new NotImplementedException();
}
