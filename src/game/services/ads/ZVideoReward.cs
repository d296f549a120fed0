namespace Orvane;

/// <summary>What a place pays for a video that was watched to its end.</summary>
public static class ZVideoReward
{
    /// <summary>Counts the view, gives the item and the drop of the place, and shows them unless a tutorial is in the way.</summary>
    public static void Pay(ZTableAdsVideo.Entry row)
    {
        var record = ZGameRuntime.UserData;
        record.adData.WatchVideo(row.Id);
        var rewards = new Dictionary<int, int> { [row.ItemId] = row.RewardCount };
        if (row.Drop > 0)
            foreach (var (itemId, count) in ZDropHelper.GetDropItems(row.Drop, false, 0, record.m3UserData.GetTargetList()))
                rewards[itemId] = rewards.GetValueOrDefault(itemId) + count;
        ZWallet.Give(rewards, ResourceSlot.RewardVideo);
        if (!ZIntroHelper.isLessonOn)
            ZCommonRewardFullScreenDialog.Show(rewards, "TID_UI_THANKS_FOR_WATCH");
    }
}
