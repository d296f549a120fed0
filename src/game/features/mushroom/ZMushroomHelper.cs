namespace Orvane;

/// <summary>Rules of the mushroom days.</summary>
public static class ZMushroomHelper
{
    public const string EVENT_TYPE = "mushroom";

    /// <summary>The item that the pieces carry.</summary>
    public const int COLLECT_ITEM_ID = 111;

    /// <summary>The highest chance, in percent, that a new piece carries a mushroom.</summary>
    public const int COLLECT_ITEM_GEN_RATE = 30;

    /// <summary>The mushroom pass in the store.</summary>
    public const int MUSHROOM_IAP_ID = 1101;

    // Up to this share of the player's level may a level lie away from it, for this chance.
    private static readonly (float Share, int Rate)[] _farRates = [(0.15f, 25), (0.2f, 22), (0.3f, 18), (0.4f, 13), (0.5f, 10)];
    private const int FarthestRate = 7;

    public static ZMushroomData MushroomData => ZGameRuntime.UserData.mushroomData;

    public static int EventId => ZEventHelper.GetEventIdByType(EVENT_TYPE);

    public static bool IsMushroomEventRunning() => ZEventHelper.EventsData.GetEventData(EventId) is { state: 1 };

    /// <summary>Running, and announced: only then do mushrooms grow.</summary>
    public static bool IsMushroomEventOpen() => IsMushroomEventRunning() && MushroomData.isPopStart;

    /// <summary>The chance, in percent, that a new piece of a level carries a mushroom. It falls with the way from the player's level.</summary>
    public static int GetCollectItemRate(int level)
    {
        var player = ZGameRuntime.UserData.GetLevel();
        var distance = Math.Abs(player - level);
        if (distance <= (int)(player * 0.1))
            return COLLECT_ITEM_GEN_RATE;
        foreach (var (share, rate) in _farRates)
        {
            if (distance <= (int)(player * share))
                return rate;
        }
        return FarthestRate;
    }

    /// <summary>Lets mushrooms grow on the pieces of a level that is about to start, if these are their days.</summary>
    public static void Grow(ZEraseMapExtraData level, int rate)
    {
        if (!IsMushroomEventOpen())
            return;
        Log.Info("subscript rate: " + rate);
        level.subscriptItemId = COLLECT_ITEM_ID;
        level.subscriptPercent = rate;
        level.isSubscriptDouble = MushroomData.isBoughtIap;
    }

    /// <summary>The last reward of the ladder.</summary>
    public static int GetMaxReward() => ZTableManager.Instance.GetMushroom().entries is [.., var last] ? last.Id : 0;

    /// <summary>The reward that is next in line.</summary>
    public static int GetNoClaimedReward()
    {
        foreach (var row in ZTableManager.Instance.GetMushroom().entries)
        {
            if (!MushroomData.IsRewardClaimed(row.Id))
                return row.Id;
        }
        return GetMaxReward();
    }
}
