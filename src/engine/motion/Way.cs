using System.Numerics;

namespace Orvane.Engine;

/// <summary>A way through points, measured by its length.</summary>
internal sealed class Way
{
    private const int PartsPerCurve = 16;
    private readonly List<Vector3> corners = [];
    // Length of the way up to each corner.
    private readonly List<float> passed = [];

    public Way(Vector3 start, IReadOnlyList<Vector3> points, bool smooth)
    {
        Add(start);
        for (int i = 0; i < points.Count; i++)
        {
            Vector3 from = i == 0 ? start : points[i - 1], to = points[i];
            if (smooth)
            {
                Vector3 before = i == 0 ? from : i == 1 ? start : points[i - 2], after = i + 1 < points.Count ? points[i + 1] : to;
                for (int part = 1; part < PartsPerCurve; part++) Add(CatmullRom(before, from, to, after, part / (float)PartsPerCurve));
            }
            Add(to);
        }
    }

    public Vector3 At(float share)
    {
        float length = share * passed[^1];
        int next = 1;
        while (next < corners.Count - 1 && passed[next] < length) next++;
        if (next >= corners.Count) return corners[0];
        float part = passed[next] - passed[next - 1];
        // An ease beyond the ends goes on straight.
        return part <= 0 ? corners[next] : corners[next - 1] + (corners[next] - corners[next - 1]) * ((length - passed[next - 1]) / part);
    }

    private void Add(Vector3 corner)
    {
        passed.Add(corners.Count == 0 ? 0 : passed[^1] + Vector2.Distance(new(corners[^1].X, corners[^1].Y), new(corner.X, corner.Y)));
        corners.Add(corner);
    }

    private static Vector3 CatmullRom(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
}
