namespace ZMatch3;

/// <summary>
/// Lists and arrays of cells between their uses. Whoever takes one gives it back once nobody can look at it any
/// more; one that isn't given back is simply lost.
/// </summary>
internal static class ZCellLists
{
    private const int Kept = 64;

    internal sealed class Spare
    {
        public readonly Stack<List<ZCoordinate>> lists = new();
        public readonly Stack<ZCoordinate[]>?[] arrays = new Stack<ZCoordinate[]>?[ZEraseDefine.DEFAULT_MAP_W * ZEraseDefine.DEFAULT_MAP_H + 1];
    }

    private static Stack<List<ZCoordinate>> _lists => ZRulesPerThread.Current.spareCells.lists;
    private static Stack<ZCoordinate[]>?[] _arrays => ZRulesPerThread.Current.spareCells.arrays;

    public static List<ZCoordinate> Take() => _lists.TryPop(out var list) ? list : new List<ZCoordinate>(32);

    public static void Give(List<ZCoordinate> list)
    {
        list.Clear();
        if (_lists.Count < Kept)
            _lists.Push(list);
    }

    public static ZCoordinate[] TakeArray(int length)
    {
        var arrays = _arrays;
        return length < arrays.Length && arrays[length] is { } spare && spare.TryPop(out var array) ? array : new ZCoordinate[length];
    }

    public static void GiveArray(ZCoordinate[] array)
    {
        var arrays = _arrays;
        if (array.Length == 0 || array.Length >= arrays.Length)
            return;
        var spare = arrays[array.Length] ??= new Stack<ZCoordinate[]>();
        if (spare.Count < Kept)
            spare.Push(array);
    }
}
