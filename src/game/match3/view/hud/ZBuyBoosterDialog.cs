namespace ZMatch3;

/// <summary>Sells a booster for gems: one, or a pack that costs less.</summary>
public sealed class ZBuyBoosterDialog : ZGameDialogBase
{
    public sealed class BoosterProduction
    {
        public Image icon { get; set; } = null!;
        public Label? num { get; set; }
        public Label price { get; set; } = null!;
    }

    private Action<bool, int>? callback;
    private bool _isBought;

    /// <summary>The single booster and the pack.</summary>
    [Authored] public BoosterProduction[] productions { get; set; } = [];

    /// <summary>What the pack would cost piece by piece.</summary>
    [Authored] public Label? fullPrice { get; set; }
    [Authored] public Label title { get; set; } = null!;
    [Authored] public Label desc { get; set; } = null!;

    public string id { get; private set; } = "";

    private ZTableBooster.Entry? Row => ZTableManager.Instance.GetBoosterByID(id);

    /// <param name="callback">Called once: whether something was bought, and the gems paid.</param>
    public void Init(string id, Action<bool, int>? callback)
    {
        this.id = id;
        this.callback = callback;
        InitUI();
    }

    /// <summary>Opened as the source of a booster item.</summary>
    public override void InitForBag(object param)
    {
        if (param is int itemId && ZTableManager.Instance.GetItemByID(itemId) is { } item)
            Init(item.TypeParam, null);
    }

    public void InitUI()
    {
        if (Row is not { } row)
            return;
        var icon = ZResourceManager.Instance.CreateSync<Sprite>(row.Resource);
        foreach (var production in productions)
            production.icon.Sprite = icon;
        productions[0].price.Text = GetBuy1Price(row).ToString();
        productions[1].price.Text = GetBuy3Price(row).ToString();
        if (productions[1].num is { } num)
            num.Text = $"x{row.BuyNum}";
        if (fullPrice.Exists())
            fullPrice.Text = (GetBuy1Price(row) * row.BuyNum).ToString();
        ZLocalizeLabel.SetText(desc, row.Desc);
        ZLocalizeLabel.SetText(title, row.Title);
    }

    public int GetBuy1Price(ZTableBooster.Entry row) => ZGameRuntime.UserData.hasNewPrices ? row.NewBuy1Price : row.Buy1Price;
    public int GetBuy3Price(ZTableBooster.Entry row) => ZGameRuntime.UserData.hasNewPrices ? row.NewBuy3Price : row.Buy3Price;

    public void OnBuy1()
    {
        if (Row is { } row)
            Buy(1, GetBuy1Price(row));
    }

    public void OnBuy3()
    {
        if (Row is { } row)
            Buy(row.BuyNum, GetBuy3Price(row));
    }

    public override void OnClose()
    {
        base.OnClose();
        Answer(false, 0);
    }

    // The buttons can still be pressed while the dialog closes: one purchase is all that it sells.
    private void Buy(int count, int price)
    {
        if (_isBought || isClosing || !ZWallet.Pay(ZUserData.ItemType.GEM, price, ResourceSlot.BuyBooster))
            return;
        _isBought = true;
        ZWallet.Give(ZGameTools.GetBoosterItemId(id), count, ResourceSlot.BuyBooster);
        Answer(true, price);
        CloseDialog();
    }

    private void Answer(bool success, int costGem)
    {
        var answer = callback;
        callback = null;
        answer?.Invoke(success, costGem);
    }
}
