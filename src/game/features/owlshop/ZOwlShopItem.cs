/*
 * Fills one cell of the shelf from a ShopItem. Init keeps the goods and the shop type, draws icon,
 * discount, currency and price, and then shows the goods at once or hides them until a delayed
 * clip brings them in. OnBuy hands the kept pair to the purchase dialog, so a tap does nothing
 * before Init has run. OnRecycle stops both the pending delay and the clip.
 */
namespace Orvane;

/// <summary>Goods on the owl's shelf, with their price below.</summary>
public sealed class ZOwlShopItem : ZCommonItem
{
    private const string AppearClip = "ui_owl_shop_item_appear";
    private const float IconScale = 1.1f, Apart = 0.04f;

    private ShopItem? _data;
    private ZMainOwlShopDialog.ShopType _shopType;
    private Routine? _appear;

    [Authored] public SceneObject discountRoot { get; set; } = null!;
    [Authored] public Label discountLabel { get; set; } = null!;
    [Authored] public Image moneyIcon { get; set; } = null!;
    [Authored] public Label priceLabel { get; set; } = null!;
    /// <summary>What makes an entrance; the shelf stands still.</summary>
    [Authored] public Node goods { get; set; } = null!;
    [Authored] public ClipPlayer itemAnimation { get; set; } = null!;
    [Authored] public ZIntroHighlight introHighlight { get; set; } = null!;
    [Authored] public ZIntroTargetButton introBtn { get; set; } = null!;

    /// <param name="index">Its place on the shelves: the first ones appear first.</param>
    public void Init(ShopItem data, ZMainOwlShopDialog.ShopType shopType, int index, bool playAppear)
    {
        _data = data;
        _shopType = shopType;
        // A cell that was bare before has its goods and button switched off, so they are switched
        // on again first.
        SetBare(false);
        if (ZTableManager.Instance.GetItemByID(data.itemId) is { } row)
        {
            SetItemUI(row);
            icon!.Node.LocalScale = new Vector3(IconScale, IconScale, 1);
        }
        // The discount counts tenths of the price, so 10 is the full price and 7 means 70%. The
        // tolerance absorbs float error around 10.
        var reduced = MathF.Abs(data.discount - 10) > 0.01f;
        discountRoot.Active = reduced;
        if (reduced)
            ZLocalizeLabel.SetText(discountLabel, "TID_UI_DISCOUNT", CommonUtils.ConvertDiscountByLanguage(data.discount));
        if (ZTableManager.Instance.GetItemByID(ZGameTools.GetItemIdOfType(ZMainOwlShopDialog.CurrencyOf(shopType))) is { } currency)
            moneyIcon.Sprite = Assets.Load<Sprite>(ZGameTools.GetItemIcon(currency, true));
        // Fractions are cut off: a price of 25 at discount 7.5 gives 18.75 and shows 18.
        priceLabel.Text = ZOwlShopHelper.GetShopItemRealPrice(data).ToString();
        if (playAppear)
        {
            // Zero scale hides the goods while they wait for their turn; the cell with index 5
            // waits 5 * 0.04 = 0.2.
            goods.LocalScale = Vector3.Zero;
            _appear = StartRoutine(BehaviourExt.DoDelay(index * Apart, () => itemAnimation.Play(AppearClip)));
        }
        else
            goods.LocalScale = Vector3.One;
    }

    /// <summary>A piece of shelf with nothing on it.</summary>
    public void SetBare(bool bare) => goods.Object.Active = introBtn.Object.Active = !bare;

    public void OnRecycle()
    {
        // The delay goes first: left running, it would still start the clip on a recycled cell.
        _appear?.Stop();
        itemAnimation.Stop();
    }

    public void OnBuy()
    {
        if (_data is not null && ZUIManager.Instance.PushDialogIfNotExist("Main_Buy_Dialog") is ZMainBuyDialog dialog)
            dialog.Init(_data, _shopType);
    }
}
