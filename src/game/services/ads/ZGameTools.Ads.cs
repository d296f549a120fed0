namespace Orvane;

// When ads may come, and switches that a server could turn elsewhere.
public static partial class ZGameTools
{
    /// <summary>From this level on interstitials may show.</summary>
    public static int GetInterShowAdLevel() => ZGameRuntime.TableGameConfig.ShowAdLevel;

    /// <summary>From this level on any ad may come.</summary>
    public static int MinAdLevel()
    {
        var level = 999;
        foreach (var slot in ZTableManager.Instance.GetAdsVideo().entries)
            level = Math.Min(level, slot.UnlockLevel);
        return Math.Min(level, GetInterShowAdLevel());
    }

    /// <summary>Seconds between two interstitials.</summary>
    public static int GetInterAdCdTime() => 180;
}
