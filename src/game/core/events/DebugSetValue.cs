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
