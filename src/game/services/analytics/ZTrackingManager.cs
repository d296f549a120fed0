namespace Orvane;

/// <summary>Hands what is worth knowing to the analytics services.</summary>
public sealed class ZTrackingManager : Singleton<ZTrackingManager>
{
    public void Init() { }
}
