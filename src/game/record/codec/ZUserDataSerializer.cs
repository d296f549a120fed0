using System.Collections;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>
/// Writes and reads the fields of a record that carry <see cref="ZUserDataField"/>, in the order of their declaration.
/// </summary>
public sealed class ZUserDataSerializer<T> where T : class
{
    private readonly SavedField[] _fields = SavedFields.Of(typeof(T));

    /// <summary>Writes into <paramref name="json"/>, whose other members stay. A field without a value writes nothing.</summary>
    public JsonObject ToJson(T data, JsonObject? json = null)
    {
        json ??= [];
        foreach (var (field, kind, _) in _fields)
        {
            switch (kind)
            {
                case SaveKind.Plain: DataSerializer<T>.SaveField(field, data, json); break;
                case SaveKind.Hidden: DataSerializer<T>.SaveObscuredField(field, data, json); break;
                case SaveKind.Record: BaseDataSerializer<T>.SaveField(field, data, json); break;
                case SaveKind.Map when field.GetValue(data) is { } map: json.Put(field.Name, DataSerializer<T>.SaveDic(map)); break;
                case SaveKind.List when field.GetValue(data) is { } list: json.Put(field.Name, DataSerializer<T>.SaveArray(list)); break;
            }
        }
        return json;
    }

    /// <summary>A missing member leaves its field. A value that does not fit its field is an error to the caller.</summary>
    public void FromJson(T data, JsonObject json)
    {
        foreach (var (field, kind, isCount) in _fields)
        {
            switch (kind)
            {
                case SaveKind.Plain: DataSerializer<T>.ReadField(field, data, json); break;
                case SaveKind.Hidden: DataSerializer<T>.ReadObscuredField(field, data, json); break;
                case SaveKind.Record: BaseDataSerializer<T>.ReadField(field, data, json); break;
                case SaveKind.Map when json[field.Name] is { } map: field.SetValue(data, DataSerializer<T>.ReadDict(map, field.FieldType)); break;
                case SaveKind.List when json[field.Name] is { } list: field.SetValue(data, DataSerializer<T>.ReadArray(list, field.FieldType)); break;
            }
            if (isCount)
                field.SetValue(data, NotBelowZero(field.GetValue(data)));
        }
    }

    /// <summary>What an object holds beside the fields of the record.</summary>
    public JsonObject? Unknown(JsonObject json) => json.Except(name => Array.Exists(_fields, known => known.Field.Name == name));

    private static object? NotBelowZero(object? value)
    {
        switch (value)
        {
            case int and < 0: return 0;
            case ZObscuredInt hidden when hidden < 0: return new ZObscuredInt(0);
            case ZObscuredLong hidden when hidden < 0: return new ZObscuredLong(0);
            case IDictionary map:
                foreach (var key in map.Keys.Cast<object>().ToArray())
                    map[key] = NotBelowZero(map[key]);
                break;
        }
        return value;
    }
}
