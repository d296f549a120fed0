/*
 * Turns five pointer callbacks into PointerViewEvents by way of one private Send, which names this
 * component's object as the trigger. The callbacks are virtual: a subclass that overrides one must
 * call the base method if the event is still to reach the bus.
 */
namespace Orvane;

/// <summary>Passes what the pointer does on its object on to the bus.</summary>
public class ZViewEventHandler : ZComponentBase, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag
{
    public virtual void OnPointerDown(PointerEvent e) => Send(PointerViewEvent.EventType.PointerDown, e);
    public virtual void OnPointerUp(PointerEvent e) => Send(PointerViewEvent.EventType.PointerUp, e);
    public virtual void OnPointerClick(PointerEvent e) => Send(PointerViewEvent.EventType.PointerClick, e);
    public virtual void OnDrag(PointerEvent e) => Send(PointerViewEvent.EventType.Drag, e);
    public virtual void OnBeginDrag(PointerEvent e) => Send(PointerViewEvent.EventType.BeginDrag, e);

    private void Send(PointerViewEvent.EventType type, PointerEvent data) =>
        GetEventComp().Send(PointerViewEvent.Create(type, data, Object));
}
