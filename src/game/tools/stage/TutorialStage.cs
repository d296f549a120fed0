namespace Orvane;

/// <summary>A tutorial: its steps, one after the other, over a sample of the place where they are shown.</summary>
internal sealed class TutorialStage : IStageFiller
{
    public string Template => "Intro_";

    public bool Suits(string template) => template.StartsWith(Template, StringComparison.Ordinal) && template != "Intro_Dialog";

    public void Fill(SceneObject shown) => shown.Add<ZStepShow>();
}

/// <summary>Shows the steps that lie beside it in turn.</summary>
internal sealed class ZStepShow : Component
{
    private const float StepSeconds = 3;

    private SceneObject? _place;
    private string _placeName = "";

    protected override void OnStart() => StartRoutine(Show([.. Object.Below<ZIntroBase>()]));

    private IEnumerator<Wait> Show(ZIntroBase[] steps)
    {
        while (true)
        {
            foreach (var step in steps)
            {
                GoTo(PlaceOf(step), steps[0]);
                // The place arranges itself first.
                yield return Wait.Seconds(0.5f);
                step.DebugExecute();
                yield return Wait.Seconds(StepSeconds - 0.5f);
                step.Finish(false);
                // The next step may lie behind the tab that this one means.
                if (ZIntroDialog.FindButton(step.stepName)?.Object.Get<Toggle>() is { } tab)
                    tab.IsOn = true;
            }
        }
    }

    private void GoTo(string dialog, ZIntroBase first)
    {
        if (dialog == _placeName || Assets.Load<Template>("Dialogs/" + dialog) is not { } template)
            return;
        _place?.Destroy();
        _placeName = dialog;
        var canvas = Scene.Find("Canvas")!;
        _place = ZStage.Place(template, canvas, dialog == "Game_Dialog" ? new BoardInPlayStage("Levels/" + first.level) : new PupilStage(ZStage.FillerOf(dialog), first.level));
        // Markers are looked for among the dialogs.
        _place.Node.SetParent(ZUIManager.Instance.Node);
        _place.Node.Index = 0;
    }

    private string PlaceOf(ZIntroBase step)
    {
        if (step.isOnMapboard || step.triggerParam.StartsWith("in_", StringComparison.Ordinal))
            return "Game_Dialog";
        if (step.topDialogName != "")
            return step.topDialogName;
        return Enum.Parse<TriggerType>(step.triggerType) switch
        {
            TriggerType.DialogPush => step.triggerParam,
            TriggerType.BoosterUnlock => "Game_Level_Start_Dialog",
            TriggerType.SkillUnlock => "Main_Improve_Dialog",
            TriggerType.ManualTrigger => step.triggerParam switch
            {
                nameof(IntroName.Intro_Shards) => "Main_Bag_Dialog",
                nameof(IntroName.Intro_Shards_Combine) => "Main_Combine_Dialog",
                _ => "Common_Reward_Full_Screen_Dialog",
            },
            _ => _placeName,
        };
    }
}

/// <summary>The sample of a dialog as a player of some level sees it.</summary>
internal sealed class PupilStage(IStageFiller? sample, int level) : IStageFiller
{
    public string Template => sample?.Template ?? "";

    public void Prepare()
    {
        sample?.Prepare();
        if (level == 0 || ZGameRuntime.UserData is not { } record)
            return;
        record.SetFinishedLevel(level - 1);
        record.SetLevel(level);
    }

    public void Fill(SceneObject shown) => sample?.Fill(shown);
}
