namespace Orvane;

/// <summary>Shows a level before it is played: what it asks for, what it costs, and the boosters to take along.</summary>
public class ZGameLevelStartDialog : ZStartDialogBase
{
    private const string BoosterSuffix = "_booster";
    private const float HintAfter = 1, TipCloseSeconds = 0.333f;

    protected ZTableLevel.Entry? levelEntry { get; private set; }
    private Tween? tipTween;

    [Authored] public Label levelStr { get; set; } = null!;
    [Authored] public Label costEnergy { get; set; } = null!;
    [Authored] public ClipPlayer? tipAnimation { get; set; }
    [Authored] public Label? tipDesc { get; set; }
    [Authored] public Layout? btnRootGrid { get; set; }
    [Authored] public ClipPlayer? startBtnAnimation { get; set; }
    [Authored] public Node? treasureChestRoot { get; set; }
    [Authored] public SceneObject targetRoot { get; set; } = null!;
    [Authored] public SceneObject coinTargetRoot { get; set; } = null!;
    [Authored] public SceneObject? passLevelBtn { get; set; }
    [Authored] public SceneObject? passLevelRedPoint { get; set; }
    [Authored] public ZMainPassLevelPage? passLevelPage { get; set; }

    /// <summary>Everything that gives way to the page for passing the level without playing it.</summary>
    [Authored] public SceneObject? m3PrepareRoot { get; set; }

    /// <summary>The player has had his hint about a weak target, and comes back from it.</summary>
    public bool isHinted { get; set; }

    public void Init(ZGameMode gameMode, int levelId, bool forceShowRedPoint)
    {
        BaseInit(gameMode, levelId);
        costEnergy.Text = ZGameRuntime.TableGameConfig.M3EnterEnergy.ToString();
        InitTitle();
        targetRoot.Active = !isCoinLevel;
        coinTargetRoot.Active = isCoinLevel;
        if (m3PrepareRoot is not null)
            m3PrepareRoot.Active = true;
        InitPassLevel(forceShowRedPoint);
        if (gameMode == ZGameMode.TREASURE)
            ShowTreasureChest();
        if (gameMode == ZGameMode.NORMAL)
            HintStartButton();
    }

    public void InitTitle() =>
        ZLocalizeLabel.SetText(levelStr, gameMode == ZGameMode.MASTER ? "TID_UI_M3MASTER_LEVEL_TITLE" : "TID_CODE_LEVEL", levelId);

    /// <summary>Opened as a source of an item: a fragment leads to the last level that its target comes from.</summary>
    public override void InitForBag(object param)
    {
        var current = ZGameRuntime.UserData.GetLevel();
        var level = 0;
        if (param is int itemId && ZTableManager.Instance.GetItemByID(itemId) is { Type: ZUserData.ItemType.FRAGMENT } fragment)
        {
            for (level = current - 1; level > 0 && !HasTarget(level, fragment.TypeParam);)
                level--;
        }
        else if (ZEraseManager.Instance.IsM3Finished() && ZEraseGameHelper.TakeMasterLevel() is > 0 and var master)
        {
            Init(ZGameMode.MASTER, master, false);
            return;
        }
        Init(ZGameMode.NORMAL, level > 0 ? level : Math.Max(1, current), false);
    }

    /// <summary>
    /// One file at most. Replays of a level that introduces a booster always suit the booster; so does the first play if
    /// the player takes none along.
    /// </summary>
    public override List<string> GetLevelFileNames(bool withBooster)
    {
        levelEntry = ZTableManager.Instance.GetLevelByID(mainLevelId);
        if (levelEntry is null)
            return [];
        var file = levelEntry.LevelFile;
        if (gameMode == ZGameMode.TREASURE)
            return [file];
        withBooster |= levelId < ZGameRuntime.UserData.GetLevel() && ZTableManager.Instance.GetBooster().entries.Any(booster => booster.UnlockLevel == levelId);
        return [withBooster && Assets.Load<TextAsset>("Levels/" + file + BoosterSuffix) is not null ? file + BoosterSuffix : file];
    }

    /// <summary>The pages to play with these boosters.</summary>
    public ZEraseMapData[] GetMapData(ZEraseMapData[] eraseMapDatas, int levelId, string[] boostersUsed) =>
        boostersUsed.Length == 0 && ZIntroHelper.GetIntroBoosterByLevel(levelId, true) is { Length: > 0 } && LoadMaps(true) is { Length: > 0 } pages
            ? pages : eraseMapDatas;

    /// <summary>The button that starts the level. It hides the hook of the same name, which this dialog doesn't need.</summary>
    public new virtual void OnStart()
    {
        if (!IsReady())
            return;
        startBtnAnimation?.Stop();
        if (!HasEnergy())
            return;
        if (gameMode == ZGameMode.NORMAL && !isHinted && ZWeakTargetHint.IsDue(levelId) && CheckTargetLevel() is { } weak)
            HintAt(weak);
        else
            Play(false);
    }

    /// <summary>Opens the quick run in place of everything else. In its tutorial it costs nothing.</summary>
    public void OnPassLevel()
    {
        if (!IsReady())
            return;
        var isIntro = ZIntroHelper.currentStep is { introName: IntroName.Intro_Pass_Level_Unlock };
        if (!isIntro && !HasEnergy())
            return;
        m3PrepareRoot?.Active = false;
        passLevelPage!.Object.Active = true;
        passLevelPage.Init(levelEntry!, eraseMapDatas[^1], isIntro);
    }

