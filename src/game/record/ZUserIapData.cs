using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>What the player has bought, oldest first. Nothing is sold here; what a save brings along is kept.</summary>
public sealed class ZUserIapData : IJsonUserData
{
    private readonly Queue<ZProductData> _productList = new();
    private readonly Dictionary<int, int> _beginnerPackageBuyTimes = [];

    public Queue<ZProductData> productList => _productList;

    public int GetBeginnerPackageBuyTimes(int iapId) => _beginnerPackageBuyTimes.GetValueOrDefault(iapId);

    public bool IsPurchasePlayer() => _productList.Count > 0;

    public int GetTotalIapMoney() => 0;

    public JsonObject ToJson()
    {
        var products = new JsonArray();
        foreach (var product in _productList)
        {
            products.Add(new JsonObject
            {
                ["transactionID"] = product.transactionID,
                ["productId"] = product.productId,
                ["timeStamp"] = product.timeStamp,
            });
        }
        var packages = new JsonArray();
        foreach (var (iapId, count) in _beginnerPackageBuyTimes)
            packages.Add(new JsonObject { ["iapId"] = iapId, ["count"] = count });
        return new JsonObject { [nameof(_productList)] = products, [nameof(_beginnerPackageBuyTimes)] = packages };
    }

    public void FromJson(JsonObject? json)
    {
        if (json is null)
            return;
        _productList.Clear();
        foreach (var product in json[nameof(_productList)]?.AsArray() ?? [])
        {
            _productList.Enqueue(new ZProductData
            {
                transactionID = product?["transactionID"]?.ToString() ?? "",
                productId = product?["productId"]?.ToString() ?? "",
                timeStamp = (product?["timeStamp"]).ToLong(),
            });
        }
        _beginnerPackageBuyTimes.Clear();
        foreach (var package in json[nameof(_beginnerPackageBuyTimes)]?.AsArray() ?? [])
        {
            var iapId = (package?["iapId"]).ToInt(-1);
            var count = (package?["count"]).ToInt();
            if (iapId >= 0 && count > 0)
                _beginnerPackageBuyTimes[iapId] = count;
        }
    }
}

/// <summary>One purchase.</summary>
public class ZProductData
{
    public string transactionID = "";
    public string productId = "";
    public long timeStamp;
}
