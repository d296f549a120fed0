namespace Orvane;

/// <summary>Asks for the permission to track.</summary>
public sealed class ZIosIdfaLogic : ZLogicBase
{
    /// <summary>What the permission is asked for.</summary>
    public enum RequestIdfaType
    {
        Interstitial = 0,
        RewardVideo = 1,
    }
}
