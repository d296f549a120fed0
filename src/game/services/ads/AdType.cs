namespace Orvane;

public enum AdType
{
    BANNER = 0,
    INTERSTITIAL = 1,
    REWARDVIDEO = 2,
    SPLASH = 3,
}

/// <summary>The ad networks that a unit can belong to.</summary>
public enum AdSdk
{
    Primary = 0,
    Secondary = 1,
}
