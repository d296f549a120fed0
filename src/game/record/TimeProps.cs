namespace TimeProps;

/// <summary>Whether the game clock was set by a time source, and by which.</summary>
public sealed class TimeState : ZGameEventBase<TimeState>
{
    public bool isTimeValid;
    public string slot = null!;

    public static TimeState Create(bool isTimeValid, string slot)
    {
        var e = Create();
        e.isTimeValid = isTimeValid;
        e.slot = slot;
        return e;
    }
}
