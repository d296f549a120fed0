namespace Orvane;

// Tutorials on the board of a level, and those of the boosters that levels introduce.
public sealed partial class ZIntroLogic
{
    private readonly HashSet<string> _playingUnlockDic = new(StringComparer.OrdinalIgnoreCase);

    // A booster whose lock has fallen off while the player looked at something else.
    private string? _lateUnlock;

    // The first step of a tutorial that is over, but counts only if its level is won.
    private ZIntroBase? _tempFinishedIntro;

    /// <summary>The player may touch the cell.</summary>
    public bool IsCoordValid(ZCoordinate coord)
    {
        if (currentStep is not { } step)
            return true;
        foreach (var area in step.clickableCoords)
        {
            if (coord.x >= area.X && coord.x <= area.X + area.Z - 1 && coord.y >= area.Y && coord.y <= area.Y + area.W - 1)
                return true;
        }
        return false;
    }

    /// <summary>The step that a trigger will begin.</summary>
    /// <param name="onlyHaveCoords">The first of its tutorial that points at cells.</param>
    public ZIntroBase? GetIntroLaterTriggered(ZIntroTrigger trigger, bool onlyHaveCoords, bool ignorePrecondition)
    {
        foreach (var group in _introGroups.Values)
        {
            if (ZGameRuntime.UserData.introData.IsIntroFinished(group.name) || group.introArray is not [var first, ..]
                || !first.CanExecute(trigger, ignorePrecondition, false))
                continue;
            if (!onlyHaveCoords)
                return first;
            if (Array.Find(group.introArray, step => step.clickableCoords.Count > 0) is { } onBoard)
                return onBoard;
        }
        return null;
    }

    private void ListenToLevels(ZGameEventComponent events)
    {
        events.Listen<EraseStartAnimationDone>(e => TriggerOneIntroStep(ZIntroTrigger.EraseStartAnimationDone(e.levelId)));
        events.Listen<BoosterUnlockIntro>(e => TriggerOneIntroStep(ZIntroTrigger.BoosterUnlock(e.boosterId)));
        events.Listen<PlayBoosterUnlockAnimation>(e => _playingUnlockDic.Add(e.boosterId));
        events.Listen<BoosterUnlockAnimationDone>(e =>
        {
            _playingUnlockDic.Remove(e.boosterId);
            ShowUnlocked(e.boosterId);
        });

        events.Listen<EraseSwapFinish>(_ => OnMoveDone());
        events.Listen<DoubleTapFinish>(_ => OnMoveDone());
        events.Listen<UseBoosterItemDone>(e =>
        {
            // A booster that needs no cell has done its work with the click.
            if (currentStep is { clickableCoords.Count: 0 } step && IsButtonOf(step, e.boosterId))
                FinishOneIntroStep(step);
            else
                OnMoveDone();
        });
        events.Listen<GameMatchWaitForInput>(_ =>
        {
            if (currentStep is not { isHeld: true, clickableCoords.Count: > 0 } step)
                return;
            GetEventComp().Send(DebugLog.Create("EraseWaitForInput"));
            FinishOneIntroStep(step);
        });
        events.Listen<IsCoordsValidInFTE>(e => e.validCallback(e.coords.TrueForAll(IsCoordValid)));
        events.Listen<GetIntroLaterTriggered>(e => e.callback(StepOnBoard(e.levelId)));

        events.Listen<EraseStartGame>(e =>
        {
            ForgetUnlocks();
            LendBooster(ZIntroHelper.GetIntroBoosterByLevel(e.levelId, false));
        });
        events.Listen<CheckBoosterCountForIntro>(e => LendBooster(ZIntroHelper.GetIntroBoosterByLevel(e.levelId, true)));
        events.Listen<StartDialogClose>(_ => ForgetUnlocks());
        events.Listen<EraseTryContinueGame>(_ => DropSteps());
        events.Listen<EraseGameSuccess>(e =>
        {
            RecordAfterWin(e.levelId);
            DropSteps();
        });
        events.Listen<EraseGameFail>(_ =>
        {
            _tempFinishedIntro = null;
            DropSteps();
        });
        events.Listen<EraseEndGame>(_ =>
        {
            ForgetUnlocks();
            DropSteps();
        });
    }

