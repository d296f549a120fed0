namespace ZMatch3;

/// <summary>What lies beside the board of a played level: title, moves or time, targets, score, plane and boosters.</summary>
public sealed partial class ZEraseGameDialog : ZGameDialogBase
{
    // A board that asks for coins has no score bar beside it.
    private const float CoinAreaShift = -12, CoinAreaGrowth = 20;
    private const float CenterDelay = 0.1f;

    private Canvas? _canvas;

    [Authored] public SceneObject content { get; set; } = null!;
    [Authored] public Label levelLabel { get; set; } = null!;

    /// <summary>Where the board lies.</summary>
    [Authored] public RectNode mapArea { get; set; } = null!;

    /// <summary>Holds the scores that rise over the board and this display.</summary>
    [Authored] public Node hubRoot { get; set; } = null!;
    [Authored] public Label? debugScore { get; set; }

    public ZEraseRuntimeData? runtime { get; private set; }

    /// <summary>None until the board has appeared.</summary>
    public ZEraseMapController? controller { get; private set; }
    public Canvas canvas => _canvas ??= Object.Get<Canvas>()!;

    /// <summary>Before the board is fitted into its area.</summary>
    public void FixMapArea(bool isCoinGoal)
    {
        if (!isCoinGoal)
            return;
        mapArea.AnchoredPosition += new Vector2(CoinAreaShift, 0);
        mapArea.ExtraSize += new Vector2(CoinAreaGrowth, 0);
    }

    public void SetHide(bool hide) => content.Active = !hide;

    /// <summary>The level is won: boosters and pause make room for what it earns. Of a lost one nothing stays.</summary>
    public void ShowOver(bool success) => PlayAnimation(success ? "hud_over" : "hud_lost");

    /// <summary>Shows a page of the level; called for each page, before the display appears.</summary>
    public void Init(ZEraseMapController controller)
    {
        Unbind();
        this.controller = controller;
        runtime = controller.eraseRuntime;
        runtime.MoveChangeEvent += MoveChanged;
        runtime.PowerValueUpdateEvent += PowerChanged;

        SetMove(RealMove(runtime));
        if (debugPower.Exists())
            debugPower.Text = runtime.powerValue.ToString();
        InitLevelTitle(runtime);
        if (guidePage.Exists())
            guidePage.Object.Active = false;
        InitSubscript(runtime);
        fxAdd.Active = false;
        UpdateNewLevel();
        moveRoot.Active = runtime.mode == ZMapMode.MOVE;
        timeRoot.Active = runtime.mode == ZMapMode.TIME;
        InitBooster();
        CheckUnlockEnergy(true);
    }

    public void UpdateNewLevel()
    {
        MoveChanged();
        InitTarget();
        this.Delay(CenterDelay, CenterTargets);
    }

    private void InitLevelTitle(ZEraseRuntimeData runtime)
    {
        if (runtime.gameMode == ZGameMode.MASTER)
            ZLocalizeLabel.SetText(levelLabel, "TID_UI_M3MASTER_LEVEL");
        else
            ZLocalizeLabel.SetText(levelLabel, "TID_CODE_LEVEL",
                runtime.gameMode == ZGameMode.TREASURE ? runtime.extraMapData?.treasureEventLevel ?? 0 : runtime.levelId);
    }

    public void OnSetting()
    {
        // A dialog that has hidden for a video still lies above.
        if (ZUIManager.Instance.GetTop() != this
            || controller is not { boosterButtonPressed: false, appearAnimPlaying: false } level || ZIntroHelper.isLessonOn
            || level.eraseRuntime.hasEnded || level.IsInBonusTime || level.eraseRuntime.goal.IsTargetFinished() || level.eraseMapBoard.isMoving)
            return;
        ZUIManager.Instance.PushDialog("Game_Setting_Dialog");
    }

    public override void OnLoseTop()
    {
        base.OnLoseTop();
        controller?.Pause(true);
    }

    public override void OnBecomeTop(bool fromPush)
    {
        base.OnBecomeTop(fromPush);
        controller?.Resume();
    }

    protected override void OnCreate() => sendPushEvent = false;

    protected override void OnStart()
    {
        var events = GetEventComp();
        events.Listen<EraseAddLevelScoreDisplay>(e => AddLevelScoreDisplay(e.score));
        events.Listen<EraseSyncCoinDisplay>(_ => SyncCoinDisplay());
        events.Listen<EraseCollectOneSubscript>(_ => CollectOneSubscript());
    }

    protected override void OnDestroy()
    {
        Unbind();
        base.OnDestroy();
    }

    private void Unbind()
    {
        if (runtime is null)
            return;
        runtime.MoveChangeEvent -= MoveChanged;
        runtime.PowerValueUpdateEvent -= PowerChanged;
    }

    private void AddLevelScoreDisplay(int score)
    {
        scoreProgress.AddScore(score);
        if (debugScore.Exists())
            debugScore.Text = runtime?.levelScore.ToString() ?? "";
    }
}
