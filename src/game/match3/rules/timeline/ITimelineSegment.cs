namespace ZMatch3;

/// <summary>The kind of a segment. Segments that end, or that trigger, in the same tick are handled in this order.</summary>
public enum ETimelineSegmentType
{
    None = 0,
    Swap = 1,
    DoubleTap = 2,
    Match = 3,
    MagicTurn = 4,
    MagicExplore = 5,
    SwapDone = 6,
    CellBlock = 7,
    RocketTarget = 8,
    Drop = 9,
    Anims = 10,
    BlockOperation = 11,
    NextTick = 12,
    ElementClear = 13,
    ScoreFly = 14,
}

/// <summary>
/// A step of the rules on the timeline: it waits a number of ticks, is triggered, runs a number of ticks and ends.
/// </summary>
public interface ITimelineSegment : IMinHeapElement
{
    bool IsRunning { get; set; }

    /// <summary>Ticks that it runs once triggered; 0 acts like 1.</summary>
    uint SegCount { get; }

    /// <summary>Ticks left before the trigger.</summary>
    uint SegCountDown { get; set; }

    /// <summary>Ticks left before the end.</summary>
    uint SegFinishCountDown { get; set; }

    void OnSegmentTriggered();
    void OnSegmentEnd();
    ETimelineSegmentType SegType { get; }
    bool BlockAction { get; }

    /// <summary>Number of its insertion: segments of one type keep the order in which they came.</summary>
    uint Order { get; set; }
}
