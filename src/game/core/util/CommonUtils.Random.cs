namespace Orvane;

// Random picks.
public static partial class CommonUtils
{
    /// <summary>An index by weight. Weight 0 never wins, unless all are 0: then it is the last index; -1 for none at all.</summary>
    public static int RandomIndexByWeight(int[] weight)
    {
        long sum = 0;
        var last = weight.Length - 1;
        for (var i = 0; i < weight.Length; i++)
        {
            sum += weight[i];
            if (weight[i] > 0)
                last = i;
        }
        var rest = SharedRandom.Range(0f, (float)sum);
        for (var i = 0; i < weight.Length; i++)
        {
            if (rest < weight[i])
                return i;
            rest -= weight[i];
        }
        return last;
    }

    public static T RandomElementByWeight<T>(T[] list, int[] weight) => list[RandomIndexByWeight(weight)];

    public static T RandomElement<T>(IReadOnlyList<T> list) => list[SharedRandom.Range(0, list.Count)];

    /// <summary>Shuffles in place so that no element keeps its place.</summary>
    public static void ArrayShuffle<T>(T[] list)
    {
        for (var i = list.Length - 1; i > 0; i--)
        {
            var j = SharedRandom.Range(0, i);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
