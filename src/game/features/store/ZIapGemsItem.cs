/*
 * Shows one row of the store and sends it as BuyProduct when tapped. Init draws picture, price and
 * marks, then resolves each drop of the row into items for ShowItems and ends with ShowMore. These
 * two are the hooks by which a subclass shows more than gems.
 */
namespace Orvane;

/// <summary>A product of the store: its picture, how many gems it holds, and its price.</summary>
public class ZIapGemsItem : ZComponentBase
{
    private const int HotMark = 1, BestMark = 2, NoAds = 48, ManyGems = 1000;

    private ZTableIapStore.Entry? _entry;

    [Authored] public ClipPlayer? itemAnimation { get; set; }
    [Authored] public CanvasGroup? canvasGroup { get; set; }
    /// <summary>Every purchase ends the ads; a tap tells so.</summary>
    [Authored] public ZCommonItem? noADFlag { get; set; }
    [Authored] public Label gemCountLabel { get; set; } = null!;
    [Authored] public Image packageIcon { get; set; } = null!;
    [Authored] public SceneObject? hotMark { get; set; }
    [Authored] public SceneObject? bestMark { get; set; }
    [Authored] public Label priceLabel { get; set; } = null!;

    public void Init(ZTableIapStore.Entry entry)
    {
        _entry = entry;
        packageIcon.OverrideSprite = Assets.Load<Sprite>(entry.IconRes);
        // The invariant format keeps a point and two decimals in every language: 5 becomes $5.00.
        priceLabel.Text = FormattableString.Invariant($"${entry.PurchaseDollar:0.00}");
        noADFlag?.SetNormalItem(NoAds, 0);
        if (hotMark is not null)
            hotMark.Active = entry.MarkType == HotMark;
        if (bestMark is not null)
            bestMark.Active = entry.MarkType == BestMark;
        // Cleared first, since ShowItems writes the label only for a drop that holds gems.
        gemCountLabel.Text = "";
        // Drop ids of zero or less are passed over as empty places.
        for (var i = 0; i < entry.DropCount; i++)
            if (entry.GetDropByIndex(i) > 0)
                ShowItems(ZDropHelper.GetDropItems(entry.GetDropByIndex(i), true, 0, null));
        ShowMore(entry);
    }

    public void OnBuy()
    {
        if (_entry is not null)
            GetEventComp().Send(BuyProduct.Create(_entry));
    }

    protected virtual void ShowItems(Dictionary<int, int> items)
    {
        // Counts below 1000 get a leading space: 500 gives " x500", 1200 gives "x1200".
        if (items.TryGetValue((int)ZUserData.ItemType.GEM, out var gems))
            gemCountLabel.Text = gems >= ManyGems ? $"x{gems}" : $" x{gems}";
    }

    protected virtual void ShowMore(ZTableIapStore.Entry entry) { }
}
