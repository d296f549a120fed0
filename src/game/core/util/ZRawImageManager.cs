namespace Orvane;

/// <summary>Shares pictures that are decoded at run time.</summary>
public sealed class ZRawImageManager : Singleton<ZRawImageManager>
{
    /// <summary>Seconds for which a picture without users is kept.</summary>
    public static int delayTime = 20;

    public void Init() { }
}
