namespace ZMatch3;

/// <summary>The bar that fills towards the score that wins the level.</summary>
public sealed class ZScoreProgress : ZComponentBase
{
    public void Init(int targetScore, ZEraseRuntimeData runtimeData) => throw new NotImplementedException();

    /// <summary>A score has arrived.</summary>
    public void AddScore(int delta) => throw new NotImplementedException();
    public void SyncScore(int score) => throw new NotImplementedException();
    public void SetActive(bool active) => throw new NotImplementedException();

    /// <summary>Where scores fly to; none without a score text.</summary>
    public Node? GetFxRoot() => throw new NotImplementedException();

    /// <summary>A score is on its way to the bar.</summary>
    public void AddRealTimeScore(int score) => throw new NotImplementedException();
}
