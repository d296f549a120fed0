using System.Numerics;

namespace Orvane.Engine;

public static class SharedRandom
{
    public static int Range(int from, int below) => throw new NotImplementedException();
    public static float Range(float from, float to) => throw new NotImplementedException();
    public static Vector2 InCircle() => throw new NotImplementedException();
    public static ulong State { get; set; }
    public static void Seed(int seed) => throw new NotImplementedException();
}
