namespace Orvane;

/// <summary>
/// The event bus. An event goes at once to every listener of exactly its class, newest first; then it returns to its
/// pool. Answers come back through callbacks that the event carries. Main thread only: other threads go through
/// <see cref="ZMainThreadRunner"/>.
/// </summary>
public sealed class ZEventManager : Singleton<ZEventManager>
{
    private readonly Dictionary<Type, ZEventDispatcher> _dispatchers = [];

    public ZEventListener? Listen<T>(ZEventListenerForEvent<T>.EventDelegate? callback) where T : ZGameEvent
    {
        if (callback is null)
            return null;
        var listener = new ZEventListenerForEvent<T>(callback);
        if (!_dispatchers.TryGetValue(typeof(T), out var dispatcher))
            _dispatchers[typeof(T)] = dispatcher = new ZNormalEventDispatcher(typeof(T));
        dispatcher.AddListener(listener);
        // If T is a property, its provider answers with the current value.
        Send(ZGameListenEvent<T>.Create(listener));
        return listener;
    }

    public ZEventListener? ObserveListen<T>(ZEventListenerObserve<T>.EventDelegate? callback) where T : ZGameEvent
    {
        if (callback is null)
            return null;
        var listener = new ZEventListenerObserve<T>(callback);
        if (!_dispatchers.TryGetValue(listener.eventType, out var dispatcher))
            _dispatchers[listener.eventType] = dispatcher = new ZObserveEventDispatcher(listener.eventType, this);
        dispatcher.AddListener(listener);
        // Those who listened before there was a provider get their first value now.
        Send(listener.GetEvent());
        return listener;
    }

    public void RemoveListener(ZEventListener? listener)
    {
        if (listener is not null && _dispatchers.TryGetValue(listener.eventType, out var dispatcher))
            dispatcher.RemoveListener(listener);
    }

    public void Send(ZGameEvent? gameEvent)
    {
        if (gameEvent is null)
            return;
        if (_dispatchers.TryGetValue(gameEvent.GetType(), out var dispatcher))
            dispatcher.Dispatch(gameEvent);
        ZEventObjectPool.Instance.Free(gameEvent);
    }

    /// <summary>Calls the listeners of <typeparamref name="T"/> without an event: they must not read theirs.</summary>
    public void Send<T>() where T : ZGameEvent
    {
        if (_dispatchers.TryGetValue(typeof(T), out var dispatcher))
            dispatcher.Dispatch(null);
    }

    /// <summary>Somebody listens to events of the class.</summary>
    public bool IsHeard<T>() where T : ZGameEvent => _dispatchers.TryGetValue(typeof(T), out var dispatcher) && dispatcher.HasListeners;

    public void RemoveAllListenersForEvent(ZGameEvent gameEvent)
    {
        if (_dispatchers.TryGetValue(gameEvent.GetType(), out var dispatcher))
            dispatcher.RemoveAllListeners();
    }
}
