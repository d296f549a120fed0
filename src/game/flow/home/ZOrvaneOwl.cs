/*
 * Runs the owl as a small state machine around Idle. SetOwlState changes the state, restarts the
 * idle clock and tells the animator. Watch starts only from Idle, while Welcome breaks into any
 * state; both return to Idle by a timed tween. Sleep sets no such timer.
 */
namespace Orvane;

/// <summary>The owl of the clearing. It looks around, dozes off now and then, and greets who comes to its shop.</summary>
public sealed class ZOrvaneOwl : ZBehaviourBase, IPointerClick
{
    public enum OwlState
    {
        Idle = 0,
        Watch = 1,
        Sleep = 2,
        Talk = 3,
        Welcome = 4,
    }

    private const float TrySleepSeconds = 25, GreetAgainSeconds = 1.2f, WelcomeSeconds = 1.167f, WatchSeconds = 2;

    private OwlState _state;
    private Tween? _backIdleTween;
    private double _idleTime;
    /// <summary>
    /// Negative infinity lets the first greeting pass the time test, whatever the clock reads.
    /// </summary>
    private double _lastClickTime = double.NegativeInfinity;

    [Authored] public StateAnimator owlAnimator { get; set; } = null!;

    public OwlState State => _state;

    public void OnPointerClick(PointerEvent e) => GetEventComp().Send<ClickOwl>();

    /// <summary>Greets, unless it has just done so.</summary>
    public void OwlPleasure()
    {
        if (Clock.Time - _lastClickTime <= GreetAgainSeconds)
            return;
        _lastClickTime = Clock.Time;
        Welcome();
    }

    public void Welcome()
    {
        // A return still pending from Watch or an earlier Welcome would otherwise cut this
        // greeting short.
        _backIdleTween?.Kill();
        SetOwlState(OwlState.Welcome);
        owlAnimator.Play("Welcome");
        BackToIdleAfter(WelcomeSeconds);
        GetEventComp().Send(PlayAudio.Create("mypleasure"));
    }

    public void Watch()
    {
        if (_state != OwlState.Idle)
            return;
        SetOwlState(OwlState.Watch);
        BackToIdleAfter(WatchSeconds);
    }

    public void Sleep() => SetOwlState(OwlState.Sleep);

    public void SetOwlState(OwlState state)
    {
        _state = state;
        _idleTime = Clock.Time;
        // The animator receives the bare number, so renumbering OwlState changes what it reacts
        // to.
        owlAnimator.Set("state", (int)state);
    }

    protected override void OnEnable()
    {
        _idleTime = Clock.Time;
        // While the shop is locked the owl sleeps from the start, and OnFrame leaves it so because
        // it acts only on Idle.
        _state = ZOwlShopHelper.IsUnlocked() ? OwlState.Idle : OwlState.Sleep;
        if (_state == OwlState.Sleep)
            owlAnimator.Play("Sleep");
    }

    protected override void OnFrame()
    {
        if (_state != OwlState.Idle || ZIntroHelper.isLessonOn || Clock.Time - _idleTime <= TrySleepSeconds)
            return;
        // One draw follows each 25 idle seconds. 0.1 out of 2 is a chance of about 5 percent, so
        // sleep comes after some 20 draws, or 500 seconds, on average. A miss restarts the clock;
        // otherwise the next frame would draw again.
        if (SharedRandom.Range(0f, 2f) < 0.1f)
            Sleep();
        else
            _idleTime = Clock.Time;
    }

    private void BackToIdleAfter(float seconds) =>
        _backIdleTween = new Sequence().Wait(seconds).Call(() => SetOwlState(OwlState.Idle)).On(this).Play();
}
