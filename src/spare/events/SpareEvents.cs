using System.Text.Json.Nodes;

namespace GameEvents;

/// <summary>The account server has let the player in.</summary>
public sealed class LoginFinished : ZGameEventBase<LoginFinished>;

/// <summary>Starts a level of a challenge again.</summary>
public sealed class EraseChallengeRestart : ZGameEventBase<EraseChallengeRestart>
{
    public int stageId;
    public int levelIndex;

    public static EraseChallengeRestart Create(int stageId, int levelIndex)
    {
        var e = Create();
        e.stageId = stageId;
        e.levelIndex = levelIndex;
        return e;
    }
}

/// <summary>Whether levels cost no energy for now.</summary>
public sealed class EraseGameEnergyStatus : ZGameEventBase<EraseGameEnergyStatus>
{
    public bool isUnlimited;

    public static EraseGameEnergyStatus Create(bool isUnlimited)
    {
        var e = Create();
        e.isUnlimited = isUnlimited;
        return e;
    }
}

/// <summary>The home dialog was opened on one of its pages.</summary>
public sealed class HomeDialogOpen : ZGameEventBase<HomeDialogOpen>
{
    public string pageName = null!;
    public bool popAdAtHome;

    public static HomeDialogOpen Create(string pageName, bool popAdAtHome)
    {
        var e = Create();
        e.pageName = pageName;
        e.popAdAtHome = popAdAtHome;
        return e;
    }
}

/// <summary>This version is too old to play on; the address has the new one.</summary>
public sealed class GameForceUpdate : ZGameEventBase<GameForceUpdate>
{
    public string url = null!;

    public static GameForceUpdate Create(string url)
    {
        var e = Create();
        e.url = url;
        return e;
    }
}

/// <summary>The game may run in the player's country.</summary>
public sealed class NotDisableInChina : ZGameEventBase<NotDisableInChina>;

/// <summary>Asks for the permission to track before a video.</summary>
public sealed class RvRequestIdfa : ZGameEventBase<RvRequestIdfa>
{
    public ZIosIdfaLogic.RequestIdfaType type;
    public ZTableAdsVideo.Entry entry = null!;
    public Action<bool> callback = null!;

    public static RvRequestIdfa Create(ZIosIdfaLogic.RequestIdfaType type, ZTableAdsVideo.Entry entry, Action<bool> callback)
    {
        var e = Create();
        e.type = type;
        e.entry = entry;
        e.callback = callback;
        return e;
    }
}

/// <summary>The server has answered with the player's record.</summary>
public sealed class ServerUserDataGot : ZGameEventBase<ServerUserDataGot>
{
    public bool isSuccess;
    public ZJson.User userInfo = null!;
    public JsonObject userDataJson = null!;
    public string slot = null!;

    public static ServerUserDataGot Create(bool isSuccess, ZJson.User userInfo, JsonObject userDataJson, string slot)
    {
        var e = Create();
        e.isSuccess = isSuccess;
        e.userInfo = userInfo;
        e.userDataJson = userDataJson;
        e.slot = slot;
        return e;
    }
}

/// <summary>Hides the banner.</summary>
public sealed class HideBannerAd : ZGameEventBase<HideBannerAd>;

/// <summary>The splash ad could not be opened.</summary>
public sealed class OpenSplashFailed : ZGameEventBase<OpenSplashFailed>;

/// <summary>The splash ad has opened.</summary>
public sealed class OpenSplashSuccess : ZGameEventBase<OpenSplashSuccess>;

/// <summary>Shows the banner.</summary>
public sealed class ShowBannerAd : ZGameEventBase<ShowBannerAd>;

/// <summary>Shows the splash ad.</summary>
public sealed class ShowSplashAd : ZGameEventBase<ShowSplashAd>;

/// <summary>A banner has gone.</summary>
public sealed class ZAdHideBannerEvent : ZGameEventBase<ZAdHideBannerEvent>;

/// <summary>A banner has come up.</summary>
public sealed class ZAdShowBannerEvent : ZGameEventBase<ZAdShowBannerEvent>;

/// <summary>Gives back the moves that a challenge took.</summary>
public sealed class EraseChallengeGiveMoveBack : ZGameEventBase<EraseChallengeGiveMoveBack>;

/// <summary>Brings the goal counter of a piece up to date.</summary>
public sealed class EraseSyncSubscriptCount : ZGameEventBase<EraseSyncSubscriptCount>
{
    public ZEraseElement element = null!;

    public static EraseSyncSubscriptCount Create(ZEraseElement element)
    {
        var e = Create();
        e.element = element;
        return e;
    }
}

/// <summary>Looks for boosters that a level is about to unlock.</summary>
public sealed class EraseCheckBoosterUnlock : ZGameEventBase<EraseCheckBoosterUnlock>;

/// <summary>Asks for new daily tasks.</summary>
public sealed class RefreshDailyTask : ZGameEventBase<RefreshDailyTask>;

/// <summary>Holds the tutorial.</summary>
public sealed class IntroPause : ZGameEventBase<IntroPause>;

/// <summary>Lets the tutorial go on.</summary>
public sealed class IntroResume : ZGameEventBase<IntroResume>;

/// <summary>A target can be improved from now on.</summary>
public sealed class UnlockTarget : ZGameEventBase<UnlockTarget>
{
    public ZLvTarget target;

    public static UnlockTarget Create(ZLvTarget target)
    {
        var e = Create();
        e.target = target;
        return e;
    }
}
