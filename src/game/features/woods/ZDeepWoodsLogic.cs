namespace Orvane;

/// <summary>The way into the deep woods, which calls while there is energy for a quick run that nobody has made today.</summary>
public sealed class ZDeepWoodsLogic : ZHomeFeatureLogic
{
    private const string LastSweepDay = "acqrxu_qiik_rlb";
    private const int SweepEnergy = 20;

    protected override string feature => ZNewFeatureHelper.Feature_Level_List;
    protected override ZMenuButtonManager.MenuButtonId button => ZMenuButtonManager.MenuButtonId.Orvane_Deep;
    protected override bool hasNews => ZGameRuntime.UserData.energyData.curValue >= SweepEnergy && KeyValueStore.GetInt(LastSweepDay) != Today();

    /// <summary>The woods stand open before anybody tells of them.</summary>
    protected override bool isAnnounced => false;

    protected override void registerEvents()
    {
        base.registerEvents();
        var events = GetEventComp();
        events.Listen<UserDataProps.Energy>(_ => NotifyRedPoint());
        events.Listen<StartSweep>(_ =>
        {
            KeyValueStore.Set(LastSweepDay, Today());
            NotifyRedPoint();
        });
    }

    private static int Today() => ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime());
}
