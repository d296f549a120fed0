/*
 * Fills the common tab of the debug panel with its commands. AddCommonButtons registers them and
 * ends with AddSwitches, which adds those that reset or set what a player has seen, bought or
 * allowed. A command changes the player's record, sends an event or opens a dialog, and mostly
 * ends in Tell, which reports the outcome. Where a message quotes the record after an event, it
 * shows the new value only if the event has been handled by the time Send returns.
 */
using DebugEvents;
using ZSocial;
using static Orvane.ZUserData;

namespace Orvane;

// The commands for everyday use: possessions, the clock, tutorials, dialogs.
public sealed partial class ZCommonDebugDialog
{
    private const int SecondsPerHour = 3600, SecondsPerDay = 86400;

    /// <summary>Saved times are whole numbers that end in 2038; what begins then must still have an end.</summary>
    private const long LastTime = 2_100_000_000;

    /// <summary>
    /// Ids of rows in the table of new features; AnnounceFeature looks them up one by one.
    /// </summary>
    private static readonly string[] _announced = ["improve", "seven_login", "daily_task"];

    /// <summary>
    /// Counts the presses and is never set back; the remainder by the length of the list picks the
    /// name.
    /// </summary>
    private int _featureIndex;

    private void AddCommonButtons()
    {
        const GMGroupKind tab = GMGroupKind.COMMON;
        AddButton(tab, "Clear lines", () =>
        {
            _logDict.Clear();
            logLabel.Text = "";
        });
        AddButton(tab, "Clear log", () => ZDebugLogger.Instance.Clear());
        AddButton(tab, "Show log", () => ShowLog(true));
        AddButton(tab, "Show lines", () => ShowLog(false));
        AddButton(tab, "Unlock all features", () =>
        {
            GetEventComp().Send(UnlockAllFeature.Create());
            Tell($"All features are open: the player is at level {ZGameRuntime.UserData.GetLevel()} now, and rich");
        });
        AddButton(tab, "+Energy", () => Give(ItemType.ENERGY, 10));
        AddButton(tab, "-Energy", () =>
        {
            var energy = ZGameRuntime.UserData.energyData;
            // Asks for no more than there is: with 12 left it takes 12, not 20.
            energy.DecreaseEnergy(Math.Min(20, energy.curValue));
            Tell($"{energy.curValue} energy left");
        });
        AddButton(tab, "+Coins", () => Give(ItemType.COIN, 500000));
        AddButton(tab, "-Coins", () => Give(ItemType.COIN, -500000));
        AddButton(tab, "+Diamonds", () => Give(ItemType.GEM, 10000));
        AddButton(tab, "-Diamonds", () => Give(ItemType.GEM, -10000));
        AddButton(tab, "+All Item", GiveAll);
        AddButton(tab, "+Level", () => ChangeLevel(1));
        AddButton(tab, "-Level", () => ChangeLevel(-1));
        AddButton(tab, "Block guide", () => SendAndTell(DebugFinishIntro.Create(), "All tutorials count as seen"));
        AddButton(tab, "Reset guide", () => SendAndTell(DebugClearIntroData.Create(), "All tutorials come again"));
        AddButton(tab, "+24 hours", () => ShiftClock(SecondsPerDay));
        AddButton(tab, "+1 hours", () => ShiftClock(SecondsPerHour));
        AddButton(tab, "-1 hour", () => ShiftClock(-SecondsPerHour));
        AddButton(tab, "Reset Time", () =>
        {
            // Writes the stored offset directly, without the range check of ShiftClock, as zero
            // adds no shift. TellClock must follow, since it sends the event that announces the
            // change.
            KeyValueStore.Set(ZNewTimeUtils.KEY_SERVER_TIME_OFFSET, 0);
            TellClock();
        });
        AddButton(tab, "Test flying items", FlyItems);
        AddButton(tab, "Test FB reward", GiveSignInReward);
        AddButton(tab, "Complete a task", () =>
        {
            // Without this check the message would promise an open task when none is left. An
            // empty table also counts as all paid.
            if (ZTableManager.Instance.GetDailyTask().entries.All(static task => ZDailyTaskHelper.TaskData.IsTaskComplete(task.Id)))
                Tell("Nothing done: all tasks of the day have been paid");
            else
                SendAndTell(DebugCompleteATask.Create(), "The first task that is open can be claimed");
        });
        AddButton(tab, "Test drop", TestDrop);
        AddButton(tab, "Clear all item", () => SendAndTell(DebugClearItem.Create(), "The bag is empty"));
        AddButton(tab, "Test Update", ShowUpdate);
        AddButton(tab, "Unlock new feature", AnnounceFeature);
        AddButton(tab, "Reset User Data", () =>
        {
            ZPlatformUtils.Instance.ClearSettings();
            BeginAnew();
            Tell("The player begins anew");
        });
        // The same event that CapSavePng sends before it takes a store picture.
        AddButton(tab, "Create a default account", () => GetEventComp().Send(SetUserForCapScreen.Create()));
        AddSwitches(tab);
    }

