/*
 * Carries one pointer action to listeners: its kind, the pointer's data and the object it happened
 * on. Create takes an event from the base and sets all three fields, so none keeps an earlier
 * value.
 */
namespace GameEvents;

/// <summary>The pointer did something on a view that passes such things on.</summary>
public sealed class PointerViewEvent : ZGameEventBase<PointerViewEvent>
{
    public enum EventType
    {
        PointerDown = 0,
        PointerUp = 1,
        PointerClick = 2,
        BeginDrag = 3,
        Drag = 4,
    }

    public EventType eventType;
    public PointerEvent data = null!;
    public SceneObject trigger = null!;

    public static PointerViewEvent Create(EventType eventType, PointerEvent data, SceneObject trigger)
    {
        var e = Create();
        e.eventType = eventType;
        e.data = data;
        e.trigger = trigger;
        return e;
    }
}
