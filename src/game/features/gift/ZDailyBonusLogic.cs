using UserDataProps;

namespace Orvane;

/// <summary>A gift for each game day, seven in a row. One that was not fetched waits for its player.</summary>
public sealed class ZDailyBonusLogic : ZLogicBase
{
    private const string Feature = ZNewFeatureHelper.Feature_Daily_Bonus;
    // With the number of the day behind it: its dialog has opened by itself on this game day.
    private const string PoppedKey = "dailybonusKey";

    private static ZDailyBonusData Data => ZGameRuntime.UserData.dailyBonusData;

    /// <summary>The gift of a day in the player's present set of seven.</summary>
    public static ZTableDailyBonus.Entry? RewardOf(int day) =>
        ZTableManager.Instance.GetDailyBonusByID(day + Data.index * ZDailyBonusData.Max_Day);

    /// <summary>What the player's skill adds to each gift.</summary>
    public static int GemsOfSkill() => ZSkillHelper.GetSkill(SkillType.Gem) is ZGemSkill skill ? skill.GetGemCount() : 0;

    public static bool IsUnlocked() => ZNewFeatureHelper.IsFeatureUnlocked(Feature);

    public static bool IsButtonVisible() => IsUnlocked() && ZGameRuntime.UserData.IsFeaturePopped(Feature);

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<GetDailyBonus>(_ => Claim());
        events.Listen<NormalDayRefresh>(_ =>
        {
            if (!IsUnlocked())
                return;
            Data.RefreshReward();
            NotifyButton();
        });
        events.Listen<NormalDayNotRefresh>(_ => NotifyButton());
        events.Listen<UserDataLoaded>(_ => NotifyButton());
        events.Listen<GameToHome>(_ => NotifyButton());
        events.Listen<Level>(_ =>
        {
            TryUnlockFeature();
            NotifyButton();
        });
        events.Listen<NewFeatureClosed>(e =>
        {
            if (e.entry.Id != Feature)
                return;
            TryUnlockFeature();
            NotifyRedPoint();
            GetEventComp().Send(DailyBonusBtnPlayAnimation.Create(NotifyButtonVisible));
        });
        events.Listen<TryPopDialog>(e =>
        {
            if (e.eventType == ZPopDialogLogic.PopEvent.daily_bonus && PopsUp())
                e.trigger(ZUIManager.Instance.PushDialog("Main_Daily_Bonus_Dialog"));
        });
        events.Listen<OpenDailyBonusDialog>(_ =>
        {
            if (IsButtonVisible())
                ZUIManager.Instance.PushDialogIfNotExist("Main_Daily_Bonus_Dialog");
            else
                ZNewFeatureHelper.PromptUnlockLevel(Feature);
        });
    }

    private static void NotifyButtonVisible() =>
        ZMenuButtonManager.Instance.SetVisible(ZMenuButtonManager.MenuButtonId.Daily_Bonus, IsButtonVisible());

    private void NotifyButton()
    {
        NotifyButtonVisible();
        NotifyRedPoint();
    }

    private void NotifyRedPoint()
    {
        var waits = IsUnlocked() && Data.HasNewReward();
        ZMenuButtonManager.Instance.SetNotify(ZMenuButtonManager.MenuButtonId.Daily_Bonus, waits);
        if (waits)
            GetEventComp().Send<RefreshDailyBonus>();
    }

    /// <summary>The first day begins with the feature.</summary>
    private static void TryUnlockFeature()
    {
        if (Data.currentDay == 0 && IsUnlocked())
            Data.RefreshReward();
    }

    private void Claim()
    {
        if (!Data.HasNewReward())
            return;
        if (RewardOf(Data.currentDay) is { } row)
            ZWallet.Give(row.ItemId, row.ItemNum, ResourceSlot.DailyBonus);
        else
            Log.Error($"there is no gift for day {Data.currentDay} of set {Data.index}");
        if (GemsOfSkill() is > 0 and var gems)
            ZWallet.Give((int)ZUserData.ItemType.GEM, gems, ResourceSlot.Skill);
        GetEventComp().Send(AddTaskProcess.Create(DailyTaskType.daily_bonus, 1));
        Data.GetReward();
        NotifyRedPoint();
    }

    /// <summary>Once a game day, when the player is home and a gift waits.</summary>
    private static bool PopsUp()
    {
        if (!ZNewTimeUtils.isTimeValid || ZEraseManager.Instance.IsInM3() || !IsButtonVisible() || !Data.HasNewReward())
            return false;
        var key = PoppedKey + Data.currentDay;
        if (KeyValueStore.GetInt(key) > 0)
            return false;
        KeyValueStore.Set(key, 1);
        return true;
    }
}
