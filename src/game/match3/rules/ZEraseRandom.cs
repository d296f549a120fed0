namespace ZMatch3;

/// <summary>The one random source of the board rules.</summary>
public static class ZEraseRandom
{
    public static int Range(int min, int max) => throw new NotImplementedException();
    public static T RandomElement<T>(T[] list) => throw new NotImplementedException();
    public static T RandomElementByWeight<T>(T[] list, int[] weight) => throw new NotImplementedException();
    public static T[] ArrayShuffle<T>(T[] list) => throw new NotImplementedException();
    public static bool[] RandomPut(int size, int count) => throw new NotImplementedException();
}
