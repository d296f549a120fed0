namespace Orvane;

/// <summary>A heap that gives its smallest element first, or none when empty. Any thread may use it.</summary>
public sealed class ZPriorityQueue<T>(IComparer<T> comparer)
{
    private readonly List<T> m_data = [];
    private readonly IComparer<T> m_comparer = comparer;
    private readonly Lock _lock = new();

    public void push(T t)
    {
        if (t is null)
            return;
        lock (_lock)
        {
            m_data.Add(t);
            for (var i = m_data.Count - 1; i > 0 && m_comparer.Compare(m_data[i / 2], m_data[i]) > 0; i /= 2)
                swap(i, i / 2);
        }
    }

    public T? pop()
    {
        lock (_lock)
        {
            if (m_data.Count == 0)
                return default;
            var first = m_data[0];
            m_data[0] = m_data[^1];
            m_data.RemoveAt(m_data.Count - 1);
            // The parent of n is n / 2, so that 0 has the one child 1.
            for (int i = 0, child; (child = i == 0 ? 1 : i * 2) < m_data.Count; i = child)
            {
                if (i > 0 && child + 1 < m_data.Count && m_comparer.Compare(m_data[child + 1], m_data[child]) < 0)
                    child++;
                if (m_comparer.Compare(m_data[i], m_data[child]) <= 0)
                    break;
                swap(i, child);
            }
            return first;
        }
    }

    public T? top()
    {
        lock (_lock)
            return m_data.Count == 0 ? default : m_data[0];
    }

    /// <summary>All elements in the order in which they would come; they stay in the queue.</summary>
    public T[] toArray()
    {
        lock (_lock)
        {
            var all = new List<T>(m_data.Count);
            forEach(all.Add);
            return [.. all];
        }
    }

    /// <summary>Calls the action for each element, the smallest first. All stay in the queue, also when it fails.</summary>
    public void forEach(Action<T>? action)
    {
        if (action is null)
            return;
        lock (_lock)
        {
            var taken = new List<T>(m_data.Count);
            try
            {
                while (m_data.Count > 0)
                {
                    taken.Add(pop()!);
                    action(taken[^1]);
                }
            }
            finally
            {
                taken.ForEach(push);
            }
        }
    }

    public void clear()
    {
        lock (_lock)
            m_data.Clear();
    }

    public bool isExist(T t)
    {
        lock (_lock)
            return m_data.Contains(t);
    }

    public void remove(T t)
    {
        lock (_lock)
        {
            m_data.Remove(t);
            remake();
        }
    }

    /// <summary>Orders the elements anew, after some were changed.</summary>
    public void remake()
    {
        lock (_lock)
        {
            var all = m_data.ToArray();
            m_data.Clear();
            Array.ForEach(all, push);
        }
    }

    public bool empty() => size() == 0;

    public int size()
    {
        lock (_lock)
            return m_data.Count;
    }

    public void swap(int i, int j)
    {
        lock (_lock)
            (m_data[i], m_data[j]) = (m_data[j], m_data[i]);
    }
}
