namespace Orvane;

/// <summary>A button that tells of drags too: a switch that can be swiped.</summary>
public sealed class ZButtonWithDragger : Button, IBeginDrag, IDrag, IEndDrag
{
    public Action? onBeginDrag { get; set; }
    public Action? onDrag { get; set; }
    public Action? onEndDrag { get; set; }

    public void OnBeginDrag(PointerEvent e) => onBeginDrag?.Invoke();
    public void OnDrag(PointerEvent e) => onDrag?.Invoke();
    public void OnEndDrag(PointerEvent e) => onEndDrag?.Invoke();
}
