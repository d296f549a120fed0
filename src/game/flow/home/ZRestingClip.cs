namespace Orvane;

/// <summary>Lets the clip beside it come to rest softly when nobody has touched anything for a while, and go on with the
/// next touch: what moves all over the screen would keep the processor busy for nobody.</summary>
public sealed class ZRestingClip : Component
{
    private const float RestAfter = 15, SettlingSeconds = 5;

    private ClipPlayer? _clip;
    private double _touchedAt;

    protected override void OnCreate() => _clip = Object.Get<ClipPlayer>();

    protected override void OnEnable() => _touchedAt = Clock.Time;

    protected override void OnFrame()
    {
        if (Input.Touches.Count > 0)
            _touchedAt = Clock.Time;
        var change = Clock.Delta / SettlingSeconds;
        _clip?.Speed = Math.Clamp(_clip.Speed + (Clock.Time - _touchedAt < RestAfter ? change : -change), 0, 1);
    }
}
