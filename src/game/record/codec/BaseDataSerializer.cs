using System.Reflection;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>Records inside a record: each writes and reads itself.</summary>
public static class BaseDataSerializer<T>
{
    public static void SaveField(FieldInfo field, T data, JsonObject json)
    {
        if (field.GetValue(data) is IJsonUserData record)
            json.Put(field.Name, record.ToJson());
    }

    /// <summary>The record that the field holds reads the member; a member that is null is handed on as nothing.</summary>
    public static void ReadField(FieldInfo field, T data, JsonObject json)
    {
        if (json.TryGetPropertyValue(field.Name, out var node) && field.GetValue(data) is IJsonUserData record)
            record.FromJson(node?.AsObject());
    }
}
