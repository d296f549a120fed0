namespace GameEvents;

/// <summary>A live event is open; new when it has just begun.</summary>
public sealed class EventOpen : ZGameEventBase<EventOpen>
{
    public int eventId;
    public bool isNew;

    public static EventOpen Create(int eventId, bool isNew)
    {
        var e = Create();
        e.eventId = eventId;
        e.isNew = isNew;
        return e;
    }
}

/// <summary>A live event is over.</summary>
public sealed class EventClose : ZGameEventBase<EventClose>
{
    public int eventId;

    public static EventClose Create(int eventId)
    {
        var e = Create();
        e.eventId = eventId;
        return e;
    }
}
