namespace ZMatch3;

/// <summary>
/// Base of all segments. They come from the pool and are filled by an Init of their own when they are inserted;
/// whatever Init or the trigger takes hold of, the end releases.
/// </summary>
public abstract class ZTimelineSegmentBase : ITimelineSegment, IEraseReusableItem
{
    protected uint _segCount = 1;
    private readonly ETimelineSegmentType _segType;

    protected ZTimelineSegmentBase(ETimelineSegmentType segType) => _segType = segType;

    public bool IsRunning { get; set; }
    public uint SegCount => _segCount;
    public uint SegCountDown { get; set; }
    public uint SegFinishCountDown { get; set; }
    public uint Order { get; set; }
    public ETimelineSegmentType SegType => _segType;

    public virtual void OnSegmentTriggered() { }
    public virtual void OnSegmentEnd() { }
    public virtual bool BlockAction => false;

    public virtual void Reuse()
    {
        IsRunning = false;
        _segCount = 1;
        SegCountDown = 0;
        SegFinishCountDown = 0;
    }

    /// <summary>By the ticks left. A heap holds only waiting or only running segments, so the two are never mixed.</summary>
    public int Compare(IMinHeapElement other)
    {
        var segment = (ZTimelineSegmentBase)other;
        return IsRunning
            ? (int)(SegFinishCountDown - segment.SegFinishCountDown)
            : (int)(SegCountDown - segment.SegCountDown);
    }
}
