namespace Orvane;

/// <summary>The ids of an account, as they were last known.</summary>
public sealed class ZAccountInfo
{
    public string socialId = "";
    public string userId = "";
    public string deviceId = "";
}