    // What has been seen, bought or allowed once and for all.
    private void AddSwitches(GMGroupKind tab)
    {
        AddButton(tab, "Reset improve tip", () => Change(static record => record.showImproveSelectTip = false, "The tip about improving comes again"));
        AddButton(tab, "Reset Mushroom iap", () => Change(static record => record.mushroomData.DebugReset(), "The mushroom days begin anew"));
        AddButton(tab, "Platform privilege", () => SendAndTell(DebugIosPrivilege.Create(), "The platform's privilege holds for this run"));
        AddButton(tab, "Notification", () =>
        {
            // Planning is the listener's work, so with no listener the message would be untrue.
            if (IsHeard<DebugNotification>())
                SendAndTell(DebugNotification.Create(), "Notifications are planned anew");
        });
        AddButton(tab, "Pop Free Ad", () => Open("Main_Remove_Ad_Dialog"));
        AddButton(tab, "Remove Ad", () => Change(static record => record.removeAds = true, "No more ads between levels"));
        AddButton(tab, "Simulate interstitials", () =>
        {
            var ads = AdManager.Instance;
            // The switch comes before the message, which asks HasInterstitials again and so
            // describes the new state.
            ads.UseInterstitials(ads.HasInterstitials ? new NoInterstitials() : new DesktopAds(AdType.INTERSTITIAL));
            Tell(ads.HasInterstitials ? $"Ads come between levels, {ZGameTools.GetInterAdCdTime()} seconds apart at least" : "No more ads between levels");
        });
        AddButton(tab, "Tracking state", () =>
        {
            var state = ZPlatformUtils.Instance.GetIosIDFAState().ToString();
            SendAndTell(DebugSetValue.Create("idfa", state), "Tracking: " + state);
        });
        AddButton(tab, "Ask tracking", () =>
        {
            // The player's answer is dropped here, so the message says only that the question was
            // asked. "Tracking state" shows the state itself.
            ZPlatformUtils.Instance.RequestIosIDFA(static _ => { });
            Tell("Asked for the tracking permission");
        });
        AddButton(tab, "Allow tracking", () =>
        {
            ZPlatformUtils.Instance.debugState = ZPlatformUtils.IOSIDFAState.Authorized;
            Tell("Tracking is allowed");
        });
        AddButton(tab, "Reset tracking data", () => Change(static record => record.adData.ClearIDFAData(), "The reward for allowing tracking can be had again"));
        AddButton(tab, "Reset new-game reward", () => Change(static record => (record.isNewGameButtonClick, record.hasCollectedNewGameReward) = (false, false),
            "The reward for the other game can be had again"));
        AddButton(tab, "Sign-in platform", SwitchSignIn);
        AddButton(tab, "Sign-in reward", ShowSignInReward);
        AddButton(tab, "Reset level chests", () => Change(static record => record.levelChestData.DebugClear(), "Level chests can be opened again"));
    }

    /// <summary>
    /// The record is looked up at each press and passed in. A command that held on to one would go
    /// on changing it after another record had taken its place.
    /// </summary>
    private void Change(Action<ZUserData> change, string done)
    {
        change(ZGameRuntime.UserData);
        Tell(done);
    }

