namespace Orvane;

/// <summary>Which level chest the player has reached, and which comes next. Chests count in the order of their table.</summary>
public static class ZLevelChestHelper
{
    public const int OpenMaxCount = 3;

    public static ZLevelChestData LevelChestData => ZGameRuntime.UserData.levelChestData;

    public static bool HasChest() => GetCurrentChest() is not null;

    /// <summary>The first chest that is reached and not passed yet.</summary>
    public static ZTableLevelChest.Entry? GetCurrentChest()
    {
        var level = ZGameRuntime.UserData.GetLevel();
        foreach (var chest in ZTableManager.Instance.GetLevelChest().entries)
        {
            if (chest.NeedLevel <= level && !LevelChestData.IsChestClaimed(chest.NeedLevel))
                return chest;
        }
        return null;
    }

    public static ZTableLevelChest.Entry? GetNextChest()
    {
        var level = ZGameRuntime.UserData.GetLevel();
        foreach (var chest in ZTableManager.Instance.GetLevelChest().entries)
        {
            if (chest.NeedLevel > level)
                return chest;
        }
        return null;
    }

    public static bool IsLevelChestUnlock() => ZGameRuntime.UserData.GetLevel() >= GetLevelChestUnlockLevel();

    public static int GetLevelChestUnlockLevel() =>
        ZTableManager.Instance.GetLevelChest().entries is { Count: > 0 } chests ? chests[0].NeedLevel : int.MaxValue;
}
