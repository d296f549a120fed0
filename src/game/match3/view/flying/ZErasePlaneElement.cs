/*
 * Animates a plane's shadow through one flight. SetShadow replaces a running flight with a new
 * one, and PutShadow turns a height from 0 to 1 into the shadow's place and size; disabling the
 * component stops the flight.
 */
namespace ZMatch3;

/// <summary>A plane over the board: its shadow falls away while it climbs and comes back when it lands.</summary>
public sealed class ZErasePlaneElement : Component
{
    private const float CLIMB_TIME = 0.5f, HEIGHT = 256;

    private ClipPlayer? _anim;
    private Tween? _flight;

    [Authored] public Node shadow { get; set; } = null!;
    [Authored] public Node main { get; set; } = null!;

    protected override void OnCreate() => _anim = Object.Get<ClipPlayer>();

    /// <param name="duration">Of the whole flight, in seconds.</param>
    public void SetShadow(float duration)
    {
        _flight?.Kill();
        // Half the flight at most, so that climb and descent both fit: 3 seconds give 0.5 up, 2
        // level and 0.5 down; 0.6 seconds give 0.3, 0 and 0.3.
        var climb = Math.Min(CLIMB_TIME, duration / 2);
        _flight = new Sequence()
            .Append(Tween.Run(this, 0, 1, climb, static (plane, height) => plane.PutShadow(height)))
            .Wait(duration - 2 * climb)
            .Append(Tween.Run(this, 1, 0, climb, static (plane, height) => plane.PutShadow(height))).On(Node);
    }

    private void PutShadow(float height)
    {
        shadow.Position = main.Position - new Vector3(0, HEIGHT * height, 0);
        shadow.LocalScale = new(1 - 0.2f * height, 1 - 0.2f * height, 1);
    }

    public void PlayLaunch()
    {
        if (_anim?.Get("fx_square_erase_fashe") is not null)
            _anim.Play("fx_square_erase_fashe");
    }

    protected override void OnDisable() => _flight?.Kill();
}
