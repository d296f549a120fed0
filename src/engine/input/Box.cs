using System.Numerics;

namespace Orvane.Engine;

/// <summary>A rectangle of the world that can be touched where no graphic lies over it.</summary>
public sealed class Box : Component
{
    public Vector2 Size { get; set; } = new(100, 100);

    /// <summary>Of its middle from the node.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The topmost under a point, whatever graphics lie there.</summary>
    public static Box? At(Vector2 world) => Host.Current.Painter.BoxAt(world);

    internal bool Contains(Vector2 world)
    {
        if (!Matrix3x2.Invert(Node.Matrix, out var back))
            return false;
        var way = Vector2.Abs(Vector2.Transform(world, back) - Offset);
        return way.X <= Size.X / 2 && way.Y <= Size.Y / 2;
    }
}
