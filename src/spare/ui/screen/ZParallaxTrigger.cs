namespace Orvane;

/// <summary>The place of an effect that plays once, until it is stopped. It has nothing to show yet and only says so.</summary>
public sealed class ZParallaxTrigger : Component
{
    private bool _played;

    /// <summary>Where somebody has to be for it.</summary>
    public Box? co { get; private set; }

    public void Play()
    {
        if (_played)
            return;
        _played = true;
        Log.Info("effect play");
    }

    public void Stop()
    {
        if (!_played)
            return;
        _played = false;
        Log.Info("effect stop");
    }

    protected override void OnStart() => co = Object.Get<Box>();
}
