/*
 * Builds the segments of the timeline and queues them. Init runs before queuing and, for several
 * kinds, already holds cells or raises counters, so the effect starts at the call and not at the
 * trigger. The last argument of InsertTimelineSeg is the wait in ticks: with 0 a segment triggers
 * in the same tick when inserted from an OnSegmentEnd, but in the next one when inserted from an
 * OnSegmentTriggered. After its end the executor puts a segment back into the pool, so Init must
 * set whatever an earlier use left behind.
 */
namespace ZMatch3;

// One operation for each kind of segment: taken from the pool, filled, queued.
public sealed partial class ZTimelineExecutor
{
    public void InsertSwapSegment(ZEraseFlow flow, ZCoordinate f, ZCoordinate t)
    {
        var segment = ZErasePool.Instance.Get<ZSwapSegment>();
        segment.Init(flow, f, t);
        InsertTimelineSeg(segment, 0);
    }

    public void InsertSwapDoneSegment(ZEraseFlow flow, bool flapsOnly = false)
    {
        var segment = ZErasePool.Instance.Get<ZSwapDoneSegment>();
        segment.Init(flow, flapsOnly);
        InsertTimelineSeg(segment, 0);
    }

    public void InsertDoubleTapSegment(ZEraseFlow flow, ZEraseElement e)
    {
        var segment = ZErasePool.Instance.Get<ZDoubleTapSegment>();
        segment.Init(flow, e);
        InsertTimelineSeg(segment, 0);
    }

    public void InsertDropSegment(ZEraseFlow flow, bool firstDrop)
    {
        var segment = ZErasePool.Instance.Get<ZDropSegment>();
        segment.Init(flow, firstDrop);
        InsertTimelineSeg(segment, 0);
    }

    /// <summary>The message arrives after its own delay; its cells are held from now on.</summary>
    public void InsertMatchSegment(ZEraseFlow flow, ZEraseMsg msg, Action? onTrigger = null)
    {
        var segment = ZErasePool.Instance.Get<ZMatchSegment>();
        segment.Init(flow, msg, onTrigger);
        InsertTimelineSeg(segment, msg.segDelay);
    }

    public void InsertAnimSegment(ZEraseFlow flow, List<IEraseAnim> anims)
    {
        var segment = ZErasePool.Instance.Get<ZAnimSegment>();
        segment.Init(flow, anims);
        InsertTimelineSeg(segment, 0);
    }

    /// <summary>
    /// The block counts from this call. Inserted from a trigger in tick 5 with segCount 10, the
    /// segment triggers in tick 6 and lets the player act again in tick 16.
    /// </summary>
    public void InsertBlockOperationSegment(ZEraseFlow flow, uint segCount)
    {
        var segment = ZErasePool.Instance.Get<ZBlockOperationSegment>();
        segment.Init(flow, segCount);
        InsertTimelineSeg(segment, 0);
    }

    /// <summary>
    /// The cell is held through the countdown as well as through segCount: 5 and 10, inserted from
    /// a trigger in tick 1, trigger in tick 6 and let go in tick 16. A negative segCount counts as
    /// 0.
    /// </summary>
    public void InsertCellBlockSegment(ZEraseFlow flow, ZCoordinate co, int segCount, uint countdown)
    {
        var segment = ZErasePool.Instance.Get<ZCellBlockSegment>();
        segment.Init(flow, co, segCount);
        InsertTimelineSeg(segment, countdown);
    }

    public void InsertMagicExploreSegment(ZEraseFlow flow)
    {
        var segment = ZErasePool.Instance.Get<ZMagicExploreSegment>();
        segment.Init(flow);
        InsertTimelineSeg(segment, 0);
    }

    public void InsertMagicTurnSegment(ZEraseFlow flow, ZCoordinate co, uint delay)
    {
        var segment = ZErasePool.Instance.Get<ZMagicTurnSegment>();
        segment.Init(flow, co);
        InsertTimelineSeg(segment, delay);
    }

    public void InsertElementClearSegment(ZEraseFlow flow, ZEraseElement e, uint delay)
    {
        var segment = ZErasePool.Instance.Get<ZElementClearSegment>();
        segment.Init(flow, e);
        InsertTimelineSeg(segment, delay);
    }

    /// <summary>
    /// Shares its segment class with InsertElementClearSegment; the Init overload with a coordinate
    /// and a name makes the difference.
    /// </summary>
    public void InsertElementGenSegment(ZEraseFlow flow, ZCoordinate co, ZElementName name, uint delay)
    {
        var segment = ZErasePool.Instance.Get<ZElementClearSegment>();
        segment.Init(flow, co, name);
        InsertTimelineSeg(segment, delay);
    }

    public void InsertNextTickSegment(ZEraseFlow flow, Action? action)
    {
        var segment = ZErasePool.Instance.Get<ZNextTickSegment>();
        segment.Init(flow, action);
        InsertTimelineSeg(segment, 0);
    }

    public void InsertRocketTargetSegment(ZEraseFlow flow, ZCoordinate co, uint segCount)
    {
        var segment = ZErasePool.Instance.Get<ZRocketTargetSegment>();
        segment.Init(flow, co, segCount);
        InsertTimelineSeg(segment, 0);
    }

    /// <summary>
    /// Needs no Init, as the segment keeps no state of its own. The delay does the work:
    /// AllSegmentCount includes waiting segments.
    /// </summary>
    public void InsertScoreFlySegment(uint delay) =>
        InsertTimelineSeg(ZErasePool.Instance.Get<ZScoreFlySegment>(), delay);
}