    private void ShowUnlocked(string boosterId)
    {
        if (_introsWaitingExecute is not [var step, ..] || !step.triggerParam.Equals(boosterId, StringComparison.OrdinalIgnoreCase))
            return;
        _lateUnlock = ZUIManager.Instance.GetTop() == _place ? null : boosterId;
        if (_lateUnlock is not null)
            return;
        if (step.isOnMapboard && ZEraseManager.Instance.eraseController is not { eraseFlow: { operationRound: 0, isWaitingForInput: true } })
        {
            // His own move has shown him what it is about.
            DropSteps();
            Record(step);
            return;
        }
        ShowWaiting(ZIntroTrigger.BoosterUnlock(boosterId), false);
    }

    private ZIntroBase? StepOnBoard(int levelId)
    {
        var step = GetIntroLaterTriggered(ZIntroTrigger.EraseStartAnimationDone(levelId), true, false);
        return step is null && ZIntroHelper.GetIntroBoosterByLevel(levelId, false) is { Length: > 0 } booster
            ? GetIntroLaterTriggered(ZIntroTrigger.BoosterUnlock(booster), true, false) : step;
    }

    // Between two steps the mask stays until the chain of the move is over; after the last one the board is the player's at
    // once. A swap that led to nothing was no move: the board still waits.
    private void OnMoveDone()
    {
        if (currentStep is not { tapContinue: false, isHeld: false, clickableCoords.Count: > 0 } step
            || ZEraseManager.Instance.eraseController is not { eraseFlow.isWaitingForInput: false })
            return;
        if (step is { isLastStep: true, blockAfterOperation: false })
        {
            FinishOneIntroStep(step);
            return;
        }
        if (step.blockAfterOperation)
            GetEventComp().Send(EraseSetActionAllowed.Create(ZEraseActionType.NONE));
        step.Finish(true);
    }

    // Who holds none of the booster that a level is about gets one for it.
    private void LendBooster(string booster)
    {
        if (booster is "" or ZEraseDefine.BOOSTER_IN_PLANE || GetIntroLaterTriggered(ZIntroTrigger.BoosterUnlock(booster), false, true) is not { triggerParam.Length: > 0 } step)
            return;
        var user = ZGameRuntime.UserData;
        if ((step.level <= 0 || step.level == user.GetLevel()) && user.m3UserData.GetBoosterCount(step.triggerParam) == 0)
            user.m3UserData.AddTempBooster(step.triggerParam, 1);
    }

    private void RecordAfterWin(int levelId)
    {
        if (_tempFinishedIntro is not { } first)
            return;
        _tempFinishedIntro = null;
        var cause = first.triggerType.Equals(nameof(TriggerType.BoosterUnlock), StringComparison.OrdinalIgnoreCase)
            ? ZIntroHelper.GetIntroBoosterByLevel(levelId, false) is { Length: > 0 } inLevel ? inLevel : ZIntroHelper.GetIntroBoosterByLevel(levelId, true)
            : levelId.ToString();
        if (first.triggerParam.Equals(cause, StringComparison.OrdinalIgnoreCase))
            ZGameRuntime.UserData.introData.FinishIntro(first.introName);
    }

    private void ForgetUnlocks()
    {
        _playingUnlockDic.Clear();
        _lateUnlock = null;
        // Nothing will tell the steps that wait for such an animation.
        for (var i = _introsWaitingExecute.Count - 1; i >= 0; i--)
        {
            var step = _introsWaitingExecute[i];
            if (!step.triggerType.Equals(nameof(TriggerType.BoosterUnlock), StringComparison.OrdinalIgnoreCase))
                continue;
            _introsWaitingExecute.RemoveAt(i);
            step.Finish(false);
        }
    }

    /// <summary>The step points at the button of an in-level booster.</summary>
    private static bool IsButtonOf(ZIntroBase step, string booster) =>
        !step.isOnMapboard && step.triggerParam.Equals(booster, StringComparison.OrdinalIgnoreCase)
        && booster.StartsWith("in_", StringComparison.OrdinalIgnoreCase);

    // The board may still move when the button is clicked: then it arms nothing, and the hand stays.
    private static bool IsTargetUsed(ZIntroBase step) =>
        !IsButtonOf(step, step.triggerParam) || ZEraseManager.Instance.eraseController is { boosterButtonPressed: true };

    // The armed booster was put back: the hand points at its button again.
    private void ReturnToBoosterButton(ZIntroBase step)
    {
        if (step is { isHeld: true } or { isOnMapboard: false } || ZEraseManager.Instance.eraseController is not { boosterButtonPressed: false }
            || GetIntroGroup(step)?.Before(step) is not { } button || !IsButtonOf(button, button.triggerParam))
            return;
        step.Finish(false);
        Prepare(button);
        Execute(button, "Intro Execute ");
    }
}
