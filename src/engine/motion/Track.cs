/*
 * Holds the keys of one quality of a node and sets the value that belongs to a time. Read is the
 * way to make one: it checks the content, so that there is at least one key and the times never
 * fall, which Apply and LastTime rely on. ClipRun asks FindTarget once when a clip begins and
 * hands the component to Apply on each pose. Values of different kinds share one Vector4, so
 * ReadValue and Set must agree on its layout, and a new kind has to be considered in both as well
 * as in FindTarget and NeedsTarget.
 */
using System.Globalization;
using System.Numerics;

namespace Orvane.Engine;

/// <summary>What a track changes.</summary>
internal enum TrackKind { Pos, X, Y, Scale, Angle, Size, Color, Alpha, Active, Sprite, Fill }

/// <summary>One quality of one node over the time of a clip.</summary>
internal sealed class Track
{
    private readonly float[] times;
    /// <summary>
    /// One for each key. Kinds with a single number are read from X, pairs from X and Y, colours
    /// from all four; for sprites it stays zero.
    /// </summary>
    private readonly Vector4[] values;
    /// <summary>
    /// Empty unless the kind is Sprite.
    /// </summary>
    private readonly Sprite?[] sprites;
    private readonly Func<float, float> ease;

    private Track(string node, TrackKind kind, float[] times, Vector4[] values, Sprite?[] sprites, Func<float, float> ease)
    {
        Node = node;
        Kind = kind;
        this.times = times;
        this.values = values;
        this.sprites = sprites;
        this.ease = ease;
    }

    /// <summary>Path from the player's node; empty for that itself.</summary>
    public string Node { get; }
    public TrackKind Kind { get; }
    public float LastTime => times[^1];

    /// <summary>The component that the track works on; none where the node itself does.</summary>
    public Component? FindTarget(SceneObject on) => Kind switch
    {
        TrackKind.Color => on.Get<Graphic>() as Component ?? on.Get<Renderer>(),
        TrackKind.Alpha => on.Get<CanvasGroup>() as Component ?? on.Get<Graphic>() as Component ?? on.Get<Renderer>(),
        TrackKind.Sprite => on.Get<Image>() as Component ?? on.Get<SpriteView>(),
        TrackKind.Fill => on.Get<Image>(),
        _ => null,
    };

    /// <summary>
    /// For these kinds ClipRun warns and leaves the track out if the component is missing; the
    /// others work on the node or its object.
    /// </summary>
    public bool NeedsTarget => Kind is TrackKind.Color or TrackKind.Alpha or TrackKind.Sprite or TrackKind.Fill;

    public void Apply(Node node, Component? target, float time)
    {
        // Finds the first key later than the time. With keys at 0, 1 and 2, time 1.5 gives from 1
        // and to 2; before the first key or from the last one on, both are the same and the value
        // stands still. Of keys with equal times the last one counts, which makes a jump.
        var next = 0;
        while (next < times.Length && times[next] <= time)
            next++;
        int from = Math.Max(0, next - 1), to = Math.Min(next, times.Length - 1);
        // Being active can't be blended: the value of the last key reached holds until the next
        // one. Sprites below go the same way.
        if (Kind == TrackKind.Active)
        {
            node.Object.Active = values[from].X != 0;
            return;
        }
        if (Kind == TrackKind.Sprite)
        {
            if (target is Image image)
                image.Sprite = sprites[from];
            else if (target is SpriteView view)
                view.Sprite = sprites[from];
            return;
        }
        var v = values[from];
        // The ease spreads each stretch between two keys, not the whole track. The divisor is
        // above 0, because the later key lies after the time and the earlier one doesn't.
        if (from != to)
            v += (values[to] - v) * ease((time - times[from]) / (times[to] - times[from]));
        Set(node, target, v);
    }

