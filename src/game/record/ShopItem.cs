using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>One offer of the owl shop.</summary>
public sealed class ShopItem : JsonUserData
{
    public int itemId;

    /// <summary>Before the discount.</summary>
    public int price;

    public int leftCount;

    /// <summary>In tenths of the price: 10 is the full price.</summary>
    public float discount = 10;

    public int qualityIndex = -1;

    public ShopItem Copy() => new() { itemId = itemId, price = price, leftCount = leftCount, discount = discount };

    protected override JsonObject Write() => new()
    {
        ["itemId"] = itemId,
        ["price"] = price,
        ["leftCount"] = leftCount,
        ["discount"] = discount,
    };

    protected override void Read(JsonObject json)
    {
        itemId = json["itemId"].ToInt();
        price = json["price"].ToCount();
        leftCount = json["leftCount"].ToCount();
        discount = json["discount"].ToFloat();
    }
}
