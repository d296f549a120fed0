namespace ZMatch3;

/// <summary>
/// The one random source of the board's rules. With the same seed the same moves give the same board,
/// so everything that decides what happens on a board draws from here.
/// </summary>
public static class ZEraseRandom
{
    private static ZConsistentRandom _randomGen => ZRulesPerThread.Current.random;

    /// <summary>Starts the sequence again from a known place: tests, bots and replays.</summary>
    public static void Seed(int seed) => _randomGen.SetSeed(seed);

    /// <summary>Where the sequence stands, to go back to after trying something out.</summary>
    internal static int State
    {
        get => _randomGen.Seed;
        set => _randomGen.SetSeed(value);
    }

    /// <summary>A whole number from min to max, both included; draws even when they are equal.</summary>
    public static int Range(int min, int max) => _randomGen.Range(min, max);

    public static T RandomElement<T>(T[] list) => list[Range(0, list.Length - 1)];

    /// <summary>The last element when all weights are 0.</summary>
    public static T RandomElementByWeight<T>(T[] list, int[] weight)
    {
        long total = 0;
        var last = weight.Length - 1;
        for (var i = 0; i < weight.Length; i++)
        {
            total += weight[i];
            if (weight[i] > 0)
                last = i;
        }

        var r = (float)(_randomGen.Random() * total);
        for (var i = 0; i < last; i++)
        {
            if (r < weight[i])
                return list[i];
            r -= weight[i];
        }
        // Also when rounding has carried the draw beyond the sum.
        return list[last];
    }

    public static T[] ArrayShuffle<T>(T[] list)
    {
        ArrayShuffle(list.AsSpan());
        return list;
    }

    /// <summary>Draws once per element, the last round included, whatever the length.</summary>
    public static void ArrayShuffle<T>(Span<T> list)
    {
        for (var i = list.Length - 1; i >= 0; i--)
        {
            var j = Range(0, i);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary><paramref name="size"/> flags, <paramref name="count"/> of them set at random places.</summary>
    public static bool[] RandomPut(int size, int count)
    {
        var flags = new bool[size];
        for (var i = 0; i < size; i++)
            flags[i] = i < count;
        return count < size ? ArrayShuffle(flags) : flags;
    }
}