    private void Set(Node node, Component? target, Vector4 v)
    {
        var rect = node as RectNode;
        switch (Kind)
        {
            // The cases for a RectNode must stand before the plain ones of the same kind, which
            // would otherwise take them. Size on another node matches no case and changes nothing.
            case TrackKind.Pos when rect is not null: rect.AnchoredPosition = new Vector2(v.X, v.Y); break;
            case TrackKind.X when rect is not null: rect.AnchoredPosition = rect.AnchoredPosition with { X = v.X }; break;
            case TrackKind.Y when rect is not null: rect.AnchoredPosition = rect.AnchoredPosition with { Y = v.X }; break;
            case TrackKind.Pos: node.LocalPosition = node.LocalPosition with { X = v.X, Y = v.Y }; break;
            case TrackKind.X: node.LocalPosition = node.LocalPosition with { X = v.X }; break;
            case TrackKind.Y: node.LocalPosition = node.LocalPosition with { Y = v.X }; break;
            case TrackKind.Scale: node.LocalScale = node.LocalScale with { X = v.X, Y = v.Y }; break;
            case TrackKind.Angle: node.LocalAngle = v.X; break;
            case TrackKind.Size when rect is not null: rect.ExtraSize = new Vector2(v.X, v.Y); break;
            // A negative alpha marks a colour written without one; the target keeps the alpha it
            // has, so an Alpha track can work beside this one.
            case TrackKind.Color when target is not null: Looks.SetColor(target, new Color(v.X, v.Y, v.Z, v.W < 0 ? Looks.ColorOf(target).A : v.W)); break;
            case TrackKind.Alpha when target is not null: Looks.SetAlpha(target, v.X); break;
            case TrackKind.Fill when target is Image image: image.Fill = v.X; break;
        }
    }

    /// <summary>Throws a <see cref="FormatException"/> that tells what is wrong.</summary>
    public static Track Read(Part part)
    {
        // Entries may come in any order, because the keys are only split here and read after the
        // loop, when the kind is known. Of two entries with the same name the later one counts.
        var node = "";
        TrackKind? kind = null;
        var ease = Ease.InOutSine;
        string[] keys = [];
        foreach (var entry in part.Entries)
        {
            if (entry.Name == "node")
                node = entry.Value;
            else if (entry.Name == "set")
                kind = (TrackKind)Values.Read(entry.Value, typeof(TrackKind))!;
            else if (entry.Name == "keys")
                keys = entry.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            else if (entry.Name == "ease")
                ease = Ease.Named(entry.Value) ?? throw new FormatException($"there is no ease {entry.Value}");
            else
                throw new FormatException($"a Track has no {entry.Name}");
        }
        if (kind is not { } known)
            throw new FormatException("a Track needs to know what to set");
        if (keys.Length == 0)
            throw new FormatException("a Track needs keys");

        var times = new float[keys.Length];
        var values = new Vector4[keys.Length];
        var sprites = new Sprite?[known == TrackKind.Sprite ? keys.Length : 0];
        for (var i = 0; i < keys.Length; i++)
        {
            // The first colon divides time from value, so a value may hold further colons, but no
            // space, which separates keys.
            var colon = keys[i].IndexOf(':');
            if (colon < 0 || !float.TryParse(keys[i].AsSpan(0, colon), NumberStyles.Float, CultureInfo.InvariantCulture, out times[i]))
                throw new FormatException($"\"{keys[i]}\" is no key like 0.5:1");
            // Equal times pass: "0:0 1:5 1:8" rises to 5 and jumps to 8 at time 1.
            if (i > 0 && times[i] < times[i - 1])
                throw new FormatException($"the keys go back at \"{keys[i]}\"");
            var value = keys[i][(colon + 1)..];
            if (known == TrackKind.Sprite)
                sprites[i] = (Sprite?)Values.Read(value, typeof(Sprite));
            else
                values[i] = ReadValue(value, known);
        }
        return new Track(node, known, times, values, sprites, ease);
    }

    private static Vector4 ReadValue(string text, TrackKind kind)
    {
        if (kind == TrackKind.Active)
            return new Vector4((bool)Values.Read(text, typeof(bool))! ? 1 : 0);
        if (kind == TrackKind.Color)
        {
            // Up to seven characters count as a colour without alpha, and W becomes -1.
            var c = Values.ReadColor(text);
            // Written without an alpha it leaves that alone.
            return new Vector4(c.R, c.G, c.B, text.Length > 7 ? c.A : -1);
        }
        if (kind is TrackKind.Pos or TrackKind.Scale or TrackKind.Size)
        {
            var n = Values.ReadNumbers(text);
            // One number serves both axes of a scale: "2" becomes 2,2, as n[^1] is then n[0]. For
            // a position or size it is an error.
            if (n.Length == 2 || (n.Length == 1 && kind == TrackKind.Scale))
                return new Vector4(n[0], n[^1], 0, 0);
            throw new FormatException($"\"{text}\" is no pair like 3,4");
        }
        return new Vector4((float)Values.Read(text, typeof(float))!);
    }
}
