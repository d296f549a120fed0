/*
 * Sells a chosen number of one item. Init reads the item's row and the count owned, and starts
 * with everything selected; the reduce, add and max buttons all go through SetCount, which limits
 * the number and redraws the labels. OnSell checks the count once more, sends the sale as an event
 * and closes the dialog.
 */
using GameEvents;

namespace Orvane;

/// <summary>Sells some or all of an item.</summary>
public sealed class ZMainSellDialog : ZGameDialogBase
{
    private int _itemId;
    private int _haveCount;
    private int _sellCount;
    private int _price;

    [Authored] public ZBagItem bagItem { get; set; } = null!;
    [Authored] public Label itemName { get; set; } = null!;
    [Authored] public Label haveCountLabel { get; set; } = null!;
    [Authored] public Label priceLabel { get; set; } = null!;
    [Authored] public Label totalCoinLabel { get; set; } = null!;
    [Authored] public Label sellCountLabel { get; set; } = null!;

    public void Init(int itemId)
    {
        (_itemId, _haveCount, _sellCount) = (itemId, 0, 0);
        // An unknown item leaves both counts at 0, so OnSell refuses until a button changes the
        // number, and then because GetItemCount gives 0.
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } item)
            return;
        _haveCount = _sellCount = GetItemCount(itemId);
        _price = item.SellPrice;
        ZLocalizeLabel.SetText(itemName, item.Title);
        bagItem.SetNormalItem(itemId);
        ShowInfo();
    }

    /// <summary>Boosters are counted elsewhere than the other items; those that are only lent are nobody's to sell.</summary>
    public static int GetItemCount(int itemId) => ZTableManager.Instance.GetItemByID(itemId) switch
    {
        null => 0,
        { Type: ZUserData.ItemType.BOOSTER } booster => ZGameRuntime.UserData.m3UserData.GetBoosterCount(booster.TypeParam, false),
        _ => ZGameRuntime.UserData.otherItemData.GetItemCount(itemId),
    };

    public void OnReduce() => SetCount(_sellCount - 1);

    public void OnAdd() => SetCount(_sellCount + 1);

    public void OnMax() => SetCount(_haveCount);

    public void OnSell()
    {
        // The count is read afresh because _haveCount dates from Init: if 5 were selected and only
        // 3 are left by now, nothing is sold.
        if (isClosing || _sellCount <= 0 || GetItemCount(_itemId) < _sellCount)
            return;
        GetEventComp().Send(SellItem.Create(_itemId, _sellCount));
        OnClose();
    }

    private void SetCount(int count)
    {
        // Keeps the number from 1 to _haveCount. With 5 owned, 6 becomes 5 and 0 becomes 1.
        _sellCount = Math.Max(1, Math.Min(count, _haveCount));
        ShowInfo();
    }

    private void ShowInfo()
    {
        sellCountLabel.Text = _sellCount.ToString();
        ZLocalizeLabel.SetText(haveCountLabel, "TID_CODE_HAVE_COUNT", _haveCount);
        ZLocalizeLabel.SetText(priceLabel, "TID_CODE_SELL_PRICE", _price);
        ZLocalizeLabel.SetText(totalCoinLabel, "TID_CODE_SELL_MONEY", Saturating.Multiply(_sellCount, _price));
    }
}
