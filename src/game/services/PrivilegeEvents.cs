namespace GameEvents;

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

/// <summary>Asks whether the player holds the platform's privilege; the answer comes during the send.</summary>
public sealed class CheckIosPrivilege : ZGameEventBase<CheckIosPrivilege>
{
    public Action<bool> callback = null!;

    public static CheckIosPrivilege Create(Action<bool> callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>The player was given the platform's privilege.</summary>
public sealed class IosPrivilegeGot : ZGameEventBase<IosPrivilegeGot>;

/// <summary>The platform's privilege opens a live event.</summary>
public sealed class IosPrivilegeOpenEvent : ZGameEventBase<IosPrivilegeOpenEvent>
{
    public int eventId;

    public static IosPrivilegeOpenEvent Create(int eventId)
    {
        var e = Create();
        e.eventId = eventId;
        return e;
    }
}

/// <summary>Asks the system for the permission to track.</summary>
public sealed class RequestIdfa : ZGameEventBase<RequestIdfa>
{
    public Action<bool> callback = null!;

    public static RequestIdfa Create(Action<bool> callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>Opens the system's settings of this program.</summary>
public sealed class GotoAppSetting : ZGameEventBase<GotoAppSetting>
{
    public Action<bool> callback = null!;

    public static GotoAppSetting Create(Action<bool> callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>Gives the player the platform's privilege.</summary>
public sealed class DebugIosPrivilege : ZGameEventBase<DebugIosPrivilege>;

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
