namespace ZMatch3;

/// <summary>
/// Delivers one message to its cells and carries out what their elements answer. The cells are held from its
/// insertion on, also while it waits out its delay.
/// </summary>
public sealed class ZMatchSegment() : ZTimelineSegmentBase(ETimelineSegmentType.Match)
{
    private readonly List<ZEraseElement> _matchElements = [];
    private readonly List<ZEraseElement> _newElements = [];
    private readonly List<ZEraseCell> _blockCells = [];
    private ZEraseFlow _eraseFlow = null!;
    private ZEraseMsg _pattern = null!;
    private Action? _onTrigger;

    public void Init(ZEraseFlow flow, ZEraseMsg msg, Action? onTrigger)
    {
        _segCount = msg.segCount;
        _eraseFlow = flow;
        _pattern = msg;
        _onTrigger = onTrigger;
        _matchElements.Clear();
        _newElements.Clear();
        _blockCells.Clear();
        foreach (var co in msg.elements)
        {
            if (flow.eraseMap.GetCell(co) is not { } cell)
                continue;
            cell.BlockCount++;
            _blockCells.Add(cell);
            if (cell.MsgTarget(msg) is not { } target || target.GetCommonValue(ZEraseElement.CommonIntKey.MATCHING) != 0)
                continue;
            target.SetCommonValue(ZEraseElement.CommonIntKey.MATCHING, 1);
            _matchElements.Add(target);
        }
    }

    public override void OnSegmentTriggered()
    {
        var rsp = ZEraseFlow.NewResponse();
        _eraseFlow.DealOnePattern(_pattern, rsp);
        _eraseFlow.PlayRsp(rsp, _newElements);
        foreach (var e in _newElements)
            e.SetCommonValue(ZEraseElement.CommonIntKey.MATCHING, 1);
        _eraseFlow.InsertMsgsToTimeline(rsp.patterns);
        ZErasePool.Instance.Put(rsp);

        _onTrigger?.Invoke();
        if (_eraseFlow.isWatched)
            ZEventManager.Instance.Send(GameMatchAnimDone.Create());
    }

    public override void OnSegmentEnd()
    {
        foreach (var e in _matchElements)
            e.SetCommonValue(ZEraseElement.CommonIntKey.MATCHING, 0);
        foreach (var e in _newElements)
            e.SetCommonValue(ZEraseElement.CommonIntKey.MATCHING, 0);
        foreach (var cell in _blockCells)
            cell.BlockCount--;
        _onTrigger = null;
        ZErasePool.Instance.Put(_pattern);
    }
}
