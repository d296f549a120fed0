namespace ZMatch3;

/// <summary>The bar that fills towards the score that wins the level.</summary>
public sealed class ZScoreProgress : ZComponentBase
{
    private const float CountTime = 0.5f, FinishedDelay = 0.5f, LightEnd = 0.99f;

    private int targetScore, syncScore, currentScore, countedFrom, realtimeScore;
    private bool isFinished;
    private Tween? addScoreTween;
    private Action? showAll;
    private ZEraseRuntimeData? runtime;

    /// <summary>The full bar.</summary>
    [Authored] public RectNode progress { get; set; } = null!;

    /// <summary>The filled part, which grows upward.</summary>
    [Authored] public RectNode mask { get; set; } = null!;
    [Authored] public Label? scoreLabel { get; set; }
    [Authored] public Label targetscoreLabel { get; set; } = null!;

    /// <summary>Rides on the top of the fill.</summary>
    [Authored] public RectNode fxRoot { get; set; } = null!;
    [Authored] public ParticleView fxScoreArrived { get; set; } = null!;
    [Authored] public SceneObject maskLight { get; set; } = null!;

    /// <summary>Shows once the target is reached.</summary>
    [Authored] public SceneObject targetFinishedFx { get; set; } = null!;
    [Authored] public ClipPlayer scoreToGreenAnimation { get; set; } = null!;
    [Authored] public ClipPlayer scoreGoalAnimation { get; set; } = null!;

    public void Init(int targetScore, ZEraseRuntimeData runtimeData)
    {
        this.targetScore = targetScore;
        runtime = runtimeData;
        addScoreTween?.Kill();
        currentScore = syncScore = realtimeScore = 0;
        targetscoreLabel.Text = targetScore.ToString();
        SyncScore(0);
        maskLight.Active = false;
    }

    /// <summary>A score has arrived.</summary>
    public void AddScore(int delta)
    {
        addScoreTween?.Kill();
        // On a full bar it would go out with the next picture.
        maskLight.Active = GetRatio(currentScore) <= LightEnd;
        fxScoreArrived.Play();
        syncScore += delta;
        countedFrom = currentScore;
        addScoreTween = Tween.Run(this, 0, 1, CountTime, static (bar, t) => bar.ShowScore((int)float.Lerp(bar.countedFrom, bar.syncScore, t)))
            .On(this).OnDone(showAll ??= () => ShowScore(syncScore));
    }

    public void SyncScore(int score)
    {
        if (scoreLabel.Exists())
            scoreLabel.Text = score.ToString();
        var ratio = GetRatio(score);
        var height = ratio * progress.Size.Y;
        mask.Size = mask.Size with { Y = height };
        fxRoot.AnchoredPosition = fxRoot.AnchoredPosition with { Y = height };
        if (ratio > LightEnd)
            maskLight.Active = false;
        if (isFinished || runtime is null || score < runtime.goal.targetLevelScore)
            return;
        isFinished = true;
        GetEventComp().Send(PlayAudio.Create("m3_goal"));
        scoreGoalAnimation.Play("ui_score_goal");
        scoreToGreenAnimation.Play("complete_color");
        this.Delay(FinishedDelay, () => targetFinishedFx.Active = true);
    }

    public void SetActive(bool active) => Object.Active = active;

    /// <summary>Where scores fly to; none without a score text.</summary>
    public Node? GetFxRoot() => scoreLabel.Exists() ? scoreLabel.Node : null;

    /// <summary>A score is on its way to the bar.</summary>
    public void AddRealTimeScore(int score) => realtimeScore += score;

    private float GetRatio(int score) => targetScore > 0 ? Math.Clamp((float)score / targetScore, 0, 1) : score > 0 ? 1 : 0;

    private void ShowScore(int score)
    {
        currentScore = score;
        SyncScore(score);
    }
}
