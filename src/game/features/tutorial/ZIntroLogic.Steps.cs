namespace Orvane;

// How a step ends: done, skipped, or dropped because its place has gone.
public sealed partial class ZIntroLogic
{
    private void ListenToEnds(ZGameEventComponent events)
    {
        events.Listen<IntroTargetClicked>(e =>
        {
            if (e.intro is { } step && IsTargetUsed(step) && step.CanFinish())
                FinishOneIntroStep(step);
        });
        events.Listen<StartImprove>(_ =>
        {
            if (currentStep is { endsWithImprovement: true } step)
                step.Finish(true);
        });
        events.Listen<ImproveSuccess>(_ =>
        {
            if (currentStep is { endsWithImprovement: true } step && step.CanFinish())
                FinishOneIntroStep(step);
        });
        events.Listen<SkipIntro>(_ => Skip());
        events.Listen<EndIntro>(e =>
        {
            foreach (var group in _introGroups.Values)
            {
                if (group.introArray is [.., var last] && last.leadsTo == e.introName)
                    ZGameRuntime.UserData.introData.FinishIntro(group.name);
            }
        });
    }

    /// <summary>The player has done what the step shows: the next one follows, or the tutorial is entered into the record.</summary>
    public void FinishOneIntroStep(ZIntroBase intro)
    {
        var events = GetEventComp();
        events.Send(DebugLog.Create("FinishOneIntroStep " + intro.stepName));
        events.Send(FinishOneStepIntro.Create(intro));
        intro.Finish(false);
        currentStep = null;
        AllowAllGestures();
        if (intro.isLastStep || intro.forceRecord)
            Record(intro);
        FinishOneStep(intro.stepName);
        if (!intro.enterLevelWhenFinished)
        {
            TriggerNextIntroStep(intro, ZIntroTrigger.OneStepFinish(intro.stepName));
            return;
        }
        var level = ZGameRuntime.UserData.GetLevel();
        if (ZGameTools.LoadLevelMapDatas(level) is { } pages)
            events.Send(ErasePlayLevel.Create(level, pages, [], false));
    }

    // The tutorial of the step is over; some count only when the level is won, or with the one that they lead to.
    private void Record(ZIntroBase intro)
    {
        if (GetIntroGroup(intro)?.introArray[0] is { repeatWhenLevelFail: true } first)
            _tempFinishedIntro = first;
        else if (intro.leadsTo is not { } goal || ZGameRuntime.UserData.introData.IsIntroFinished(goal))
            ZGameRuntime.UserData.introData.FinishIntro(intro.introName);
    }

    /// <summary>Begins every step that follows another one; the last of them has the screen.</summary>
    public void TriggerNextIntroStep(ZIntroBase lastIntro, ZIntroTrigger trigger)
    {
        foreach (var group in _introGroups.Values)
        {
            foreach (var step in group.introArray)
            {
                if (!step.CanExecute(trigger, false, false))
                    continue;
                Prepare(step);
                Execute(step, "TriggerNextIntroStep Intro Execute ");
            }
        }
    }

    // Nothing but the improve button can be touched, so it must work: the player gets what he lacks.
    private void ProvideForImprovement()
    {
        if (ZUIManager.Instance.GetTop() is not ZMainTarImproveDialog { selected: { } target })
            return;
        var (events, user) = (GetEventComp(), ZGameRuntime.UserData);
        if (ZTableManager.Instance.GetImproveCostByID(target.level + 1) is { } cost && user.GetCoins() < cost.Coin)
            events.Send(UserAddItem.Create(ZUserData.ItemType.COIN, (int)(cost.Coin - user.GetCoins()), ResourceSlot.Other, true));
        foreach (var (item, count) in ZTarImproveHelper.GetFragmentCostDic(target.level, target.target, sort: false))
        {
            if (user.otherItemData.GetItemCount(item) is var held && held < count)
                events.Send(UserAddItem.Create(item, count - held, ResourceSlot.Other, true));
        }
    }

    // What is skipped counts as seen, and leaves everything free.
    private void Skip()
    {
        if ((currentStep ?? _introsWaitingExecute.FirstOrDefault()) is not { } step)
            return;
        DropSteps();
        // Otherwise the next touch on the board would spend the booster that the hand has armed.
        (ZUIManager.Instance.GetTop() as ZEraseGameDialog)?.OnMask();
        ZGameRuntime.UserData.introData.FinishIntro(step.introName);
    }

    /// <summary>Ends whatever is on the screen or about to come, and records nothing.</summary>
    private void DropSteps()
    {
        foreach (var step in _introsWaitingExecute)
            step.Finish(false);
        _introsWaitingExecute.Clear();
        _lateUnlock = null;
        ZIntroHelper.prepareStep?.Finish(false);
        ZIntroHelper.prepareStep = null;
        currentStep?.Finish(false);
        currentStep = null;
        AllowAllGestures();
    }

    private void AllowAllGestures() => GetEventComp().Send(EraseSetActionAllowed.Create(ZEraseActionType.ALL));
}
