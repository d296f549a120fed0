namespace Orvane;

/// <summary>
/// Something that happened or is asked for, on its way over the bus. An event belongs to its sender from
/// <c>Create</c> until <c>Send</c> returns, then to the pool: a listener copies what it wants to keep.
/// </summary>
public abstract class ZGameEvent
{
}

/// <summary>Base of an event class. A class with fields adds <c>Create</c> overloads that fill them.</summary>
public abstract class ZGameEventBase<T> : ZGameEvent where T : ZGameEvent, new()
{
    /// <summary>An event with all fields at their defaults.</summary>
    public static T Create() => ZEventObjectPool.Instance.GetNew<T>();
}
