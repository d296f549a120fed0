using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>A record that writes its members by hand. Those that a newer version has added outlive a visit to this one.</summary>
public abstract class JsonUserData : IJsonUserData
{
    private JsonObject? _unknown;

    public JsonObject ToJson()
    {
        var json = Write();
        foreach (var (name, node) in _unknown ?? [])
            json.Add(name, node?.DeepClone());
        return json;
    }

    public void FromJson(JsonObject? json)
    {
        if (json is null)
            return;
        Read(json);
        var known = Write();
        _unknown = json.Except(known.ContainsKey);
    }

    /// <summary>All members, whatever their values are.</summary>
    protected abstract JsonObject Write();

    protected abstract void Read(JsonObject json);
}
