namespace Orvane;

/// <summary>Asks the provider of a property for its current value.</summary>
public abstract class ZGameListenEvent : ZGameEvent
{
    /// <summary>Who wants the value; none: everybody who listens to the property.</summary>
    public ZEventListener? listener;
}

/// <summary>Asks for the current value of property <typeparamref name="T"/>.</summary>
public sealed class ZGameListenEvent<T> : ZGameListenEvent where T : ZGameEvent
{
    public static ZGameListenEvent<T> Create(ZEventListener? listener)
    {
        var e = ZEventObjectPool.Instance.GetNew<ZGameListenEvent<T>>();
        e.listener = listener;
        return e;
    }
}
