namespace Orvane;

public interface IResetable
{
    void Reset();
}

/// <summary>Plain objects, the last one stored first. Storing resets them.</summary>
public sealed class ZObjPool<T>(int initSize, Action<T>? resetAction = null, Action<T>? initAction = null)
    where T : class, IResetable, new()
{
    private readonly Stack<T> objects = new(initSize);

    public void Init(int preCreateCount)
    {
        for (var i = 0; i < preCreateCount; i++)
            Store(Create());
    }

    public T New()
    {
        if (!objects.TryPop(out var obj))
            return Create();
        resetAction?.Invoke(obj);
        return obj;
    }

    public T Create()
    {
        var obj = new T();
        initAction?.Invoke(obj);
        return obj;
    }

    /// <summary>An object that lies here already isn't stored twice: two users would get it.</summary>
    public void Store(T obj)
    {
        if (objects.Contains(obj))
            return;
        obj.Reset();
        objects.Push(obj);
    }

    public void Clear() => objects.Clear();
}

/// <summary>Objects that are handed out one after the other and taken back all at once.</summary>
public sealed class ObjPoolUniform<T>(int initSize, Action<T>? resetAction = null, Action<T>? initAction = null)
    where T : class, new()
{
    private readonly List<T> objects = new(initSize);
    private int nextIndex;

    public T New()
    {
        if (nextIndex < objects.Count)
        {
            var used = objects[nextIndex++];
            resetAction?.Invoke(used);
            return used;
        }
        var obj = new T();
        objects.Add(obj);
        initAction?.Invoke(obj);
        nextIndex++;
        return obj;
    }

    public void ResetAll() => nextIndex = 0;

    public void Clear()
    {
        objects.Clear();
        nextIndex = 0;
    }
}