    /// <summary>The first target that this level would like to see at a higher level, if it matters here at all.</summary>
    public CheckTargetLevelResult? CheckTargetLevel() => levelEntry is null ? null : ZWeakTargetHint.CheckTargetLevel(levelEntry);

    public void ShowTip()
    {
        if (tipAnimation is null || tipDesc is null)
            return;
        tipTween?.Kill();
        tipAnimation.Object.Active = true;
        tipAnimation.Play("form_mid_open");
        ZLocalizeLabel.SetText(tipDesc, "TID_UI_START_LEVEL_TIP");
        PlaySound("ui_bubble_info");
    }

    /// <summary>A tap beside the tip.</summary>
    public void OnTipMask()
    {
        if (tipAnimation is not { } tip)
            return;
        tip.Play("form_mid_close");
        PlaySound("ui_bubble_info");
        tipTween?.Kill();
        tipTween = new Sequence().Wait(TipCloseSeconds).Call(() => tip.Object.Active = false).On(this).Play();
    }

    public void OnShowTool() => GetEventComp().Send(DebugEnable.Create(true));
    public void OnHideTool() => GetEventComp().Send(DebugEnable.Create(false));

    public override void OnClose()
    {
        base.OnClose();
        passLevelPage?.OnClose();
        GetEventComp().Send<StartDialogClose>();
    }

    /// <summary>No level is starting yet, and there is a board; the player is told when its file is broken.</summary>
    protected bool IsReady()
    {
        if (ZEraseGameHelper.IsLevelStarting())
            return false;
        var hasBoard = levelEntry is not null && eraseMapDatas.Length > 0;
        if (!hasBoard)
            CommonUtils.Prompt("TID_UI_LEVEL_BROKEN");
        return hasBoard;
    }

    /// <summary>Otherwise tells the player how to get some.</summary>
    protected static bool HasEnergy()
    {
        if (ZGameRuntime.UserData.energyData.isEnoughForLevel)
            return true;
        ZMainEnergyNotEnoughDialog.Offer();
        return false;
    }

    /// <summary>Plays the level with the chosen boosters. The dialog goes, unheard, once the way into the level covers it.</summary>
    protected void Play(bool endLastGame)
    {
        var boosters = GetUsedBoosters();
        var pages = gameMode == ZGameMode.NORMAL ? GetMapData(eraseMapDatas, levelId, boosters) : eraseMapDatas;
        ZEraseGameHelper.Play(gameMode, levelId, pages, boosters, endLastGame);
        closeSound = ButtonSound.None;
        if (ZUIManager.Instance.FindDialogByName("Main_Level_List_Dialog") is { } list)
            list.closeSound = ButtonSound.None;
    }

    // The level may still be played as it was prepared here, when this dialog has long gone.
    private void HintAt(CheckTargetLevelResult weak)
    {
        var (level, boosters) = (levelId, GetUsedBoosters());
        var pages = GetMapData(eraseMapDatas, level, boosters);
        ZUIManager.Instance.PopDialog(this, () => ZWeakTargetHint.Show(weak, level,
            () => ZEventManager.Instance.Send(ErasePlayLevel.Create(level, pages, boosters, false))));
    }

    private static bool HasTarget(int level, string target)
    {
        if (ZTableManager.Instance.GetLevelByID(level) is not { } row)
            return false;
        for (var i = 0; i < row.TargetCount; i++)
        {
            if (CommonUtils.IsStringAbsoluteEqualIgnoreCase(row.GetTargetByIndex(i), target))
                return true;
        }
        return false;
    }

    private void InitPassLevel(bool forceShowRedPoint)
    {
        var canPass = gameMode == ZGameMode.NORMAL && ZGameRuntime.UserData.GetFinishedLevel() >= levelId && ZSkillHelper.IsPassLevelUnlock();
        dialogParam = canPass ? "oldLevel" : "newestLevel";
        if (passLevelBtn is null)
            return;
        passLevelBtn.Active = canPass;
        if (passLevelRedPoint is not null)
            passLevelRedPoint.Active = forceShowRedPoint || ZMenuButtonManager.Instance.GetState(ZMenuButtonManager.MenuButtonId.Orvane_Deep).notify;
    }

    private void ShowTreasureChest()
    {
        if (treasureChestRoot is null || ZResourceManager.Instance.CreateSync<SceneObject>("Prefabs/OrvaneChest", true) is not { } chest)
            return;
        treasureChestRoot.Object.Active = true;
        chest.Node.SetParent(treasureChestRoot);
        CommonUtils.Normalize(chest.Node);
        chest.Get<ZOrvaneTreasureChest>()?.Init(ZGameRuntime.UserData.orvaneTreasureData.rewardRate, true, false, levelId);
    }

    private void HintStartButton()
    {
        var hint = levelId == ZGameRuntime.UserData.GetLevel() && ZGameTools.NeedPlayHint(levelId);
        if (btnRootGrid is not null)
            btnRootGrid.Enabled = !hint;
        if (hint)
            this.Delay(HintAfter, () => startBtnAnimation?.Play("ui_start_btn_play_hint"));
    }
}
