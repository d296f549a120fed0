using System.Text.Json.Nodes;

namespace ZJson;

/// <summary>What the game server tells of another user.</summary>
public sealed class UserBrief
{
    public string Uid = "";
    public JsonNode? Data;
}
