namespace DevCore;

/// <summary>Objects of any kind, the longest stored first, up to a limit; 0 or less is none.</summary>
public sealed class EasyPool<T>(int poolSize, Func<T> creator, Action<T> cleaner, Action<T> destroyer) where T : class
{
    private readonly List<T> m_pool = new(8);
    private readonly int m_size = poolSize <= 0 ? int.MaxValue : poolSize;

    public T Pop()
    {
        if (m_pool.Count == 0)
            return creator();
        var inst = m_pool[0];
        m_pool.RemoveAt(0);
        return inst;
    }

    /// <summary>An object that lies here already isn't taken twice: two users would get it.</summary>
    public void Push(T inst)
    {
        if (m_pool.Contains(inst))
            return;
        cleaner(inst);
        if (m_pool.Count < m_size)
            m_pool.Add(inst);
        else
            destroyer(inst);
    }

    public void Push(IEnumerable<T> insts)
    {
        foreach (var inst in insts)
            Push(inst);
    }
}
