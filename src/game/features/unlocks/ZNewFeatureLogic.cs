using UserDataProps;

namespace Orvane;

/// <summary>Announces features as the player's level grows, and keeps the buttons of the deep woods and the tent up to date.</summary>
public sealed class ZNewFeatureLogic : ZLogicBase
{
    private const string LastSweepDay = "acqrxu_qiik_rlb";
    private const int SweepEnergy = 20;

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<Level>(_ => OnLevel());
        events.Listen<Energy>(_ => NotifyDeepWoods());
        events.Listen<NormalDayRefresh>(_ => NotifyDeepWoods());
        events.Listen<StartSweep>(_ =>
        {
            KeyValueStore.Set(LastSweepDay, Today());
            NotifyDeepWoods();
        });
        events.Listen<TryPopDialog>(e =>
        {
            if (e.eventType == ZPopDialogLogic.PopEvent.new_feature)
                e.trigger(Announce());
        });
    }

    /// <summary>The badge of the tent: energy waits there. When the deep woods open, their tutorial comes first.</summary>
    public static void NotifyTent() => ZMenuButtonManager.Instance.SetNotify(ZMenuButtonManager.MenuButtonId.Tent,
        ZGameRuntime.UserData.energyData.HasEnergyReward() && ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Tent)
        && (!ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Level_List) || ZIntroHelper.IsOver(IntroName.Intro_Level_List_Unlock)));

    private ZGameDialogBase? Announce()
    {
        var record = ZGameRuntime.UserData;
        if (ZNewFeatureHelper.GetEntryOpenByLevel(record.GetLevel()) is not { } row)
            return null;
        if (ZUIManager.Instance.PushDialogIfNotExist("Main_New_Feature_Dialog") is not ZMainNewFeatureDialog dialog)
            return null;
        // Only now: a feature that was never shown would never get its button.
        record.shownFeatureLevel = record.GetLevel();
        record.AddPoppedFeature(row.Id);
        dialog.Init(row);
        GetEventComp().Send(PopNewFeature.Create(row.Id));
        return dialog;
    }

    private static void OnLevel()
    {
        var record = ZGameRuntime.UserData;
        if (record.GetLevel() < record.shownFeatureLevel)
            record.shownFeatureLevel = record.GetLevel();
        var buttons = ZMenuButtonManager.Instance;
        buttons.SetVisible(ZMenuButtonManager.MenuButtonId.Orvane_Deep, ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Level_List));
        buttons.SetVisible(ZMenuButtonManager.MenuButtonId.Tent, ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Tent));
        NotifyDeepWoods();
        NotifyTent();
    }

    private static void NotifyDeepWoods() => ZMenuButtonManager.Instance.SetNotify(ZMenuButtonManager.MenuButtonId.Orvane_Deep,
        ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Level_List)
        && ZGameRuntime.UserData.energyData.curValue >= SweepEnergy && KeyValueStore.GetInt(LastSweepDay) < Today());

    private static int Today() => ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime());
}
