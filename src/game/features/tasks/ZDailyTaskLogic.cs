namespace Orvane;

/// <summary>The daily and weekly tasks.</summary>
public sealed class ZDailyTaskLogic : ZLogicBase
{
    protected override void registerEvents() =>
        ZComingSoon.KeepButton(GetEventComp(), ZMenuButtonManager.MenuButtonId.DAILYTASK, ZNewFeatureHelper.Feature_Daily_Task);
}
