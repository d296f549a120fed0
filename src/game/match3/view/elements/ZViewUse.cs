namespace ZMatch3;

/// <summary>One time that a view serves a piece, from the pool and back to it. Whatever goes on for a while asks before it
/// touches the view.</summary>
internal sealed class ZViewUse(ZEraseElementView view)
{
    private bool _isOver;

    public ZEraseElementView View => view;
    public bool IsOver => _isOver || view.Removed;

    public void End() => _isOver = true;
}
