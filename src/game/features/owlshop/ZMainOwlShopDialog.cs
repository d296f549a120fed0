using TimeProps;

namespace Orvane;

/// <summary>The owl behind its counter, with a shelf of goods for each of three currencies.</summary>
public sealed class ZMainOwlShopDialog : ZGameDialogBase
{
    public enum ShopType
    {
        Coin = 0,
        OwlCoin = 1,
        Gem = 2,
    }

    /// <summary>What belongs to one currency.</summary>
    /// <param name="ShopId">Its row in the table "owl_shop".</param>
    /// <param name="Quality">Of the fragments that it sells, from 0.</param>
    private sealed record Shelf(ShopType Type, int ShopId, int Quality, Toggle Toggle, SceneObject Normal, SceneObject HighLight);

    private const float FirstFilling = 0.4f;
    private const int ShelfLength = 4, FewestPlaces = 8;

    private readonly Stack<ZOwlShopItem> _pool = [];
    private Shelf[]? _shelves;
    private ShopType _shopType;
    private bool _inited;

    [Authored] public Toggle coinToggle { get; set; } = null!;
    [Authored] public Toggle owlCoinToggle { get; set; } = null!;
    [Authored] public Toggle gemToggle { get; set; } = null!;
    [Authored] public SceneObject coinNormal { get; set; } = null!;
    [Authored] public SceneObject coinHighLight { get; set; } = null!;
    [Authored] public SceneObject owlCoinNormal { get; set; } = null!;
    [Authored] public SceneObject owlCoinHighLight { get; set; } = null!;
    [Authored] public SceneObject gemNormal { get; set; } = null!;
    [Authored] public SceneObject gemHighLight { get; set; } = null!;
    [Authored] public RectNode shopItemGrid { get; set; } = null!;
    [Authored] public ZOwlShopItem shopItemTemplate { get; set; } = null!;
    [Authored] public Label countDownLabel { get; set; } = null!;
    [Authored] public SceneObject offLineTip { get; set; } = null!;
    [Authored] public ScrollView scrollView { get; set; } = null!;
    /// <summary>The goods that a tutorial points at, and the step that does.</summary>
    [Authored] public int introItemId { get; set; }
    [Authored] public string introStep { get; set; } = "";

    /// <summary>A new currency needs a row here, one in <see cref="CurrencyOf"/>, and its tab in the layout.</summary>
    private Shelf[] Shelves => _shelves ??=
    [
        new(ShopType.Coin, ZOwlShopHelper.coinShopId, 0, coinToggle, coinNormal, coinHighLight),
        new(ShopType.OwlCoin, ZOwlShopHelper.owlCoinShopId, 1, owlCoinToggle, owlCoinNormal, owlCoinHighLight),
        new(ShopType.Gem, ZOwlShopHelper.gemShopId, 2, gemToggle, gemNormal, gemHighLight),
    ];

    public static ZUserData.ItemType CurrencyOf(ShopType shopType) => shopType switch
    {
        ShopType.Coin => ZUserData.ItemType.COIN,
        ShopType.OwlCoin => ZUserData.ItemType.OWLCOIN,
        ShopType.Gem => ZUserData.ItemType.GEM,
        _ => throw new ArgumentOutOfRangeException(nameof(shopType), shopType, "nobody can pay here"),
    };

    /// <summary>Opens with another shelf than the one for coins; call it right after the push.</summary>
    public void Init(ShopType shopType)
    {
        _shopType = shopType;
        ShowTabs();
    }

    /// <summary>Opens with the shelf on which the item stands.</summary>
    public override void InitForBag(object param)
    {
        if (Array.Find(Shelves, shelf => GoodsOf(shelf).Exists(offer => offer.itemId.Equals(param))) is { } shelf)
            Init(shelf.Type);
    }

