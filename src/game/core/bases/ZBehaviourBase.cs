namespace KavoSDK;

/// <summary>Base of the game's components: gives each its access to the event bus.</summary>
public abstract class ZBehaviourBase : Component
{
    private ZGameEventComponent? _eventComp;

    /// <summary>The way to the bus for this component: what listens through it ends with the scene object.</summary>
    public ZGameEventComponent GetEventComp() =>
        _eventComp.Exists() ? _eventComp : _eventComp = ZGameEventComponent.Create(Object);

    /// <summary>Adds a component to this scene object.</summary>
    public T Create<T>() where T : Component, new() => Object.Add<T>();
}
