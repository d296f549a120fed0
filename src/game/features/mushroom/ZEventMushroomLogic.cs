/*
 * Runs the mushroom event by answering game events; its lasting state is in ZMushroomData. A new
 * run arrives as EventOpen from ZEventControlLogic and is announced once through the pop-up queue.
 * MushroomAdd raises the count, and Claim gives the next reward of the ladder; both then send
 * SyncMushroomCount and renew the button's badge. _mushroomAddCount only carries a number from Add
 * to the animation at home, so losing it costs no mushrooms.
 */
namespace Orvane;

/// <summary>
/// The mushroom days: counts what the player gathers in levels and trades it for one reward of the ladder after the
/// other.
/// </summary>
public sealed class ZEventMushroomLogic : ZLogicBase
{
    private const float AddSeconds = 1, ThanksAfter = 0.7f;

    // Gathered in the last level, and not yet seen to arrive at home.
    private int _mushroomAddCount;

    private static ZMushroomData Data => ZMushroomHelper.MushroomData;

    protected override void registerEvents()
    {
        ZMenuButtonManager.Instance.SetVisible(ZMenuButtonManager.MenuButtonId.Event_Mushroom, true);
        var events = GetEventComp();
        events.Listen<EventOpen>(e =>
        {
            // EventOpen also comes when a known run opens again, with isNew false; Data.Open is
            // kept for a run that has just begun.
            if (!e.isNew || !ZEventHelper.IsThisTypeEvent(e.eventId, ZMushroomHelper.EVENT_TYPE))
                return;
            Data.Open();
            NotifyMushroomReward();
        });
        events.Listen<UserDataLoaded>(_ => NotifyMushroomReward());
        events.Listen<TryPopDialog>(e =>
        {
            if (e.eventType == ZPopDialogLogic.PopEvent.mushroom_score)
                ShowGathered(e.trigger, e.holdQueue);
            else if (e.eventType == ZPopDialogLogic.PopEvent.mushroom_start)
                e.trigger(Announce());
        });
        // A count still unshown when the pop-ups are done is dropped, so that it can't appear
        // after a later level.
        events.Listen<PopDialogsFinish>(_ => _mushroomAddCount = 0);
        events.Listen<OpenMushroomDialog>(_ => ZUIManager.Instance.PushDialogIfNotExist("Main_Mushroom_Dialog"));
        events.Listen<MushroomAdd>(e => Add(e.mushroomCount, e.needAddAnimation));
        events.Listen<MushroomClaimedReward>(e => Claim(e.rewardId, e.callback));
        events.Listen<AcceptMushroomIap>(_ => AcceptPass());
        events.Listen<IosPrivilegeGot>(_ =>
        {
            if (ZMushroomHelper.IsMushroomEventRunning() && !Data.isPopStart)
                GetEventComp().Send(IosPrivilegeOpenEvent.Create(ZMushroomHelper.EventId));
        });
        events.Listen<IosPrivilegeOpenEvent>(e =>
        {
            if (!ZEventHelper.IsThisTypeEvent(e.eventId, ZMushroomHelper.EVENT_TYPE))
                return;
            // Marks the run as announced, so Announce stays silent, and reports the opening dialog
            // as closed although none was pushed here.
            Data.isPopStart = true;
            GetEventComp().Send<MushroomOpenDialogClose>();
        });
    }

    /// <summary>The button's badge: the next reward can be paid for.</summary>
    private static void NotifyMushroomReward()
    {
        if (ZTableManager.Instance.GetMushroomByID(ZMushroomHelper.GetNoClaimedReward()) is { } next)
            ZMenuButtonManager.Instance.SetNotify(ZMenuButtonManager.MenuButtonId.Event_Mushroom, Data.mushroomCount >= next.MushroomCount);
    }

    private void Add(int count, bool showsAtHome)
    {
        // Replaces the number to show, while the real count below is added to. Without the flag,
        // an earlier number stays for its animation.
        if (showsAtHome)
            _mushroomAddCount = count;
        Data.AddMushroomCount(count);
        NotifyMushroomReward();
        GetEventComp().Send<SyncMushroomCount>();
    }