    protected override void OnStart()
    {
        ShelfOf(_shopType).Toggle.IsOn = true;
        ShowTabs();
        foreach (var shelf in Shelves)
            shelf.Toggle.Changed += isOn => OnToggle(shelf.Type, isOn);
        SetTabsEnabled(false);
        shopItemTemplate.Object.Active = false;
        // Only the goods come later: a bare wall would get all its shelves at once.
        FillUp(0);

        GetEventComp().Listen<RefreshOwlShop>(e =>
        {
            ZMenuButtonManager.Instance.SetNotify(ZMenuButtonManager.MenuButtonId.Owl_Shop, false);
            if (_inited)
                ShowShop(_shopType, e.playAppear);
        });
        GetEventComp().Listen<EndIntro>(_ => scrollView.Enabled = true);
        GetEventComp().Listen<TimeState>(e =>
        {
            offLineTip.Active = !e.isTimeValid;
            countDownLabel.Object.Active = e.isTimeValid;
            UpdateCountDown();
        });
        CommonUtils.Repeat(Object, 1, UpdateCountDown);
        this.Delay(FirstFilling, () =>
        {
            _inited = true;
            SetTabsEnabled(true);
            ShowShop(_shopType, true);
        });
    }

    private Shelf ShelfOf(ShopType shopType) => Array.Find(Shelves, shelf => shelf.Type == shopType)!;

    private static List<ShopItem> GoodsOf(Shelf shelf) => ZOwlShopHelper.GetGoods(shelf.ShopId, shelf.Quality);

    private void OnToggle(ShopType shopType, bool isOn)
    {
        if (!isOn || shopType == _shopType)
            return;
        GetEventComp().Send(PlayAudio.Create(ButtonSound.Button));
        ShowShop(shopType, true);
        ShowTabs();
    }

    private void SetTabsEnabled(bool enabled)
    {
        foreach (var shelf in Shelves)
            shelf.Toggle.Interactable = enabled;
    }

    private void ShowTabs()
    {
        foreach (var shelf in Shelves)
        {
            shelf.Normal.Active = shelf.Type != _shopType;
            shelf.HighLight.Active = shelf.Type == _shopType;
        }
    }

    /// <summary>New goods begin at the top; after a purchase the shelves stay where they are.</summary>
    private void ShowShop(ShopType shopType, bool playAppear)
    {
        _shopType = shopType;
        if (playAppear)
            scrollView.Normalized = new Vector2(0, 1);
        if (shopType == ShopType.OwlCoin && ZIntroHelper.isLessonOn)
            scrollView.Enabled = false;
        PutPool();
        var index = 0;
        foreach (var offer in GoodsOf(ShelfOf(shopType)).OrderBy(offer => offer.itemId == introItemId ? 0 : 1))
        {
            var cell = GetShopItem();
            List<string> steps = offer.itemId == introItemId && introStep != "" ? [introStep] : [];
            cell.introHighlight.bindIntroSteps = steps;
            cell.introBtn.bindIntroSteps = steps;
            cell.Init(offer, shopType, index++, playAppear);
        }
        FillUp(index);
    }

    /// <summary>Places with nothing on them, from the given one on.</summary>
    private void FillUp(int index)
    {
        for (; index < FewestPlaces || index % ShelfLength > 0; index++)
            GetShopItem().SetBare(true);
    }

    private void PutPool()
    {
        // The last one first: so each place keeps its cell, and a tutorial may go on pointing at it.
        foreach (var child in shopItemGrid.Children.Reverse())
        {
            if (!child.Object.Active || child.Object.Get<ZOwlShopItem>() is not { } cell)
                continue;
            cell.OnRecycle();
            cell.Object.Active = false;
            _pool.Push(cell);
        }
    }

    private ZOwlShopItem GetShopItem()
    {
        if (!_pool.TryPop(out var cell))
            cell = shopItemTemplate.Object.Copy(shopItemGrid.Object).Get<ZOwlShopItem>()!;
        cell.Object.Active = true;
        cell.Node.Index = int.MaxValue;
        return cell;
    }

    private void UpdateCountDown()
    {
        var left = ZNewTimeUtils.GetNextRefreshTimeInLocalZone().ToUniversalTime() - ZNewTimeUtils.GetServerUTCDateTime();
        ZLocalizeLabel.SetText(countDownLabel, "TID_UI_SHOP_REFRESH_TIME", CommonUtils.DurationToHMS((int)left.TotalSeconds));
    }
}
