namespace ZMatch3;

public sealed class ZEraseFlow
{
    public int operationRound { get; set; }
    public bool isInBonusMode { get; }
    public ZEraseRuntimeData runtime { get; } = null!;
    public bool IsBonusTimeReachMax() => throw new NotImplementedException();
}
