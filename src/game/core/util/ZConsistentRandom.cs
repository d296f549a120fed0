namespace Orvane;

/// <summary>A small generator with a seed of its own: the same seed always gives the same numbers.</summary>
public sealed class ZConsistentRandom
{
    private int _seed;

    public ZConsistentRandom(int seed) => _seed = seed;

    /// <summary>The seed of the next number: keep it and set it again to draw the same ones.</summary>
    public int Seed => _seed;

    public void SetSeed(int seed) => _seed = seed;

    /// <summary>A number from 0 up to, but not including, 1.</summary>
    public double Random()
    {
        var x = Math.Sin(unchecked(_seed++)) * 10000.0;
        return Math.Abs(x - Math.Truncate(x));
    }

    /// <summary>A whole number from min to max, both included.</summary>
    public int Range(int min, int max) => min + (int)(Random() * (max - min + 1));
}
