/*
 * Listens for the game's BI events and turns them into calls on the tracking manager, which hands
 * them to its providers. The handlers are set up in registerEvents: those that need a bag of named
 * fields mostly go through Report, items gained and spent go through ReportItem, the rest call the
 * manager directly. The manager is looked up anew for each report, so while there is none the
 * report is dropped and the game goes on.
 */
namespace Orvane;

/// <summary>Passes what happens in the game on to analytics.</summary>
public sealed class ZBILogic : ZLogicBase
{
    // None while the game shuts down.
    private static ZTrackingManager? Tracking => ZTrackingManager.Instance;

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<BI_Login>(e =>
        {
            Tracking?.LogEvent($"login:{e.method}:{e.success}");
            // A failed login is reported twice: as an event with False at its end, then as an
            // error with the reason.
            if (!e.success)
                Tracking?.LogErrorEvent("login", e.error);
        });
        events.Listen<BI_PlayLevel>(e => Tracking?.LogProgression(e.state, e.playLevel, e.useBooster, e.shuffCount));
        events.Listen<BI_LevelUp>(e => Tracking?.LevelUp(e.level));
        events.Listen<BI_AddItem>(e => ReportItem(true, e.itemId, e.itemCount, e.slot));
        events.Listen<BI_CostItem>(e => ReportItem(false, e.itemId, e.itemCount, e.slot));
        events.Listen<BI_Iap>(e => Tracking?.LogBusinessEvent(e.currencyCode, e.cents, e.packageName, e.dropIds, e.slot, e.receipt, e.signature));
        events.Listen<BI_ServerTime>(e => Report("networkTime", ("success", e.success.ToString()), ("slot", e.slot)));
        events.Listen<BI_BadTime>(_ => Tracking?.LogEvent("badTime"));
        events.Listen<BI_ShowInterstitialAd>(e => Report("nativeAd", ("slot", e.slot)));
        events.Listen<BI_ShowRewardAd>(e => Report("rewardAd", ("slot", e.slot), ("state", e.state)));
        events.Listen<BI_ShowAdFailed>(e => Report("adFailed", ("reason", e.reason), ("adType", e.adType)));
        events.Listen<BI_Privilege>(_ => Tracking?.LogEvent("privilege"));
        events.Listen<BI_IapError>(e => Report("iapError", ("errorCode", e.errorCode.ToString())));
        events.Listen<BI_LogError>(e => Tracking?.LogErrorEvent(e.slot, e.error));
        // The count goes in the overload with an int, so that it stays a number while the level
        // becomes text.
        events.Listen<BI_Level_Chest>(e => Tracking?.LogEvent("levelChest", new() { ["level"] = e.level.ToString() }, e.count));
        events.Listen<BI_Notification_Open>(_ => Tracking?.LogEvent("Notification"));
        events.Listen<BI_IapInitSuccess>(_ => Tracking?.LogEvent("iapInitSuccess"));
        events.Listen<BI_IapInitFailed>(_ => Tracking?.LogEvent("iapInitFailed"));
    }

    /// <summary>A run that ends is paused before, so the last line tells how long it was.</summary>
    protected override void OnPause(bool paused) => Tracking?.Pause(paused);

    /// <summary>
    /// Field names must differ within one call, since ToDictionary throws on a repeated key.
    /// Without a manager the dictionary isn't even built.
    /// </summary>
    private static void Report(string name, params (string Key, string Value)[] fields) =>
        Tracking?.LogEvent(name, fields.ToDictionary(static field => field.Key, static field => field.Value));

    /// <summary>
    /// The table's row gives the item's type, which is passed as the currency, and the id itself
    /// goes along as text. An id without a row is not reported.
    /// </summary>
    private static void ReportItem(bool add, int itemId, int count, ResourceSlot slot)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is { } item)
            Tracking?.LogResourceEvent(add, item.Type.ToString(), count, slot, itemId.ToString());
    }
}
