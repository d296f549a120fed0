namespace Orvane;

// How a level ends, and where the player goes then.
public sealed partial class ZEraseGameLogic
{
    private const float AdPatience = 7, RestBeforeAd = 0.05f;
    private const int FirstCoinLevel = 30;

    /// <summary>What a won level still needs until it is left.</summary>
    private sealed class Win(ZEraseRuntimeData runtime, bool isFirstPassLevel)
    {
        public readonly ZEraseRuntimeData runtime = runtime;
        public readonly bool isFirstPassLevel = isFirstPassLevel;
        public bool ratingDialogPopped;
    }

    private void ListenToResults(ZGameEventComponent events)
    {
        events.Listen<EraseGameFinish>(e =>
        {
            if (e.runtime.gameMode == ZGameMode.NORMAL)
                Finish(e.runtime, e.success, e.option);
        });
        events.Listen<EraseTryContinueGame>(e => OfferContinue(e.runtime, e.callback));
        events.Listen<EraseTryEndGame>(e => ContinueForVideo(e.runtime, e.watchAd, e.callback));
        events.Listen<PurchaseContinue>(e => ContinueForGems(e.entry, e.mode));
    }

    private void Finish(ZEraseRuntimeData runtime, bool success, ZEraseExitOption option)
    {
        var events = GetEventComp();
        var specials = runtime.EraseStatisticsData.genSpecialCountNotInBonus;
        events.Send<PauseMusic>();
        events.Send(AddTaskProcess.Create(DailyTaskType.gen_booster, specials));
        events.Send(AddTaskProcess.Create(DailyTaskType.gen_booster2, specials));
        if (success)
            GameSuccess(runtime);
        else
            GameFail(runtime, option);
    }

    /// <summary>Enters a won level into the record, grants its rewards and shows them.</summary>
    public void GameSuccess(ZEraseRuntimeData runtime)
    {
        ZUIManager.Instance.ClearDialogsTillLevel(1);
        var events = GetEventComp();
        var user = ZGameRuntime.UserData;
        var levelId = runtime.levelId;
        var stars = GetStarCount(runtime);
        var earlierLevel = user.GetLevel();
        var win = new Win(runtime, levelId == earlierLevel && user.GetFinishedLevel() != earlierLevel);

        user.m3UserData.IncreaseWinCount();
        user.m3UserData.LevelFinish(levelId, true);
        if (runtime.mode == ZMapMode.MOVE && runtime.successMoveLeft == 0)
            user.m3UserData.left0MoveNum++;
        events.Send(UserCheckAndCostItem.Create(ZUserData.ItemType.ENERGY, ZGameRuntime.TableGameConfig.M3EnterEnergy, null, ResourceSlot.EnterLevel));
        events.Send(EraseGameSuccess.Create(levelId));
        events.Send(FinishM3Level.Create(levelId, stars));
        if (win.isFirstPassLevel)
            events.Send(AddTaskProcess.Create(DailyTaskType.level_up, 1));

        var isReducedCoinLevel = earlierLevel == FirstCoinLevel;
        var rewards = new ZLevelRewards(runtime, win.isFirstPassLevel, isReducedCoinLevel).Grant(events);
        foreach (var target in ZTargetHelper.GetDropTargets(runtime.mapData))
        {
            if (ZTableManager.Instance.GetM3GoalByID(target) is { CanImprove: > 0 })
                user.m3UserData.UnlockTarget(target.ToString());
        }
        events.Send(BI_PlayLevel.Create(ProgressState.Complete, runtime.usedBooster, levelId, runtime.autoShuffCount));
        ShowRewards(win, rewards, stars, isReducedCoinLevel);
    }

