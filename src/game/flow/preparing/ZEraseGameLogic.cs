using System.Text;
using UserDataProps;

namespace Orvane;

/// <summary>The levels of the main road: from the wish to play one to its start, and from its end to the way on.</summary>
public sealed partial class ZEraseGameLogic : ZLevelModeLogic
{
    // Their boards offer a square at once, and the first missile behaves as the tutorial needs it.
    private const int FirstSquareLevel = 6, SecondSquareLevel = 14;

    private const string AllClearedKey = "m3_clear_";

    /// <summary>Every level was won already when this one was entered, or a master level came in between.</summary>
    private bool isM3ClearedWhenEnter;

    protected override void registerEvents()
    {
        base.registerEvents();
        var events = GetEventComp();
        events.Listen<EraseLevelPrepare>(e => Prepare(e.levelId, e.isFromDeepOrvane));
        events.Listen<EraseDirectlyStart>(e => StartDirectly(e.levelId));
        events.Listen<ErasePlayLevel>(e => PlayGame(e.levelId, e.usedItems ?? [], e.eraseMapDatas, e.endLastGame));
        events.Listen<Level>(_ => CheckBoosterUnlock());
        events.Listen<UseBoosterItemDone>(e =>
        {
            if (e.success)
                OnBoosterUsed(e.boosterId);
        });
        events.Listen<TryPopDialog>(e =>
        {
            if (e.eventType == ZPopDialogLogic.PopEvent.m3_clear)
                TryShowAllCleared(e.trigger);
        });
        events.Listen<NotifyPlayMaster>(_ => isM3ClearedWhenEnter = true);
        events.Listen<EraseTryContinueGame>(e => OfferContinue(e.runtime, e.callback));
        events.Listen<EraseTryEndGame>(e => ContinueForVideo(e.runtime, e.watchAd, e.callback));
        events.Listen<PurchaseContinue>(e => ContinueForGems(e.entry, e.mode));
    }

    /// <summary>Starts a level. The caller has told the player if there is too little energy.</summary>
    /// <param name="eraseMapDatas">The pages; the last one carries the settings of the level.</param>
    /// <param name="endLastGame">Ends a level that is still open first.</param>
    public void PlayGame(int levelId, string[] usedItems, ZEraseMapData[] eraseMapDatas, bool endLastGame)
    {
        if (ZEraseGameHelper.IsLevelStarting() || !ZGameRuntime.UserData.energyData.isEnoughForLevel)
            return;
        var events = GetEventComp();
        events.Send(AddTaskProcess.Create(DailyTaskType.pass_level, 1));
        isM3ClearedWhenEnter = ZEraseManager.Instance.IsM3Finished();

        var user = ZGameRuntime.UserData;
        var mapData = eraseMapDatas[^1];
        var extra = new ZEraseMapExtraData(mapData, user.GetLevel())
        {
            forceFirstSquare = levelId is FirstSquareLevel or SecondSquareLevel,
        };
        if (!mapData.IsCoinLevel() && user.m3UserData.openProtectLevel)
            OpenProtect(extra, mapData, levelId, user.m3UserData.failedCount);
        ZMushroomHelper.Grow(extra, ZMushroomHelper.GetCollectItemRate(levelId));
        extra.SetTargetLevel(user.m3UserData.targetUnlock);
        ZEraseGameHelper.lastEnterLevel = levelId;
        events.Send<PauseMusic>();
        events.Send(EraseStartGame.Create(levelId, eraseMapDatas, extra, usedItems, ZGameMode.NORMAL, endLastGame));
        events.Send(BI_PlayLevel.Create(ProgressState.Start, usedItems.Length > 0, levelId, 0));
    }

    /// <summary>After three failures rare colours that the level doesn't ask for become rarer still.</summary>
    public void OpenProtect(ZEraseMapExtraData extraMapData, ZEraseMapData mapData, int levelId, int failedCount)
    {
        if (levelId < 15 || failedCount < 3)
            return;
        var rate = Math.Clamp(0.7f - 0.1f * (failedCount - 3), 0.4f, 0.7f);
        extraMapData.OpenProtect(rate);
        if (ZGameConfig.BuildEnv != ZGameConfig.BUILD_ENV_ALPHA)
            return;
        var text = new StringBuilder($"failCount= {failedCount}, protectRate= {rate}: ");
        TellProtection(text, extraMapData, mapData);
        DEBUG_INFO("m3protect", text.ToString());
    }

