/*
 * Keeps the purchases found in a save so that they are written back with the next one. Read
 * replaces both collections with what the JSON holds, and Write turns them into two arrays.
 * Packages are looked up by iapId in memory but saved as a plain list, since each carries its own
 * id.
 */
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>What the player has bought, oldest first. Nothing is sold here; what a save brings along is kept.</summary>
public sealed class ZUserIapData : JsonUserData
{
    private readonly Queue<ZProductData> _productList = new();
    private readonly Dictionary<int, ZPackageData> _beginnerPackageBuyTimes = [];

    public Queue<ZProductData> productList => _productList;

    public int GetBeginnerPackageBuyTimes(int iapId) => _beginnerPackageBuyTimes.TryGetValue(iapId, out var package) ? package.count : 0;

    public bool IsPurchasePlayer() => _productList.Count > 0;

    public int GetTotalIapMoney() => 0;

    protected override JsonObject Write() => new()
    {
        [nameof(_productList)] = new JsonArray([.. _productList.Select(product => product.ToJson())]),
        [nameof(_beginnerPackageBuyTimes)] = new JsonArray([.. _beginnerPackageBuyTimes.Values.Select(package => package.ToJson())]),
    };

    protected override void Read(JsonObject json)
    {
        // Emptied first, since one object may be read into more than once and the old purchases
        // would otherwise stay in front of the new.
        _productList.Clear();
        foreach (var node in json[nameof(_productList)]?.AsArray() ?? [])
        {
            var product = new ZProductData();
            // AsObject throws for an entry that is a number, text or array; a null entry is passed
            // on as null.
            product.FromJson(node?.AsObject());
            _productList.Enqueue(product);
        }
        _beginnerPackageBuyTimes.Clear();
        foreach (var node in json[nameof(_beginnerPackageBuyTimes)]?.AsArray() ?? [])
        {
            var package = new ZPackageData();
            package.FromJson(node?.AsObject());
            // Drops entries without a usable id or count, such as id 5 with count 0. If an id
            // occurs twice, the later entry wins.
            if (package is { iapId: >= 0, count: > 0 })
                _beginnerPackageBuyTimes[package.iapId] = package;
        }
    }
}

/// <summary>One purchase.</summary>
public sealed class ZProductData : JsonUserData
{
    public string transactionID = "";
    public string productId = "";
    public long timeStamp;

    protected override JsonObject Write() => new()
    {
        ["transactionID"] = transactionID,
        ["productId"] = productId,
        ["timeStamp"] = timeStamp,
    };

    protected override void Read(JsonObject json)
    {
        // A missing or null text becomes "", so neither field is null after reading.
        transactionID = json["transactionID"]?.ToString() ?? "";
        productId = json["productId"]?.ToString() ?? "";
        timeStamp = json["timeStamp"].ToLong();
    }
}

/// <summary>How often a beginner's package was bought.</summary>
public sealed class ZPackageData : JsonUserData
{
    /// <summary>
    /// Outside the range Read of ZUserIapData accepts, so a package whose id was never set is not
    /// kept.
    /// </summary>
    public int iapId = -1;
    public int count;

    protected override JsonObject Write() => new() { ["iapId"] = iapId, ["count"] = count };

    protected override void Read(JsonObject json)
    {
        iapId = json["iapId"].ToInt(-1);
        count = json["count"].ToCount();
    }
}
