/*
 * Decides whether a request for a rating may be shown, and records how it ended. AskRateApp checks
 * level, earlier consent, waiting time and store address; the dialogs then answer with
 * UserConfirmRateApp or RateFailed. Both outcomes are kept in KeyValueStore, where the next
 * request reads them.
 */
using GameEvents;

namespace Orvane;

/// <summary>Asks for a rating at good moments: never twice within a while, and never again after a yes.</summary>
public sealed class ZRatingLogic : ZLogicBase
{
    private const string HaveRatedKey = "Rating_HaveRated", LastFailedKey = "Rating_LastFailed";

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<AskRateApp>(e =>
        {
            var asks = ZGameRuntime.UserData.GetLevel() >= ZGameRuntime.TableGameConfig.RatingFirstLevel
                && !IsHaveRated() && IsRatingTimeCdPass() && ZGameConfig.IsKnown(ZGameConfig.AppStoreUrl);
            if (asks)
                PushRatingDialog();
            // The callback learns whether the question was put, not what the player answered.
            e.callback?.Invoke(asks);
        });
        events.Listen<UserConfirmRateApp>(_ =>
        {
            KeyValueStore.Set(HaveRatedKey, 1);
            ZGameRuntime.Instance.RateApp();
            ZPlatformUtils.Instance.RateApp(ZGameConfig.AppStoreUrl);
        });
        // Each refusal overwrites the last time, so the wait starts anew.
        events.Listen<RateFailed>(_ => KeyValueStore.Set(LastFailedKey, (int)ZNewTimeUtils.GetServerTime()));
        events.Listen<OutputRatingLog>(_ => GetEventComp().Send(DebugSetValue.Create("Rating",
            $"VersionUpdate = False  HaveRated = {IsHaveRated()}  RatingTimeCdPass = {IsRatingTimeCdPass()}  lastRatingTime = {KeyValueStore.GetInt(LastFailedKey, -1)}"
            + $"  nowTime = {ZNewTimeUtils.GetServerTime()}  configTime = {ZGameRuntime.TableGameConfig.RatingUsCd}")));
    }

    public static bool IsHaveRated() => KeyValueStore.GetInt(HaveRatedKey) > 0;

    /// <summary>
    /// Without a recorded refusal there is no wait. After one at 1000 with a wait of 500, asking is
    /// allowed from 1500 on, that moment included.
    /// </summary>
    public static bool IsRatingTimeCdPass() => !KeyValueStore.Has(LastFailedKey)
        || ZNewTimeUtils.GetServerTime() >= KeyValueStore.GetInt(LastFailedKey) + ZGameRuntime.TableGameConfig.RatingUsCd;

    public static void PushRatingDialog() => ZUIManager.Instance.PushDialogIfNotExist("Main_Rating_A_Dialog");
}