    /// <summary>
    /// A negative count takes away, as "-Coins" and "-Diamonds" do. All three balances are told,
    /// whatever the type, and they are read back from the record rather than worked out from the
    /// count.
    /// </summary>
    private void Give(ItemType type, int count)
    {
        GetEventComp().Send(UserAddItemsWithAnim.Create(type, count, ResourceSlot.Debug, Vector3.Zero, null));
        var record = ZGameRuntime.UserData;
        Tell($"{record.GetCoins()} coins, {record.GetGems()} diamonds, {record.energyData.curValue} energy");
    }

    private void GiveAll()
    {
        // Items that the wallet can't hold are left out. The rest go straight into the wallet,
        // without the animation event that Give sends for each call.
        foreach (var item in ZTableManager.Instance.GetItem().entries.Where(ZWallet.CanHold))
            ZWallet.Give(item.Id, 100, ResourceSlot.Debug);
        Tell("100 of each item added");
    }

    /// <summary>
    /// The level told is read back from the record, so it shows what the change came to, even if
    /// that differs from the delta.
    /// </summary>
    private void ChangeLevel(int delta)
    {
        GetEventComp().Send(ChangeUserLevel.Create(delta));
        Tell($"The player is at level {ZGameRuntime.UserData.GetLevel()}");
    }

    private void ShiftClock(int seconds)
    {
        // Checks the time that the shift would lead to, both bounds allowed. At 2,099,990,000 an
        // hour more gives 2,099,993,600 and passes; a day more gives 2,100,076,400 and is refused.
        // The limit leaves about 549 days below the largest 32-bit number for whatever starts at
        // the last moment.
        if (ZNewTimeUtils.GetServerTime() + seconds is < 0 or > LastTime)
        {
            Tell("Nothing done: the game's clock doesn't go that far");
            return;
        }
        ZNewTimeUtils.SetServerTimeOffset(0, seconds);
        TellClock();
    }

    /// <summary>
    /// Every change of the clock here ends in this method: the event tells listeners that the time
    /// has moved, then the line shows the new time. An invalid time only lengthens the line; the
    /// event goes out all the same.
    /// </summary>
    private void TellClock()
    {
        GetEventComp().Send(DebugNormalTimeUpdated.Create());
        Tell($"The game's clock shows {Written(ZNewTimeUtils.GetServerUTCDateTime())} UTC"
            + (ZNewTimeUtils.isTimeValid ? "" : "; the day turns once a time server has answered"));
    }

    /// <summary>
    /// This method only sends the animation and puts nothing in the wallet itself. Each item is
    /// drawn from the whole table, so the same one can come up twice.
    /// </summary>
    private void FlyItems()
    {
        var rows = ZTableManager.Instance.GetItem().entries;
        var items = new ItemData[SharedRandom.Range(1, 5)];
        for (var i = 0; i < items.Length; i++)
        {
            var row = CommonUtils.RandomElement(rows);
            items[i] = new ItemData { itemId = row.Id, count = row.Type == ItemType.COIN ? 10000 : SharedRandom.Range(1, 100) };
        }
        SendAndTell(PlayAddItemsAnimation.Create(items, [Vector3.Zero], null), "Items fly: " + string.Join(", ", items.Select(static item => item.itemId)));
    }

    /// <summary>
    /// Doesn't look at the flag before paying, so each press pays again. The dialog gets the same
    /// number that went into the wallet, and the flag then marks the reward as had until
    /// ShowSignInReward clears it.
    /// </summary>
    private void GiveSignInReward()
    {
        var gems = ZGameRuntime.TableGameConfig.FbGemReward;
        ZWallet.Give((int)ItemType.GEM, gems, ResourceSlot.Other);
        ZGameRuntime.UserData.isGotFacebookBoundReward = true;
        ZCommonRewardFullScreenDialog.Show(new() { [(int)ItemType.GEM] = gems }, "TID_UI_COLLECT_FB_REWARD");
        Tell($"{gems} diamonds for a linked account");
    }

