namespace Orvane;

/// <summary>A gift for each game day, seven in a row. One that was not fetched waits for its player.</summary>
public sealed class ZDailyBonusLogic : ZHomeFeatureLogic
{
    private const string Dialog = "Main_Daily_Bonus_Dialog";

    private static ZDailyBonusData Data => ZGameRuntime.UserData.dailyBonusData;

    protected override string feature => ZNewFeatureHelper.Feature_Daily_Bonus;
    protected override ZMenuButtonManager.MenuButtonId button => ZMenuButtonManager.MenuButtonId.Daily_Bonus;
    protected override bool hasNews => Data.HasNewReward();

    /// <summary>The gift of a day in the player's present set of seven.</summary>
    public static ZTableDailyBonus.Entry? RewardOf(int day) =>
        ZTableManager.Instance.GetDailyBonusByID(day + Data.index * ZDailyBonusData.Max_Day);

    /// <summary>What the player's skill adds to each gift.</summary>
    public static int GemsOfSkill() => ZSkillHelper.GetSkill(SkillType.Gem) is ZGemSkill skill ? skill.GetGemCount() : 0;

    protected override void registerEvents()
    {
        base.registerEvents();
        var events = GetEventComp();
        events.Listen<GetDailyBonus>(_ => Claim());
        events.Listen<TryPopDialog>(e =>
        {
            if (e.eventType == ZPopDialogLogic.PopEvent.daily_bonus && PopsUp())
                e.trigger(ZUIManager.Instance.PushDialog(Dialog));
        });
        events.Listen<OpenDailyBonusDialog>(_ =>
        {
            if (IsButtonVisible())
                ZUIManager.Instance.PushDialogIfNotExist(Dialog);
            else
                ZNewFeatureHelper.PromptUnlockLevel(feature);
        });
    }

    /// <summary>The first day begins with the feature.</summary>
    protected override void Begin()
    {
        if (Data.currentDay == 0)
            Data.RefreshReward();
    }

    protected override void BeginDay() => Data.RefreshReward();

    protected override void PlayEntrance(Action done) => GetEventComp().Send(DailyBonusBtnPlayAnimation.Create(done));

    protected override string Describe() =>
        $"day {Data.currentDay}, fetched up to {Data.rewardDay}" + (ZNewTimeUtils.isTimeValid ? "" : "; no new day begins until a time server has answered");

    protected override void NotifyRedPoint()
    {
        base.NotifyRedPoint();
        // Its dialog may be open while the game day turns.
        if (IsUnlocked() && hasNews)
            GetEventComp().Send<RefreshDailyBonus>();
    }

    private void Claim()
    {
        if (!hasNews)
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
    private bool PopsUp()
    {
        if (!ZNewTimeUtils.isTimeValid || ZEraseManager.Instance.IsInM3() || !IsButtonVisible() || !hasNews || Data.hasPoppedUp)
            return false;
        Data.hasPoppedUp = true;
        return true;
    }
}
