using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>One offer of the owl shop.</summary>
public sealed class ShopItem : IJsonUserData
{
    public int itemId;

    /// <summary>Before the discount.</summary>
    public int price;

    public int leftCount;

    /// <summary>In tenths of the price: 10 is the full price.</summary>
    public float discount = 10;

    public int qualityIndex = -1;

    public ShopItem Copy() => new() { itemId = itemId, price = price, leftCount = leftCount, discount = discount };

    public JsonObject ToJson() => new()
    {
        ["itemId"] = itemId,
        ["price"] = price,
        ["leftCount"] = leftCount,
        ["discount"] = discount,
    };

    public void FromJson(JsonObject? json)
    {
        if (json is null)
            return;
        itemId = json["itemId"].ToInt();
        price = json["price"].ToInt();
        leftCount = json["leftCount"].ToInt();
        discount = json["discount"].ToFloat();
    }
}
