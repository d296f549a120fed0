namespace ZMatch3;

public interface IMinHeapElement
{
    /// <summary>Negative when this one belongs nearer the top than the other.</summary>
    int Compare(IMinHeapElement other);
}

/// <summary>A binary heap with the smallest item on top.</summary>
public sealed class ZMinHeap<T> where T : class, IMinHeapElement
{
    // Wrapped, so that storing an item needs no check of its class.
    private readonly record struct Slot(T Item);

    private readonly List<Slot> _list = [];

    public int Count() => _list.Count;

    public T? GetMin() => _list.Count > 0 ? _list[0].Item : null;

    public void Push(T t)
    {
        _list.Add(new(t));
        SiftUp(_list.Count - 1);
    }

    public T? Pop()
    {
        if (_list.Count == 0)
            return null;
        var top = _list[0].Item;
        var last = _list.Count - 1;
        _list[0] = _list[last];
        _list.RemoveAt(last);
        SiftDown(0);
        return top;
    }

    /// <summary>In storage order. The action must not add or remove items.</summary>
    public void Traverse(Action<T> action)
    {
        for (var i = 0; i < _list.Count; i++)
            action(_list[i].Item);
    }

    public void Clear() => _list.Clear();

    private void SiftUp(int i)
    {
        while (i > 0)
        {
            var parent = (i - 1) / 2;
            if (_list[i].Item.Compare(_list[parent].Item) >= 0)
                return;
            Swap(i, parent);
            i = parent;
        }
    }

    private void SiftDown(int i)
    {
        while (true)
        {
            var smallest = i;
            var left = 2 * i + 1;
            var right = left + 1;
            if (left < _list.Count && _list[left].Item.Compare(_list[smallest].Item) < 0)
                smallest = left;
            if (right < _list.Count && _list[right].Item.Compare(_list[smallest].Item) < 0)
                smallest = right;
            if (smallest == i)
                return;
            Swap(i, smallest);
            i = smallest;
        }
    }

    private void Swap(int i, int j) => (_list[i], _list[j]) = (_list[j], _list[i]);
}
