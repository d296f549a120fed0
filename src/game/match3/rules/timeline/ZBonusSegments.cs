namespace ZMatch3;

/// <summary>Bonus time turns a piece into a special one, for a move or a few seconds left.</summary>
public sealed class ZMagicTurnSegment() : ZTimelineSegmentBase(ETimelineSegmentType.MagicTurn)
{
    private const uint Ticks = 60;

    private ZEraseFlow _eraseFlow = null!;
    private ZCoordinate _turnCoordinate;
    private readonly ZHold _hold = new();

    public void Init(ZEraseFlow flow, ZCoordinate co)
    {
        _segCount = Ticks;
        _eraseFlow = flow;
        _turnCoordinate = co;
        var cell = flow.eraseMap.GetCell(co);
        _hold.Take(cell);
        _hold.Take(cell?.piece);
    }

    public override void OnSegmentTriggered()
    {
        var msg = ZPatternHelper.BonusTime(_turnCoordinate);
        var rsp = ZEraseFlow.NewResponse();
        _eraseFlow.DealOnePattern(msg, rsp);
        _eraseFlow.PlayAndRelease(rsp);
        ZErasePool.Instance.Put(msg);
        _eraseFlow.runtime.DoBonusOnce();
    }

    public override void OnSegmentEnd() => _hold.LetGo();
}

/// <summary>Bonus time sets off the special pieces one after the other, from the left column on, until none is left.</summary>
public sealed class ZMagicExploreSegment() : ZTimelineSegmentBase(ETimelineSegmentType.MagicExplore)
{
    private ZEraseFlow _eraseFlow = null!;
    private readonly ZHold _hold = new();
    private ZEraseElement? _exploreElement;

    public void Init(ZEraseFlow flow)
    {
        _segCount = ZEraseConfig.segConfig.BONUS_MODE_EXPLORE_INTERVAL;
        _eraseFlow = flow;
        _exploreElement = FirstSpecial(flow.eraseMap);
        _hold.Take(_exploreElement);
    }

    /// <summary>The special piece of the cell that the bonus time can set off, or none.</summary>
    internal static ZEraseElement? SpecialOf(ZEraseCell cell) =>
        !cell.isFrozen
        && cell.piece is { } e
        && ZEraseDefine.IsSpecialElement(e.group)
        && cell.MsgTarget(ZEraseDefine.MSG_BONUS_TIME, 0) == e // one that the message can't reach would be tried for ever
            ? e
            : null;

    public override void OnSegmentTriggered()
    {
        if (_exploreElement is null)
            return;
        var msg = ZPatternHelper.BonusTime(_exploreElement.coordinate);
        var rsp = ZEraseFlow.NewResponse();
        _eraseFlow.DealOnePattern(msg, rsp);
        _eraseFlow.PlayAndSchedule(rsp);
        ZErasePool.Instance.Put(msg);
    }

    public override void OnSegmentEnd()
    {
        if (_exploreElement is null)
            return;
        _hold.LetGo();
        _eraseFlow.timeline.InsertMagicExploreSegment(_eraseFlow);
    }

    private static ZEraseElement? FirstSpecial(ZEraseMap map)
    {
        foreach (var cell in map.cells)
        {
            if (cell is not null && SpecialOf(cell) is { } e && !e.isHeld)
                return e;
        }
        return null;
    }
}
