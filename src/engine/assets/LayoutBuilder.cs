/*
 * Turns a tree of Part elements into scene objects with their components. Build and BuildScene go
 * through the tree depth first and set at once what stands for itself; references and records wait
 * in a queue that Connect works off when the root objects are there. Setters run inside Try, so a
 * bad value costs a line in the log while its neighbours are still read. Use a new builder for
 * each tree: queue, roots and flag keep their state after a run.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;

namespace Orvane.Engine;

/// <summary>Makes objects from a layout. What is wrong in it is one line in the log with its place; the rest is read.</summary>
internal sealed class LayoutBuilder
{
    // What may name other objects is set at last, when everything is there.
    private readonly List<(string Where, Action Set)> later = [];
    /// <summary>
    /// Resolve searches these when a path climbs above a root object, so they must be filled before
    /// Connect runs.
    /// </summary>
    private readonly List<SceneObject> roots = [];
    private bool complete;

    /// <summary>The object of a template.</summary>
    public SceneObject? Build(Part root)
    {
        if (root.Name != "Object")
        {
            Log.Error($"{root.Where}: a template begins with Object, not {root.Name}");
            return null;
        }
        LayoutAssets.Load(root);
        var original = BuildObject(root);
        roots.Add(original);
        Connect();
        return original;
    }

    /// <summary>The root objects of a scene; none if it is no scene.</summary>
    public List<SceneObject>? BuildScene(Part root)
    {
        if (root.Name != "Scene")
        {
            Log.Error($"{root.Where}: a scene begins with Scene, not {root.Name}");
            return null;
        }
        LayoutAssets.Load(root);
        foreach (var part in root.Parts)
        {
            if (part.Name == "Object")
                roots.Add(BuildObject(part));
            else
                Log.Error($"{part.Where}: {part.Name} stands on no Object");
        }
        // Only after the loop, so that a path in the first root can lead to the last one.
        Connect();
        return roots;
    }

    private SceneObject BuildObject(Part part)
    {
        // The constructor must be told whether the node is a rectangle, so entries and components
        // are looked through before anything is made. SetPlace relies on it: size, anchor and
        // pivot take the RectNode for granted.
        var rect = false;
        foreach (var entry in part.Entries)
            rect |= entry.Name is "size" or "anchor" or "pivot";
        // Whatever the interface draws has a rectangle.
        foreach (var inner in part.Parts)
            rect |= inner.Name != "Object" && typeof(Graphic).IsAssignableFrom(ComponentClasses.Find(inner.Name));

        var made = new SceneObject(part["name"] ?? "", rect);
        foreach (var entry in part.Entries)
        {
            Try(entry.Where, () => SetPlace(made, entry));
        }
        // Comes after the entries because it needs the anchors: from (0, 0) to (1, 0) they stretch
        // along x alone, which gives (0, 100). A size that is written but can't be read still
        // counts as said.
        if (made.Node is RectNode stretched && part["size"] is null)
            stretched.ExtraSize = StretchedSize(stretched);
        foreach (var inner in part.Parts)
        {
            if (inner.Name != "Object")
            {
                BuildComponent(made, inner);
                continue;
            }
            var below = BuildObject(inner);
            below.Node.Parent = made.Node;
            made.Node.ChildList.Add(below.Node);
        }
        return made;
    }

    private static void SetPlace(SceneObject o, Part.Entry entry)
    {
        var rect = o.Node as RectNode;
        switch (entry.Name)
        {
            // The name went into the constructor. A "like" is still here when LayoutFiles couldn't
            // replace it, and must not end as an unknown entry below.
            case "name" or "like": break;
            case "layer": o.Layer = entry.Value; break;
            case "active": o.Active = (bool)Values.Read(entry.Value, typeof(bool))!; break;
            case "angle": o.Node.LocalAngle = (float)Values.Read(entry.Value, typeof(float))!; break;
            case "scale": o.Node.LocalScale = new Vector3(Values.ReadVector2(entry.Value), 1); break;
            case "pos" when rect is not null: rect.AnchoredPosition = Values.ReadVector2(entry.Value); break;
            case "pos": o.Node.LocalPosition = (Vector3)Values.Read(entry.Value, typeof(Vector3))!; break;
            case "size": rect!.ExtraSize = Values.ReadVector2(entry.Value); break;
            case "pivot": rect!.Pivot = Values.ReadVector2(entry.Value); break;
            case "anchor": (rect!.AnchorMin, rect.AnchorMax) = ReadAnchors(entry.Value); break;
            default: throw new FormatException($"an Object has no {entry.Name}");
        }
    }

    /// <summary>"fill", or the least x and y and the greatest, or one point.</summary>
    private static (Vector2 Min, Vector2 Max) ReadAnchors(string text)
    {
        if (text == "fill")
            return (Vector2.Zero, Vector2.One);
        var n = Values.ReadNumbers(text);
        if (n.Length is not (2 or 4))
            throw new FormatException($"\"{text}\" is no anchor: fill, or two or four numbers");
        // With two numbers n[^2] and n[^1] are n[0] and n[1] again, so both corners are one point;
        // 0, 0, 1, 0.5 give (0, 0) and (1, 0.5).
        return (new Vector2(n[0], n[1]), new Vector2(n[^2], n[^1]));
    }

    // Stretched along an axis, and no size said: exactly as large as the anchors there.
    private static Vector2 StretchedSize(RectNode node) =>
        new(node.AnchorMin.X == node.AnchorMax.X ? 100 : 0, node.AnchorMin.Y == node.AnchorMax.Y ? 100 : 0);

    private void BuildComponent(SceneObject o, Part part)
    {
        if (ComponentClasses.Find(part.Name) is not { } type)
        {
            Log.Error($"{part.Where}: there is no component {part.Name}");
            return;
        }
        Component? component = null;
        // If Add throws, Try logs it and component stays null, so no members are set.
        Try(part.Where, () => component = o.Add(type));
        if (component is not null)
            SetMembers(component, part, component, "");
    }

    /// <param name="from">Where the paths start, seen from the component's object.</param>
    private void SetMembers(object owner, Part part, Component component, string from)
    {
        foreach (var entry in part.Entries)
        {
            // In a record "at" is no member but the place its paths start from, which ReadRecord
            // takes.
            if (entry.Name == "at" && owner != component)
                continue;
            // The kind is asked of the item type, so a list of objects waits for Connect just as a
            // single one does, while numbers and texts are set at once.
            if (Members.Find(owner.GetType(), entry.Name) is not { } member)
                Log.Error($"{entry.Where}: {owner.GetType().Name} has no {entry.Name}");
            else if (Members.KindOf(member.ItemType) == MemberKind.Reference)
                Later(entry.Where, () => SetReference(owner, member, entry.Value, component.Object, from));
            else
                Try(entry.Where, () => SetMember(owner, member, entry.Value, component));
        }
        // Elements of one name fill one member together: two named Step form the group "step",
        // which FindRecords looks up as "step" and then as "steps". They wait because records may
        // hold references.
        foreach (var group in part.Parts.GroupBy(p => Members.Plain(p.Name)))
        {
            Part[] records = [.. group];
            if (Members.FindRecords(owner.GetType(), group.Key) is { } member)
                Later(records[0].Where, () => SetRecords(owner, member, records, component, from));
            else
                Log.Error($"{records[0].Where}: {owner.GetType().Name} has no {group.Key}");
        }
    }

    private static void SetMember(object owner, Member member, string text, Component component)
    {
        // All calls are read before the member is set, so one that fails leaves the member as it
        // was.
        if (member.Kind == MemberKind.Handlers)
        {
            var handlers = new Handlers();
            foreach (var call in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
                handlers.Authored.Add(HandlerCall.Read(component, call));
            member.Set(owner, handlers);
        }
        else if (Members.KindOf(member.ItemType) != MemberKind.Plain)
        {
            throw new FormatException($"{member.Name} is written as an inner element");
        }
        else if (member.Kind == MemberKind.List)
        {
            var list = Copier.MakeList(member.ItemType);
            foreach (var item in text.Split(';', StringSplitOptions.TrimEntries))
            {
                // Splitting an empty text gives one empty item, skipped here so that "" makes an
                // empty list. The empty item in "1;;2" is kept and goes to Values.Read.
                if (text.Length > 0)
                    list.Add(Values.Read(item, member.ItemType));
            }
            SetList(owner, member, list);
        }
        else
        {
            member.Set(owner, Values.Read(text, member.Type));
        }
    }

    private void SetRecords(object owner, Member member, Part[] parts, Component component, string from)
    {
        var records = Copier.MakeList(member.ItemType);
        foreach (var part in parts)
            records.Add(ReadRecord(member.ItemType, part, component, from));
        if (member.Kind == MemberKind.List)
            SetList(owner, member, records);
        else if (records.Count == 1)
            member.Set(owner, records[0]);
        else
            throw new FormatException($"{member.Name} is there only once");
    }

    private object ReadRecord(Type type, Part part, Component component, string from)
    {
        if (type == typeof(Clip))
            return Clip.Read(part);
        if (Members.KindOf(type) != MemberKind.Record)
            throw new FormatException($"{part.Name} is written as an attribute");
        var record = Activator.CreateInstance(type, nonPublic: true)!;
        // By now Connect is running, so references inside are set at once, before the record is
        // handed on; a value type is copied out of its box then and would miss later changes.
        // Starts add up: at "Panel" and within it at "Row" make "Icon" mean "Panel/Row/Icon".
        SetMembers(record, part, component, part["at"] is { } at ? from + at + "/" : from);
        return record;
    }

    private void SetReference(object owner, Member member, string text, SceneObject start, string from)
    {
        if (member.Kind != MemberKind.List)
        {
            // An empty text clears the reference. Otherwise the first match counts, and Pick
            // throws if there is none.
            member.Set(owner, text.Length == 0 ? null : Pick(Resolve(start, from + text).FirstOrDefault(), member.Type, text));
            return;
        }
        var list = Copier.MakeList(member.ItemType);
        foreach (var path in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var found = Resolve(start, from + path);
            // A path that ends in * may match nothing; any other without a match fails the whole
            // list, and the member keeps its value.
            if (found.Count == 0 && !path.EndsWith('*'))
                throw new FormatException($"nothing at \"{path}\"");
            foreach (var o in found)
                list.Add(Pick(o, member.ItemType, path));
        }
        SetList(owner, member, list);
    }

    // A path leads from object to object; none stands for the scene above its root objects.
    private List<SceneObject?> Resolve(SceneObject start, string path)
    {
        List<SceneObject?> at = [start];
        foreach (var step in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            var next = new List<SceneObject?>();
            foreach (var o in at)
            {
                var below = o is null ? roots : o.Node.Children.Select(n => n.Object);
                if (step == ".")
                    next.Add(o);
                else if (step == "..")
                    next.Add(o?.Node.Parent?.Object);
                else if (step == "*")
                    next.AddRange(below);
                else if (below.FirstOrDefault(b => b.Name == step) is { } child)
                    next.Add(child);
            }
            at = next;
        }
        return at;
    }

    private static object Pick(SceneObject? o, Type type, string path)
    {
        if (o is null)
            throw new FormatException($"nothing at \"{path}\"");
        if (type == typeof(SceneObject))
            return o;
        // The node is asked before the components, which decides for an interface that both have.
        if (type.IsInstanceOfType(o.Node))
            return o.Node;
        return o.Components.Find(type.IsInstanceOfType) ?? throw new FormatException($"\"{path}\" has no {type.Name}");
    }

    private static void SetList(object owner, Member member, IList list) =>
        member.Set(owner, member.Type.IsArray ? Copier.ToArray(list, member.ItemType) : list);

    private void Connect()
    {
        // Set before the loop: SetRecords reaches Later again through SetMembers, and adding to
        // the list while it is gone through would throw.
        complete = true;
        foreach ((var where, var set) in later)
            Try(where, set);
    }

    private void Later(string where, Action set)
    {
        if (complete)
            Try(where, set);
        else
            later.Add((where, set));
    }

    private static void Try(string where, Action read)
    {
        try
        {
            read();
        }
        catch (Exception e)
        {
            // Reflection wraps what a constructor or setter throws, so the inner message is the
            // one that tells the cause.
            Log.ErrorOnce($"{where}: {(e as TargetInvocationException)?.InnerException?.Message ?? e.Message}");
        }
    }
}
