namespace Orvane;

/// <summary>
/// A scene object's access to the bus, shared by all its components. What listens through it stops listening when
/// the object is destroyed. Components get theirs from <c>GetEventComp()</c>.
/// </summary>
public sealed class ZGameEventComponent : Component
{
    private readonly List<ZEventListener> _listeners = [];
    private ZEventManager? _eventManager;

    private ZEventManager Manager => _eventManager ??= ZEventManager.Instance;

    /// <summary>The object's event component, added when missing. Without a manager it uses the game's bus.</summary>
    public static ZGameEventComponent Create(SceneObject sceneObject, ZEventManager? manager = null)
    {
        var component = sceneObject.Get<ZGameEventComponent>();
        if (component is null)
        {
            component = sceneObject.Add<ZGameEventComponent>();
            component._eventManager = manager;
        }
        component._eventManager ??= ZEventManager.Instance;
        return component;
    }

    public ZEventListener? Listen<T>(ZEventListenerForEvent<T>.EventDelegate? callback) where T : ZGameEvent =>
        Keep(Manager.Listen(callback));

    /// <summary>Makes the caller the provider of property <typeparamref name="T"/>: the callback creates its current value.</summary>
    public ZEventListener? DefineProperty<T>(ZEventListenerObserve<T>.EventDelegate? callback) where T : ZGameEvent =>
        Keep(Manager.ObserveListen(callback));

    /// <summary>Sends the current value of a property to all who listen to it.</summary>
    public void NotifyProperty<T>() where T : ZGameEvent => Manager.Send(ZGameListenEvent<T>.Create(null));

    public void Send(ZGameEvent? gameEvent) => Manager.Send(gameEvent);

    /// <inheritdoc cref="ZEventManager.Send{T}"/>
    public void Send<T>() where T : ZGameEvent => Manager.Send<T>();

    public void RemoveListener(ZEventListener? listener)
    {
        if (listener is null)
            return;
        Manager.RemoveListener(listener);
        _listeners.Remove(listener);
    }

    public void ClearListeners()
    {
        foreach (var listener in _listeners)
            Manager.RemoveListener(listener);
        _listeners.Clear();
    }

    protected override void OnDestroy() => ClearListeners();

    private ZEventListener? Keep(ZEventListener? listener)
    {
        // The first value of a property arrives inside Listen, and its handler may have destroyed the object.
        if (Removed)
            Manager.RemoveListener(listener);
        else if (listener is not null)
            _listeners.Add(listener);
        return listener;
    }
}
