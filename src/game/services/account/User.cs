using System.Text.Json.Nodes;

namespace ZJson;

/// <summary>A user as the game server knows one.</summary>
public sealed class User
{
    public string Uid = "";
    public string SocialID = "";
    public string DeviceID = "";
    public long CreateTime;
    public long UpdateTime;
}

/// <summary>What the game server tells of another user.</summary>
public sealed class UserBrief
{
    public string Uid = "";
    public JsonNode? Data;
}
