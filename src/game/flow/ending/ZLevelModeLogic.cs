namespace Orvane;

/// <summary>
/// How a level ends, in every mode: the win with its stars, its rewards and the way on, or the loss and another try. A
/// mode derives from this, and says what it enters into the record and what it gives.
/// </summary>
public abstract class ZLevelModeLogic : ZLogicBase
{
    // A lost board goes first; who leaves or starts over by himself doesn't wait for that.
    private const float LostSeconds = 0.7f, LeaveSeconds = 0.05f;

    /// <summary>The mode whose levels end here.</summary>
    protected abstract ZGameMode gameMode { get; }

    /// <summary>Enters a won level into the record. The energy is charged next.</summary>
    protected abstract void RecordWin(ZLevelWin win);

    /// <summary>Gives what the level pays, and tells it to the win.</summary>
    protected abstract void Reward(ZLevelWin win);

    /// <summary>Enters a lost level into the record.</summary>
    protected abstract void RecordLoss(ZEraseRuntimeData runtime);

    /// <summary>The rewards are on screen, and the player can't go on yet.</summary>
    protected virtual void OnRewardsShown(ZLevelWin win) { }

    /// <summary>Where the player goes after the rewards.</summary>
    protected virtual void Leave(ZLevelWin win) => GetEventComp().Send(ExitMatch.Create(gameMode, true));

    /// <summary>False for a level that belongs to something which is no more: its result means nothing.</summary>
    protected virtual bool Counts(ZEraseRuntimeData runtime) => true;

    /// <summary>A lost level can be played once more.</summary>
    protected virtual bool canTryAgain => true;

    /// <summary>The number by which the mode's start dialog knows the level.</summary>
    protected virtual int GetStartId(ZEraseRuntimeData runtime) => runtime.levelId;

    protected override void registerEvents() => GetEventComp().Listen<EraseGameFinish>(e =>
    {
        if (e.runtime.gameMode != gameMode)
            return;
        var events = GetEventComp();
        var specials = e.runtime.EraseStatisticsData.genSpecialCountNotInBonus;
        events.Send<PauseMusic>();
        events.Send(PlayMusic.Create(PlayMusic.SceneType.Ending));
        events.Send(AddTaskProcess.Create(DailyTaskType.gen_booster, specials));
        events.Send(AddTaskProcess.Create(DailyTaskType.gen_booster2, specials));
        if (!Counts(e.runtime))
            events.Send(ExitMatch.Create(gameMode, e.success));
        else if (e.success)
            GameSuccess(e.runtime);
        else
            GameFail(e.runtime, e.option);
    });

    public void GameSuccess(ZEraseRuntimeData runtime)
    {
        ZUIManager.Instance.ClearDialogsTillLevel(1);
        var win = new ZLevelWin(runtime);
        RecordWin(win);
        if (runtime.mode == ZMapMode.MOVE && runtime.successMoveLeft == 0)
            ZGameRuntime.UserData.m3UserData.left0MoveNum++;
        ZWallet.Pay(ZUserData.ItemType.ENERGY, ZGameRuntime.TableGameConfig.M3EnterEnergy, ResourceSlot.EnterLevel);
        Reward(win);
        ShowRewards(win);
    }

    /// <summary>Offers to try the level again, unless the player has left it.</summary>
    public void GameFail(ZEraseRuntimeData runtime, ZEraseExitOption option)
    {
        RecordLoss(runtime);
        this.Delay(option == ZEraseExitOption.NULL ? LostSeconds : LeaveSeconds, () =>
        {
            var playAd = runtime is { watchedRvTimes: <= 0, rvFailedTimes: <= 0 };
            CheckAndShowInterstitialAd(ZAdLogic.INTERSTITIAL_SLOT_LEVEL_FAILED, playAd, () =>
            {
                if (option == ZEraseExitOption.MANUALLY_EXIT || !canTryAgain)
                {
                    GetEventComp().Send(ExitMatch.Create(gameMode, false));
                    return;
                }
                if (option == ZEraseExitOption.RESTART && ZGameRuntime.UserData.energyData.isEnoughForLevel)
                {
                    ZEraseGameHelper.Play(gameMode, GetStartId(runtime), runtime.mapDatas, [], true);
                    return;
                }
                // Who paused during the last chain would come back to a pause that has no game any more.
                ZUIManager.Instance.ClearDialogsTillLevel(1);
                ((ZGameLevelStartDialog)ZUIManager.Instance.PushDialog("Game_Lose_Restart_Dialog")).Init(gameMode, GetStartId(runtime), false);
            });
        });
    }

    /// <summary>Goes on exactly once: after the ad, at once without one, or when the ad gives no answer.</summary>
    public void CheckAndShowInterstitialAd(string slot, bool playAd, Action callback)
    {
        if (!playAd || !ZGameSettings.Instance.interAdEnable)
        {
            callback();
            return;
        }
        var callOver = false;
        GetEventComp().Send(ShowInterstitialAd.Create(slot, _ => OnAdFinished()));
        if (!callOver)
            this.Delay(ZAdLogic.INTERSTITIAL_MAX_TIME, OnAdFinished);

        void OnAdFinished()
        {
            if (callOver)
                return;
            callOver = true;
            callback();
        }
    }

    /// <summary>Once a play, and only when half of its moves or time is gone, a loss counts as a failure.</summary>
    protected static bool CountsAsFailure(ZEraseRuntimeData runtime)
    {
        if (runtime.IsRecordedFail || runtime.GetMoveOrTimeProcess() > 0.5f)
            return false;
        return runtime.IsRecordedFail = true;
    }

    private void ShowRewards(ZLevelWin win)
    {
        ZGameCompleteDialog? dialog = null;
        var isOpen = false;
        dialog = (ZGameCompleteDialog)ZUIManager.Instance.PushDialog("Game_Complete_Dialog", () =>
        {
            isOpen = true;
            OnRewardsShown(win);
            // Who is asked something may never answer, so the way on opens now.
            dialog?.SetContinueBreak(false);
        });
        dialog.SetContinueBreak(!isOpen);
        dialog.Init(win, () => CheckAndShowInterstitialAd(ZAdLogic.INTERSTITIAL_SLOT_LEVEL_SUCCESS, !win.skipsAd, () => Leave(win)));
    }
}