    /// <summary>Adds the weights that a protection has changed, for the debug panel.</summary>
    public static void TellProtection(StringBuilder text, ZEraseMapExtraData extraMapData, ZEraseMapData mapData)
    {
        foreach (var (creator, weights) in extraMapData.defaultDropWeightModify2)
        {
            var authored = creator == ZEraseElementCreator.MAGIC_BOX_INDEX ? mapData.magicBoxCreator : mapData.creators[creator];
            foreach (var (kind, weight) in weights)
            {
                var before = authored?.elements.Find(element => element.k == kind.ToString())?.v;
                text.Append($"{creator} {ZTableManager.Instance.GetM3ElementByID(kind)?.Name}: {before}->{weight} ");
            }
        }
    }

    /// <summary>Unlocks the boosters of the player's level, and gives the first of them.</summary>
    public void CheckBoosterUnlock()
    {
        var user = ZGameRuntime.UserData;
        foreach (var booster in ZTableManager.Instance.GetBooster().entries)
        {
            if (booster.UnlockLevel > user.GetLevel() || user.m3UserData.IsBoosterUnlocked(booster.Id))
                continue;
            user.m3UserData.UnlockBooster(booster.Id);
            user.m3UserData.AddBoosterCount(booster.Id, booster.UnlockNum);
        }
    }

    private void Prepare(int levelId, bool isFromDeepOrvane)
    {
        if (!isFromDeepOrvane && ZEraseManager.Instance.IsM3Finished() && ZEraseGameHelper.TakeMasterLevel() is > 0 and var master)
        {
            DEBUG_INFO("master level", master.ToString());
            GetEventComp().Send(EraseMasterPrepare.Create(master));
        }
        else if (levelId <= ZGameRuntime.TableGameConfig.M3DirectEnter && levelId == ZGameRuntime.UserData.GetLevel())
        {
            GetEventComp().Send(EraseDirectlyStart.Create(levelId));
        }
        else
        {
            ((ZGameLevelStartDialog)ZUIManager.Instance.PushDialog("Game_Level_Start_Dialog")).Init(ZGameMode.NORMAL, levelId, false);
        }
    }

    private void StartDirectly(int levelId)
    {
        if (!ZGameRuntime.UserData.energyData.isEnoughForLevel)
            ZMainEnergyNotEnoughDialog.Offer();
        else if (ZGameTools.LoadLevelMapDatas(levelId) is { } mapDatas)
            GetEventComp().Send(ErasePlayLevel.Create(levelId, mapDatas, [], false));
        else
            CommonUtils.Prompt("TID_UI_LEVEL_BROKEN");
    }

    private void OnBoosterUsed(string boosterId)
    {
        var user = ZGameRuntime.UserData;
        user.m3UserData.CostBooster(boosterId, 1);
        if (ZEraseManager.Instance.eraseController?.eraseRuntime is { } runtime)
        {
            runtime.usedBooster = true;
            if (runtime.gameMode != ZGameMode.TREASURE)
            {
                user.m3UserData.RecordFail();
            }
            else if (!runtime.IsRecordedFail)
            {
                runtime.IsRecordedFail = true;
                user.orvaneTreasureData.RecordFail();
            }
        }
        if (boosterId.StartsWith("in", StringComparison.Ordinal))
            GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.use_in_booster, 1));
        else if (boosterId.StartsWith("pre", StringComparison.Ordinal))
            GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.use_pre_booster, 1));
    }

    /// <summary>Congratulates once for each version that brought levels, right after the last of them was won.</summary>
    private void TryShowAllCleared(Action<ZGameDialogBase?> trigger)
    {
        var key = AllClearedKey + ZGameConfig.NativeVersion;
        if (isM3ClearedWhenEnter || !ZEraseManager.Instance.IsM3Finished() || KeyValueStore.GetInt(key) != 0)
            return;
        var message = ZCommonMessageDialog.Show(false, true, null, true);
        ZLocalizeLabel.SetText(message.titleLabel, "TID_UI_LEVEL_MASTER");
        ZLocalizeLabel.SetText(message.messageLabel, "TID_UI_LEVEL_CLEAR");
        ZLocalizeLabel.SetText(message.buttonOneLabel, "TID_UI_OK");
        KeyValueStore.Set(key, 1);
        trigger(message);
    }
}
