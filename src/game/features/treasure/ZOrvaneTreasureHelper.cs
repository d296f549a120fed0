namespace Orvane;

/// <summary>What screens ask about the player's walk through the treasure world.</summary>
public static class ZOrvaneTreasureHelper
{
    private const int WarnedRate = 120;

    public static ZOrvaneTreasureData OrvaneTreasureData => ZGameRuntime.UserData.orvaneTreasureData;

    public static string GetRewardRateStr(int rate) => $"{rate}%";

    /// <summary>The picture of the chest that the current step leads to, 1 to 4.</summary>
    public static int GetChestIndex() => OrvaneTreasureData.level switch
    {
        < 4 => 1,
        < 7 => 2,
        <= 10 => 3,
        _ => 4,
    };

    /// <summary>A loss would cost the player part of a bonus.</summary>
    public static bool IsNeedFailedTip() => OrvaneTreasureData.rewardRate >= WarnedRate;
}
