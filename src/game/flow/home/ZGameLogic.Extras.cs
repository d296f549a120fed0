/*
 * Pays gems once for a recommended game that the player has clicked and then installed, answers
 * two of the pop-up questions and serves debug switches. Init and ListenToExtras run while the
 * logic registers its events. A return to the game and the pop-up question both end in
 * CollectRecommendReward, whose event makes the listener mark and pay the reward. The flags for
 * this live in the user record.
 */
using UserDataProps;

namespace Orvane;

// A newer version, the recommendation of another game, and switches of the debug panel.
public sealed partial class ZGameLogic
{
    private const int RecommendReward = 100;

    private bool _isVersionUpdate;
    private bool _iosPrivilege;

    public void Init()
    {
        // Both tests must hold: with a native version of 12, a stored 13 sets the flag, while 12
        // or 0 leaves it false.
        var version = KeyValueStore.GetInt("server_version");
        _isVersionUpdate = version > 0 && version > ZGameConfig.NativeVersion;
    }

    /// <summary>The button is there for a game to come: hidden until then.</summary>
    public void NotifyNewGame()
    {
        var record = ZGameRuntime.UserData;
        ZMenuButtonManager.Instance.SetVisible(ZMenuButtonManager.MenuButtonId.NewGame, false);
        ZMenuButtonManager.Instance.SetNotify(ZMenuButtonManager.MenuButtonId.NewGame, false);
        // The first value repeats the visibility set above; the other three are what
        // MayCollectRecommendReward goes by.
        GetEventComp().Send(DebugSetValue.Create("NotifyNewGame",
            $"{false}, {IsRecommendedInstalled()}, {record.hasCollectedNewGameReward}, {record.isNewGameButtonClick}"));
    }

    /// <summary>
    /// Runs on the way back into the game, when an install may just have happened. The record can
    /// still be null at that point.
    /// </summary>
    protected override void OnPause(bool paused)
    {
        if (paused || ZGameRuntime.UserData is null || !MayCollectRecommendReward())
            return;
        CollectRecommendReward();
        ZUIManager.Instance.PopDialog("Main_NewGame_Recommend_Dialog");
    }

    private void ListenToExtras(ZGameEventComponent events)
    {
        events.Listen<Level>(_ => NotifyNewGame());
        events.Listen<OnClickGameRecommendButton>(_ =>
        {
            ZGameRuntime.UserData.isNewGameButtonClick = true;
            NotifyNewGame();
        });
        events.Listen<CollectNewGameRecommendReward>(_ =>
        {
            ZGameRuntime.UserData.hasCollectedNewGameReward = true;
            ZWallet.Give((int)ZUserData.ItemType.GEM, RecommendReward, ResourceSlot.Other);
            NotifyNewGame();
        });
        events.Listen<TryPopDialog>(e =>
        {
            // The trigger gets the reward dialog or null, so asking already pays when a reward is
            // due.
            if (e.eventType == ZPopDialogLogic.PopEvent.new_game_reward)
                e.trigger(MayCollectRecommendReward() ? CollectRecommendReward() : null);
            // Only the refusal is given here. With a newer version and a level of at least
            // RecommendUpdateLevel this listener doesn't answer.
            if (e.eventType == ZPopDialogLogic.PopEvent.recommond_update
                && (!_isVersionUpdate || ZGameRuntime.UserData.GetLevel() < ZGameRuntime.TableGameConfig.RecommendUpdateLevel))
                e.trigger(null);
        });
        events.Listen<CheckIosPrivilege>(e => e.callback(_iosPrivilege));
        events.Listen<DebugIosPrivilege>(_ =>
        {
            _iosPrivilege = ZGameRuntime.iosPrivilege = true;
            GetEventComp().Send<IosPrivilegeGot>();
        });
        events.Listen<UnlockAllFeature>(_ => UnlockEverything());
    }

    private static bool IsRecommendedInstalled() => ZPlatformUtils.Instance.IsInstallPackage(ZMainNewGameRecommendDialog.packageName);

    /// <summary>
    /// A missing record gives false too, and the platform is asked about the package only after
    /// both flags fit.
    /// </summary>
    private static bool MayCollectRecommendReward() =>
        ZGameRuntime.UserData is { isNewGameButtonClick: true, hasCollectedNewGameReward: false } && IsRecommendedInstalled();

    /// <summary>
    /// Check MayCollectRecommendReward before calling: the listener of this event pays without
    /// looking at the flag. The dialog only shows the amount.
    /// </summary>
    private ZGameDialogBase CollectRecommendReward()
    {
        GetEventComp().Send<CollectNewGameRecommendReward>();
        return ZCommonRewardFullScreenDialog.Show(new() { [(int)ZUserData.ItemType.GEM] = RecommendReward }, "TID_UI_THANK_YOU_DOWNLOAD");
    }

    private void UnlockEverything()
    {
        // The last table entry caps the level: a table that ends at 40 gives 40, one that ends at
        // 200 gives 65.
        var level = Math.Min(65, ZTableManager.Instance.GetLevel().entries[^1].Id);
        var record = ZGameRuntime.UserData;
        string[] told = [ZNewFeatureHelper.Feature_Daily_Bonus, ZNewFeatureHelper.Feature_Daily_Task, ZNewFeatureHelper.Feature_Improve, ZNewFeatureHelper.Feature_Owl_Shop];
        foreach (var feature in told)
            record.AddPoppedFeature(feature);
        GetEventComp().Send(DebugLevel.Create(level));
        // The finished level stays one behind the current one, 64 for 65.
        record.SetFinishedLevel(level - 1);
        record.SetLevel(level);
        foreach (var target in ZGameTools.GetTargetsCanImprove(true))
            record.m3UserData.ChangeTargetLevel(target.ToString(), 9);
        foreach (var item in ZTableManager.Instance.GetItem().entries)
            if (ZWallet.CanHold(item))
                Grant(item.Id, 30);
        Grant((int)ZUserData.ItemType.COIN, 500000);
        Grant((int)ZUserData.ItemType.GEM, 10000);
        Grant((int)ZUserData.ItemType.OWLCOIN, 20000);

        void Grant(int itemId, int count) => ZWallet.Give(itemId, count, ResourceSlot.Debug);
    }
}
