/*
 * Sets off a special piece one tick after the tap comes up on the timeline. The trigger checks
 * that the piece is still free and holds it; the end lets go, pays the move and sends the message
 * whose patterns go on the timeline.
 */
namespace ZMatch3;

/// <summary>The player sets off a special piece.</summary>
public sealed class ZDoubleTapSegment() : ZTimelineSegmentBase(ETimelineSegmentType.DoubleTap)
{
    private ZEraseFlow _eraseFlow = null!;
    private ZEraseElement _tapElement = null!;
    private readonly ZHold _hold = new();
    private bool _isFree;

    public void Init(ZEraseFlow flow, ZEraseElement tapElement)
    {
        _segCount = 1;
        _eraseFlow = flow;
        _tapElement = tapElement;
        // Counted from here until OnSegmentEnd, which takes it back even when the tap comes to
        // nothing; DoMove is called only if the piece goes off.
        flow.unpaidMoves++;
    }

    public override void OnSegmentTriggered()
    {
        // A swap accepted since may have taken the piece.
        _isFree = _tapElement.currentCell is { IsSwapping: false };
        if (_isFree)
            _hold.Take(_tapElement);
    }

    public override void OnSegmentEnd()
    {
        _eraseFlow.unpaidMoves--;
        if (_isFree)
        {
            _hold.LetGo();
            if (_tapElement.currentCell is not null)
                SetOff();
        }
        if (_eraseFlow.isWatched)
            ZEventManager.Instance.Send(DoubleTapFinish.Create());
    }

    private void SetOff()
    {
        _eraseFlow.runtime.DoMove();
        var msg = ZPatternHelper.DoubleTapPattern(_tapElement.coordinate);
        var rsp = ZEraseFlow.NewResponse();
        _eraseFlow.DealOnePattern(msg, rsp);
        _eraseFlow.PlayRsp(rsp);
        _eraseFlow.InsertMsgsToTimeline(rsp.patterns);
        ZStableUtil.StabilizeMoveDone(rsp, _eraseFlow);
        // Only now, as the steps above still read the response and its patterns.
        ZErasePool.Instance.Put(rsp);
        ZErasePool.Instance.Put(msg);
    }
}
