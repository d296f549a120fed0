namespace Orvane;

/// <summary>Base of events that are meant to be made by their own <c>Create</c> overloads only.</summary>
public abstract class ZGameEventBaseNoDefaultCreate<T> : ZGameEvent where T : ZGameEvent, new()
{
    protected static T Create() => ZEventObjectPool.Instance.GetNew<T>();
}
