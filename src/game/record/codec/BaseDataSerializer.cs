using System.Reflection;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>Records inside a record: each writes and reads itself.</summary>
public static class BaseDataSerializer<T>
{
    public static void SaveField(FieldInfo field, T data, JsonObject json)
    {
        if (field.GetValue(data) is not IJsonUserData record)
            return;
        var fresh = record.ToJson();
        if (fresh is not null && json[field.Name] is JsonObject old)
            KeepUnknown(old, fresh, SavedFields.Of(record.GetType()));
        json.Put(field.Name, fresh);
    }

    /// <summary>The record that the field holds reads the member; a member that is null is handed on as nothing.</summary>
    public static void ReadField(FieldInfo field, T data, JsonObject json)
    {
        if (json.TryGetPropertyValue(field.Name, out var node) && field.GetValue(data) is IJsonUserData record)
            record.FromJson(node?.AsObject());
    }

    // What a newer version has saved must survive a visit to this one. Records that write their members by hand have
    // no saved fields; their members may be data, which must be able to go.
    private static void KeepUnknown(JsonObject old, JsonObject fresh, (FieldInfo Field, SaveKind Kind)[] fields)
    {
        if (fields.Length == 0)
            return;
        foreach (var (name, node) in old)
        {
            if (!fresh.ContainsKey(name) && !Array.Exists(fields, f => f.Field.Name == name))
                fresh.Add(name, node?.DeepClone());
        }
    }
}
