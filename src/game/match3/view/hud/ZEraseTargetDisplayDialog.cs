namespace ZMatch3;

/// <summary>Tells what a page asks for, and goes by itself, or sooner at a tap.</summary>
public sealed class ZEraseTargetDisplayDialog : ZGameDialogBase
{
    private const float ShownTime = 1.5f, ShortTime = 0.8f, IconScale = 0.9375f;

    // Who tries a level again has read it already.
    private static readonly PerRun<int> _lastLevel = new(static () => 0);

    private Action? callback;

    [Authored] public RectNode targetRoot { get; set; } = null!;

    /// <summary>A cell for each target that a page may have.</summary>
    [Authored] public M3Target[] targets { get; set; } = [];
    [Authored] public SceneObject targetScoreRoot { get; set; } = null!;
    [Authored] public Label targetScore { get; set; } = null!;
    [Authored] public Label targetDesc { get; set; } = null!;

    /// <param name="callback">Follows when the dialog has closed.</param>
    public void Init(ZEraseRuntimeData eraseRuntimeData, bool isEditor, Action? callback)
    {
        PlaySound("m3_target_show");
        this.callback = callback;
        InitTargets(eraseRuntimeData.goal);
        var isKnown = eraseRuntimeData.levelId == _lastLevel.Value && eraseRuntimeData.totalPage == 1;
        _lastLevel.Value = eraseRuntimeData.levelId;
        this.Delay(isKnown ? ShortTime : ShownTime, Leave);
    }

    /// <summary>Who has seen enough taps anywhere.</summary>
    public void Leave()
    {
        if (!isClosing)
            ZUIManager.Instance.PopDialog(this, callback);
    }

    /// <summary>The level goes on in any case.</summary>
    public override void OnClose() => Leave();

    private void InitTargets(ZEraseGoal goal)
    {
        if (goal.IsCoinGoal)
            targetRoot.AnchoredPosition = Vector2.Zero;
        ZLocalizeLabel.SetText(targetDesc, goal.IsCoinGoal ? "TID_UI_TARGET_COIN_DESC" : "TID_UI_TARGET_NORMAL_DESC");
        targetScoreRoot.Active = !goal.IsCoinGoal;
        M3Target.ShowAll(targets, goal, IconScale);
        ZLocalizeLabel.SetText(targetScore, "TID_UI_TARGET_SCORE", $"<color=#FFF67EFF>{goal.targetLevelScore}</color>");
    }
}