    /// <summary>Enters a lost level into the record and offers to try it again, unless the player has left it.</summary>
    public void GameFail(ZEraseRuntimeData runtime, ZEraseExitOption option)
    {
        var events = GetEventComp();
        var record = ZGameRuntime.UserData.m3UserData;
        record.ClearComboWin();
        record.LevelFinish(runtime.levelId, false);
        if (!runtime.IsRecordedFail && runtime.GetMoveOrTimeProcess() <= 0.5f)
        {
            runtime.IsRecordedFail = true;
            record.RecordFail();
        }
        events.Send<EraseGameFail>();
        DEBUG_INFO("m3WinCount", record.GetWinCount().ToString());
        this.Delay(RestBeforeAd, () =>
        {
            var playAd = runtime is { watchedRvTimes: <= 0, rvFailedTimes: <= 0 };
            CheckAndShowInterstitialAd("level_failed", playAd, () =>
            {
                if (option == ZEraseExitOption.MANUALLY_EXIT)
                {
                    GetEventComp().Send(ExitMatch.Create(ZGameMode.NORMAL, false));
                    return;
                }
                // Who paused during the last chain would come back to a pause that has no game any more.
                ZUIManager.Instance.ClearDialogsTillLevel(1);
                ((ZGameLevelStartDialog)ZUIManager.Instance.PushDialog("Game_Lose_Restart_Dialog")).Init(ZGameMode.NORMAL, runtime.levelId, false);
            });
        });
        events.Send(BI_PlayLevel.Create(ProgressState.Failed, runtime.usedBooster, runtime.levelId, runtime.autoShuffCount));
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
            this.Delay(AdPatience, OnAdFinished);

        void OnAdFinished()
        {
            if (callOver)
                return;
            callOver = true;
            callback();
        }
    }

    /// <summary>The first levels follow one another without a way home.</summary>
    public bool IsNeedEnterNextLevel() => ZGameRuntime.UserData.GetLevel() is >= 2 and <= 4;

    /// <summary>By the moves that were left; coin levels always shine.</summary>
    private static int GetStarCount(ZEraseRuntimeData runtime)
    {
        var config = ZGameRuntime.TableGameConfig;
        if (runtime.goal.IsCoinGoal || runtime.successMoveLeft >= config.M33starLeftStep)
            return 3;
        return runtime.successMoveLeft >= config.M32starLeftStep ? 2 : 1;
    }

    private void ShowRewards(Win win, List<DropItemUI> rewards, int stars, bool noOwlCoinRate)
    {
        ZGameCompleteDialog? dialog = null;
        var isOpen = false;
        dialog = (ZGameCompleteDialog)ZUIManager.Instance.PushDialog("Game_Complete_Dialog", () =>
        {
            isOpen = true;
            AskForRating(win);
            // Whoever asks for a rating may never answer, so the way on opens now.
            dialog?.SetContinueBreak(false);
        });
        dialog.SetContinueBreak(!isOpen);
        dialog.Init(rewards, stars, noOwlCoinRate, () => LeaveWonLevel(win));
    }

    private void AskForRating(Win win)
    {
        var first = ZGameRuntime.TableGameConfig.RatingFirstLevel;
        if (win.runtime.levelId < first)
            win.ratingDialogPopped = win.runtime.levelId + 1 == first;
        else
            GetEventComp().Send(AskRateApp.Create(shown => win.ratingDialogPopped = shown));
    }

    private void LeaveWonLevel(Win win) =>
        CheckAndShowInterstitialAd("level_success", !win.ratingDialogPopped && win.runtime.watchedRvTimes <= 0, () =>
        {
            var level = ZGameRuntime.UserData.GetLevel();
            if (win.isFirstPassLevel && IsNeedEnterNextLevel() && ZGameRuntime.UserData.energyData.isEnoughForLevel && ZGameTools.LoadLevelMapDatas(level) is { } mapDatas)
                GetEventComp().Send(ErasePlayLevel.Create(level, mapDatas, [], true));
            else
                GetEventComp().Send(ExitMatch.Create(ZGameMode.NORMAL, true));
        });
}
