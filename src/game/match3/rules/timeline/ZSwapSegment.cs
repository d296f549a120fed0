/*
 * Carries out a swap on the timeline. Init notes cells and pieces when the swap is queued and
 * counts one unpaid move; the trigger checks that both pieces are still there, swaps them on the
 * map, finds the patterns and gets the outcome from ZSwapOverUtil. The end, SWAP_SEG ticks later,
 * either pays the move, plays the response and queues its messages, or swaps the pair back. Cells
 * and pieces stay held in between, and _rsp carries the outcome from trigger to end.
 */
namespace ZMatch3;

/// <summary>Two pieces change places, and back again when that leads to nothing.</summary>
public sealed class ZSwapSegment() : ZTimelineSegmentBase(ETimelineSegmentType.Swap)
{
    private readonly ZEraseElement[] _pair = new ZEraseElement[2];
    private readonly List<ZErasePattern> _found = [];
    private readonly List<ZEraseMsg> _msgs = [];

    // The two that change places, and what the outcome takes, which is let go a little later.
    private readonly ZHold _swapped = new();
    private readonly ZHold _outcome = new();

    private ZEraseFlow _eraseFlow = null!;
    private ZCoordinate _cf;
    private ZCoordinate _ct;
    private ZEraseCell _cellf = null!;
    private ZEraseCell _cellt = null!;
    private ZEraseElement _ef = null!;
    private ZEraseElement _et = null!;
    private ZEraseMsgResponse? _rsp;
    /// <summary>
    /// True from Init until SettleMove has run, so that unpaidMoves falls just once although both
    /// trigger and end may settle.
    /// </summary>
    private bool _owesMove;

    public void Init(ZEraseFlow flow, ZCoordinate cf, ZCoordinate ct)
    {
        _segCount = ZEraseConfig.segConfig.SWAP_SEG;
        _eraseFlow = flow;
        _cf = cf;
        _ct = ct;
        _cellf = flow.eraseMap.GetCell(cf)!;
        _cellt = flow.eraseMap.GetCell(ct)!;
        _ef = _cellf.pieceOrEmpty;
        _et = _cellt.pieceOrEmpty;
        _rsp = null;
        _owesMove = true;
        flow.unpaidMoves++;
    }

    public override void OnSegmentTriggered()
    {
        // Another action accepted since may have taken the pieces.
        var map = _eraseFlow.eraseMap;
        if (_cellf.pieceOrEmpty != _ef
            || _cellt.pieceOrEmpty != _et
            || !map.CanSwap(_cf, _ct))
        {
            // With _rsp still null, the end skips the outcome and at most reports that the swap is
            // over.
            SettleMove();
            return;
        }

        _ef.SetCommonValue(ZEraseElement.CommonIntKey.OPERATED, 1);
        _et.SetCommonValue(ZEraseElement.CommonIntKey.OPERATED, 1);
        map.SwapElement(_cf, _ct);
        _pair[0] = _ef;
        _pair[1] = _et;
        _found.Clear();
        _msgs.Clear();
        ZPatternHelper.PatternMsgs(map, ZPatternUtil.FindErasePatterns(map, _pair, _found), _msgs);
        _rsp = ZSwapOverUtil.DoSwap(_ef, _et, _msgs, _eraseFlow, ZEraseFlow.NewResponse());

        var valid = _rsp.swapType != ZEraseMsgResponse.SwapType.INVALID;
        if (valid)
            HoldOutcome(map);
        else
            SettleMove();
        if (valid && _rsp.isSpecialSwap)
        {
            _eraseFlow.Play(_eraseFlow.predefinedAnim.SpecialSwapEffect(_cf, _ct));
            _eraseFlow.Play(_eraseFlow.predefinedAnim.Swap(_ef, true, false));
        }
        else
        {
            PlaySwap(isBack: false);
        }

        // Only after the search, since a held piece joins no match and the pair would miss its
        // own. HoldOutcome may have taken the same cells already; their BlockCount is then raised
        // twice and drops by one with each LetGo.
        _swapped.Take(_ef);
        _swapped.Take(_et);
        _swapped.Take(_cellf);
        _swapped.Take(_cellt);
        _cellf.IsSwapping = _cellt.IsSwapping = true;
        _eraseFlow.DoSwap(valid);
    }

    public override void OnSegmentEnd()
    {
        SettleMove();
        if (_rsp is { } rsp)
        {
            _rsp = null;
            _swapped.LetGo();
            _ef.SetCommonValue(ZEraseElement.CommonIntKey.OPERATED, 0);
            _et.SetCommonValue(ZEraseElement.CommonIntKey.OPERATED, 0);
            _cellf.IsSwapping = _cellt.IsSwapping = false;
            if (rsp.swapType != ZEraseMsgResponse.SwapType.INVALID)
            {
                _eraseFlow.runtime.DoMove();
                _eraseFlow.Combo();
                _eraseFlow.PlayRsp(rsp);
                // Before the messages go in: a match segment takes only pieces that nobody holds,
                // so it would pass over these, and a later LetGo would leave them free.
                _outcome.LetGo();
                _eraseFlow.InsertMsgsToTimeline(rsp.patterns);
                ZStableUtil.StabilizeMoveDone(rsp, _eraseFlow);
            }
            else
            {
                // The map has had the pair exchanged since the trigger; a second swap restores it
                // before the way back is played.
                _eraseFlow.eraseMap.SwapElement(_cf, _ct);
                PlaySwap(isBack: true);
            }
            ZErasePool.Instance.Put(rsp);
        }
        if (_eraseFlow.isWatched)
            ZEventManager.Instance.Send(EraseSwapFinish.Create());
    }

    // The move is paid now, or costs nothing.
    private void SettleMove()
    {
        if (_owesMove)
            _eraseFlow.unpaidMoves--;
        _owesMove = false;
    }

    /// <summary>
    /// A cell named by two messages is counted twice and let go twice, while TakeFree leaves alone
    /// a piece already held. Coordinates without a cell are skipped.
    /// </summary>
    private void HoldOutcome(ZEraseMap map)
    {
        foreach (var msg in _rsp!.patterns)
        {
            foreach (var co in msg.elements)
            {
                if (map.GetCell(co) is not { } cell)
                    continue;
                _outcome.Take(cell);
                _outcome.TakeFree(cell.pieceOrEmpty);
            }
        }
    }

    /// <param name="isBack">The pair turns round, and a cross says why.</param>
    private void PlaySwap(bool isBack)
    {
        var effects = _eraseFlow.predefinedAnim;
        if (effects.isEmptyAnim)
            return;
        var needsCross = isBack;
        for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
        {
            if (_cellf.Get(layer, ZCellShape.CENTER) is { } p)
            {
                // Only the first piece found in the first cell brings the cross, so several moving
                // layers still show one.
                if (needsCross)
                    effects.SwapEffect(p, _cf.y == _ct.y);
                needsCross = false;
                _eraseFlow.Play(effects.Swap(p, true, isBack));
            }
            if (_cellt.Get(layer, ZCellShape.CENTER) is { } q)
                _eraseFlow.Play(effects.Swap(q, false, isBack));
        }
    }
}
