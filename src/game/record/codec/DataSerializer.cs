/*
 * Turns field values and collection elements into JSON nodes and back through reflection, holding
 * no state of its own. ZUserDataSerializer calls the field methods for single values and the array
 * and map methods for collections. Those send their elements through TrySave or TryRead, which
 * choose by type and call the collection methods again for nested ones. Single values end in
 * ToText on the way out, and in TextOf followed by ToPlain or ToHidden on the way in.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>
/// The values of the save: numbers, switches, texts and hidden values are JSON strings of their text, so that a hidden
/// value leaves memory only as the plain number.
/// </summary>
public static class DataSerializer<T>
{
    public static void SaveField(FieldInfo field, T data, JsonObject json)
    {
        if (field.GetValue(data) is { } value)
            json.Put(field.Name, ToText(value));
    }

    public static void ReadField(FieldInfo field, T data, JsonObject json)
    {
        // A missing member and a JSON null both give null here, so the field keeps the value it
        // had.
        if (json[field.Name] is { } node)
            field.SetValue(data, ToPlain(TextOf(node), field.FieldType));
    }

    public static void SaveObscuredField(FieldInfo field, T data, JsonObject json) => SaveField(field, data, json);

    public static void ReadObscuredField(FieldInfo field, T data, JsonObject json)
    {
        if (json[field.Name] is { } node)
            field.SetValue(data, ToHidden(TextOf(node), field.FieldType));
    }

    /// <summary>Absent elements are left out.</summary>
    public static JsonArray SaveArray(object data)
    {
        var array = new JsonArray();
        foreach (var element in (IEnumerable)data)
        {
            if (element is null)
                continue;
            if (!TrySave(element, out var node))
            {
                // One element that can't be saved empties the whole list, not just its own place.
                Log.Error("can't save list element type: " + element.GetType().Name);
                return [];
            }
            array.Add(node);
        }
        return array;
    }

    public static object ReadArray(JsonNode obj, Type type)
    {
        var source = obj.AsArray();
        var elementType = ElementType(type);
        if (type.IsArray)
        {
            // An array keeps its length: a null leaves the default at its index, while a list
            // closes the gap. From ["1", null, "3"], an int[] gets 1, 0, 3 and a List<int> gets 1,
            // 3.
            var array = Array.CreateInstance(elementType, source.Count);
            for (var i = 0; i < source.Count; i++)
            {
                if (source[i] is { } node && ReadElement(node, elementType) is { } value)
                    array.SetValue(value, i);
            }
            return array;
        }
        var list = Activator.CreateInstance(type)!;
        // Add is looked up on ICollection<>, since the list type is known only at run time; that
        // way a HashSet is filled as well as a List.
        var add = typeof(ICollection<>).MakeGenericType(elementType).GetMethod("Add")!;
        foreach (var node in source)
        {
            if (node is not null && ReadElement(node, elementType) is { } value)
                add.Invoke(list, [value]);
        }
        return list;
    }

    /// <summary>Entries without a value are left out.</summary>
    public static JsonObject SaveDic(object data)
    {
        var map = (IDictionary)data;
        var json = new JsonObject();
        if (!HasPlainKey(map.GetType(), out _))
            return json;
        foreach (DictionaryEntry entry in map)
        {
            if (entry.Value is null)
                continue;
            if (!TrySave(entry.Value, out var node))
            {
                Log.Error("can't save map value type: " + entry.Value.GetType().Name);
                return [];
            }
            json.Add(ToText(entry.Key), node);
        }
        return json;
    }

    /// <summary>
    /// Keys are parsed back from the member names, so names that differ as text but give one key,
    /// such as "1" and "01" for an int, make Add throw.
    /// </summary>
    public static object ReadDict(JsonNode obj, Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        if (!HasPlainKey(type, out var arguments))
            return map;
        foreach (var (name, node) in obj.AsObject())
        {
            if (node is null)
                continue;
            if (!TryRead(node, arguments[1], out var value))
                Log.Error("can't save map value type: " + arguments[1].Name);
            map.Add(ToPlain(name, arguments[0]), value);
        }
        return map;
    }

    /// <summary>
    /// Asking for one type argument keeps out string, which has none, and Dictionary, which has
    /// two.
    /// </summary>
    public static bool IsArrayOrList(Type? type) =>
        type is not null
        && (type.IsArray || (typeof(IEnumerable).IsAssignableFrom(type) && type.GetGenericArguments().Length == 1));

    /// <summary>
    /// Enums and decimal are not primitive in .NET, so they don't count as plain.
    /// </summary>
    internal static bool IsPlain(Type type) => type.IsPrimitive || type == typeof(string);

    private static bool HasPlainKey(Type map, out Type[] arguments)
    {
        // Only arguments of the type itself are seen: a class derived from Dictionary<int, int>
        // without arguments of its own is refused.
        arguments = map.GetGenericArguments();
        if (arguments.Length == 2 && IsPlain(arguments[0]))
            return true;
        Log.Error("can't save map key type: " + (arguments.Length > 0 ? arguments[0].Name : map.Name));
        return false;
    }

    private static Type ElementType(Type list) => list.GetElementType() ?? list.GetGenericArguments()[0];

    private static object? ReadElement(JsonNode node, Type type)
    {
        if (!TryRead(node, type, out var value))
            Log.Error("can't save list element type: " + type.Name);
        return value;
    }

    private static bool TrySave(object value, out JsonNode? node)
    {
        // A JsonObject is cloned because a node can have only one parent.
        node = value switch
        {
            IZObscuredType => ToText(value),
            IJsonUserData record => record.ToJson(),
            JsonObject json => json.DeepClone(),
            IDictionary => SaveDic(value),
            _ when IsPlain(value.GetType()) => ToText(value),
            _ when IsArrayOrList(value.GetType()) => SaveArray(value),
            _ => null,
        };
        // A record may answer null and still counts as saved, which writes a JSON null; for other
        // values null means that no case took the type.
        return node is not null || value is IJsonUserData;
    }

    private static bool TryRead(JsonNode node, Type type, out object? value)
    {
        value = null;
        if (IsPlain(type))
            value = ToPlain(TextOf(node), type);
        else if (typeof(IZObscuredType).IsAssignableFrom(type))
            value = ToHidden(TextOf(node), type);
        else if (typeof(IJsonUserData).IsAssignableFrom(type))
        {
            var record = (IJsonUserData)Activator.CreateInstance(type)!;
            record.FromJson(node.AsObject());
            value = record;
        }
        else if (type == typeof(JsonObject))
            value = node.AsObject().DeepClone();
        else if (typeof(IDictionary).IsAssignableFrom(type))
            value = ReadDict(node, type);
        else if (IsArrayOrList(type))
            value = ReadArray(node, type);
        return value is not null;
    }

    // A player's file must read the same on every machine, whatever its language.
    private static string ToText(object value) =>
        value is IFormattable number and not IZObscuredType
            ? number.ToString(null, CultureInfo.InvariantCulture)
            : value.ToString()!;

    /// <summary>
    /// Throws when the text doesn't fit the type: "300" for a byte overflows.
    /// </summary>
    private static object ToPlain(string text, Type type) => Convert.ChangeType(text, type, CultureInfo.InvariantCulture);

    private static object ToHidden(string text, Type type)
    {
        // Held as the interface, so that Init fills the very object that is returned, even if the
        // type is a struct.
        var hidden = (IZObscuredType)Activator.CreateInstance(type)!;
        hidden.Init(text);
        return hidden;
    }

    /// <summary>
    /// Bare numbers and switches are accepted too: 5 gives "5" and true gives "true". An object or
    /// an array throws in AsValue.
    /// </summary>
    private static string TextOf(JsonNode node) =>
        node.GetValueKind() == JsonValueKind.String ? node.GetValue<string>() : node.AsValue().ToJsonString();
}
