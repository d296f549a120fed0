namespace Orvane;

// Going on with a level whose moves or time have run out.
public sealed partial class ZEraseGameLogic
{
    /// <summary>Plays a rewarded video. The answer: whether it was watched to its end, and the moves or seconds that it brings.</summary>
    public void TryWatchVideo(ZEraseRuntimeData runtimeData, Action<bool, int> callback)
    {
        var slot = ZContinueOffer.GetVideoSlot(runtimeData.mode);
        GetEventComp().Send(ShowRewardVideoAd.Create(slot, false, false, success =>
        {
            var reward = 0;
            if (success)
            {
                reward = ZContinueOffer.GetVideoReward(runtimeData.mode);
                ZGameRuntime.UserData.adData.WatchVideo(slot);
            }
            callback(success, reward);
        }));
    }

    // The last pieces may still fall, and somebody click on them.
    private const float OfferHold = 0.6f;

    private static void OfferContinue(ZEraseRuntimeData runtime, Action<bool> callback)
    {
        if (runtime.mode == ZMapMode.MOVE)
            ((ZGameContinueDialog)ZUIManager.Instance.PushDialog("Game_Continue_Dialog")).Init(runtime, goOn => callback(goOn && !runtime.IsLevelEnded()));
        else
            ((ZGameCoinLevelContinueDialog)ZUIManager.Instance.PushDialog("Game_CoinLevel_Continue_Dialog")).Init(runtime, callback);
        ZUIManager.Instance.HoldInput(OfferHold);
    }

    private void ContinueForVideo(ZEraseRuntimeData runtime, bool watchAd, Action<bool> callback)
    {
        if (!watchAd)
        {
            callback(false);
            return;
        }
        TryWatchVideo(runtime, (success, reward) =>
        {
            if (success)
            {
                GetEventComp().Send(EraseIncreaseMove.Create(reward, null, false));
                runtime.increaseWatchedRvTimes();
            }
            else
            {
                runtime.rvFailedTimes++;
            }
            callback(success);
        });
    }

    private void ContinueForGems(ZTableTimesPrice.Entry entry, ZMapMode mode)
    {
        var boosters = ZContinueOffer.GetExtraBoosters(entry).Select(ZTableManager.Instance.GetItemByID).OfType<ZTableItem.Entry>().Select(item => item.TypeParam);
        GetEventComp().Send(EraseIncreaseMove.Create(ZContinueOffer.GetBoughtReward(mode), [.. boosters], false));
    }
}
