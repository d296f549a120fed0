using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane;

internal enum SaveKind { Plain, Hidden, Record, Map, List }

/// <summary>The fields of each record type that are saved, in the order of their declaration.</summary>
internal static class SavedFields
{
    private static readonly ConcurrentDictionary<Type, (FieldInfo Field, SaveKind Kind)[]> known = [];

    public static (FieldInfo Field, SaveKind Kind)[] Of(Type record) => known.GetOrAdd(record, Find);

    private static (FieldInfo, SaveKind)[] Find(Type record)
    {
        var found = new List<(FieldInfo, SaveKind)>();
        var all = record.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        foreach (var field in all.Where(f => f.IsDefined(typeof(ZUserDataField))).OrderBy(f => f.MetadataToken))
        {
            if (KindOf(field.FieldType) is { } kind)
                found.Add((field, kind));
            else
                Log.Error("can't save field of type: " + field.FieldType.Name);
        }
        return [.. found];
    }

    private static SaveKind? KindOf(Type type) =>
        DataSerializer<object>.IsPlain(type) ? SaveKind.Plain
        : typeof(ZAntiCheat.IZObscuredType).IsAssignableFrom(type) ? SaveKind.Hidden
        : typeof(IJsonUserData).IsAssignableFrom(type) ? SaveKind.Record
        : typeof(System.Collections.IDictionary).IsAssignableFrom(type) ? SaveKind.Map
        : DataSerializer<object>.IsArrayOrList(type) ? SaveKind.List
        : null;
}
