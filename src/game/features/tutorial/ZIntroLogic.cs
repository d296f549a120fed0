using ZUIEvents;

namespace Orvane;

/// <summary>
/// The tutorials. Events of dialogs, levels, boosters and skills begin their steps; a step waits until what it points at
/// stands still, is shown, and ends when the player has done what it shows. One step at a time has the screen.
/// </summary>
public sealed partial class ZIntroLogic : ZLogicBase
{
    private readonly Dictionary<IntroName, IntroGroup> _introGroups = [];
    private readonly List<ZIntroBase> _introsWaitingExecute = [];
    private readonly HashSet<string> _finishedIntroStepDic = [];
    private SceneObject? introRoot;

    // The top dialog when the step was taken. A step goes with it, and never lies over another one.
    private ZGameDialogBase? _place;

    private static ZIntroBase? currentStep
    {
        get => ZIntroHelper.currentStep;
        set => ZIntroHelper.currentStep = value;
    }

    /// <summary>Reads the tutorials that the player has still to see.</summary>
    public void LoadIntros()
    {
        if (ZGameRuntime.UserData is not { } user)
            return;
        foreach (var name in Enum.GetValues<IntroName>())
        {
            if (!user.introData.IsIntroFinished(name) && !_introGroups.ContainsKey(name) && LoadOneIntro(name) is { } group)
                _introGroups.Add(name, group);
        }
    }

    /// <summary>None for a tutorial without a template.</summary>
    public IntroGroup? LoadOneIntro(IntroName introName)
    {
        if (Assets.Load<Template>("Prefabs/Intro/" + introName) is not { } template)
            return null;
        introRoot ??= new SceneObject("IntroRoot", Object);
        var instance = template.Copy(introRoot);
        ZIntroBase[] steps = [.. instance.Below<ZIntroBase>()];
        foreach (var step in steps)
            (step.introName, step.isFirstStep, step.isLastStep) = (introName, step == steps[0], step == steps[^1]);
        return new(introName, instance, steps);
    }

    /// <summary>The first step that suits takes the screen, if nothing else has it.</summary>
    public bool TriggerOneIntroStep(ZIntroTrigger trigger)
    {
        if (ZAccountManager.Instance is { IsDataUnstable: true } || currentStep is not null || _introsWaitingExecute.Count > 0
            || FindStep(trigger) is not { } step)
            return false;
        _place = ZUIManager.Instance.GetTop();
        if (trigger.type == TriggerType.BoosterUnlock)
            GetEventComp().Send(TriggerBoosterUnlockIntro.Create(step.triggerParam));
        // Nobody has to watch how a lock falls off: the screen stays free meanwhile.
        var isLocked = trigger.type == TriggerType.BoosterUnlock && _playingUnlockDic.Contains(trigger.param);
        if (!isLocked)
            Prepare(step);
        if (isLocked || trigger.type == TriggerType.DialogPush)
            _introsWaitingExecute.Add(step);
        else
            Execute(step, "Intro Execute ");
        GetEventComp().Send(StartIntro.Create(step.introName));
        return true;
    }

    public IntroGroup? GetIntroGroup(ZIntroBase step) => _introGroups.GetValueOrDefault(step.introName);

