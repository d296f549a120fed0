namespace Orvane;

/// <summary>A bundle of the store, with all that it holds beside its gems.</summary>
public sealed class ZIapPackageItem : ZIapGemsItem
{
    private const float ItemScale = 0.7f;

    [Authored] public Node itemRoot { get; set; } = null!;
    /// <summary>Tells how often it can still be bought.</summary>
    [Authored] public SceneObject? bottom { get; set; }
    [Authored] public Label? limitBuyLabel { get; set; }

    protected override void ShowItems(Dictionary<int, int> items)
    {
        base.ShowItems(items);
        foreach (var (itemId, count) in items)
            if (itemId != (int)ZUserData.ItemType.GEM)
                ZGameTools.ShowNormalItem(itemRoot, itemId, count, ItemScale, ItemScale);
    }

    protected override void ShowMore(ZTableIapStore.Entry entry)
    {
        if (bottom is null)
            return;
        bottom.Active = entry.BuyLimitType > 0;
        if (limitBuyLabel is not null)
            ZLocalizeLabel.SetText(limitBuyLabel, "TID_CODE_LIMITED_BUY", entry.BuyLimitType - ZGameRuntime.UserData.iapData.GetBeginnerPackageBuyTimes(entry.Id));
    }
}
