using GameEvents;

namespace Orvane;

/// <summary>A place where an item can be had, and the way there.</summary>
public sealed class ZGetFromItem : ZComponentBase
{
    private const float WayHomeSeconds = 0.5f;

    private ZTableNewFeature.Entry? _entry;
    private int _itemId;

    [Authored] public Image systemIcon { get; set; } = null!;
    [Authored] public Label systemName { get; set; } = null!;

    /// <summary>False, and hidden, when there is no such feature.</summary>
    public bool Init(string newFeatureId, int itemId)
    {
        _itemId = itemId;
        _entry = CommonUtils.IsConfigStringNull(newFeatureId) ? null : ZTableManager.Instance.GetNewFeatureByID(newFeatureId);
        Object.Active = _entry is not null;
        if (_entry is null)
            return false;
        systemIcon.Sprite = Assets.Load<Sprite>(_entry.BlackWhiteIcon);
        ZLocalizeLabel.SetText(systemName, _entry.FeatureTitle);
        return true;
    }

    public void OnGo()
    {
        if (_entry is not { } feature)
            return;
        if (ZGameRuntime.UserData.GetLevel() < feature.UnlockLevel)
        {
            ZNewFeatureHelper.PromptUnlockLevel(feature.Id);
            return;
        }
        // It opens here when one waits; else the player is told the level of the next.
        if (feature.Id == ZNewFeatureHelper.Feature_Level_Chest)
        {
            GetEventComp().Send<ClickLevelChest>();
            return;
        }
        if (CommonUtils.IsConfigStringNull(feature.Dialog))
            return;
        var (dialog, itemId) = (feature.Dialog, _itemId);
        ZUIManager.Instance.ClearDialogsTillLevel(1);
        // A second click would open something at home, below what comes.
        ZUIManager.Instance.HoldInput(WayHomeSeconds);
        ZGameRuntime.Instance.Delay(WayHomeSeconds, () => ZUIManager.Instance.PushDialogIfNotExist(dialog)?.InitForBag(itemId));
    }
}
