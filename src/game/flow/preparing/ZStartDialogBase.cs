namespace Orvane;

/// <summary>What every dialog before a level shows: the level's targets, the score that wins it, and the boosters to take along.</summary>
public abstract partial class ZStartDialogBase : ZGameDialogBase
{
    // The largest pictures fill a cell of the board.
    private const float IconScale = 0.9f;

    [Authored] public Label targetScore { get; set; } = null!;
    [Authored] public M3Target[] targets { get; set; } = [];

    public bool isCoinLevel { get; private set; }

    /// <summary>The pages of the level; empty when its file is missing or can't be played.</summary>
    public ZEraseMapData[] eraseMapDatas { get; private set; } = [];
    public int levelId { get; private set; }
    public ZGameMode gameMode { get; private set; }
    public int totalScore { get; private set; }

    /// <summary>The level of the main road whose board is played: a step of the treasure map borrows one.</summary>
    protected int mainLevelId
    {
        get
        {
            if (gameMode != ZGameMode.TREASURE)
                return levelId;
            var levels = ZGameRuntime.UserData.orvaneTreasureData.levelsSelected;
            return levelId >= 1 && levelId <= levels.Count ? levels[levelId - 1] : 0;
        }
    }

    /// <summary>The files of the level's pages, or of those that suit the booster which the level introduces.</summary>
    public abstract List<string> GetLevelFileNames(bool withBooster);

    public void BaseInit(ZGameMode gameMode, int levelId)
    {
        this.gameMode = gameMode;
        this.levelId = levelId;
        if (gameMode == ZGameMode.NORMAL)
            GetEventComp().Send(CheckBoosterCountForIntro.Create(levelId));
        eraseMapDatas = LoadMaps(false);
        isCoinLevel = eraseMapDatas.Length > 0 && eraseMapDatas[^1].IsCoinLevel();
        InitTargets();
        UpdateBoosters();
        if (gameMode == ZGameMode.NORMAL && ZIntroHelper.GetIntroBoosterByLevel(levelId, true) is { Length: > 0 } booster)
            GetEventComp().Send(BoosterUnlockIntro.Create(booster));
    }

    /// <summary>One page, or none when its file is missing or breaks a rule.</summary>
    public ZEraseMapData? LoadOneMap(string fileName) => ZGameTools.LoadMapData(fileName);

    public void InitTargets()
    {
        if (isCoinLevel || targets.Length == 0)
            return;
        totalScore = 0;
        var names = new List<string>();
        foreach (var page in eraseMapDatas)
        {
            totalScore += ZTargetHelper.GetMapDataLevelScore(gameMode, page, mainLevelId);
            names.AddRange(page.targets.Select(target => target.name));
        }
        ZLocalizeLabel.SetText(targetScore, "TID_CODE_GOAL_SCORE", totalScore);
        for (var i = 0; i < targets.Length; i++)
        {
            targets[i].root.Active = i < names.Count;
            if (i < names.Count)
                ShowTarget(targets[i], CommonUtils.ParseEnum<ZLvTarget>(names[i]));
        }
        // Pictures with nothing below them stand in the middle, but all in one line.
        var haveLevels = Array.Exists(targets, target => target is { root.Active: true, recommendLevel.Text: not "" });
        foreach (var target in targets)
            target.recommendLevel?.Object.Active = haveLevels;
    }

    protected ZEraseMapData[] LoadMaps(bool withBooster) => [.. GetLevelFileNames(withBooster).Select(LoadOneMap).OfType<ZEraseMapData>()];

    private void ShowTarget(M3Target widget, ZLvTarget target)
    {
        widget.ShowTarget(target, IconScale);
        if (widget.recommendLevel is not { } label)
            return;
        var level = gameMode switch
        {
            ZGameMode.NORMAL => ZGameTools.GetTargetRecommendLevel(mainLevelId, target),
            ZGameMode.MASTER => ZGameRuntime.UserData.m3UserData.GetTargetLevel(target.ToString()),
            _ => ZGameRuntime.UserData.orvaneTreasureData.GetTargetLevel(target.ToString()),
        };
        // Colours, crackers and others can't be improved: there is no level to recommend.
        label.Text = level > 0 && ZTableManager.Instance.GetM3GoalByID(target) is { CanImprove: > 0 } ? "Lv" + level : "";
    }
}
