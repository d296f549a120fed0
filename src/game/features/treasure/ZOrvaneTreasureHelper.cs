namespace Orvane;

/// <summary>What screens ask about the player's walk along the treasure trail.</summary>
public static class ZOrvaneTreasureHelper
{
    public const string EVENT_TYPE = "treasure";
    public const int LastStep = 15;

    private const int WarnedRate = 120;

    // Each chest stands after one of these steps.
    private static readonly int[] _chestSteps = [3, 6, 10, LastStep];

    public static ZOrvaneTreasureData OrvaneTreasureData => ZGameRuntime.UserData.orvaneTreasureData;

    public static int ChestCount => _chestSteps.Length;

    public static bool IsTreasureEventRunning() =>
        ZEventHelper.EventsData.GetEventData(ZEventHelper.GetEventIdByType(EVENT_TYPE)) is { state: 1 };

    /// <summary>It runs, and the player has been told so.</summary>
    public static bool IsTreasureEventOpen() => IsTreasureEventRunning() && OrvaneTreasureData.isPopStart;

    public static string GetRewardRateStr(int rate) => $"{rate}%";

    /// <summary>The chest that the current step leads to, 1 to 4.</summary>
    public static int GetChestIndex() => GetChestIndex(OrvaneTreasureData.level);

    /// <summary>The chest that a step leads to, 1 to 4.</summary>
    public static int GetChestIndex(int step)
    {
        var index = 0;
        while (index < _chestSteps.Length - 1 && step > _chestSteps[index])
            index++;
        return index + 1;
    }

    /// <summary>How many steps lead to a chest.</summary>
    public static int GetKeysOfChest(int chestIndex) => _chestSteps[chestIndex - 1] - GetStepBefore(chestIndex);

    /// <summary>How many of them are won.</summary>
    public static int GetKeyCount() => OrvaneTreasureData.level - 1 - GetStepBefore(GetChestIndex());

    /// <summary>The last step before a chest is won.</summary>
    public static bool IsChestUnlock(int chestIndex) => OrvaneTreasureData.level > _chestSteps[chestIndex - 1];

    /// <summary>The chest was earned, but its reward is still in it.</summary>
    public static bool IsChestWaiting(int chestIndex) => IsChestUnlock(chestIndex) && !OrvaneTreasureData.HaveClaimed(chestIndex);

    public static bool IsAnyChestWaiting()
    {
        for (var chest = 1; chest <= ChestCount; chest++)
            if (IsChestWaiting(chest))
                return true;
        return false;
    }

    /// <summary>What a chest pays at the present rate. None without a row for it.</summary>
    public static Dictionary<int, int>? GetChestReward(int chestIndex, bool isPreView)
    {
        if (ZTableManager.Instance.GetOrvaneTreasureChestByID(chestIndex) is not { } row)
            return null;
        return ZDropHelper.GetDropItems(row.Drop, isPreView, 0, null)
            .ToDictionary(item => item.Key, item => (int)Math.Round((long)OrvaneTreasureData.rewardRate * item.Value / 100d));
    }

    /// <summary>A loss would cost the player part of a bonus.</summary>
    public static bool IsNeedFailedTip() => OrvaneTreasureData.rewardRate >= WarnedRate;

    private static int GetStepBefore(int chestIndex) => chestIndex == 1 ? 0 : _chestSteps[chestIndex - 2];
}
