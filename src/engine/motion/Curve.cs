using System.Numerics;

namespace Orvane.Engine;

/// <summary>A smooth line through points, never beyond two neighbouring ones, and level outside them.</summary>
public sealed class Curve
{
    // By x; the third value is the slope there.
    private readonly Vector3[] points;

    internal Curve(params Vector2[] through)
    {
        Vector2[] sorted = [.. through.OrderBy(p => p.X)];
        points = new Vector3[sorted.Length];
        for (var i = 0; i < sorted.Length; i++)
            points[i] = new Vector3(sorted[i], Slope(sorted, i));
    }

    public float At(float x)
    {
        if (points.Length == 0)
            return 0;
        if (x <= points[0].X)
            return points[0].Y;
        var next = 1;
        while (next < points.Length && points[next].X < x)
            next++;
        if (next == points.Length)
            return points[^1].Y;
        Vector3 a = points[next - 1], b = points[next];
        float width = b.X - a.X, t = (x - a.X) / width;
        float fromA = (1 + 2 * t) * (1 - t) * (1 - t), fromB = t * t * (3 - 2 * t);
        return a.Y * fromA + b.Y * fromB + width * (a.Z * t * (1 - t) * (1 - t) - b.Z * t * t * (1 - t));
    }

    // The harmonic mean of both sides keeps the line between its points; peaks are level.
    private static float Slope(Vector2[] p, int i)
    {
        var before = i == 0 ? 0 : (p[i].Y - p[i - 1].Y) / (p[i].X - p[i - 1].X);
        var after = i == p.Length - 1 ? 0 : (p[i + 1].Y - p[i].Y) / (p[i + 1].X - p[i].X);
        if (i == 0)
            return after;
        if (i == p.Length - 1)
            return before;
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }
}
