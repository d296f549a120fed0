using GestureType = ZMatch3.ZGestureRecognizer2d.GestureType;

namespace ZMatch3;

/// <summary>Turns touches on the board into actions on its cells.</summary>
public sealed class ZEraseInputBoard : ZComponentBase
{
    private Box? _collider;
    private int _width, _height;
    private ZGestureRecognizer2d[] _gestures = [];

    // The touch began here. One that comes over from a control is no gesture, and ends none that was left open.
    private bool _isTouched;
    private Vector2 _position;

    /// <summary>Touches are read at all.</summary>
    public bool canOperation { get; set; }

    protected override void OnCreate() => _collider = Object.Get<Box>();

    /// <param name="w">Cells of the page.</param>
    /// <param name="h">Cells of the page.</param>
    public void Init(int w, int h)
    {
        _width = w;
        _height = h;
        _collider!.Size = new(w * ZEraseDefine.CELL_SIZE, h * ZEraseDefine.CELL_SIZE);
        canOperation = true;
    }

    /// <summary>From now on just these gestures count; each touch goes through them in this order.</summary>
    public void RegisterGesture(GestureType[] tps) =>
        _gestures = [.. tps.Select(type => ZGestureRecognizer2d.CreateGesture(type, OnGesture)).OfType<ZGestureRecognizer2d>()];

    public void Offset(Vector2 offset) => _collider!.Offset = offset;

    protected override void OnFrame()
    {
        if (!canOperation || Input.Touches.Count != 1)
        {
            _isTouched = false;
            return;
        }
        var touch = Input.Touches[0];
        var isMoved = touch.Position != _position;
        _position = touch.Position;
        if (touch.Phase == TouchPhase.Began)
            _isTouched = !Input.OverControl;
        if (!_isTouched || Input.OverControl)
            return;
        switch (touch.Phase)
        {
            case TouchPhase.Began: BeginTap(touch.Position); break;
            case TouchPhase.Moved: Move(touch.Position); break;
            case TouchPhase.Ended:
                // A quick hand lets go in the frame of its last move.
                if (isMoved)
                    Move(touch.Position);
                EndTap(touch.Position);
                break;
        }
    }

    // While the level pauses a new touch may begin unseen.
    protected override void OnDisable() => _isTouched = false;

    public void BeginTap(Vector2 position)
    {
        foreach (var gesture in _gestures)
            gesture.OnTouchBegin(position);
    }

    public void Move(Vector2 position)
    {
        foreach (var gesture in _gestures)
            gesture.OnTouchMoved(position);
    }

    public void EndTap(Vector2 position)
    {
        foreach (var gesture in _gestures)
            gesture.OnTouchEnd(position);
    }

    /// <summary>A gesture acts on the cell where it began.</summary>
    public void OnGesture(GestureType type, Vector2 p1, Vector2 p2)
    {
        if (type == GestureType.DRAG)
        {
            foreach (var gesture in _gestures)
                gesture.OnDragged();
        }
        var action = type switch
        {
            GestureType.DRAG => ZEraseActionType.DRAG,
            GestureType.TAP => ZEraseActionType.TAP,
            GestureType.DOUBLE_TAP => ZEraseActionType.DOUBLE_TAP,
            GestureType.SLIDE => ZEraseActionType.SLIDE,
            _ => ZEraseActionType.NONE,
        };
        if (action == ZEraseActionType.NONE)
            return;
        var cell = GetTouchCoordinate(p1);
        if (!cell.IsInBox(_width, _height))
            GetEventComp().Send(InvalidAction.Create());
        else
            GetEventComp().Send(EraseAction.Create(action, cell, type == GestureType.DRAG ? ZEraseDefine.MakeDirection(p1, p2) : ZDirection.NONE));
    }

    /// <summary>The cell under a screen point; one off every page where no board lies.</summary>
    public ZCoordinate GetTouchCoordinate(Vector2 position)
    {
        if ((ZUICamera.Instance.UICamera ?? Camera.Main)?.ToWorld(position) is not { } world || !Box.At(new(world.X, world.Y)).Exists())
            return ZCoordinate.invalid;
        var local = Node.ToLocal(world);
        return new(Cell(local.X, _width), Cell(local.Y, _height));

        // The collider lies centred on the node.
        static int Cell(float place, int count) => (int)MathF.Floor(place / ZEraseDefine.CELL_SIZE + count * 0.5f);
    }
}
