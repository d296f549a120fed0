/*
 * Lists which fields of a record type are saved and how each is written. ZUserDataSerializer asks
 * Of for its type; Find scans the type by reflection, KindOf chooses the form, and the result is
 * kept for later calls.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane;

internal enum SaveKind { Plain, Hidden, Record, Map, List }

internal readonly record struct SavedField(FieldInfo Field, SaveKind Kind, bool IsCount);

/// <summary>The fields of each record type that are saved, in the order of their declaration.</summary>
internal static class SavedFields
{
    private static readonly ConcurrentDictionary<Type, SavedField[]> known = [];

    public static SavedField[] Of(Type record) => known.GetOrAdd(record, Find);

    private static SavedField[] Find(Type record)
    {
        var found = new List<SavedField>();
        // Private fields of a base class are not returned, so a mark on one has no effect here.
        var all = record.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        // GetFields promises no order, and this order becomes that of the members when a record is
        // written.
        foreach (var field in all.OrderBy(f => f.MetadataToken))
        {
            if (field.GetCustomAttribute<ZUserDataField>() is not { } mark)
                continue;
            if (KindOf(field.FieldType) is { } kind)
                found.Add(new(field, kind, mark.IsCount));
            else
                Log.Error("can't save field of type: " + field.FieldType.Name);
        }
        return [.. found];
    }

    /// <summary>
    /// Null for types such as enums, which Find logs and leaves out.
    /// </summary>
    private static SaveKind? KindOf(Type type) =>
        DataSerializer<object>.IsPlain(type) ? SaveKind.Plain
        : typeof(ZAntiCheat.IZObscuredType).IsAssignableFrom(type) ? SaveKind.Hidden
        : typeof(IJsonUserData).IsAssignableFrom(type) ? SaveKind.Record
        : typeof(System.Collections.IDictionary).IsAssignableFrom(type) ? SaveKind.Map
        : DataSerializer<object>.IsArrayOrList(type) ? SaveKind.List
        : null;
}
