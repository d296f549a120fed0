namespace GameEvents;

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
