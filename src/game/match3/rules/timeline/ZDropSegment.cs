namespace ZMatch3;

/// <summary>
/// One drop step. Each inserts the next, so exactly one is always on the timeline, also while the board waits; when
/// it is the only segment left and nothing moves or matches, the chain is over.
/// </summary>
public sealed class ZDropSegment() : ZTimelineSegmentBase(ETimelineSegmentType.Drop)
{
    private ZEraseFlow _eraseFlow = null!;
    private bool _isFirstDrop;

    public void Init(ZEraseFlow flow, bool firstDrop)
    {
        _segCount = ZEraseConfig.segConfig.FALL_INTERVAL;
        _eraseFlow = flow;
        _isFirstDrop = firstDrop;
    }

    public override void OnSegmentTriggered()
    {
        if (_eraseFlow.isWaitingForInput || _eraseFlow.isAtRest)
            return;

        LetLeave();
        if (FallOneTick())
            return;

        var cascade = _eraseFlow.AutoMatchPattern();
        if (cascade.Count > 0)
            _eraseFlow.InsertMsgsToTimeline(cascade);
        // What has landed last may leave as well.
        else if (LetLeave())
            return;
        else if (_eraseFlow.timeline.AllSegmentCount() == 1)
            _eraseFlow.ChainOver(_isFirstDrop);
        else if (!_eraseFlow.eraseMap.isDropDelayed)
            _eraseFlow.Rest();
    }

    public override void OnSegmentEnd() => _eraseFlow.timeline.InsertDropSegment(_eraseFlow, false);

    /// <summary>Animals at their exit, freed fish and open shells leave the board. Answers whether any does.</summary>
    private bool LetLeave()
    {
        var rsp = ZEraseFlow.NewResponse();
        var leaves = ZStableUtil.StabilizeDropDone(rsp, _eraseFlow);
        if (leaves)
            _eraseFlow.PlayAndSchedule(rsp);
        else
            ZErasePool.Instance.Put(rsp);
        return leaves;
    }

    /// <summary>
    /// The board moves a piece one cell at a time and never one that still falls; here each piece covers the length of
    /// its cell at a growing speed. Answers whether anything still moves.
    /// </summary>
    private bool FallOneTick()
    {
        using var _ = ZRuleClock.Count(ZRuleClock.Work.Drops);
        var config = ZEraseConfig.segConfig;
        var moving = false;
        if (_eraseFlow.hasFalls)
        {
            var now = (int)_eraseFlow.timeline.CurrentTick();
            // Views that nobody moves any more, as when the bonus time is skipped, are not waited for.
            var hasViews = !_eraseFlow.predefinedAnim.isEmptyAnim;
            foreach (var cell in _eraseFlow.eraseMap.cells)
                if (cell?.GetTopElement(ZElementLayer.OBJECT) is { } top)
                    moving |= (hasViews && top.dropInfo.hasMove) | Fall(cell, top, config, now);
        }

        var dropped = _eraseFlow.DropOneSeg();
        _eraseFlow.hasFalls = moving || dropped is not null;
        if (dropped is null)
            return moving;
        foreach (var e in dropped)
        {
            if (e.GetCommonValue(ZEraseElement.CommonIntKey.FALLING_SPEED) <= 0)
                e.SetCommonValue(ZEraseElement.CommonIntKey.FALLING_SPEED, config.FALL_INIT_SPEED);
            e.SetCommonValue(ZEraseElement.CommonIntKey.FALLING, 1);
            e.SetCommonValue(ZEraseElement.CommonIntKey.FALLING_LEN, ZEraseDefine.CELL_SIZE);
        }
        return true;
    }

    private static bool Fall(ZEraseCell cell, ZEraseElement top, ZSegmentConfig config, int now)
    {
        if (top.GetCommonValue(ZEraseElement.CommonIntKey.FALLING) == 0)
        {
            // What lies under a resting cover can't go on falling: neither the piece nor a bubble around it.
            for (var layer = top.layer + 1; layer <= ZElementLayer.OBJECT; layer++)
                if (cell.Get(layer, ZCellShape.CENTER) is { } e && e.GetCommonValue(ZEraseElement.CommonIntKey.FALLING) == 1)
                    Land(e, config, now);
            return false;
        }

        var length = top.GetCommonValue(ZEraseElement.CommonIntKey.FALLING_LEN);
        if (length <= 0)
            return false;

        var speed = top.GetCommonValue(ZEraseElement.CommonIntKey.FALLING_SPEED);
        var newSpeed = Math.Min(config.FALL_MAX_SPEED, speed + config.FALL_ACCELERATION);
        length -= (speed + newSpeed) / 2;
        if (length > 0)
        {
            top.SetCommonValue(ZEraseElement.CommonIntKey.FALLING_LEN, length);
            top.SetCommonValue(ZEraseElement.CommonIntKey.FALLING_SPEED, newSpeed);
            return true;
        }
        for (var layer = top.layer; layer <= ZElementLayer.OBJECT; layer++)
            if (cell.Get(layer, ZCellShape.CENTER) is { } e)
                Land(e, config, now);
        return false;
    }

    private static void Land(ZEraseElement e, ZSegmentConfig config, int now)
    {
        e.SetCommonValue(ZEraseElement.CommonIntKey.FALLING, 0);
        e.SetCommonValue(ZEraseElement.CommonIntKey.FALL_ENDED, now);
        e.SetCommonValue(ZEraseElement.CommonIntKey.FALLING_SPEED, config.FALL_INIT_SPEED);
    }
}
