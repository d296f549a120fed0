/*
 * Turns letters from JSON into objects and back. Mail handles its own fields and passes the nested
 * parts down to MailContent, which does the same for the sender and the data. ReadJson overwrites
 * every field, so an instance can be read into again, and WriteJson builds a new tree that shares
 * no node with the object.
 */
using System.Text.Json.Nodes;

namespace ZJson;

/// <summary>A letter from the game server, with what it brings.</summary>
public sealed class Mail
{
    public string id = "";
    public MailContent content = new();
    public string to = "";

    /// <summary>In Unix seconds.</summary>
    public int createdTime;

    /// <summary>
    /// The keys here must match those in WriteJson, or a letter would not survive being written and
    /// read again.
    /// </summary>
    public void ReadJson(JsonObject json)
    {
        id = json.TextOf("_id");
        content = new();
        content.ReadJson(json.ObjectOf("content"));
        to = json.TextOf("to");
        createdTime = json.NumberOf("created_time");
    }

    public JsonObject WriteJson() => new() { ["_id"] = id, ["content"] = content.WriteJson(), ["to"] = to, ["created_time"] = createdTime };
}

public sealed class MailContent
{
    public string type = "";
    /// <summary>
    /// Null when the letter has no "from" key; WriteJson then leaves the key out, so absence
    /// survives a round trip.
    /// </summary>
    public MailFromData? from;
    public string message = "";

    /// <summary>A text of the game in place of the message, and what stands in it; so too for the title.</summary>
    public string message_id = "";
    public JsonNode? message_params;
    public string title = "";
    public string title_id = "";
    public JsonNode? title_params;
    public MailData? data;

    public void ReadJson(JsonObject json)
    {
        type = json.TextOf("type");
        from = json.ContainsKey("from") ? new() : null;
        from?.ReadJson(json.ObjectOf("from"));
        message = json.TextOf("message");
        message_id = json.TextOf("message_id");
        // A JsonNode can have only one parent, so a clone is kept; the original still belongs to
        // the tree being read, and assigning it to another tree later would throw.
        message_params = json["message_params"]?.DeepClone();
        title = json.TextOf("title");
        title_id = json.TextOf("title_id");
        title_params = json["title_params"]?.DeepClone();
        // The key alone decides whether there is data. With "data": null the object exists but
        // keeps its defaults: no rewards and an empty extra.
        data = json.ContainsKey("data") ? new() : null;
        if (json["data"] is JsonObject found)
            data!.ReadJson(found);
    }

    public JsonObject WriteJson()
    {
        var json = new JsonObject { ["type"] = type };
        if (from is not null)
            json["from"] = from.WriteJson();
        json["message"] = message;
        json["message_id"] = message_id;
        // Without parameters the key is still written, with a null value, unlike "from" and
        // "data".
        json["message_params"] = message_params?.DeepClone();
        json["title"] = title;
        json["title_id"] = title_id;
        json["title_params"] = title_params?.DeepClone();
        if (data is not null)
            json["data"] = data.WriteJson();
        return json;
    }
}

public sealed class MailFromData
{
    public string id = "";
    public string name = "";
    public string img = "";

    public void ReadJson(JsonObject json) => (id, name, img) = (json.TextOf("id"), json.TextOf("name"), json.TextOf("img"));
    public JsonObject WriteJson() => new() { ["id"] = id, ["name"] = name, ["img"] = img };
}

public sealed class MailData
{
    public List<MailDataReward> rewards = [];
    /// <summary>
    /// Starts as an empty object, but reading an object without "extra" sets it to null.
    /// </summary>
    public JsonNode? extra = new JsonObject();

    public void ReadJson(JsonObject json)
    {
        // Builds a new list, so rewards from an earlier read don't pile up.
        rewards = [.. json.ListOf("rewards").Select(static reward => new MailDataReward(reward.NumberOf("id"), reward.NumberOf("count")))];
        extra = json["extra"]?.DeepClone();
    }

    public JsonObject WriteJson()
    {
        var json = new JsonObject();
        // An empty list is left out altogether, while "extra" is written even when null.
        if (rewards.Count > 0)
            json["rewards"] = new JsonArray([.. rewards.Select(static reward => new JsonObject { ["id"] = reward.itemId, ["count"] = reward.itemCount })]);
        json["extra"] = extra?.DeepClone();
        return json;
    }
}

public readonly record struct MailDataReward(int itemId, int itemCount);
