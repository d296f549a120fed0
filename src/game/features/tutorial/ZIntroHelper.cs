namespace Orvane;

/// <summary>What the rest of the game asks of the running tutorial.</summary>
public static class ZIntroHelper
{
    private static readonly PerRun<ZIntroBase?> _currentStep = new(static () => null);
    private static readonly PerRun<ZIntroBase?> _prepareStep = new(static () => null);

    /// <summary>The step that is on the screen now.</summary>
    public static ZIntroBase? currentStep
    {
        get => _currentStep.Value;
        set => _currentStep.Value = value;
    }

    /// <summary>A tutorial has the player's attention: nothing else comes up, and hints wait.</summary>
    public static bool isLessonOn => currentStep is not null;

    /// <summary>The step that was taken last and may still wait for its place.</summary>
    public static ZIntroBase? prepareStep
    {
        get => _prepareStep.Value;
        set => _prepareStep.Value = value;
    }

    /// <summary>The player has seen a tutorial, or never will: there is none of that name, or its level lies behind him.</summary>
    public static bool IsOver(IntroName name) =>
        ZGameRuntime.UserData.introData.IsIntroFinished(name)
        || Assets.Load<Template>("Prefabs/Intro/" + name)?.Get<ZIntroBase>() is not { } first
        || first.level > 0 && first.level < ZGameRuntime.UserData.GetLevel();

    /// <summary>
    /// The booster that a level introduces: one to choose before levels, or one to use in them. Empty when it has none.
    /// </summary>
    public static string GetIntroBoosterByLevel(int level, bool isPre)
    {
        foreach (var row in ZTableManager.Instance.GetBooster().entries)
        {
            if (row.UnlockLevel == level && row.Id.StartsWith(isPre ? "pre" : "in", StringComparison.Ordinal))
                return row.Id == ZEraseDefine.BOOSTER_IN_LINE_ERASE_V ? ZEraseDefine.BOOSTER_IN_LINE_ERASE_H : row.Id;
        }
        return !isPre && level == ZGameRuntime.TableGameConfig.PlaneUnlockLevel ? ZEraseDefine.BOOSTER_IN_PLANE : "";
    }

    /// <summary>Lets steps point at a booster's button, and end with a click on it.</summary>
    public static void AddIntroToBooster(Button boosterBtn, BoosterHighlightCfg introCfg, Vector2 size)
    {
        AddIntroHighlight(boosterBtn.Object, introCfg.introSteps, size);
        CommonUtils.GetOrAddComponent<ZIntroTargetButton>(boosterBtn.Object).bindIntroSteps = introCfg.introSteps;
    }

    /// <summary>Lets steps leave a hole of this size around an object.</summary>
    public static void AddIntroHighlight(SceneObject parent, List<string> introSteps, Vector2 size)
    {
        var highlight = new SceneObject("intro_highlight", parent, rect: true);
        ((RectNode)highlight.Node).Size = size;
        highlight.Add<ZIntroHighlight>().bindIntroSteps = introSteps;
    }
}
