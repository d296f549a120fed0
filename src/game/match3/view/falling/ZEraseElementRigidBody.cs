namespace ZMatch3;

/// <summary>Lets a piece swing out and back when a blast pushes it: a damped spring holds it on its cell.</summary>
public sealed class ZEraseElementRigidBody : Component
{
    // Squares of the distance and the speed below which it rests.
    private const float REST_OFFSET = 5, REST_SPEED = 200;

    private const float _mass = 1;

    // Sums of frame times fall short of a moment by so little.
    private const double HAIR = 1e-5;

    private Vector2 _speed, _offset;
    private bool _isMoving, _offsetDirty;
    // Dozens of pieces wait for each blast to reach them.
    private readonly List<(double Due, Vector2 Force)> _waves = [];

    /// <summary>What swings.</summary>
    [Authored] public Node? content { get; set; }

    public int ELA_RATIO { get; private set; }
    public int FRC_RATIO { get; private set; }
    public int MAX_SPEED { get; private set; }

    protected override void OnCreate()
    {
        var config = ZEraseConfig.segConfig;
        ELA_RATIO = config.PUSH_ELA_RATIO;
        FRC_RATIO = config.PUSH_FRC_RATIO;
        MAX_SPEED = config.PUSH_MAX_SPEED;
    }

    public void AddForce(Vector2 force, float delay)
    {
        if (delay > 0.001f)
            _waves.Add((Clock.Time + delay - HAIR, force));
        else
            AddForce(force);
    }

    public void AddForce(Vector2 force)
    {
        _speed += force / _mass;
        if (_speed.Length() > MAX_SPEED)
            _speed = Vector2.Normalize(_speed) * MAX_SPEED;
        _isMoving = true;
    }

    protected override void OnFixedStep()
    {
        if (!_isMoving)
            return;
        if (_offset.LengthSquared() <= REST_OFFSET && _speed.LengthSquared() <= REST_SPEED)
        {
            _isMoving = _offsetDirty = false;
            return;
        }
        var spring = -_offset / _mass * ELA_RATIO;
        var friction = _speed == Vector2.Zero ? Vector2.Zero : -Vector2.Normalize(_speed) / _mass * FRC_RATIO;
        // Near its place and on the way there it keeps its speed, or friction would stop it short.
        if (Vector2.Dot(spring, friction) > 0 || friction.LengthSquared() < spring.LengthSquared())
            _speed += (spring + friction) * Clock.FixedStep;
        _offset += _speed * Clock.FixedStep;
        _offsetDirty = true;
    }

    protected override void OnLateFrame()
    {
        for (var i = 0; i < _waves.Count; i++)
        {
            if (_waves[i].Due > Clock.Time)
                continue;
            AddForce(_waves[i].Force);
            _waves.RemoveAt(i--);
        }
        if (!_offsetDirty)
            return;
        _offsetDirty = false;
        if (content is not null)
            content.LocalPosition = new(_offset, 0);
    }

    protected override void OnDisable() => _waves.Clear();

    public void Reset()
    {
        _speed = _offset = Vector2.Zero;
        _isMoving = _offsetDirty = false;
        if (content is not null)
            content.LocalPosition = Vector3.Zero;
    }
}
