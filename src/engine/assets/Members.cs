using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane.Engine;

/// <summary>How a member's value is written in content and taken along by a copy.</summary>
internal enum MemberKind
{
    /// <summary>Copies share it: numbers, texts, assets.</summary>
    Plain,
    /// <summary>An object, node or component: a path in content; in a copied tree the copy of it.</summary>
    Reference,
    /// <summary>What happens on a click and the like.</summary>
    Handlers,
    /// <summary>A class of its own with members: an inner element.</summary>
    Record,
    List,
}

/// <summary>A member that content can set and copies take along.</summary>
internal abstract class Member(string name, Type type)
{
    public string Name { get; } = name;
    public Type Type { get; } = type;
    public MemberKind Kind { get; } = Members.KindOf(type);

    /// <summary>Type of a list's entries, else the member's own.</summary>
    public Type ItemType { get; } = Members.ItemOf(type) ?? type;

    public virtual bool CanCopy => true;
    public abstract object? Get(object owner);
    public abstract void Set(object owner, object? value);

    /// <summary>Hands the very value on.</summary>
    public abstract void Share(object from, object to);
}

internal sealed class FieldMember(FieldInfo field) : Member(field.Name, field.FieldType)
{
    public override object? Get(object owner) => field.GetValue(owner);
    public override void Set(object owner, object? value) => field.SetValue(owner, value);
    public override void Share(object from, object to) => field.SetValue(to, field.GetValue(from));
}

internal sealed class PropertyMember<TOwner, T>(PropertyInfo property) : Member(property.Name, property.PropertyType) where TOwner : class
{
    // Without a getter content sets it, and copies take it another way.
    private readonly Func<TOwner, T>? get = property.GetMethod?.CreateDelegate<Func<TOwner, T>>();
    private readonly Action<TOwner, T> set = property.SetMethod!.CreateDelegate<Action<TOwner, T>>();

    public override bool CanCopy => get is not null;
    public override object? Get(object owner) => get!((TOwner)owner);
    public override void Set(object owner, object? value) => set((TOwner)owner, (T)value!);
    public override void Share(object from, object to) => set((TOwner)to, get!((TOwner)from));
}

/// <summary>Of a record that is a value type.</summary>
internal sealed class BoxedMember(PropertyInfo property) : Member(property.Name, property.PropertyType)
{
    public override object? Get(object owner) => property.GetValue(owner);
    public override void Set(object owner, object? value) => property.SetValue(owner, value);
    public override void Share(object from, object to) => Set(to, Get(from));
}

/// <summary>The members of each class that content can set: those marked as authored; in the engine's own components and
/// in records all that are public and settable.</summary>
internal static class Members
{
    private static readonly ConcurrentDictionary<Type, (Member[] All, Dictionary<string, Member> ByName)> known = new();

    /// <summary>Those of the base classes first.</summary>
    public static Member[] Of(Type owner) => known.GetOrAdd(owner, Collect).All;

    /// <summary>The first letter's case and a leading underscore don't matter.</summary>
    public static Member? Find(Type owner, string name) => known.GetOrAdd(owner, Collect).ByName.GetValueOrDefault(Plain(name));

    /// <summary>The member for inner elements of the name; a list may be called by its plural.</summary>
    public static Member? FindRecords(Type owner, string name) => Find(owner, name) ?? Find(owner, name + "s");

    public static string Plain(string name)
    {
        name = name.TrimStart('_');
        return name.Length > 0 && char.IsUpper(name[0]) ? char.ToLowerInvariant(name[0]) + name[1..] : name;
    }

    public static Type? ItemOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        if (!type.IsGenericType)
            return null;
        var open = type.GetGenericTypeDefinition();
        return open == typeof(List<>) || open == typeof(IReadOnlyList<>) || open == typeof(IList<>) || open == typeof(IEnumerable<>)
            ? type.GetGenericArguments()[0] : null;
    }

    public static MemberKind KindOf(Type type)
    {
        if (type == typeof(Handlers))
            return MemberKind.Handlers;
        if (ItemOf(type) is not null)
            return MemberKind.List;
        if (typeof(Component).IsAssignableFrom(type) || typeof(Node).IsAssignableFrom(type) || type == typeof(SceneObject) || type.IsInterface)
            return MemberKind.Reference;
        if (Values.CanRead(type) || typeof(Delegate).IsAssignableFrom(type) || type == typeof(object))
            return MemberKind.Plain;
        return MemberKind.Record;
    }

    private static (Member[], Dictionary<string, Member>) Collect(Type owner)
    {
        var order = new List<Member>();
        var byName = new Dictionary<string, Member>();
        var marked = new HashSet<string>();
        var classes = new Stack<Type>();
        for (var at = owner; at is not null && at != typeof(object) && at != typeof(ValueType); at = at.BaseType)
            classes.Push(at);
        foreach (var at in classes)
        {
            var all = !typeof(Component).IsAssignableFrom(owner) || at.Assembly == typeof(Component).Assembly;
            const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (var property in at.GetProperties(own))
            {
                if (property.SetMethod is not { } set || property.GetIndexParameters().Length > 0)
                    continue;
                var isMarked = property.IsDefined(typeof(AuthoredAttribute), false);
                if (isMarked || (all && set.IsPublic))
                    Add(MemberFor(property), isMarked);
            }
            foreach (var field in at.GetFields(own))
            {
                var isMarked = field.IsDefined(typeof(AuthoredAttribute), false);
                if (isMarked || (all && field.IsPublic && !field.IsInitOnly))
                    Add(new FieldMember(field), isMarked);
            }
        }
        return ([.. order], byName);

        void Add(Member member, bool isMarked)
        {
            var name = Plain(member.Name);
            // An overridden property has its own accessors; a marked member goes before a public one of the same name.
            if (byName.TryGetValue(name, out var old))
            {
                if (old.Name == member.Name)
                    order.Remove(old);
                else if (marked.Contains(name) && !isMarked)
                {
                    order.Add(member);
                    return;
                }
            }
            order.Add(member);
            byName[name] = member;
            if (isMarked)
                marked.Add(name);
        }
    }

    private static Member MemberFor(PropertyInfo property) => property.DeclaringType!.IsValueType
        ? new BoxedMember(property)
        : (Member)Activator.CreateInstance(typeof(PropertyMember<,>).MakeGenericType(property.DeclaringType, property.PropertyType), property)!;
}
