namespace Orvane;

/// <summary>One registration on the bus.</summary>
public abstract class ZEventListener
{
    private bool _isDeleted;

    /// <summary>The event class under which it is registered.</summary>
    public abstract Type eventType { get; }

    public virtual void MarkDeleted() => _isDeleted = true;
    public virtual bool IsDeleted() => _isDeleted;
    public virtual void CallDelegate(ZGameEvent? e) { }
    public virtual ZGameEvent? GetEvent() => null;

    /// <summary>A handler that fails must not keep the others from hearing the event.</summary>
    protected static void Report(Type type, Exception error)
    {
        Log.Error($"Exception in listener: {type.Name}");
        Log.Error(error);
    }
}

/// <summary>Hears the events of class <typeparamref name="T"/>.</summary>
public sealed class ZEventListenerForEvent<T>(ZEventListenerForEvent<T>.EventDelegate callback) : ZEventListener
    where T : ZGameEvent
{
    public delegate void EventDelegate(T e);

    private readonly EventDelegate _delegate = callback;

    public override Type eventType => typeof(T);

    public override void CallDelegate(ZGameEvent? e)
    {
        try
        {
            _delegate((T)e!);
        }
        catch (Exception error)
        {
            Report(typeof(T), error);
        }
    }
}

/// <summary>Provides the value of property <typeparamref name="T"/>: a freshly made event each time it is asked.</summary>
public sealed class ZEventListenerObserve<T>(ZEventListenerObserve<T>.EventDelegate callback) : ZEventListener
    where T : ZGameEvent
{
    public delegate T EventDelegate();

    private readonly EventDelegate _delegate = callback;

    public override Type eventType => typeof(ZGameListenEvent<T>);

    public override ZGameEvent? GetEvent()
    {
        try
        {
            return _delegate();
        }
        catch (Exception error)
        {
            Report(eventType, error);
            return null;
        }
    }
}
