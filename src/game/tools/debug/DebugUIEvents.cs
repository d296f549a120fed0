namespace DebugEvents;

public enum UIINFO_MODE
{
    pushDlg = 0,
    popDlg = 1,
}

/// <summary>A dialog was opened or closed.</summary>
public sealed class DebugUIInfo : ZGameEventBase<DebugUIInfo>
{
    public UIINFO_MODE uiInfoMode;
    public string name = null!;

    public static DebugUIInfo Create(UIINFO_MODE uiInfoMode, string name)
    {
        var e = Create();
        e.uiInfoMode = uiInfoMode;
        e.name = name;
        return e;
    }
}

/// <summary>The debug panel has moved the game clock.</summary>
public sealed class DebugNormalTimeUpdated : ZGameEventBase<DebugNormalTimeUpdated>;
