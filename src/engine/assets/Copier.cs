/*
 * Copies a tree of objects in three passes over the original. Build makes the objects and
 * components and notes each copy in the original's Twin; TakeMembers then carries the member
 * values across, turning references into the tree into references to the twins; Forget clears the
 * Twins. The order matters, because a member may point to any object of the tree, also one that is
 * built later. As the Twins lie in the originals, two copies of one tree can't be under way at
 * once.
 */
using System.Collections;

namespace Orvane.Engine;

/// <summary>Makes copies of objects with all below them: names, places, switches and authored members.</summary>
internal static class Copier
{
    /// <summary>A copy that stands nowhere yet.</summary>
    public static SceneObject Copy(SceneObject original)
    {
        var copy = Build(original);
        TakeMembers(original);
        Forget(original);
        return copy;
    }

    private static SceneObject Build(SceneObject original)
    {
        var copy = new SceneObject(original.Name, original.Node is RectNode) { Layer = original.Layer };
        copy.Node.CopyPlace(original.Node);
        // A removed original gives an erased copy with no components or children, and gets no
        // Twin.
        if (original.Removed)
        {
            copy.Erase();
            return copy;
        }
        copy.Active = original.Active;
        original.Twin = copy;
        foreach (var component in original.Components)
        {
            // Without a Twin, a doomed component is passed over by TakeMembers, and copied
            // references to it stay on the original.
            if (component.Doomed)
                continue;
            component.Twin = copy.Add(component.GetType());
        }
        foreach (var child in original.Node.ChildList)
        {
            if (child.Object.Doomed)
                continue;
            var below = Build(child.Object);
            below.Node.Parent = copy.Node;
            copy.Node.ChildList.Add(below.Node);
        }
        return copy;
    }

    // Only now does each object and component know its copy.
    private static void TakeMembers(SceneObject original)
    {
        foreach (var component in original.Components)
        {
            if (component.Twin is not { } copy)
                continue;
            foreach (var member in Members.Of(component.GetType()))
            {
                // One failing member costs only itself: the rest are still copied.
                try
                {
                    TakeMember(member, component, copy, copy);
                }
                catch (Exception e)
                {
                    Log.Error($"{member.Name} of {component.GetType().Name} on \"{original.Name}\" can't be copied: {e.Message}");
                }
            }
            // Called once this component's own members are in; components further on may still
            // lack theirs.
            copy.Copied(component);
        }
        foreach (var child in original.Node.ChildList)
            TakeMembers(child.Object);
    }

    private static void Forget(SceneObject original)
    {
        original.Twin = null;
        foreach (var component in original.Components)
            component.Twin = null;
        foreach (var child in original.Node.ChildList)
            Forget(child.Object);
    }

    private static void TakeMember(Member member, object from, object to, Component owner)
    {
        if (!member.CanCopy)
            return;
        if (member.Kind == MemberKind.Plain)
            member.Share(from, to);
        else
            member.Set(to, Translate(member.Get(from), member.Kind, member.Type, owner));
    }

    private static object? Translate(object? value, MemberKind kind, Type type, Component owner)
    {
        switch (value)
        {
            case null: return null;
            // A reference to something inside the copied tree leads to its twin, one to the
            // outside stays as it is.
            case Component component: return component.Twin ?? component;
            case Node node: return node.Object.Twin?.Node ?? node;
            case SceneObject place: return place.Twin ?? place;
            case Handlers handlers:
                var calls = new Handlers();
                // Only authored calls are carried over; one whose owner has no copy goes to the
                // component being filled.
                foreach (var call in handlers.Authored)
                    calls.Authored.Add(call with { Owner = call.Owner.Twin ?? owner });
                return calls;
        }
        if (kind == MemberKind.List && value is IList list)
        {
            var item = Members.ItemOf(type)!;
            var itemKind = Members.KindOf(item);
            var copies = MakeList(item, list.Count);
            foreach (var entry in list)
                copies.Add(Translate(entry, itemKind, item, owner));
            // An array can't grow, so its entries are gathered in a list first.
            return type.IsArray ? ToArray(copies, item) : copies;
        }
        if (kind != MemberKind.Record)
            return value;
        // Made from the value's actual class, which needs a constructor without parameters, public
        // or not; without one the whole member is logged as failed.
        var record = Activator.CreateInstance(value.GetType(), nonPublic: true)!;
        foreach (var member in Members.Of(value.GetType()))
            TakeMember(member, value, record, owner);
        return record;
    }

    public static IList MakeList(Type item, int capacity = 0) => (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item), capacity)!;

    public static Array ToArray(IList list, Type item)
    {
        var array = Array.CreateInstance(item, list.Count);
        list.CopyTo(array, 0);
        return array;
    }
}
