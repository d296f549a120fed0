namespace Orvane;

/// <summary>Which level chests were opened, and how often. A chest is known by the player level it needs.</summary>
public sealed class ZLevelChestData(ZUserData record) : ZUserDataPart<ZLevelChestData>(record)
{
    [ZUserDataField(IsCount = true)] private int _claimedLevel;
    [ZUserDataField(IsCount = true)] private Dictionary<int, int> _claimedCounts = [];

    /// <summary>The chest opened last; all chests up to it count as passed.</summary>
    public int claimedLevel => _claimedLevel;

    public void ClaimChest(int level)
    {
        _claimedLevel = level;
        _claimedCounts[level] = GetChestClaimedCount(level) + 1;
        userData.NotifyDataChange();
    }

    public int GetChestClaimedCount(int level) => _claimedCounts.GetValueOrDefault(level);

    public bool IsChestClaimed(int level) => _claimedLevel >= level;

    public void DebugClear()
    {
        _claimedCounts.Clear();
        userData.NotifyDataChange();
    }
}
