using ZSettingEvents;

namespace Orvane;

/// <summary>The way of the game between its start, the home screen and the levels, and the change of the game day.</summary>
public sealed partial class ZGameLogic : ZLogicBase
{
    private const int HomeFrameRate = 30, LevelFrameRate = 60;
    private const float ReportTimeAfter = 300;

    private LoopedCallback? _updatePerSecHdl;
    private bool _isReportedServerTime;

    protected override void registerEvents()
    {
        Init();
        // Features that start with this step of the start-up, not in one of their own.
        Object.Add<ZEnergyLogic>();
        Object.Add<ZStoreLogic>();
        var events = GetEventComp();
        events.Listen<GameStart>(_ => OnGameStart());
        events.Listen<GameToHome>(e => OnGameToHome(e.reason));
        events.Listen<GameRestart>(_ => GetEventComp().Send(PopCondition.Create(ZPopDialogLogic.PopCondition.game_start)));
        events.Listen<TimeProps.TimeState>(e =>
        {
            if (e.isTimeValid)
                OnTimeValid(e.slot);
        });
        events.Listen<EraseStartGame>(_ => ZGameSettings.Instance.highQualityEnabled = true);
        events.Listen<HighQualityEnabled>(_ =>
        {
            SetFrameRate();
            Log.Info($"[Game Quality]: frameRate={Host.Current.FrameRate}");
        });
        events.Listen<ZUIEvents.DialogPush>(_ => SetFrameRate());
        events.Listen<ZUIEvents.DialogPop>(_ => SetFrameRate());
        events.Listen<GameAskForQuit>(_ => ZUIManager.Instance.PushDialogIfNotExist("Main_Quit_Dialog"));
        events.Listen<GameQuit>(_ => Quit());
        events.Listen<ShowUserConflict>(_ => OnShowUserConflict());
        ListenToExtras(events);
    }

    // Lists and maps are dragged, which looks smooth only at the full rate.
    private static void SetFrameRate() =>
        Host.Current.FrameRate = ZGameSettings.Instance.highQualityEnabled || ZUIManager.Instance.IsAtPlace ? LevelFrameRate : HomeFrameRate;

    /// <summary>The game day is not the one that the record has seen last: then it now is.</summary>
    public static bool RefreshNormalDayChange()
    {
        var today = ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime());
        if (today == ZGameRuntime.UserData.lastRefreshTime)
            return false;
        ZGameRuntime.UserData.lastRefreshTime = today;
        Log.Note($"The game day {today} begins");
        return true;
    }

    /// <summary>A newcomer plays before he sees anything else; without the energy for it he starts at home like all others.</summary>
    private void OnGameStart()
    {
        // Home offers the gift of a new day as soon as it opens, so the day can't wait for the next look at the clock.
        if (ZNewTimeUtils.isTimeValid)
            CheckDay();
        var isNewcomer = ZGameRuntime.UserData.GetLevel() == 1;
        Log.Note($"Version {ZGameConfig.AppVersion} begins at level {ZGameRuntime.UserData.GetLevel()}, game day {ZGameRuntime.UserData.lastRefreshTime}");
        if (ZGameRuntime.StartLevel > 0 && Starts(ZGameRuntime.StartLevel))
            return;
        if (isNewcomer && Starts(1))
            return;
        GetEventComp().Send<ShowOrvane>();
        GetEventComp().Send(GameToHome.Create(GameToHome.Reason.game_start));
        if (isNewcomer && !ZGameRuntime.UserData.energyData.isEnoughForLevel)
            ZMainEnergyNotEnoughDialog.Offer();
    }

    /// <summary>False for a level that can't be played either; the log tells why.</summary>
    private bool Starts(int level)
    {
        if (!ZGameRuntime.UserData.energyData.isEnoughForLevel)
            return false;
        GetEventComp().Send(EraseDirectlyStart.Create(level));
        return ZEraseGameHelper.IsLevelStarting();
    }

    private void OnGameToHome(GameToHome.Reason reason)
    {
        var treasure = reason is GameToHome.Reason.treasure_fail or GameToHome.Reason.treasure_success or GameToHome.Reason.enter_treasure;
        // The map of the trail is dragged, which looks smooth only at the full rate.
        ZGameSettings.Instance.highQualityEnabled = treasure;
        var dialogs = ZUIManager.Instance;
        dialogs.ClearDialogs();
        var opened = false;
        var main = (ZMainDialogBase?)null;
        var dialog = dialogs.PushDialog(treasure ? "Main_Orvane_Treasure_Dialog" : "Main_Home_Dialog", () =>
        {
            opened = true;
            if (main.Exists())
                main.SetMask(false);
            if (ConditionOf(reason) is { } condition)
                GetEventComp().Send(PopCondition.Create(condition));
            GetEventComp().Send<GameToHomeDone>();
        });
        if (!opened)
        {
            main = dialog as ZMainDialogBase;
            main?.SetMask(true);
        }
        // What was heard below the rewards fades while this begins.
        GetEventComp().Send<PauseMusic>();
        GetEventComp().Send(PlayMusic.Create(treasure ? PlayMusic.SceneType.Treasure : PlayMusic.SceneType.Orvane));
        if (!_isReportedServerTime && Clock.RealTime > ReportTimeAfter)
            ReportServerTime(ZNewTimeUtils.isTimeValid, ZNewTimeUtils.timeSlot);
    }

    private static ZPopDialogLogic.PopCondition? ConditionOf(GameToHome.Reason reason) => reason switch
    {
        GameToHome.Reason.game_start => ZPopDialogLogic.PopCondition.game_start,
        GameToHome.Reason.m3_fail => ZPopDialogLogic.PopCondition.m3_fail,
        GameToHome.Reason.m3_success => ZPopDialogLogic.PopCondition.m3_pass,
        _ => null,
    };

    private void OnTimeValid(string slot)
    {
        _updatePerSecHdl?.Stop();
        if (!CheckDay())
            GetEventComp().Send<NormalDayNotRefresh>();
        _updatePerSecHdl = CommonUtils.Repeat(Object, 1, () => CheckDay());
        if (!_isReportedServerTime)
            ReportServerTime(true, slot);
    }

    private bool CheckDay()
    {
        if (!RefreshNormalDayChange())
            return false;
        GetEventComp().Send<NormalDayRefresh>();
        return true;
    }

    private void ReportServerTime(bool valid, string slot)
    {
        _isReportedServerTime = true;
        GetEventComp().Send(BI_ServerTime.Create(valid, slot));
    }

    private void OnShowUserConflict()
    {
        ZUIManager.Instance.ClearDialogsTillLevel(1);
        var message = ZCommonMessageDialog.Show(false, false, null, true);
        ZLocalizeLabel.SetText(message.titleLabel, "TID_UI_OTHER_LOGIN_TITLE");
        ZLocalizeLabel.SetText(message.messageLabel, "TID_UI_OTHER_LOGIN");
        ZLocalizeLabel.SetText(message.buttonOneLabel, "TID_UI_CONFIRM");
    }

    private static void Quit()
    {
        if (Host.Current.MayClose?.Invoke() == false)
            return;
        ZPlatformUtils.Instance.Exit();
        Host.Current.Quit();
    }
}