    private void SwitchSignIn()
    {
        // Support for the platform serves as the state of this switch: Install turns it on and
        // Remove turns it off, so no field is needed here.
        if (ZSocialManager.Instance.IsPlatformSupport(SocialPlatformType.Apple))
        {
            SimulatedAccount.Remove();
            Tell("Nobody can sign in, as on every desktop");
            return;
        }
        // The record must agree with itself at level 57: the last finished level is 56, and
        // features that unlock at 56 or below are marked as already announced, while one that
        // unlocks at 57 is not.
        var game = new ZUserData();
        game.SetUserId("simulated");
        game.SetLevel(57);
        game.SetFinishedLevel(56);
        game.SetCoins(12840);
        foreach (var feature in ZTableManager.Instance.GetNewFeature().entries.Where(static row => row.UnlockLevel < 57))
            game.AddPoppedFeature(feature.Id);
        // No field here keeps the account; the managers that Install hands it to do. The game is
        // set first, because Install logs in at once.
        new SimulatedAccount { Game = game }.Install();
        Tell("The settings offer to sign in; the account brings a game at level 57");
    }

    private void ShowSignInReward()
    {
        if (!ZSocialManager.Instance.IsAnySocialLoggedIn())
        {
            Tell("Nothing done: nobody has signed in");
            return;
        }
        // Clears the mark that GiveSignInReward also sets; while it stands, the record says that
        // the reward has been had.
        ZGameRuntime.UserData.isGotFacebookBoundReward = false;
        SendAndTell(SocialBindFbReward.Create(), "The reward for a linked account can be had again");
    }

    private void TestDrop()
    {
        const int dropId = 7001;
        var sequence = new Sequence();
        // The loop only queues the rolls; they run after Play, a tenth of a second apart, so 100
        // take about ten seconds and the message below comes before the last results. Each roll
        // reads the target list anew, so a change in between affects the later ones.
        for (var i = 0; i < 100; i++)
        {
            sequence.Call(static () =>
            {
                foreach (var (itemId, count) in ZDropHelper.GetDropItems(dropId, false, 0, ZGameRuntime.UserData.m3UserData.GetTargetList()))
                    Log.Info($"{itemId} , {count}");
                Log.Info("----------------------");
            }).Wait(0.1f);
        }
        sequence.On(this).Play();
        Tell($"Drop {dropId} is rolled 100 times; the log shows what comes");
    }

    private void ShowUpdate()
    {
        // Only an index above 0 opens the store page; any other closes the matter. The texts are
        // set after Show, because the labels belong to the dialog that it returns.
        var message = ZCommonMessageDialog.Show(true, true, static index =>
        {
            if (index > 0)
                Files.Open(ZGameConfig.AppStoreUrl);
        }, true);
        ZLocalizeLabel.SetText(message.titleLabel, "TID_UI_UPDATE_TITLE");
        ZLocalizeLabel.SetText(message.messageLabel, "TID_UI_UPDATE_DESC");
        ZLocalizeLabel.SetText(message.buttonLeftLabel, "TID_UI_UPDATE_NEXT_TIME");
        ZLocalizeLabel.SetText(message.buttonRightLabel, "TID_UI_UPDATE");
        Tell("The news of an update shows");
    }

    private void AnnounceFeature()
    {
        // The index moves on even if nothing opens, so a name without a row, or a dialog that is
        // already open, costs one press and doesn't block the rest. Presses give improve,
        // seven_login, daily_task, then improve again.
        var feature = _announced[_featureIndex++ % _announced.Length];
        if (ZTableManager.Instance.GetNewFeatureByID(feature) is { } row && Open("Main_New_Feature_Dialog") is ZMainNewFeatureDialog dialog)
            dialog.Init(row);
    }

    /// <summary>
    /// Null means that no new dialog was pushed, so callers must check before they fill it.
    /// AnnounceFeature does so with a type pattern, which null fails, and so leaves a dialog that
    /// is already open as it is.
    /// </summary>
    private ZGameDialogBase? Open(string name)
    {
        var dialog = ZUIManager.Instance.PushDialogIfNotExist(name);
        Tell(dialog is null ? $"Nothing done: {name} is open already" : $"{name} opens");
        return dialog;
    }
}
