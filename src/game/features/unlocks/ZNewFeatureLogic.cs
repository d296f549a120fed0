using UserDataProps;

namespace Orvane;

/// <summary>Announces features as the player's level grows.</summary>
public sealed class ZNewFeatureLogic : ZLogicBase
{
    protected override void registerEvents()
    {
        // A feature that starts with this step of the start-up, not in one of its own.
        Object.Add<ZDeepWoodsLogic>();
        var events = GetEventComp();
        events.Listen<Level>(static e =>
        {
            if (e.level < ZGameRuntime.UserData.shownFeatureLevel)
                ZGameRuntime.UserData.shownFeatureLevel = e.level;
        });
        events.Listen<TryPopDialog>(e =>
        {
            if (e.eventType == ZPopDialogLogic.PopEvent.new_feature)
                e.trigger(Announce());
        });
    }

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
}
