namespace GameEvents;

/// <summary>Buys goods of the owl shop.</summary>
public sealed class BuyShopItem : ZGameEventBase<BuyShopItem>
{
    public ShopItem data = null!;
    public int buyCount;
    public ZUserData.ItemType costType;

    public static BuyShopItem Create(ShopItem data, int buyCount, ZUserData.ItemType costType)
    {
        var e = Create();
        e.data = data;
        e.buyCount = buyCount;
        e.costType = costType;
        return e;
    }
}

/// <summary>The owl shop was opened.</summary>
public sealed class OpenOwlShop : ZGameEventBase<OpenOwlShop>;

/// <summary>The goods of the owl shop have changed; new ones make an entrance.</summary>
public sealed class RefreshOwlShop : ZGameEventBase<RefreshOwlShop>
{
    public bool playAppear;

    public static RefreshOwlShop Create(bool playAppear)
    {
        var e = Create();
        e.playAppear = playAppear;
        return e;
    }
}

/// <summary>The owl of the home world was clicked.</summary>
public sealed class ClickOwl : ZGameEventBase<ClickOwl>;
