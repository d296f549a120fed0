using System.Text;

namespace Orvane;

/// <summary>The levels of the treasure trail. They are harder than those of the main road, so the board helps a little.</summary>
public sealed class ZEraseTreasureLogic : ZLevelModeLogic
{
    // Shown in place of a reward: the way to the next chest is shorter.
    private const int StepItem = 112;

    protected override ZGameMode gameMode => ZGameMode.TREASURE;
    protected override bool canTryAgain => ZOrvaneTreasureHelper.IsTreasureEventOpen();

    private static ZOrvaneTreasureData Trail => ZOrvaneTreasureHelper.OrvaneTreasureData;

    protected override void registerEvents()
    {
        base.registerEvents();
        var events = GetEventComp();
        events.Listen<EraseTreasureLevel>(e => Prepare(e.level));
        events.Listen<ErasePlayTreasure>(e => PlayGame(e.levelId, e.usedItems ?? [], e.eraseMapDatas, e.endLastGame));
    }

    /// <summary>How hard a step is meant to be, from 1 to 3.</summary>
    public static int GetOrvaneTreasureLevelHard(int level) => ZTreasureLevels.GetStepHard(level);

    /// <summary>
    /// The share to which the rarest colours are lowered, so that the others match more often; below 0 they stay. A level
    /// much harder than the player's own is eased, and any that was lost three times.
    /// </summary>
    /// <param name="oldRate">That of the last attempt.</param>
    public static float GetLevelProtectRate(int mainLevelHard, int selectedLevelHard, int orvaneTreasureLevelHard, int failedCount, float oldRate)
    {
        if (failedCount >= 3)
            return Math.Clamp((oldRate < 0 ? 0.7f : oldRate) - 0.1f, 0.45f, 0.7f);
        if (mainLevelHard >= selectedLevelHard)
            return -1;
        var rate = (mainLevelHard, selectedLevelHard) switch
        {
            (1, 3) => 0.53f,
            (1, 4) => 0.48f,
            (1, 5) => 0.43f,
            (2, 4) => 0.56f,
            (2, 5) => 0.48f,
            (3, 5) => 0.55f,
            _ => 0.65f,
        };
        return rate + (orvaneTreasureLevelHard switch { 1 => 0, 2 => 0.05f, _ => 0.1f });
    }

    /// <summary>Starts the level of a step, or leads back to the map when the trail has closed meanwhile.</summary>
    /// <param name="levelId">The step.</param>
    public void PlayGame(int levelId, string[] usedItems, ZEraseMapData[] eraseMapDatas, bool endLastGame)
    {
        var user = ZGameRuntime.UserData;
        if (ZEraseGameHelper.IsLevelStarting() || !user.energyData.isEnoughForLevel)
            return;
        var events = GetEventComp();
        if (!IsOpen())
        {
            if (endLastGame)
                events.Send(ExitMatch.Create(gameMode, false));
            return;
        }
        events.Send(AddTaskProcess.Create(DailyTaskType.pass_level, 1));
        var extra = new ZEraseMapExtraData(eraseMapDatas[^1], user.GetLevel()) { treasureEventLevel = levelId, treasureRun = Trail.openTime };
        extra.SetTargetLevel(user.m3UserData.targetUnlock);
        events.Send<PauseMusic>();
        var realLevelId = Trail.levelsSelected[levelId - 1];
        Protect(extra, eraseMapDatas[^1], levelId, realLevelId);
        events.Send(EraseStartGame.Create(realLevelId, eraseMapDatas, extra, usedItems, gameMode, endLastGame));
    }

    protected override bool Counts(ZEraseRuntimeData runtime) => runtime.extraMapData?.treasureRun == Trail.openTime;

    protected override int GetStartId(ZEraseRuntimeData runtime) => runtime.extraMapData!.treasureEventLevel;

    protected override void RecordWin(ZLevelWin win) => Trail.PassLevel();

    protected override void Reward(ZLevelWin win)
    {
        GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.level_up, 1));
        win.rewards = [ZGameTools.CreateDropItem(StepItem, 1)];
    }

    protected override void RecordLoss(ZEraseRuntimeData runtime)
    {
        Trail.FailedLevel();
        if (CountsAsFailure(runtime))
            Trail.RecordFail();
    }

    // Every way into a level asks this; who comes too late is told.
    private static bool IsOpen()
    {
        var open = ZOrvaneTreasureHelper.IsTreasureEventOpen();
        if (!open)
            CommonUtils.Prompt("TID_UI_TREASURE_EVENT_OVER");
        return open;
    }

    private static void Prepare(int step)
    {
        if (!IsOpen())
            return;
        while (Trail.levelsSelected.Count < step)
        {
            var chosen = Trail.levelsSelected.Count;
            Trail.GenerateLevel(chosen + 1);
            if (Trail.levelsSelected.Count == chosen)
                break;
        }
        if (ZUIManager.Instance.PushDialogIfNotExist("Game_Level_Start_Dialog") is ZGameLevelStartDialog dialog)
            dialog.Init(ZGameMode.TREASURE, step, false);
    }

    private void Protect(ZEraseMapExtraData extra, ZEraseMapData mapData, int step, int realLevelId)
    {
        var (main, real, hard) = (ZGameTools.GetMainLevelHard(extra.playerLevel), ZGameTools.GetMainLevelHard(realLevelId), GetOrvaneTreasureLevelHard(step));
        var (failures, oldRate) = (Trail.failedCount, Trail.oldProtectRate);
        var rate = Math.Min(1, GetLevelProtectRate(main, real, hard, failures, oldRate));
        if (rate > 0)
            extra.ConfigProtect(rate);
        Trail.PlayLevel(rate);
        if (ZGameConfig.BuildEnv != ZGameConfig.BUILD_ENV_ALPHA)
            return;
        var text = new StringBuilder($"realLevelId {realLevelId}, failCount {failures} , mainLevelHard = {main} , orvaneTreasureLevelHard={hard}, selectedLevelHard={real}, oldRate={oldRate}, protectRate ={rate}: ");
        ZEraseGameLogic.TellProtection(text, extra, mapData);
        DEBUG_INFO("m3protect", text.ToString());
    }
}
