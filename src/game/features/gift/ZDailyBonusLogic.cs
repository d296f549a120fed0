namespace Orvane;

/// <summary>The seven-day bonus.</summary>
public sealed class ZDailyBonusLogic : ZLogicBase
{
    protected override void registerEvents() =>
        ZComingSoon.KeepButton(GetEventComp(), ZMenuButtonManager.MenuButtonId.Daily_Bonus, ZNewFeatureHelper.Feature_Daily_Bonus);
}
