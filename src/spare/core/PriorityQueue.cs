/*
 * Keeps a binary heap in an array in which no child compares greater than its parent, so the
 * greatest element lies at index 0. Push appends and sifts up; Pop moves the last element to the
 * root and sifts down. Equal elements come out in no promised order.
 */
namespace Orvane;

/// <summary>A heap that gives its greatest element first.</summary>
public sealed class PriorityQueue<T>(int capacity, IComparer<T>? comparer)
{
    private readonly IComparer<T> comparer = comparer ?? Comparer<T>.Default;
    /// <summary>
    /// At least one slot, because Push grows by doubling and a length of 0 would stay 0.
    /// </summary>
    private T[] heap = new T[Math.Max(capacity, 1)];

    public PriorityQueue() : this(16, null) { }
    public PriorityQueue(int capacity) : this(capacity, null) { }
    public PriorityQueue(IComparer<T>? comparer) : this(16, comparer) { }

    public int Count { get; private set; }

    public T Top() => Count > 0 ? heap[0] : throw new InvalidOperationException("The priority queue is empty.");

    public void Push(T v)
    {
        if (Count == heap.Length)
            Array.Resize(ref heap, Count * 2);
        heap[Count] = v;
        SiftUp(Count++);
    }

    public T Pop()
    {
        var top = Top();
        heap[0] = heap[--Count];
        // Clears the freed slot so that the array doesn't keep the removed object alive.
        heap[Count] = default!;
        if (Count > 0)
            SiftDown(0);
        return top;
    }

    public void Clear()
    {
        Array.Clear(heap);
        Count = 0;
    }

    // The parent of n is n / 2, so that 0 has the one child 1.
    public void SiftUp(int n)
    {
        var v = heap[n];
        for (; n > 0 && comparer.Compare(v, heap[n / 2]) > 0; n /= 2)
            heap[n] = heap[n / 2];
        heap[n] = v;
    }

    public void SiftDown(int n)
    {
        var v = heap[n];
        for (int child; (child = n == 0 ? 1 : n * 2) < Count; n = child)
        {
            // Index 0 has no second child; from 1 on the children are 2n and 2n + 1, so 1 has 2
            // and 3. The greater one must move up, or it would end below a smaller parent.
            if (n > 0 && child + 1 < Count && comparer.Compare(heap[child + 1], heap[child]) > 0)
                child++;
            if (comparer.Compare(v, heap[child]) >= 0)
                break;
            heap[n] = heap[child];
        }
        heap[n] = v;
    }
}
