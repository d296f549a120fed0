namespace ZMatch3Editor;

/// <summary>
/// Chooses a move for a board that waits for input. Every move is tried out with the rules, then a chain of decisions
/// narrows the list. The same board always gives the same move.
/// </summary>
public sealed class ZBotAI(bool successMode)
{
    public enum AIMoveType
    {
        SWAP,

        /// <summary>A double tap.</summary>
        TAP,
    }

    /// <summary>One move with what the rules would make of it.</summary>
    public sealed class AIMove(AIMoveType type, ZEraseMsgResponse msgRsp)
    {
        public AIMoveType type { get; } = type;
        public ZEraseMsgResponse msgRsp { get; } = msgRsp;

        /// <summary>Where the swap starts, or the tapped cell.</summary>
        public ZCoordinate coFrom { get; init; }
        public ZCoordinate coTo { get; init; }
        public ZElementName nameFrom { get; init; }
        public ZElementName nameTo { get; init; }

        /// <summary>The move's patterns cover one of the cells.</summary>
        public bool Contains(List<ZCoordinate> coordinates) => coordinates.Exists(Covers);

        public bool Covers(ZCoordinate co)
        {
            foreach (var msg in msgRsp.patterns)
            {
                if (Array.IndexOf(msg.elements, co) >= 0)
                    return true;
            }
            return false;
        }
    }

    /// <summary>Makes big pieces first, targets near the end.</summary>
    private static readonly ZAiDecision.AiDecisionType[] decisionNormalMode =
    [
        ZAiDecision.AiDecisionType.SPECIAL_SWAP, ZAiDecision.AiDecisionType.MERGE_OR_TARGET,
        ZAiDecision.AiDecisionType.OBSTACLE, ZAiDecision.AiDecisionType.FALL_BACK,
    ];

    /// <summary>Goes for the targets at once.</summary>
    private static readonly ZAiDecision.AiDecisionType[] decisionSuccessMode =
    [
        ZAiDecision.AiDecisionType.SPECIAL_SWAP, ZAiDecision.AiDecisionType.TARGET, ZAiDecision.AiDecisionType.MERGE_SPECIAL,
        ZAiDecision.AiDecisionType.OBSTACLE, ZAiDecision.AiDecisionType.FALL_BACK,
    ];

    // Each pair of cells is tried from one side only.
    private static readonly ZDirection[] Check_Directions = [ZDirection.RIGHT, ZDirection.TOP];

    private readonly ZAiDecisionFlow _aiFlow = new();
    private ZEraseFlow _eraseFlow = null!;
    private ZEraseMap _eraseMap = null!;

    /// <summary>The game to choose for, waiting for input.</summary>
    public void Init(ZEraseFlow eraseFlow)
    {
        _eraseFlow = eraseFlow;
        _eraseMap = eraseFlow.eraseMap;
    }

    public AIMove? GetMove()
    {
        _aiFlow.Init(_eraseFlow, AllPossibleMoves(), successMode);
        _aiFlow.Narrow(successMode ? decisionSuccessMode : decisionNormalMode);
        if (_aiFlow.moves.Count > 0)
            return _aiFlow.moves[0];
        Log.Info("The bot finds no next move");
        return null;
    }

    /// <summary>Every move, column by column and upward; the board stays as it is.</summary>
    public List<AIMove> AllPossibleMoves()
    {
        var moves = new List<AIMove>();
        // Trying out missiles books landing times for planes that never fly.
        ZPatternHelper.RecorderValue();
        _eraseFlow.isTrial = true;
        for (var x = 0; x < _eraseMap.width; x++)
        {
            for (var y = 0; y < _eraseMap.height; y++)
            {
                if (_eraseMap.GetCell(x, y) is not { } cell)
                    continue;
                AddTap(moves, cell);
                foreach (var direction in Check_Directions)
                    AddSwap(moves, cell.coordinate, cell.coordinate + direction);
            }
        }
        _eraseFlow.isTrial = false;
        ZPatternHelper.RecoveryValue();
        return moves;
    }

    private void AddTap(List<AIMove> moves, ZEraseCell cell)
    {
        if (cell.MsgTarget(ZEraseDefine.MSG_DOUBLE_TAP, 0) is not { } target)
            return;
        var response = ZMsgUtil.SendMsg(target, ZPatternHelper.DoubleTapPattern(cell.coordinate), _eraseFlow, new());
        moves.Add(new(AIMoveType.TAP, response) { coFrom = cell.coordinate, nameFrom = target.name });
    }

    private void AddSwap(List<AIMove> moves, ZCoordinate a, ZCoordinate b)
    {
        if (!_eraseMap.CanSwap(a, b))
            return;
        // Most swaps match nothing and set nothing off: the quick looks save trying them out.
        var matches = ZPatternUtil.MakesEasyPattern(_eraseMap, a, b);
        if (!matches && !_eraseMap.IsSpecialSwap(a, b))
            return;
        var from = _eraseMap.GetCell(a)!.pieceOrEmpty;
        var to = _eraseMap.GetCell(b)!.pieceOrEmpty;
        _eraseMap.SwapElement(a, b);
        var messages = ZPatternHelper.PatternMsgs(_eraseMap, matches ? ZPatternUtil.FindErasePatterns(_eraseMap, [from, to]) : null);
        for (var i = messages.Count - 1; i >= 0; i--)
        {
            if (Neighbours(messages[i]) is { } neighbours)
                messages.Add(neighbours);
        }
        var response = ZSwapOverUtil.DoSwap(from, to, messages, _eraseFlow, new());
        if (response.swapType != ZEraseMsgResponse.SwapType.INVALID)
            moves.Add(new(AIMoveType.SWAP, response) { coFrom = a, nameFrom = from.name, coTo = b, nameTo = to.name });
        if (response.swapType == ZEraseMsgResponse.SwapType.IRREVERSIBLE)
        {
            var back = ZSwapOverUtil.DoSwap(to, from, messages, _eraseFlow, new());
            moves.Add(new(AIMoveType.SWAP, back) { coFrom = b, nameFrom = to.name, coTo = a, nameTo = from.name });
        }
        _eraseMap.SwapElement(a, b);
    }

    /// <summary>What the match tells the cells beside it.</summary>
    private ZEraseMsg? Neighbours(ZEraseMsg msg)
    {
        if (!ZMsgUtil.ShouldNotifyNeighbor(msg.msg))
            return null;
        HashSet<ZCoordinate>? cells = null;
        var color = 0;
        foreach (var co in msg.elements)
        {
            if (_eraseMap.GetCell(co)?.MsgTarget(msg.msg, 0) is not { pass_neighbor_msg: true } target)
                continue;
            color = target.color;
            cells ??= [];
            cells.Add(co + ZDirection.TOP);
            cells.Add(co + ZDirection.BOTTOM);
            cells.Add(co + ZDirection.LEFT);
            cells.Add(co + ZDirection.RIGHT);
        }
        return cells is null ? null : ZPatternHelper.NeighborPattern(cells, msg.group_id, color);
    }
}
