namespace ZMatch3;

/// <summary>Finds one kind of gesture in the phases of a touch. All places are screen points.</summary>
public abstract class ZGestureRecognizer2d
{
    public enum GestureType
    {
        TAP,
        DOUBLE_TAP,
        DRAG,
        SLIDE,
    }

    /// <param name="type">What it was.</param>
    /// <param name="p1">Where it began.</param>
    /// <param name="p2">Of a drag, where it was recognised.</param>
    public delegate void GestureRecognized(GestureType type, Vector2 p1, Vector2 p2);

    /// <summary>A touch that goes farther is no tap; one that gets so far is a drag.</summary>
    public const int MoveThreshold = 20;

    /// <summary>How far a touch of a double tap may go, and how far apart its two taps may lie.</summary>
    public const float CellSize = 128;

    /// <summary>Seconds from the end of the first tap to that of the second.</summary>
    public const float DoubleTapThreshold = 0.5f;

    private readonly GestureType _type;
    private readonly GestureRecognized? _onRecognized;

    protected ZGestureRecognizer2d(GestureType type, GestureRecognized? onRecognized)
    {
        _type = type;
        _onRecognized = onRecognized;
    }

    public static ZGestureRecognizer2d? CreateGesture(GestureType type, GestureRecognized? onRecognized) => type switch
    {
        GestureType.TAP => new ZGestureTap(onRecognized),
        GestureType.DOUBLE_TAP => new ZGestureDoubleTap(onRecognized),
        GestureType.DRAG => new ZGestureDrag(onRecognized),
        GestureType.SLIDE => new ZGestureSlide(onRecognized),
        _ => null,
    };

    public virtual void OnTouchBegin(Vector2 position) { }
    public virtual void OnTouchMoved(Vector2 position) { }
    public virtual void OnTouchEnd(Vector2 position) { }

    /// <summary>The touch has dragged something.</summary>
    public virtual void OnDragged() { }

    protected void DoRecognized(Vector2 p1, Vector2 p2) => _onRecognized?.Invoke(_type, p1, p2);
}

public sealed class ZGestureTap(ZGestureRecognizer2d.GestureRecognized? onRecognized)
    : ZGestureRecognizer2d(GestureType.TAP, onRecognized)
{
    private bool _recognizing;
    private Vector2 _tapBegin;

    public override void OnTouchBegin(Vector2 position) => (_tapBegin, _recognizing) = (position, true);

    public override void OnTouchMoved(Vector2 position) => _recognizing &= Vector2.Distance(_tapBegin, position) <= MoveThreshold;

    public override void OnTouchEnd(Vector2 position)
    {
        OnTouchMoved(position);
        if (_recognizing)
            DoRecognized(_tapBegin, Vector2.Zero);
        _recognizing = false;
    }
}

public sealed class ZGestureDoubleTap(ZGestureRecognizer2d.GestureRecognized? onRecognized)
    : ZGestureRecognizer2d(GestureType.DOUBLE_TAP, onRecognized)
{
    private bool _recognizing;
    private Vector2 _tapBegin, _lastTap;

    // When the first tap ended; none before the clock's start is remembered.
    private double _lastTapTime = double.NegativeInfinity;

    public override void OnTouchBegin(Vector2 position) => (_tapBegin, _recognizing) = (position, true);

    public override void OnTouchMoved(Vector2 position) => _recognizing &= Vector2.Distance(_tapBegin, position) <= CellSize;

    public override void OnTouchEnd(Vector2 position)
    {
        OnTouchMoved(position);
        if (!_recognizing)
            return;
        _recognizing = false;
        if (Clock.Time - _lastTapTime >= DoubleTapThreshold)
        {
            (_lastTap, _lastTapTime) = (_tapBegin, Clock.Time);
            return;
        }
        _lastTapTime = double.NegativeInfinity;
        if (Vector2.Distance(_lastTap, _tapBegin) <= CellSize)
            DoRecognized(_tapBegin, Vector2.Zero);
    }

    // A short drag would count as the first tap, and swallow one of the next two.
    public override void OnDragged() => (_recognizing, _lastTapTime) = (false, double.NegativeInfinity);
}

/// <summary>Recognised once a touch, as soon as it has gone far enough.</summary>
public sealed class ZGestureDrag(ZGestureRecognizer2d.GestureRecognized? onRecognized)
    : ZGestureRecognizer2d(GestureType.DRAG, onRecognized)
{
    private bool _recognizing;
    private Vector2 _tapBegin;

    public override void OnTouchBegin(Vector2 position) => (_tapBegin, _recognizing) = (position, true);

    public override void OnTouchMoved(Vector2 position)
    {
        if (!_recognizing || Vector2.Distance(_tapBegin, position) < MoveThreshold)
            return;
        _recognizing = false;
        DoRecognized(_tapBegin, position);
    }

    public override void OnTouchEnd(Vector2 position)
    {
        OnTouchMoved(position);
        _recognizing = false;
    }
}

/// <summary>Every place that the touch passes.</summary>
public sealed class ZGestureSlide(ZGestureRecognizer2d.GestureRecognized? onRecognized)
    : ZGestureRecognizer2d(GestureType.SLIDE, onRecognized)
{
    public override void OnTouchBegin(Vector2 position) => DoRecognized(position, Vector2.Zero);
    public override void OnTouchMoved(Vector2 position) => DoRecognized(position, Vector2.Zero);
}
