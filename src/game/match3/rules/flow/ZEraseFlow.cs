namespace ZMatch3;

public sealed class ZEraseFlow
{
    public int operationRound { get; set; }
    public bool isInBonusMode { get; }
    public int comboEraseRound { get; }
    public ZEraseRuntimeData runtime { get; } = null!;
    public ZEraseMap eraseMap { get; } = null!;
    public ZTimelineExecutor timeline { get; } = null!;
    public IEraseEffects predefinedAnim { get; } = null!;
    public List<ZCoordinate>? rocketList { get; set; }
    public bool IsBonusTimeReachMax() => throw new NotImplementedException();
}
