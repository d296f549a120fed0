namespace ZMatch3;

/// <summary>
/// The timeline of one board. It counts ticks, never time, so a move takes the same steps however fast the frames
/// come. In each tick first every segment whose time is over ends, then every segment whose wait is over triggers.
/// </summary>
public sealed partial class ZTimelineExecutor
{
    private static readonly Action<ITimelineSegment> CountFinishDown = static s =>
    {
        if (s.SegFinishCountDown > 0)
            s.SegFinishCountDown--;
    };

    private static readonly Action<ITimelineSegment> CountDown = static s =>
    {
        if (s.SegCountDown > 0)
            s.SegCountDown--;
    };

    private readonly ZMinHeap<ITimelineSegment> _segments = new();
    private readonly ZMinHeap<ITimelineSegment> _currentRunningSegments = new();

    // The segments due in the present tick, taken out before any hook runs: what a hook inserts never joins them.
    private readonly List<ITimelineSegment> _due = [];

    private uint _currentTick;
    private uint _stepCount;
    private uint _inserted;
    private bool _started;

    // A listener may start the next board from within a tick; the rest of that tick then belongs to the old one.
    private int _run;

    public uint CurrentTick() => _currentTick;

    /// <summary>Segments that have triggered or ended, but for drop steps: while it stays, nothing has changed the board.</summary>
    public uint StepCount => _stepCount;

    /// <summary>Ticks are counted: neither paused nor stopped.</summary>
    public bool IsStarted => _started;

    /// <summary>Waiting and running segments, without those of the present tick that have not had their turn.</summary>
    public int AllSegmentCount() => _segments.Count() + _currentRunningSegments.Count();

    /// <summary>Begins at tick 0 with nothing to do; what was still queued is dropped.</summary>
    public void StartTimeline()
    {
        _run++;
        _segments.Clear();
        _currentRunningSegments.Clear();
        _currentTick = 0;
        _inserted = 0;
        _started = true;
    }

    public void StopTimeline()
    {
        _currentTick = 0;
        _started = false;
    }

    public void PauseTimeline() => _started = false;

    public void ResumeTimeline() => _started = true;

    public void Tick()
    {
        if (!_started)
            return;
        _currentTick++;
        var run = _run;

        _currentRunningSegments.Traverse(CountFinishDown);
        while (_currentRunningSegments.GetMin() is { SegFinishCountDown: 0 })
            TakeDue(_currentRunningSegments);
        for (var i = 0; i < _due.Count && run == _run; i++)
            End(_due[i]);
        _due.Clear();
        if (run != _run)
            return;

        _segments.Traverse(CountDown);
        while (_segments.GetMin() is { SegCountDown: 0 })
            TakeDue(_segments);
        for (var i = 0; i < _due.Count && run == _run; i++)
            Trigger(_due[i]);
        _due.Clear();
    }

    public void InsertTimelineSeg(ITimelineSegment seg, uint countdown)
    {
        seg.SegCountDown = countdown;
        seg.Order = _inserted++;
        _segments.Push(seg);
    }

    private void TakeDue(ZMinHeap<ITimelineSegment> heap)
    {
        var segment = heap.Pop()!;
        var i = _due.Count;
        _due.Add(segment);
        for (; i > 0 && Before(segment, _due[i - 1]); i--)
            _due[i] = _due[i - 1];
        _due[i] = segment;
    }

    private static bool Before(ITimelineSegment a, ITimelineSegment b) =>
        a.SegType != b.SegType ? a.SegType < b.SegType : a.Order < b.Order;

    // One broken rule must not stop the board for ever: the other segments go on, above all the drop segment.
    private void End(ITimelineSegment segment)
    {
        if (segment.SegType != ETimelineSegmentType.Drop)
            _stepCount++;
        try
        {
            segment.OnSegmentEnd();
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
        ZErasePool.Instance.Put((IEraseReusableItem)segment);
    }

    private void Trigger(ITimelineSegment segment)
    {
        if (segment.SegType != ETimelineSegmentType.Drop)
            _stepCount++;
        segment.IsRunning = true;
        segment.SegFinishCountDown = segment.SegCount;
        _currentRunningSegments.Push(segment);
        try
        {
            segment.OnSegmentTriggered();
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }
}
