/*
 * Lets the player choose a number of one offer and sends the purchase as a BuyShopItem event. Init
 * has to run before the count buttons are used, because the total is worked out from the offer it
 * stores. Each change of the number goes through SetCount, which keeps both labels in step with
 * it.
 */
namespace Orvane;

/// <summary>How many of an offer to buy. It stays open for more.</summary>
public sealed class ZMainBuyDialog : ZGameDialogBase
{
    /// <summary>So many can be bought at once.</summary>
    private const int Most = 20;

    private ShopItem? _data;
    private ZUserData.ItemType _costType;
    private int _buyCount = 1;

    [Authored] public ZCommonItem item { get; set; } = null!;
    [Authored] public Label itemName { get; set; } = null!;
    [Authored] public Label leftCountLabel { get; set; } = null!;
    [Authored] public Label priceLabel { get; set; } = null!;
    [Authored] public Image priceIcon { get; set; } = null!;
    [Authored] public Label buyCountLabel { get; set; } = null!;
    /// <summary>What all of them cost together.</summary>
    [Authored] public Label totalLabel { get; set; } = null!;

    public void Init(ShopItem data, ZMainOwlShopDialog.ShopType shopType)
    {
        _data = data;
        _costType = ZMainOwlShopDialog.CurrencyOf(shopType);
        item.SetNormalItem(data.itemId, 0);
        // Only an item with a row that is no fragment uses the row's own title; the rest get
        // theirs from ZGameTools.
        var named = ZTableManager.Instance.GetItemByID(data.itemId) is { Type: not ZUserData.ItemType.FRAGMENT } row ? row.Title : ZGameTools.GetItemTitle(data.itemId);
        ZLocalizeLabel.SetText(itemName, named ?? "");
        ZLocalizeLabel.SetText(leftCountLabel, "TID_UI_BUY_AT_ONCE", Most);
        ZLocalizeLabel.SetText(priceLabel, "TID_CODE_PRICE", ZOwlShopHelper.GetShopItemRealPrice(data));
        if (ZTableManager.Instance.GetItemByID(ZGameTools.GetItemIdOfType(_costType)) is { } currency)
            priceIcon.Sprite = Assets.Load<Sprite>(ZGameTools.GetItemIcon(currency, true));
        SetCount(1);
    }

    public void OnReduce() => SetCount(_buyCount - 1);
    public void OnAdd() => SetCount(_buyCount + 1);
    public void OnMax() => SetCount(Most);

    public void OnBuy()
    {
        if (_data is not null)
            GetEventComp().Send(BuyShopItem.Create(_data, _buyCount, _costType));
    }

    private void SetCount(int count)
    {
        // Held within 1 to 20, so one less than 1 stays 1 and one more than 20 stays 20.
        _buyCount = Math.Clamp(count, 1, Most);
        buyCountLabel.Text = _buyCount.ToString();
        // Widened before multiplying: 20 at 150,000,000 make 3,000,000,000, more than an int
        // holds.
        totalLabel.Text = ((long)ZOwlShopHelper.GetShopItemRealPrice(_data!) * _buyCount).ToString();
    }
}
