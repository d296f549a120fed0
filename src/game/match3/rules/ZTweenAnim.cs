namespace ZMatch3;

/// <summary>A tween as an animation of the board. It waits, paused, until the animation player starts it.</summary>
public sealed class ZTweenAnim : IEraseAnim
{
    private readonly Tween _tween;
    private readonly float _animTime;

    public ZTweenAnim(Tween tween)
    {
        _tween = tween.Pause();
        if (!float.IsFinite(tween.Duration))
        {
            // It would keep the player busy for ever, and with it every booster.
            Log.Error("An endless tween can't be an animation of the board; it plays once.");
            tween.Looped(1);
        }
        _animTime = tween.Delay + tween.Duration;
    }

    public float delayTime => 0;
    public float animTime => _animTime;
    public void Play() => _tween.Play();
}
