namespace ZMatch3Editor;

/// <summary>The moves still in question while the decisions narrow them.</summary>
public sealed class ZAiDecisionFlow
{
    public bool successMode { get; private set; }
    public ZEraseFlow eraseFlow { get; private set; } = null!;
    public List<ZBotAI.AIMove> moves { get; private set; } = [];

    public void Init(ZEraseFlow flow, List<ZBotAI.AIMove> moves, bool successMode)
    {
        eraseFlow = flow;
        this.moves = moves;
        this.successMode = successMode;
    }

    public void UpdateMoves(ZBotAI.AIMove[] moves) => this.moves = [.. moves];

    /// <summary>Runs the decisions in order until one move is left. A decision without a preference changes nothing.</summary>
    public void Narrow(ReadOnlySpan<ZAiDecision.AiDecisionType> chain)
    {
        foreach (var type in chain)
        {
            if (ZAiDecision.GetDecision(type).MakeDecision(this, eraseFlow) is { Length: > 0 } kept)
                UpdateMoves(kept);
            if (moves.Count == 1)
                return;
        }
    }
}
