namespace Orvane;

/// <summary>Random numbers for what must not disturb the game's own sequence, such as the choice of a notification.</summary>
public static class ZRandom
{
    private static readonly Random _random = new();

    public static int NextRandom() => _random.Next();
    public static int NextRandom(int max) => _random.Next(max);
    public static int NextRandom(int min, int max) => _random.Next(min, max);
    public static double NextDouble() => _random.NextDouble();
}