    private void Claim(int rewardId, Action<bool> callback)
    {
        var row = ZTableManager.Instance.GetMushroomByID(rewardId);
        // The order of the tests matters: ClaimedReward records the claim, so it may run only for
        // an existing row that is next on the ladder.
        if (row is null || rewardId != ZMushroomHelper.GetNoClaimedReward() || !Data.ClaimedReward(rewardId))
        {
            callback(false);
            return;
        }
        GetEventComp().Send<SyncMushroomCount>();
        var rewards = ZDropHelper.GetDropItems(row.Drop, false, 0, null);
        ZWallet.Give(rewards, ResourceSlot.Other);
        // The reward is in the wallet before the dialog opens; only the caller's answer waits for
        // the dialog to close.
        ZCommonRewardFullScreenDialog.Show(rewards, "TID_UI_GOT_ITEM").ClosedEvent += () => callback(true);
        NotifyMushroomReward();
    }

    /// <summary>Once for each run. Nothing grows before the player has heard of it.</summary>
    private static ZGameDialogBase? Announce()
    {
        if (!ZNewTimeUtils.isTimeValid || !ZMushroomHelper.IsMushroomEventRunning() || Data.isPopStart)
            return null;
        Data.isPopStart = true;
        TakeFromBag();
        return ZUIManager.Instance.PushDialog("Main_Mushroom_Open_Dialog");
    }

    /// <summary>Mushrooms were things in the bag once.</summary>
    private static void TakeFromBag()
    {
        var bag = ZGameRuntime.UserData.otherItemData;
        // The flag is set only after a transfer, so an empty bag is looked at again at the next
        // announcement. With 12 in the bag, the count becomes 12, replacing the old one, and the
        // bag loses 12.
        if (Data.is1223DebugMakeUp || bag.GetItemCount(ZMushroomHelper.COLLECT_ITEM_ID) is not (> 0 and var count))
            return;
        Data.SetMushroomCount(count);
        bag.ModifyItem(ZMushroomHelper.COLLECT_ITEM_ID, -count);
        Data.is1223DebugMakeUp = true;
        NotifyMushroomReward();
    }

    /// <summary>What was gathered flies to its button, before anything else opens at home.</summary>
    private void ShowGathered(Action<ZGameDialogBase?> trigger, Action holdQueue)
    {
        // Taken and cleared first, so the number is used up even when the event is no longer open.
        var count = _mushroomAddCount;
        _mushroomAddCount = 0;
        if (count <= 0 || !ZMushroomHelper.IsMushroomEventOpen())
        {
            trigger(null);
            return;
        }
        // The queue has to be held before the delay, and trigger(null) releases it without a
        // dialog. Each path must call trigger, or the pop-ups behind this one would keep waiting.
        holdQueue();
        GetEventComp().Send(MushroomAddAnimation.Create(count));
        SetHomeMask(true);
        this.Delay(AddSeconds, () =>
        {
            SetHomeMask(false);
            trigger(null);
        });
    }

    private static void SetHomeMask(bool on) => (ZUIManager.Instance.FindDialogByName("Main_Home_Dialog") as ZMainHomeDialog)?.SetMask(on);

    /// <summary>The pass doubles what comes, and what was gathered so far.</summary>
    private void AcceptPass()
    {
        // A repeated purchase message must not add the gathered mushrooms a second time.
        if (Data.isBoughtIap)
            return;
        Data.BuyIap();
        if (ZUIManager.Instance.FindDialogByName("Main_Mushroom_Iap_Dialog") is { } offer)
            offer.OnClose();
        // Read before MushroomAdd goes out, so that the thanks name the amount added: with a total
        // of 30, 30 more are added and shown. The false flag keeps them out of the animation at
        // home.
        var extra = Data.mushroomTotalCount;
        if (extra > 0)
            GetEventComp().Send(MushroomAdd.Create(extra, false));
        this.Delay(ThanksAfter, () =>
        {
            if (extra > 0)
                ZCommonRewardFullScreenDialog.Show(new() { [ZMushroomHelper.COLLECT_ITEM_ID] = extra }, "TID_UI_MUSHROOM_BUY_SUCCESS");
            else
                Thank();
        });
    }

    /// <summary>
    /// With nothing gathered yet there is no amount to show, so a plain message confirms the
    /// purchase.
    /// </summary>
    private static void Thank()
    {
        var message = ZCommonMessageDialog.Show(false, true, null, true);
        ZLocalizeLabel.SetText(message.titleLabel, "TID_UI_BUY_SUCCESS");
        ZLocalizeLabel.SetText(message.messageLabel, "TID_UI_MUSHROOM_BUY_SUCCESS");
        ZLocalizeLabel.SetText(message.buttonOneLabel, "TID_UI_RATING_B_BUTTON_OK");
    }
}
