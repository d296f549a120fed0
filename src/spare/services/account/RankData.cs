using System.Text.Json.Nodes;

namespace ZJson;

/// <summary>A ranking as the game server tells it. It writes numbers as text.</summary>
public sealed class RankData
{
    public string rankId = "";
    public long selfRank;

    /// <summary>None when the answer has no list.</summary>
    public List<RankItemData>? rankList;

    public void ReadJson(JsonObject json)
    {
        rankId = json.TextOf("rank_id");
        selfRank = json.DigitsOf("self_rank");
        rankList = json.ContainsKey("lists")
            ? [.. json.ListOf("lists").Select(static item => new RankItemData(item.TextOf("uid"), item.DigitsOf("score"), item.DigitsOf("rank")))]
            : null;
    }
}

public readonly record struct RankItemData(string uid, long score, long rank);
