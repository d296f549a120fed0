namespace Orvane;

/// <summary>A scroll view that tells of its drags.</summary>
public sealed class ZScrollRect : ScrollView
{
    private Vector2 _beginDragPos;

    /// <summary>A drag has ended; the way of the pointer in screen points.</summary>
    public event Action<Vector2>? DragOverEvent;
    public event Action? StartDragEvent;

    public bool isDragging { get; private set; }

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        isDragging = true;
        _beginDragPos = e.Position;
        StartDragEvent?.Invoke();
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        isDragging = false;
        DragOverEvent?.Invoke(e.Position - _beginDragPos);
    }
}
