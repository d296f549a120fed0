/*
 * Fills in the steps of a level's end for the normal mode; ZLevelModeLogic decides when each of
 * them runs. A win goes through RecordWin, the energy charge and Reward, then OnRewardsShown once
 * the result dialog is open, and Leave after it has closed and any ad is over. One ZLevelWin
 * travels along that path: isFirstPass is set in RecordWin and read by Reward and Leave, while
 * skipsAd decides about the ad. A loss calls RecordLoss alone.
 */
namespace Orvane;

// What the end of a level means on the main road.
public sealed partial class ZEraseGameLogic
{
    private const int FirstCoinLevel = 30;

    protected override ZGameMode gameMode => ZGameMode.NORMAL;

    /// <summary>The first levels follow one another without a way home.</summary>
    public bool IsNeedEnterNextLevel() => ZGameRuntime.UserData.GetLevel() is >= 2 and <= 4;

    protected override void RecordWin(ZLevelWin win)
    {
        var user = ZGameRuntime.UserData;
        var levelId = win.runtime.levelId;
        // Taken before LevelFinish enters this win. Replaying level 12 while GetLevel gives 15
        // yields false.
        win.isFirstPass = levelId == user.GetLevel() && levelId != user.GetFinishedLevel();
        win.hasOwlCoinBonus = user.GetLevel() != FirstCoinLevel;
        user.m3UserData.IncreaseWinCount();
        user.m3UserData.LevelFinish(levelId, true);
    }

    protected override void Reward(ZLevelWin win)
    {
        var events = GetEventComp();
        var runtime = win.runtime;
        events.Send(EraseGameSuccess.Create(runtime.levelId));
        events.Send(FinishM3Level.Create(runtime.levelId, win.stars));
        if (win.isFirstPass)
            events.Send(AddTaskProcess.Create(DailyTaskType.level_up, 1));

        ZLevelRewards.Give(win);
        foreach (var target in ZTargetHelper.GetDropTargets(runtime.mapData))
        {
            if (ZTableManager.Instance.GetM3GoalByID(target) is { CanImprove: > 0 })
                ZGameRuntime.UserData.m3UserData.UnlockTarget(target.ToString());
        }
        events.Send(BI_PlayLevel.Create(ProgressState.Complete, runtime.usedBooster, runtime.levelId, runtime.autoShuffCount));
    }

    protected override void RecordLoss(ZEraseRuntimeData runtime)
    {
        var record = ZGameRuntime.UserData.m3UserData;
        record.ClearComboWin();
        record.LevelFinish(runtime.levelId, false);
        // The check also marks the runtime as recorded, so a second call for the same play gives
        // false.
        if (CountsAsFailure(runtime))
            record.RecordFail();
        GetEventComp().Send<EraseGameFail>();
        DEBUG_INFO("m3WinCount", record.GetWinCount().ToString());
        GetEventComp().Send(BI_PlayLevel.Create(ProgressState.Failed, runtime.usedBooster, runtime.levelId, runtime.autoShuffCount));
    }

    protected override void OnRewardsShown(ZLevelWin win)
    {
        // With a first level of 10, winning 9 skips the ad, 8 leaves skipsAd as it is, and 10 or
        // more asks for a rating.
        var first = ZGameRuntime.TableGameConfig.RatingFirstLevel;
        if (win.runtime.levelId < first)
            win.skipsAd |= win.runtime.levelId + 1 == first;
        else
            GetEventComp().Send(AskRateApp.Create(shown => win.skipsAd |= shown));
    }

    protected override void Leave(ZLevelWin win)
    {
        // Starts the level that GetLevel gives now, not the one just won. Too little energy or
        // missing map data falls back to the exit in the base.
        var level = ZGameRuntime.UserData.GetLevel();
        if (win.isFirstPass && IsNeedEnterNextLevel() && ZGameRuntime.UserData.energyData.isEnoughForLevel && ZGameTools.LoadLevelMapDatas(level) is { } mapDatas)
            GetEventComp().Send(ErasePlayLevel.Create(level, mapDatas, [], true));
        else
            base.Leave(win);
    }
}
