/*
 * Handles the energy events: the daily gift, the purchase dialog and the video that pays energy.
 * The handlers are set up in registerEvents, and dialogs reach them only by sending events. Claim
 * pays the gift, records the day and then updates the red point, while Watch pays only after the
 * video has reported that it was watched.
 */
namespace Orvane;

/// <summary>Energy: the tent gives some each game day, a video or gems give more.</summary>
public sealed class ZEnergyLogic : ZHomeFeatureLogic
{
    protected override string feature => ZNewFeatureHelper.Feature_Tent;
    protected override ZMenuButtonManager.MenuButtonId button => ZMenuButtonManager.MenuButtonId.Tent;

    /// <summary>When the deep woods open, their tutorial comes first.</summary>
    protected override bool hasNews => ZGameRuntime.UserData.energyData.HasEnergyReward()
        && (!ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Level_List) || ZIntroHelper.IsOver(IntroName.Intro_Level_List_Unlock));

    /// <summary>The tent stands open before anybody tells of it.</summary>
    protected override bool isAnnounced => false;

    protected override void registerEvents()
    {
        base.registerEvents();
        var events = GetEventComp();
        // With no purchases counted, the next price is again that of the table's first purchase.
        events.Listen<NormalDayRefresh>(_ => ZGameRuntime.UserData.energyData.buyTimes = 0);
        // hasNews can depend on a finished intro, so the red point is checked again when one ends.
        events.Listen<EndIntro>(_ => NotifyRedPoint());
        events.Listen<ClaimEnergyReward>(_ => Claim());
        events.Listen<OpenBuyEnergy>(e => ZUIManager.Instance.PushDialog("Main_Buy_Energy_Dialog", e.openCallback));
        events.Listen<WatchFreeEnergyVideo>(_ => Watch());
        events.Listen<CheckOpenBuyEnergy>(_ =>
        {
            if (HasVideo())
                Watch();
            else
                events.Send(OpenBuyEnergy.Create(null));
        });
    }

    private void Claim()
    {
        var energy = ZGameRuntime.UserData.energyData;
        // The event may arrive when no gift waits, so the check is made here too and not just by
        // the sender.
        if (!energy.HasEnergyReward())
            return;
        var count = ZGameRuntime.TableGameConfig.EnergyDailyReward;
        ZWallet.Give((int)ZUserData.ItemType.ENERGY, count, ResourceSlot.EnergyReward);
        // Has to be stored before NotifyRedPoint, so that the red point is worked out with the
        // claim on record.
        energy.dailyRewardId = ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime());
        ZCommonRewardFullScreenDialog.Show(new() { [(int)ZUserData.ItemType.ENERGY] = count },
            ZLocalizationManager.Instance.Translate("TID_CODE_ENERGY_REWARD_REFRESH", ZNewTimeUtils.GetNextRefreshTimeInLocalZone().ToString("HH:mm")));
        NotifyRedPoint();
    }

    private void Watch()
    {
        // Null means no offer or no views left. Without a limit Left gives 0, which passes.
        if (EnergyVideo.Left() is null || ZTableManager.Instance.GetAdsVideoByID(ZAdLogic.REWARD_VIDEO_SLOT_ENERGY) is not { } row)
            return;
        GetEventComp().Send(ShowRewardVideoAd.Create(row.Id, false, true, watched =>
        {
            if (watched)
                ZVideoReward.Pay(row);
        }));
    }

    private bool HasVideo()
    {
        // The answer comes through the callback while Send runs; if nobody answers, it stays false
        // and the purchase dialog is offered.
        var offered = false;
        GetEventComp().Send(IsRewardVideoButtonVisible.Create(answer => offered = answer, ZAdLogic.REWARD_VIDEO_SLOT_ENERGY));
        return offered && AdManager.Instance.IsVideoReady();
    }
}
