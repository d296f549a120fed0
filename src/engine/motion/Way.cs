/*
 * Turns a start and points into corners that carry the length travelled so far, so that a share of
 * the whole gives a place. The constructor cuts curves into short straight pieces and fills the
 * table through Add. At then only reads it.
 */
using System.Numerics;

namespace Orvane.Engine;

/// <summary>A way through points, measured by its length.</summary>
internal sealed class Way
{
    private const int PartsPerCurve = 16;
    // The fourth number is the length of the way up to the corner.
    private readonly Vector4[] corners;
    private int count;

    public Way(Vector3 start, IReadOnlyList<Vector3> points, bool smooth)
    {
        corners = new Vector4[1 + points.Count * (smooth ? PartsPerCurve : 1)];
        Add(start);
        for (var i = 0; i < points.Count; i++)
        {
            Vector3 from = i == 0 ? start : points[i - 1], to = points[i];
            if (smooth)
            {
                // At either end of the way the end point itself stands in for the missing
                // neighbour.
                Vector3 before = i == 0 ? from : i == 1 ? start : points[i - 2], after = i + 1 < points.Count ? points[i + 1] : to;
                for (var part = 1; part < PartsPerCurve; part++)
                    Add(CatmullRom(before, from, to, after, part / (float)PartsPerCurve));
            }
            Add(to);
        }
    }

    public Vector3 At(float share)
    {
        var length = share * corners[^1].W;
        var next = 1;
        while (next < corners.Length - 1 && corners[next].W < length)
            next++;
        if (next >= corners.Length)
            return corners[0].AsVector3();
        // With corners at lengths 0, 5 and 11, share 0.5 asks for 5.5: a twelfth into the second
        // piece. Coinciding corners would divide by zero, so the later one is returned.
        Vector4 from = corners[next - 1], to = corners[next];
        // An ease beyond the ends goes on straight.
        return (to.W <= from.W ? to : from + (to - from) * ((length - from.W) / (to.W - from.W))).AsVector3();
    }

    private void Add(Vector3 corner)
    {
        var last = count == 0 ? new(corner, 0) : corners[count - 1];
        // Only X and Y count towards the length; Z is merely carried along.
        corners[count++] = new(corner, last.W + Vector2.Distance(last.AsVector2(), new(corner.X, corner.Y)));
    }

    private static Vector3 CatmullRom(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
}
