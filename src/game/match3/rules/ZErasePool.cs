namespace ZMatch3;

/// <summary>An object of the rules that is used again.</summary>
public interface IEraseReusableItem
{
    /// <summary>Back to the fresh state, before it is handed out again.</summary>
    void Reuse();
}

/// <summary>Segments and animation units between their uses, so that a long level creates few objects.</summary>
public sealed class ZErasePool
{
    public const int MAX_CATCH = 200;

    public static ZErasePool Instance => ZRulesPerThread.Current.pool;

    private Dictionary<Type, Stack<IEraseReusableItem>> _dict = [];

    public T Get<T>() where T : class, IEraseReusableItem, new()
    {
        if (!_dict.TryGetValue(typeof(T), out var stack) || !stack.TryPop(out var item))
            return new T();
        item.Reuse();
        return (T)item;
    }

    public void Put(IEraseReusableItem item)
    {
        var type = item.GetType();
        if (!_dict.TryGetValue(type, out var stack))
            _dict[type] = stack = new Stack<IEraseReusableItem>();
        if (stack.Count < MAX_CATCH)
            stack.Push(item);
    }

    public void Clear() => _dict = [];
}
