using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>A part of the player's record: saved with it, and telling it of every change.</summary>
/// <typeparam name="T">The part's own type, whose fields are saved.</typeparam>
public abstract class ZUserDataPart<T>(ZUserData record) : IJsonUserData where T : ZUserDataPart<T>
{
    private static readonly ZUserDataSerializer<T> _serializer = new();

    protected readonly ZUserData userData = record;

    // Members that a newer version has added: they outlive a visit to this one.
    private JsonObject? _unknown;

    public JsonObject ToJson() => _serializer.ToJson((T)this, (JsonObject?)_unknown?.DeepClone());

    public virtual void FromJson(JsonObject? json)
    {
        if (json is null)
            return;
        _serializer.FromJson((T)this, json);
        _unknown = _serializer.Unknown(json);
    }

    protected void Store<TValue>(ref TValue field, TValue value)
    {
        field = value;
        userData.NotifyDataChange();
    }
}
