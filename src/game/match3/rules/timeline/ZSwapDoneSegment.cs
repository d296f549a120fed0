/*
 * Turns the flaps that have rested long enough and deals the mice anew over the mouse holes, as
 * one timeline segment of 30 ticks. The trigger picks flaps and holes, holds their cells and
 * starts the flap animations; the end lets go and only then changes flap states and mice. The two
 * lists carry the choice from trigger to end. Flaps that were blocked at the trigger are tried
 * again by a further segment, which leaves the mice alone.
 */
namespace ZMatch3;

/// <summary>After each move: flaps turn over and mice change their holes.</summary>
public sealed class ZSwapDoneSegment() : ZTimelineSegmentBase(ETimelineSegmentType.SwapDone)
{
    private const uint Ticks = 30;

    /// <summary>A flap rests for that many moves.</summary>
    private const int FlapRest = 2;

    private readonly ZHold _hold = new();
    private readonly List<ZEraseFlapElement> _flapNeedTouch = [];
    private readonly List<ZEraseMouseHoleElement> _mouseNeedTouch = [];
    private ZEraseFlow _eraseFlow = null!;
    private bool _flapsOnly;
    private bool _flapsWait;

    public void Init(ZEraseFlow flow, bool flapsOnly)
    {
        _segCount = Ticks;
        _eraseFlow = flow;
        _flapsOnly = flapsOnly;
        _flapsWait = false;
        _flapNeedTouch.Clear();
        _mouseNeedTouch.Clear();
    }

    public override void OnSegmentTriggered()
    {
        var map = _eraseFlow.eraseMap;
        if (map.HasElementGroupByInit(ZElementGroup.FLAP))
            TouchFlaps(map);
        if (!_flapsOnly && map.HasElementGroupByInit(ZElementGroup.MOUSE_HOLE))
            TouchMouseHoles(map);
    }

    public override void OnSegmentEnd()
    {
        // The holds must be off first: DealMice passes over blocked cells, and what still blocks
        // one now belongs to another step.
        _hold.LetGo();
        if (_flapNeedTouch.Count > 0)
            TurnFlaps();
        if (_mouseNeedTouch.Count > 0)
            DealMice();
        // Inserted during the end phase with no delay, the new segment triggers in this same tick,
        // so a flap that stays blocked is looked at every 30 ticks.
        if (_flapsWait)
            _eraseFlow.timeline.InsertSwapDoneSegment(_eraseFlow, flapsOnly: true);
    }

    private void TouchFlaps(ZEraseMap map)
    {
        var rsp = ZEraseFlow.NewResponse();
        foreach (var cell in map.cells)
        {
            if (cell?.Get(ZElementLayer.FLAP, ZCellShape.CENTER) is not ZEraseFlapElement flap)
                continue;
            // Turned in round 5, a flap gives 1 and 2 in rounds 6 and 7 and is passed over; in
            // round 8 it gives 3 and may turn.
            if (_eraseFlow.operationRound - flap.currentRound <= FlapRest)
                continue;
            // What a wave, a ray or a plane of this move is still to reach must not be shut away before.
            if (cell.IsBlocked || cell.IsRocketTarget)
            {
                _flapsWait = true;
                continue;
            }
            // From now on, so that the next move doesn't turn it again while it still turns.
            flap.currentRound = _eraseFlow.operationRound;
            _flapNeedTouch.Add(flap);
            _hold.Take(cell);
            // The state flips only in TurnFlaps, so the animation is told the coming one.
            rsp.Animate(_eraseFlow.predefinedAnim.FlapActive(flap, !flap.isActive));
        }
        _eraseFlow.PlayAndRelease(rsp);
    }

    private void TurnFlaps()
    {
        var map = _eraseFlow.eraseMap;
        foreach (var flap in _flapNeedTouch)
        {
            flap.isActive = !flap.isActive;
            map.GetCell(flap.coordinate)!.UpdateState();
        }
        map.DirtyMapDrop();
    }

    private void TouchMouseHoles(ZEraseMap map)
    {
        foreach (var cell in map.cells)
        {
            if (cell?.piece is not ZEraseMouseHoleElement hole)
                continue;
            _hold.Take(cell);
            _mouseNeedTouch.Add(hole);
        }
    }

    /// <summary>The mice that are free to move are dealt anew over the free holes.</summary>
    private void DealMice()
    {
        var map = _eraseFlow.eraseMap;
        var mice = map.currentMouseRefresh;
        // Backwards, because RemoveAt shifts what follows. A hole left out keeps its mouse, which
        // then isn't dealt: with currentMouseRefresh at 3 and one mouse in a blocked hole, 2 go to
        // the remaining holes.
        for (var i = _mouseNeedTouch.Count - 1; i >= 0; i--)
        {
            var hole = _mouseNeedTouch[i];
            var cell = map.GetCell(hole.coordinate)!;
            var hasMouse = hole.holeState == ZEraseMouseHoleElement.HoleState.MOUSE;
            if (cell.IsBlocked || cell.IsRocketTarget || !map.IsTopElement(hole))
            {
                _mouseNeedTouch.RemoveAt(i);
                if (hasMouse)
                    mice--;
            }
            else if (hasMouse)
            {
                hole.SetHoleState(ZEraseMouseHoleElement.HoleState.EMPTY);
            }
        }
        if (_mouseNeedTouch.Count == 0)
            return;

        var put = ZEraseRandom.RandomPut(_mouseNeedTouch.Count, Math.Max(0, mice));
        for (var i = 0; i < put.Length; i++)
        {
            var hole = _mouseNeedTouch[i];
            hole.SetHoleState(put[i] ? ZEraseMouseHoleElement.HoleState.MOUSE : ZEraseMouseHoleElement.HoleState.EMPTY);
            _eraseFlow.Play(_eraseFlow.predefinedAnim.MouseHoleRefresh(hole));
        }
    }
}
