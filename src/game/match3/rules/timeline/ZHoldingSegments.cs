namespace ZMatch3;

/// <summary>From its insertion to its end the player may not act.</summary>
public sealed class ZBlockOperationSegment() : ZTimelineSegmentBase(ETimelineSegmentType.BlockOperation)
{
    private ZEraseFlow _eraseFlow = null!;

    public void Init(ZEraseFlow flow, uint segCount)
    {
        _segCount = segCount;
        _eraseFlow = flow;
        _eraseFlow.operationBlockCount++;
    }

    public override void OnSegmentEnd() => _eraseFlow.operationBlockCount--;
}

/// <summary>Holds a cell from its insertion to its end.</summary>
public sealed class ZCellBlockSegment() : ZTimelineSegmentBase(ETimelineSegmentType.CellBlock)
{
    private readonly ZHold _hold = new();

    public void Init(ZEraseFlow flow, ZCoordinate co, int segCount)
    {
        _segCount = (uint)Math.Max(0, segCount);
        _hold.Take(flow.eraseMap.GetCell(co));
    }

    public override void OnSegmentEnd() => _hold.LetGo();
}

/// <summary>Marks a cell as the landing place of a plane on its way.</summary>
public sealed class ZRocketTargetSegment() : ZTimelineSegmentBase(ETimelineSegmentType.RocketTarget)
{
    private ZEraseCell? _targetCell;

    public void Init(ZEraseFlow flow, ZCoordinate co, uint segCount)
    {
        _segCount = segCount;
        _targetCell = flow.eraseMap.GetCell(co);
        if (_targetCell is not null)
            _targetCell.rocketTarget++;
    }

    public override void OnSegmentEnd()
    {
        if (_targetCell is not null)
            _targetCell.rocketTarget--;
    }
}

/// <summary>Does nothing but keep the chain from ending while the last score flies to its bar.</summary>
public sealed class ZScoreFlySegment() : ZTimelineSegmentBase(ETimelineSegmentType.ScoreFly);
