using System.Numerics;

namespace Orvane.Engine;

/// <summary>X and Y are the lower left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    internal Vector2 Middle => new(X + Width / 2, Y + Height / 2);

    internal bool Contains(Vector2 p) => p.X >= X && p.X <= X + Width && p.Y >= Y && p.Y <= Y + Height;

    /// <summary>The smallest upright rectangle around this one after a transformation.</summary>
    internal Rect Transformed(in Matrix3x2 m)
    {
        var a = Vector2.Transform(new(X, Y), m);
        var b = Vector2.Transform(new(X + Width, Y), m);
        var c = Vector2.Transform(new(X, Y + Height), m);
        var d = Vector2.Transform(new(X + Width, Y + Height), m);
        var least = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var most = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new(least.X, least.Y, most.X - least.X, most.Y - least.Y);
    }
}
