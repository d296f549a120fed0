namespace ZMatch3;

/// <summary>
/// Plays what the rules hand out to be seen, by frame time. It starts each animation when its delay is over and
/// forgets it when its time is over; the rules never wait for it.
/// </summary>
public sealed class ZAnimationPlayer : Component
{
    public sealed class AnimUnit : IEraseReusableItem
    {
        public float startTime;
        public bool isRunning;
        public IEraseAnim? animation;

        public float playTime => startTime + animation!.delayTime;
        public float endTime => startTime + animation!.delayTime + animation.animTime;

        public void Init(float startTime, IEraseAnim animation, bool isRunning)
        {
            this.startTime = startTime;
            this.animation = animation;
            this.isRunning = isRunning;
        }

        public void Reuse()
        {
            startTime = 0;
            isRunning = false;
            animation = null;
        }
    }

    public sealed class DelayCallUnit : IEraseReusableItem
    {
        public float endTime;
        public Action? callback;

        public void Init(float startTime, float duration, Action callback)
        {
            endTime = startTime + duration;
            this.callback = callback;
        }

        public void Reuse()
        {
            endTime = 0;
            callback = null;
        }
    }

    private float _elapsedTime;
    private readonly List<AnimUnit> _animUnits = [];
    private readonly List<DelayCallUnit> _delayCallUnits = [];
    private Action? _onFinish;

    /// <summary>Animations wait or play.</summary>
    public bool isRunning => _animUnits.Count > 0;

    public ZAnimationPlayer AddAnim(IEraseAnim? anim)
    {
        if (anim is null)
            return this;
        var unit = ZErasePool.Instance.Get<AnimUnit>();
        unit.Init(_elapsedTime, anim, false);
        _animUnits.Add(unit);
        return this;
    }

    public ZAnimationPlayer AddAnim(IEraseAnim?[]? anims)
    {
        if (anims is null)
            return this;
        foreach (var anim in anims)
            AddAnim(anim);
        return this;
    }

    /// <summary>Runs the action in the first frame after the delay.</summary>
    public ZAnimationPlayer DelayCall(float delay, Action? action)
    {
        if (action is null)
            return this;
        var unit = ZErasePool.Instance.Get<DelayCallUnit>();
        unit.Init(_elapsedTime, delay, action);
        _delayCallUnits.Add(unit);
        return this;
    }

    /// <summary>Runs the action once when the last animation has gone, at once when there is none. It replaces an earlier one.</summary>
    public ZAnimationPlayer OnAnimationFinish(Action action)
    {
        if (isRunning)
            _onFinish = action;
        else
            action();
        return this;
    }

    protected override void OnFrame() => Advance(Clock.Delta);

    internal void Advance(float seconds)
    {
        _elapsedTime += seconds;

        // From the last to the first: what is added during the walk waits for the next frame.
        for (var i = _animUnits.Count - 1; i >= 0; i--)
        {
            var unit = _animUnits[i];
            if (unit.isRunning)
            {
                if (_elapsedTime < unit.endTime)
                    continue;
                _animUnits.RemoveAt(i);
                ZErasePool.Instance.Put(unit);
            }
            else if (_elapsedTime >= unit.playTime)
            {
                unit.isRunning = true;
                unit.animation!.Play();
            }
        }

        if (_onFinish is not null && !isRunning)
        {
            var finished = _onFinish;
            _onFinish = null;
            finished();
        }

        for (var i = _delayCallUnits.Count - 1; i >= 0; i--)
        {
            var unit = _delayCallUnits[i];
            if (_elapsedTime < unit.endTime)
                continue;
            _delayCallUnits.RemoveAt(i);
            var callback = unit.callback!;
            ZErasePool.Instance.Put(unit);
            callback();
        }
    }
}
