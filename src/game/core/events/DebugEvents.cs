namespace GameEvents;

/// <summary>Shows a named value on the debug panel; a later value of the same key replaces it.</summary>
public sealed class DebugSetValue : ZGameEventBase<DebugSetValue>
{
    public string key = null!;
    public string value = null!;

    public static DebugSetValue Create(string key, string value)
    {
        var e = Create();
        e.key = key;
        e.value = value;
        return e;
    }
}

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

/// <summary>Sets the player's level.</summary>
public sealed class DebugLevel : ZGameEventBase<DebugLevel>
{
    public int level;

    public static DebugLevel Create(int level)
    {
        var e = Create();
        e.level = level;
        return e;
    }
}

/// <summary>Adds activity points to the tasks.</summary>
public sealed class DebugAddActivity : ZGameEventBase<DebugAddActivity>
{
    public int add;

    public static DebugAddActivity Create(int add)
    {
        var e = Create();
        e.add = add;
        return e;
    }
}

/// <summary>Completes the next unfinished task.</summary>
public sealed class DebugCompleteATask : ZGameEventBase<DebugCompleteATask>;

/// <summary>Forgets which tutorials were seen.</summary>
public sealed class DebugClearIntroData : ZGameEventBase<DebugClearIntroData>;

/// <summary>Marks all tutorials as seen.</summary>
public sealed class DebugFinishIntro : ZGameEventBase<DebugFinishIntro>;

/// <summary>Sets the player's step on the treasure map.</summary>
public sealed class DebugOrvaneTreasureLevel : ZGameEventBase<DebugOrvaneTreasureLevel>
{
    public int level;

    public static DebugOrvaneTreasureLevel Create(int level)
    {
        var e = Create();
        e.level = level;
        return e;
    }
}

/// <summary>Gives the player the platform's privilege.</summary>
public sealed class DebugIosPrivilege : ZGameEventBase<DebugIosPrivilege>;

/// <summary>Plans the notifications anew.</summary>
public sealed class DebugNotification : ZGameEventBase<DebugNotification>;

/// <summary>Pretends a memory size (MB) from the next start on.</summary>
public sealed class DebugSetRAM : ZGameEventBase<DebugSetRAM>
{
    public int ram;

    public static DebugSetRAM Create(int ram)
    {
        var e = Create();
        e.ram = ram;
        return e;
    }
}

/// <summary>Empties the bag.</summary>
public sealed class DebugClearItem : ZGameEventBase<DebugClearItem>;

/// <summary>Sets the colour correction of the screen.</summary>
public sealed class AdjustColor : ZGameEventBase<AdjustColor>
{
    public float brightness;
    public float saturation;
    public float contrast;

    public static AdjustColor Create(float brightness, float saturation, float contrast)
    {
        var e = Create();
        e.brightness = brightness;
        e.saturation = saturation;
        e.contrast = contrast;
        return e;
    }
}

/// <summary>Fills the player's record for screenshots.</summary>
public sealed class SetUserForCapScreen : ZGameEventBase<SetUserForCapScreen>;

/// <summary>Loads an old level file into the level editor.</summary>
public sealed class EditorLoadLevel : ZGameEventBase<EditorLoadLevel>
{
    public string fileName = null!;

    public static EditorLoadLevel Create(string fileName)
    {
        var e = Create();
        e.fileName = fileName;
        return e;
    }
}
