namespace Orvane;

/// <summary>
/// The master levels: when the main road is done, the play button leads to one of its harder levels, drawn by lot. It
/// stays the same one until it is won.
/// </summary>
public sealed class ZEraseMasterLogic : ZLevelModeLogic
{
    protected override ZGameMode gameMode => ZGameMode.MASTER;

    protected override void registerEvents()
    {
        base.registerEvents();
        var events = GetEventComp();
        events.Listen<EraseMasterPrepare>(e =>
            ((ZGameLevelStartDialog)ZUIManager.Instance.PushDialog("Game_Level_Start_Dialog")).Init(ZGameMode.MASTER, e.levelId, false));
        events.Listen<ErasePlayMaster>(e => PlayGame(e.levelId, e.usedItems ?? [], e.eraseMapDatas, e.endLastGame));
    }

    /// <inheritdoc cref="ZEraseGameLogic.PlayGame"/>
    public void PlayGame(int levelId, string[] usedItems, ZEraseMapData[] eraseMapDatas, bool endLastGame)
    {
        var user = ZGameRuntime.UserData;
        if (ZEraseGameHelper.IsLevelStarting() || !user.energyData.isEnoughForLevel)
            return;
        var events = GetEventComp();
        events.Send(AddTaskProcess.Create(DailyTaskType.pass_level, 1));
        var extra = new ZEraseMapExtraData(eraseMapDatas[^1], user.GetLevel());
        ZMushroomHelper.Grow(extra, ZMushroomHelper.COLLECT_ITEM_GEN_RATE);
        extra.SetTargetLevel(user.m3UserData.targetUnlock);
        events.Send<PauseMusic>();
        events.Send(EraseStartGame.Create(levelId, eraseMapDatas, extra, usedItems, gameMode, endLastGame));
        events.Send<NotifyPlayMaster>();
    }

    protected override void RecordWin(ZLevelWin win)
    {
        var record = ZGameRuntime.UserData.m3UserData;
        record.IncreaseWinCount();
        record.IncreaseMasterPassed();
        record.masterFailedLevel = 0;
        record.PassMasterLevel(win.runtime.levelId);
    }

    protected override void Reward(ZLevelWin win)
    {
        GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.level_up, 1));
        ZLevelRewards.Give(win);
    }

    /// <summary>Only boosters count as failures here; the level is offered again.</summary>
    protected override void RecordLoss(ZEraseRuntimeData runtime)
    {
        var record = ZGameRuntime.UserData.m3UserData;
        record.ClearComboWin();
        DEBUG_INFO("m3WinCount", record.GetWinCount().ToString());
    }
}
