namespace Orvane.Engine;

public abstract class LoadRequest
{
    public bool Done => throw new NotImplementedException();
}

public sealed class LoadRequest<T> : LoadRequest
{
    public T? Asset => throw new NotImplementedException();
}
