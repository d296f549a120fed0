namespace ZMatch3;

// What the view does by itself while it falls. Dozens land each second of a chain: the bounce makes no tweens.
public partial class ZEraseElementView
{
    private enum Bounce
    {
        NONE,
        DOWN,
        UP,
    }

    private Action<float>? _setAlpha;
    private Bounce _bounce;
    private double _bounceStart;
    private float _bounceY, _bounceDepth, _bounceTime;

    /// <summary>Lets a piece that has landed sink a little and spring back.</summary>
    /// <param name="targetY">Where it comes to rest.</param>
    /// <param name="bounceDown">How deep it sinks.</param>
    public void DoBounce(float targetY, float bounceDown)
    {
        EndBounce();
        _bounceY = targetY;
        _bounceDepth = bounceDown;
        _bounceTime = bounceDown / ZEraseConfig.segConfig.FALL_DECELERATION;
        _bounceStart = Clock.Time;
        _bounce = Bounce.DOWN;
    }

    public void EndBounce() => _bounce = Bounce.NONE;

    // Cut short by something that will not place the piece itself.
    private void FinishBounce()
    {
        if (_bounce != Bounce.NONE)
            PlaceY(_bounceY);
        EndBounce();
    }

    /// <summary>Fades the view. Killing the tweens of its node ends that.</summary>
    public Tween DoAlpha(float from, float to, float duration) =>
        Tween.Run(from, to, duration, _setAlpha ??= SetAlpha).On(Node);

    protected override void OnFrame()
    {
        if (_bounce == Bounce.NONE)
            return;
        var time = (float)(Clock.Time - _bounceStart);
        if (_bounce == Bounce.DOWN)
        {
            if (time < _bounceTime)
            {
                PlaceY(_bounceY - _bounceDepth * MathF.Sin(time / _bounceTime * MathF.PI / 2));
                return;
            }
            _bounce = Bounce.UP;
            ZEventManager.Instance.Send(PlayAudio.Create("m3_drop"));
        }
        var config = ZEraseConfig.segConfig;
        var share = (time - _bounceTime) / (_bounceTime * config.FALL_BOUNCE);
        // Also without any depth, where the share is no number.
        if (!(share < 1))
        {
            PlaceY(_bounceY);
            EndBounce();
            return;
        }
        var back = _bounceDepth / config.FALL_BOUNCE_HEIGHT;
        share -= 1;
        PlaceY(_bounceY + _bounceDepth * share * share * ((back + 1) * share + back));
    }

    private void PlaceY(float y) => Node.LocalPosition = Node.LocalPosition with { Y = y };
}
