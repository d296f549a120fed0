namespace GameEvents;

/// <summary>Adds a line to the log of the debug panel.</summary>
public sealed class DebugLog : ZGameEventBase<DebugLog>
{
    public string log = null!;

    public static DebugLog Create(string log)
    {
        var e = Create();
        e.log = log;
        return e;
    }
}

/// <summary>The answer to an admin command, for the debug panel.</summary>
public sealed class DebugAdminResponse : ZGameEventBase<DebugAdminResponse>
{
    public string cmd = null!;
    public string resp = null!;

    public static DebugAdminResponse Create(string cmd, string resp)
    {
        var e = Create();
        e.cmd = cmd;
        e.resp = resp;
        return e;
    }
}

/// <summary>Shows or hides the debug panel.</summary>
public sealed class DebugEnable : ZGameEventBase<DebugEnable>
{
    public bool enable;

    public static DebugEnable Create(bool enable)
    {
        var e = Create();
        e.enable = enable;
        return e;
    }
}

/// <summary>Fills the player's record for screenshots.</summary>
public sealed class SetUserForCapScreen : ZGameEventBase<SetUserForCapScreen>;
