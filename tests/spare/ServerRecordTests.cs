/*
 * Checks how mail and ranking records are read from JSON and, for mail, written back. Complete
 * letters must survive the round trip, while missing fields or fields of the wrong kind must turn
 * into empty values instead of exceptions.
 */
using System.Text.Json.Nodes;
using ZJson;

namespace Orvane.Spare.Tests;

/// <summary>Mail and rankings as a game server sends them.</summary>
public sealed class ServerRecordTests
{
    [Theory]
    [InlineData("""{"_id":"1","content":{"type":"gift","from":{"id":"7","name":"\"Owl\" \\o/","img":""},"message":"Hi","message_id":"","message_params":[1,"two"],"title":"","title_id":"TID_X","title_params":null,"data":{"rewards":[{"id":2,"count":5}],"extra":{"a":1}}},"to":"me","created_time":1700000000}""")]
    [InlineData("""{"_id":"","content":{"type":"","message":"","message_id":"","message_params":null,"title":"","title_id":"","title_params":null},"to":"","created_time":0}""")]
    public void A_letter_is_written_as_it_was_read(string letter)
    {
        var mail = new Mail();
        mail.ReadJson(Parse(letter));
        // Writes to text and parses again, so both sides come from plain JSON. The order of
        // properties does not matter, but a null must stay null, and an absent "from" or "data"
        // must not appear.
        Assert.True(JsonNode.DeepEquals(Parse(letter), JsonNode.Parse(mail.WriteJson().ToJsonString())));
    }

    [Fact]
    public void What_is_missing_or_of_another_kind_is_empty()
    {
        var mail = new Mail();
        // Here "from" is a text, "data" a list and "created_time" a word. The first two still
        // become objects, with nothing in them, and the time becomes 0.
        mail.ReadJson(Parse("""{"content":{"from":"owl","data":[]},"created_time":"soon"}"""));
        Assert.Equal(("", 0, "{}", 0), (mail.content.from!.name, mail.content.data!.rewards.Count, mail.content.data.extra?.ToJsonString(), mail.createdTime));

        var ranking = new RankData();
        // The score comes as text and is greater than an int can hold (2147483647), so it must be
        // read as a long. The rank "x" is no number and becomes 0.
        ranking.ReadJson(Parse("""{"self_rank":5,"lists":[{"uid":"me","score":"9000000000","rank":"x"}]}"""));
        Assert.Equal((0, new RankItemData("me", 9_000_000_000, 0)), (ranking.selfRank, Assert.Single(ranking.rankList!)));
    }

    private static JsonObject Parse(string json) => JsonNode.Parse(json)!.AsObject();
}
