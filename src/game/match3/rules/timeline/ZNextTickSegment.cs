namespace ZMatch3;

/// <summary>Runs an action on the next tick, in timeline order.</summary>
public sealed class ZNextTickSegment() : ZTimelineSegmentBase(ETimelineSegmentType.NextTick)
{
    private Action? _callback;

    public void Init(ZEraseFlow flow, Action? callback)
    {
        _segCount = 1;
        _callback = callback;
    }

    public override void OnSegmentTriggered() => _callback?.Invoke();
}
