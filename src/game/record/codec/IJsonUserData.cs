using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>A part of the player's save that turns itself into JSON and back.</summary>
public interface IJsonUserData
{
    JsonObject? ToJson();

    /// <summary>Fills this record. A missing member leaves its value; nothing at all changes nothing.</summary>
    void FromJson(JsonObject? json);
}