    /// <summary>The step has ended during this run of the game.</summary>
    public bool IsIntroStepFinished(string stepName) => _finishedIntroStepDic.Contains(stepName);
    public void FinishOneStep(string stepName) => _finishedIntroStepDic.Add(stepName);

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<DialogPush>(e =>
        {
            if (e.dialogName == "Game_Success_Dialog")
                DropSteps();
            TriggerOneIntroStep(ZIntroTrigger.PushDialog(e.dialogName));
        });
        events.Listen<DialogPushFinish>(e => ShowWaiting(ZIntroTrigger.PushDialog(e.dialogName), true));
        events.Listen<DialogPopFinish>(e => TriggerOneIntroStep(ZIntroTrigger.PopDialogFinish(e.dialogName)));
        // What follows an announcement begins anew for who was interrupted, as a feature is announced only once. Whatever
        // opens by itself at home comes first.
        events.Listen<PopDialogsFinish>(_ => TriggerOneIntroStep(ZIntroTrigger.PopDialogFinish("Main_New_Feature_Dialog")));
        events.Listen<ForceTriggerIntro>(e =>
        {
            var (name, callback) = (e.introName, e.callback);
            callback?.Invoke(ForceIntro(name));
        });
        events.Listen<ManualTriggerIntro>(e => TriggerOneIntroStep(ZIntroTrigger.ManualTrigger(e.introName.ToString())));
        events.Listen<IntroUnlockSkill>(e => TriggerOneIntroStep(ZIntroTrigger.SkillUnlock(e.skillType)));
        ListenToEnds(events);
        ListenToRecord(events);
        ListenToLevels(events);
        LoadIntros();
    }

    protected override void OnFrame()
    {
        // Dialogs that are cleared away tell nobody.
        if (_introsWaitingExecute.Count > 0 && (!_place.Exists() || !ZUIManager.Instance.IsDialogShow(_place)))
            DropSteps();
        if (_lateUnlock is { } unlock && ZUIManager.Instance.GetTop() == _place)
            ShowUnlocked(unlock);
        if (currentStep is not { } step)
            return;
        if (ZUIManager.Instance.GetTop() != _place)
            DropSteps();
        else
            ReturnToBoosterButton(step);
    }

    private void ListenToRecord(ZGameEventComponent events)
    {
        events.Listen<UserProfilesMergeConflict>(_ => DropSteps());
        events.Listen<UserDataLoaded>(_ =>
        {
            if (ZAccountManager.Instance?.lastTimeMergeResult != ZUserVersionMap.RecordMergeResult.UseLocal)
                DropSteps();
            LoadIntros();
        });
        events.Listen<DebugFinishIntro>(_ =>
        {
            ZGameRuntime.UserData.introData.DebugFinishAllIntro();
            DropSteps();
        });
        events.Listen<DebugClearIntroData>(_ =>
        {
            ZGameRuntime.UserData.introData.DebugClearData();
            LoadIntros();
        });
    }

    private ZIntroBase? FindStep(ZIntroTrigger trigger)
    {
        foreach (var group in _introGroups.Values)
        {
            if (ZGameRuntime.UserData.introData.IsIntroFinished(group.name))
                continue;
            foreach (var step in group.introArray)
            {
                if (step.CanExecute(trigger, false, false))
                    return step;
            }
        }
        return null;
    }

    private static void Prepare(ZIntroBase step)
    {
        step.Prepare();
        ZIntroHelper.prepareStep = step;
    }

    private void Execute(ZIntroBase step, string note)
    {
        currentStep = step;
        step.Execute();
        _place = ZUIManager.Instance.GetTop();
        GetEventComp().Send(DebugLog.Create(note + step.stepName));
    }

    // Asked for by a button that wants to lead there: whether it was seen before doesn't matter.
    private bool ForceIntro(IntroName name)
    {
        if ((_introGroups.GetValueOrDefault(name) ?? LoadOneIntro(name)) is not { introArray: [var first, ..] })
            return false;
        Prepare(first);
        Execute(first, "Intro Execute ");
        return true;
    }

    /// <summary>What the steps have waited for has come.</summary>
    private void ShowWaiting(ZIntroTrigger trigger, bool considerDialogParam)
    {
        for (var i = 0; i < _introsWaitingExecute.Count;)
        {
            var step = _introsWaitingExecute[i];
            if (!step.triggerParam.Equals(trigger.param, StringComparison.OrdinalIgnoreCase))
            {
                i++;
                continue;
            }
            _introsWaitingExecute.RemoveAt(i);
            if (!step.CanExecute(trigger, false, considerDialogParam))
            {
                step.Finish(false);
                continue;
            }
            if (trigger.type == TriggerType.BoosterUnlock)
                Prepare(step);
            if (step.endsWithImprovement)
                ProvideForImprovement();
            Execute(step, "Intro Execute ");
        }
    }
}
