/*
 * Merges a collection into the given set itself, skipping duplicates, and returns that set.
 */
namespace Orvane;

// Small collections and bytes.
public static partial class CommonUtils
{
    public static HashSet<T> AddRange<T>(HashSet<T> set, ICollection<T> block)
    {
        set.UnionWith(block);
        return set;
    }
}
