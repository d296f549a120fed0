namespace ZMatch3;

/// <summary>
/// Delivers one message to its cells and carries out what their elements answer. The cells are held from its
/// insertion on, also while it waits out its delay.
/// </summary>
public sealed class ZMatchSegment() : ZTimelineSegmentBase(ETimelineSegmentType.Match)
{
    private readonly ZHold _hold = new();
    private readonly List<ZEraseElement> _newElements = [];
    private ZEraseFlow _eraseFlow = null!;
    private ZEraseMsg _pattern = null!;
    private Action? _onTrigger;

    public void Init(ZEraseFlow flow, ZEraseMsg msg, Action? onTrigger)
    {
        _segCount = msg.segCount;
        _eraseFlow = flow;
        _pattern = msg;
        _onTrigger = onTrigger;
        _newElements.Clear();
        foreach (var co in msg.elements)
        {
            if (flow.eraseMap.GetCell(co) is not { } cell)
                continue;
            _hold.Take(cell);
            _hold.TakeFree(cell.MsgTarget(msg));
        }
    }

    public override void OnSegmentTriggered()
    {
        var rsp = ZEraseFlow.NewResponse();
        _eraseFlow.DealOnePattern(_pattern, rsp);
        _eraseFlow.PlayRsp(rsp, _newElements);
        foreach (var e in _newElements)
            _hold.Take(e);
        _eraseFlow.InsertMsgsToTimeline(rsp.patterns);
        ZErasePool.Instance.Put(rsp);

        _onTrigger?.Invoke();
        if (_eraseFlow.isWatched)
            ZEventManager.Instance.Send(GameMatchAnimDone.Create());
    }

    public override void OnSegmentEnd()
    {
        _hold.LetGo();
        _onTrigger = null;
        ZErasePool.Instance.Put(_pattern);
    }
}
