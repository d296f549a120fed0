namespace Orvane;

// The choice of a master level.
public static partial class ZEraseGameHelper
{
    // They are drawn from above this one; every tenth is a coin level.
    private const int LastEasyLevel = 50, CoinLevelInterval = 10;

    /// <summary>The master level to offer: the one that still waits for its win, or a new one by lot. 0 when there is none.</summary>
    public static int GetMasterLevelId()
    {
        var record = ZGameRuntime.UserData.m3UserData;
        // A save may name a level that this version doesn't have.
        if (record.masterFailedLevel > 0 && ZTableManager.Instance.GetLevelByID(record.masterFailedLevel) is not null)
            return record.masterFailedLevel;
        var candidates = FindMasterLevels(record);
        if (candidates.Count == 0)
        {
            record.ClearMasterLevel();
            candidates = FindMasterLevels(record);
        }
        var levelId = candidates.Count == 0 ? 0 : candidates[SharedRandom.Range(0, candidates.Count)];
        Log.Warning("masterLevelId = " + levelId);
        return levelId;
    }

    /// <summary>Chooses a master level and keeps it until it is won. 0 when there is none.</summary>
    public static int TakeMasterLevel()
    {
        var levelId = GetMasterLevelId();
        if (levelId > 0)
            ZGameRuntime.UserData.m3UserData.masterFailedLevel = levelId;
        return levelId;
    }

    private static List<int> FindMasterLevels(ZM3UserData record) =>
        [.. ZTableManager.Instance.GetLevel().entries
            .Where(row => row.Id > LastEasyLevel && row.Id % CoinLevelInterval != 0 && !record.masterLevels.Contains(row.Id))
            .Select(row => row.Id)];
}
