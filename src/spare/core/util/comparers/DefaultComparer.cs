/*
 * Lets one comparer serve both the generic and the untyped comparison interfaces. The untyped
 * methods deal with nulls and foreign types, then hand two values of type T to the abstract typed
 * methods that a subclass fills in. NaturalComparer fills them in for structs that can already
 * compare themselves.
 */
using System.Collections;

namespace DevCore;

/// <summary>Orders, compares and hashes values of one type, typed and untyped.</summary>
public interface IComparerCommon<T> : IComparer<T>, IEqualityComparer<T>, IComparer, IEqualityComparer;

/// <summary>Base of the ready-made comparers; <see cref="Instance"/> is the one of each.</summary>
public abstract class DefaultComparer<T, TSelf> : IComparerCommon<T> where TSelf : DefaultComparer<T, TSelf>, new()
{
    /// <summary>
    /// Each closed generic type has its own static field, so every comparer that names itself as
    /// TSelf gets a separate instance.
    /// </summary>
    public static readonly TSelf Instance = new();

    public abstract int Compare(T? x, T? y);
    public abstract bool Equals(T? x, T? y);
    public abstract int GetHashCode(T obj);

    int IComparer.Compare(object? x, object? y) => (x, y) switch
    {
        (null, null) => 0,
        (null, _) => -1,
        (_, null) => 1,
        (T a, T b) => Compare(a, b),
        _ => throw Invalid(),
    };

    bool IEqualityComparer.Equals(object? x, object? y)
    {
        // Comes before the type check, so one object compared with itself is equal even if it
        // isn't a T. Two nulls end here too.
        if (ReferenceEquals(x, y))
            return true;
        return (x, y) switch
        {
            (null, _) or (_, null) => false,
            (T a, T b) => Equals(a, b),
            _ => throw Invalid(),
        };
    }

    /// <summary>
    /// Null hashes to 0 without reaching the typed method.
    /// </summary>
    int IEqualityComparer.GetHashCode(object? obj) => obj switch
    {
        null => 0,
        T value => GetHashCode(value),
        _ => throw Invalid(),
    };

    private static ArgumentException Invalid() => new("InvalidArgumentForComparison");
}

/// <summary>Orders and compares values as their type does itself.</summary>
public abstract class NaturalComparer<T, TSelf> : DefaultComparer<T, TSelf>
    where T : struct, IComparable<T>, IEquatable<T>
    where TSelf : NaturalComparer<T, TSelf>, new()
{
    /// <summary>
    /// T is limited to structs, so no null can arrive, and the call on the value itself needs no
    /// boxing.
    /// </summary>
    public sealed override int Compare(T x, T y) => x.CompareTo(y);
    public sealed override bool Equals(T x, T y) => x.Equals(y);
    public sealed override int GetHashCode(T obj) => obj.GetHashCode();
}
