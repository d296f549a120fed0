using System.Numerics;

namespace Orvane.Engine;

/// <summary>Place of an object in the tree and in space.</summary>
public class Node
{
    private readonly List<Node> children = [];
    private Matrix3x2 matrix;
    private Vector3 position;
    private Vector3 scale = Vector3.One;
    private float angle;
    private float worldZ, worldScaleZ;
    // While a node is stale, everything below it is too: so marking stops at the first stale one.
    private bool stale = true;
    // The place follows from the parent's rectangle.
    private readonly bool anchored;

    internal Node(SceneObject owner, bool anchored = false)
    {
        Object = owner;
        this.anchored = anchored;
    }

    public SceneObject Object { get; }
    public Node? Parent { get; internal set; }
    public IReadOnlyList<Node> Children => children;
    internal List<Node> ChildList => children;

    /// <summary>Place among the children of the parent, or among the roots; beyond the end means last.</summary>
    public int Index
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Object.Removed || Siblings is not { } siblings)
                return;
            int from = siblings.IndexOf(this), to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from == to)
                return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            Host.Current.World.TreeChanged();
        }
    }

    private List<Node>? Siblings => Parent is null ? Object.IsRoot ? Host.Current.World.RootList : null : Parent.children;

    /// <summary>Moves the node to the end of another parent's children (of the scene's roots without one). It keeps its
    /// local placement, or with <paramref name="keepWorld"/> the one in the world.</summary>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (Object.Removed || parent is { Object.Removed: true })
            return;
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above != this)
                continue;
            Log.Error($"\"{Object.Name}\" can't be moved below itself");
            return;
        }
        if (!keepWorld)
        {
            Host.Current.World.Move(this, parent);
            return;
        }
        Vector3 place = Position, size = Scale;
        var turn = Angle;
        var extent = this is RectNode before ? before.Size : default;
        Host.Current.World.Move(this, parent);
        var around = parent?.Scale ?? Vector3.One;
        LocalScale = new Vector3(Share(size.X, around.X), Share(size.Y, around.Y), Share(size.Z, around.Z));
        Angle = turn;
        if (this is RectNode rect)
            rect.Size = extent;
        Position = place;
    }

    /// <summary>First direct child of the name, or along "a/b"; inactive ones too. ".." is the parent.</summary>
    public Node? Find(string path) => Find(path.AsSpan());

    private Node? Find(ReadOnlySpan<char> path)
    {
        var at = this;
        while (at is not null && path.Length > 0)
        {
            var slash = path.IndexOf('/');
            var name = slash < 0 ? path : path[..slash];
            path = slash < 0 ? default : path[(slash + 1)..];
            at = name switch { "." => at, ".." => at.Parent, _ => at.Child(name) };
        }
        return at;
    }

    private Node? Child(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
        {
            if (name.SequenceEqual(child.Object.Name))
                return child;
        }
        return null;
    }

    /// <summary>Relative to the parent. Z is kept and changes nothing on screen.</summary>
    public Vector3 LocalPosition
    {
        get
        {
            if (anchored)
                Refresh();
            return position;
        }
        set
        {
            if (value == position && !(anchored && stale))
                return;
            Place(value);
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (value == scale)
                return;
            scale = value;
            MarkStale();
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float LocalAngle
    {
        get => angle;
        set
        {
            if (value == angle)
                return;
            angle = value;
            MarkStale();
        }
    }

    public Vector3 Position
    {
        get
        {
            Refresh();
            return new Vector3(matrix.M31, matrix.M32, worldZ);
        }
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Vector3 Scale => Parent is null ? scale : Parent.Scale * scale;

    public float Angle
    {
        get => Parent is null ? angle : Parent.Angle + angle;
        set => LocalAngle = Parent is null ? value : value - Parent.Angle;
    }

    /// <summary>World direction of the own x axis, of length 1.</summary>
    public Vector2 Right
    {
        get
        {
            var axis = new Vector2(Matrix.M11, Matrix.M12);
            var length = axis.Length();
            if (length > 0)
                return axis / length;
            (var sin, var cos) = MathF.SinCos(float.DegreesToRadians(Angle));
            return new Vector2(cos, sin);
        }
        set
        {
            if (value == default)
                return;
            if (Parent is not null && Matrix3x2.Invert(Parent.Matrix, out var back))
                value = Vector2.TransformNormal(value, back);
            if (scale.X < 0)
                value = -value;
            LocalAngle = float.RadiansToDegrees(MathF.Atan2(value.Y, value.X));
        }
    }

    public Vector3 ToWorld(Vector3 local)
    {
        var place = Vector2.Transform(new Vector2(local.X, local.Y), Matrix);
        return new Vector3(place, worldZ + local.Z * worldScaleZ);
    }

    /// <summary>An axis scaled to 0 answers 0.</summary>
    public Vector3 ToLocal(Vector3 world)
    {
        if (Matrix3x2.Invert(Matrix, out var back))
        {
            var place = Vector2.Transform(new Vector2(world.X, world.Y), back);
            return new Vector3(place, Share(world.Z - worldZ, worldScaleZ));
        }
        var at = (Parent?.ToLocal(world) ?? world) - position;
        (var sin, var cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector3(Share(at.X * cos + at.Y * sin, scale.X), Share(at.Y * cos - at.X * sin, scale.Y), Share(at.Z, scale.Z));
    }

    /// <summary>From the node's own space into the world; kept until something above it moves.</summary>
    internal ref readonly Matrix3x2 Matrix
    {
        get
        {
            Refresh();
            return ref matrix;
        }
    }

    /// <summary>Takes a new place in the parent's space.</summary>
    private protected virtual void Place(Vector3 local) => position = local;

    /// <summary>The present place in the parent's space; everything above is up to date.</summary>
    private protected virtual Vector3 FindPlace(Vector3 last) => last;

    private protected void Refresh()
    {
        if (!stale)
            return;
        Parent?.Refresh();
        position = FindPlace(position);
        float sin = 0, cos = 1;
        if (angle != 0)
            (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        matrix = new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, position.X, position.Y);
        worldZ = position.Z;
        worldScaleZ = scale.Z;
        if (Parent is not null)
        {
            matrix *= Parent.matrix;
            worldZ = Parent.worldZ + position.Z * Parent.worldScaleZ;
            worldScaleZ *= Parent.worldScaleZ;
        }
        stale = false;
    }

    internal void MarkStale()
    {
        if (stale)
            return;
        stale = true;
        foreach (var child in children)
            child.MarkStale();
    }

    internal virtual void CopyPlace(Node original)
    {
        position = original.position;
        scale = original.scale;
        angle = original.angle;
    }

    private static float Share(float value, float scale) => scale == 0 ? 0 : value / scale;
}
