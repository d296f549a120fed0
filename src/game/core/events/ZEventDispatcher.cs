namespace Orvane;

/// <summary>Holds the listeners of one event class and calls them, newest first.</summary>
public abstract class ZEventDispatcher(Type eventType)
{
    public readonly Type eventType = eventType;

    // Dispatches of this class that are running, nested ones counted. While there are any, listeners are only
    // marked as deleted, so that no running loop loses its place.
    private int dispatchingLevel;
    private bool _hasDeleted;
    private readonly List<ZEventListener> listeners = [];

    public bool HasListeners => listeners.Exists(static listener => !listener.IsDeleted());

    public abstract void HandleListener(ZGameEvent? gameEvent, ZEventListener listener);

    public void AddListener(ZEventListener listener) => listeners.Add(listener);

    public void Dispatch(ZGameEvent? gameEvent)
    {
        dispatchingLevel++;
        for (var i = listeners.Count - 1; i >= 0; i--)
        {
            var listener = listeners[i];
            if (!listener.IsDeleted())
                HandleListener(gameEvent, listener);
        }
        dispatchingLevel--;
        Sweep();
    }

    public void RemoveListener(ZEventListener listener)
    {
        if (dispatchingLevel == 0)
            listeners.Remove(listener);
        else
            Delete(listener);
    }

    public void RemoveAllListeners()
    {
        foreach (var listener in listeners)
            Delete(listener);
        Sweep();
    }

    private void Delete(ZEventListener listener)
    {
        listener.MarkDeleted();
        _hasDeleted = true;
    }

    private void Sweep()
    {
        if (dispatchingLevel != 0 || !_hasDeleted)
            return;
        _hasDeleted = false;
        listeners.RemoveAll(static listener => listener.IsDeleted());
    }
}

/// <summary>Hands an event to each listener of its class.</summary>
public sealed class ZNormalEventDispatcher(Type eventType) : ZEventDispatcher(eventType)
{
    public override void HandleListener(ZGameEvent? gameEvent, ZEventListener listener) => listener.CallDelegate(gameEvent);
}

/// <summary>Answers requests for a property's value; its listeners are the property's providers.</summary>
public sealed class ZObserveEventDispatcher(Type eventType, ZEventManager eventManager) : ZEventDispatcher(eventType)
{
    private readonly ZEventManager _eventManager = eventManager;

    public override void HandleListener(ZGameEvent? gameEvent, ZEventListener listener)
    {
        if (listener.GetEvent() is not { } value)
            return;
        if (gameEvent is ZGameListenEvent { listener: { } asking })
            asking.CallDelegate(value);
        else
            _eventManager.Send(value);
    }
}
