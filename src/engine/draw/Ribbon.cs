using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Soft-edged bands, drawn together in one go: the tails of moving things. Skia takes whole arrays, so there are
/// some of each size; what is unused of them draws nothing.</summary>
internal sealed class Ribbon
{
    // Across a band: a soft edge, the solid middle, a soft edge.
    private static readonly float[] across = [-0.5f, -0.22f, 0.22f, 0.5f];

    private sealed record Arrays(SKPoint[] Points, SKColor[] Colors, ushort[] Triangles);

    // Each twice as long as the one before.
    private readonly List<Arrays> sizes = [];
    private int size;
    private SKPoint[] points = [];
    private SKColor[] colors = [];
    private ushort[] triangles = [];
    private int pointCount, triangleCount;
    private Vector2 last;
    private float startWidth;
    private bool begun;

    public Ribbon()
    {
        // As much as is usually drawn at once.
        Take(3);
        Take(0);
    }

    /// <summary>Better drawn now than made longer.</summary>
    public bool IsLong => pointCount > 1600;

    /// <summary>The next point begins a new band.</summary>
    public void Begin() => begun = false;

    public void Add(Vector2 at, float width, Color color)
    {
        if (pointCount + 8 > ushort.MaxValue)
            return;
        Grow();
        var way = at - last;
        if (begun && way.LengthSquared() < 0.01f)
            return;
        if (begun)
        {
            var side = Vector2.Normalize(new(-way.Y, way.X));
            // The band's beginning has had no direction until now.
            var first = pointCount - across.Length;
            if (points[first] == points[first + 1])
                Spread(first, last, side, startWidth);
            Row(at, side, width, color);
            for (var i = 0; i < across.Length - 1; i++)
            {
                Triangle(first + i, first + i + 1, first + i + across.Length);
                Triangle(first + i + 1, first + i + across.Length, first + i + across.Length + 1);
            }
        }
        else
        {
            startWidth = width;
            Row(at, default, width, color);
            begun = true;
        }
        last = at;
    }

    /// <summary>Draws the bands and forgets them.</summary>
    public void Draw(Pen pen)
    {
        if (triangleCount > 0)
        {
            Array.Clear(triangles, triangleCount, triangles.Length - triangleCount);
            pen.Mesh(points, colors, pointCount, triangles);
        }
        pointCount = triangleCount = 0;
        Take(0);
    }

    private void Row(Vector2 at, Vector2 side, float width, Color color)
    {
        var first = pointCount;
        pointCount += across.Length;
        Spread(first, at, side, width);
        var solid = color.ToSkia();
        colors[first] = colors[first + 3] = solid.WithAlpha(0);
        colors[first + 1] = colors[first + 2] = solid;
    }

    private void Spread(int first, Vector2 at, Vector2 side, float width)
    {
        for (var i = 0; i < across.Length; i++)
        {
            var p = at + side * (across[i] * width);
            points[first + i] = new(p.X, -p.Y);
        }
    }

    private void Triangle(int a, int b, int c)
    {
        triangles[triangleCount++] = (ushort)a;
        triangles[triangleCount++] = (ushort)b;
        triangles[triangleCount++] = (ushort)c;
    }

    private void Grow()
    {
        if (pointCount + across.Length <= points.Length)
            return;
        var smaller = sizes[size];
        Take(size + 1);
        smaller.Points.CopyTo(points, 0);
        smaller.Colors.CopyTo(colors, 0);
        smaller.Triangles.CopyTo(triangles, 0);
    }

    private void Take(int wanted)
    {
        size = wanted;
        while (size >= sizes.Count)
        {
            var length = 256 << sizes.Count;
            sizes.Add(new(new SKPoint[length], new SKColor[length], new ushort[length / across.Length * 18]));
        }
        (points, colors, triangles) = sizes[size];
    }
}
