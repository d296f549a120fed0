namespace ZMatch3;

/// <summary>What lies beside the board of a played level: title, moves or time, targets, score, plane and boosters.</summary>
public sealed partial class ZEraseGameDialog : ZGameDialogBase
{
    [Authored] public RectNode mapArea { get; set; } = null!;
    [Authored] public ZScoreProgress scoreProgress { get; set; } = null!;

    /// <summary>Holds the scores that rise over the board and the display.</summary>
    [Authored] public Node hubRoot { get; set; } = null!;

    /// <summary>The armed booster; empty when none is.</summary>
    public string boosterId { get; set; } = "";

    /// <summary>None until the level's start animation.</summary>
    public ZEraseMapController? controller { get; private set; }

    public void FixMapArea(bool isCoinGoal) => throw new NotImplementedException();
    public void SetHide(bool hide) => throw new NotImplementedException();
    public void Init(ZEraseMapController controller) => throw new NotImplementedException();
    public void CheckUnlockEnergy(bool init) => throw new NotImplementedException();
    public void FinishBooster(string finishedBoosterId, bool success) => throw new NotImplementedException();
}
