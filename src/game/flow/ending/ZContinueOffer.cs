namespace Orvane;

/// <summary>What it costs to go on with a lost level, and what a video brings.</summary>
public static class ZContinueOffer
{
    private const int DefaultSeconds = 15;
    private const int BoughtMoves = 5, BoughtSeconds = 30;

    /// <summary>The row of the next continue of a play; the last one serves for all further ones.</summary>
    public static ZTableTimesPrice.Entry? GetEntry(ZEraseRuntimeData runtime) =>
        ZTableManager.Instance.GetTimesPriceByID(runtime.ContinueTimes + 1) ?? ZTableManager.Instance.GetTimesPrice().entries.MaxBy(row => row.Id);

    public static int GetPrice(ZTableTimesPrice.Entry entry) =>
        ZGameRuntime.UserData.hasNewPrices ? entry.NewCostGem : entry.CostGem;

    /// <summary>The items that come with a bought continue.</summary>
    public static List<int> GetExtraBoosters(ZTableTimesPrice.Entry entry) =>
        [.. Enumerable.Range(0, entry.ExtraBoosterCount).Select(entry.GetExtraBoosterByIndex).Where(id => id > 0)];

    /// <summary>The place of the video that brings more.</summary>
    public static string GetVideoSlot(ZMapMode mode) =>
        mode == ZMapMode.TIME ? ZAdLogic.REWARD_VIDEO_SLOT_TIME : ZAdLogic.REWARD_VIDEO_SLOT_STEP;

    /// <summary>The moves or seconds that a video brings.</summary>
    public static int GetVideoReward(ZMapMode mode) =>
        ZTableManager.Instance.GetAdsVideoByID(GetVideoSlot(mode))?.RewardCount ?? (mode == ZMapMode.TIME ? DefaultSeconds : 0);

    /// <summary>The moves or seconds that gems buy.</summary>
    public static int GetBoughtReward(ZMapMode mode) => mode == ZMapMode.TIME ? BoughtSeconds : BoughtMoves;

    public static bool CanWatch(ZEraseRuntimeData runtime)
    {
        var isVisible = false;
        ZEventManager.Instance.Send(IsRewardVideoButtonVisible.Create(answer => isVisible = answer, GetVideoSlot(runtime.mode)));
        return isVisible && runtime.canWatchRv();
    }

    /// <summary>Pays for a continue. When the dialog has closed, the level goes on.</summary>
    public static void Buy(ZGameDialogBase dialog, ZEraseRuntimeData runtime, ZTableTimesPrice.Entry entry, Action bought)
    {
        var price = GetPrice(entry);
        if (!ZWallet.Pay(ZUserData.ItemType.GEM, price, ResourceSlot.LevelContinue))
            return;
        bought();
        ZUIManager.Instance.PopDialog(dialog, () =>
        {
            ZEventManager.Instance.Send(PurchaseContinue.Create(entry, runtime.mode));
            runtime.increaseContinueTimes();
            runtime.CostGemInGame(price);
        });
    }
}
