namespace Orvane;

// Points, curves and comparisons that forgive rounding. Angles are in radians.
public static partial class CommonUtils
{
    // The centre, then the corners of a hexagon in an order that spreads the first few well.
    private static readonly Vector3[] _offsets = [Vector3.Zero, .. new[] { 270f, 330, 210, 30, 150, 90 }.Select(a => RotationVecZ(float.DegreesToRadians(a)))];

    /// <summary>The place of the n-th of several things around a point: the middle first, then a ring of radius r.</summary>
    public static Vector3 GetCirclePosOffset(int index, float r) => index < 0 ? Vector3.Zero : _offsets[index % _offsets.Length] * r;

    /// <summary>The point at t, 0 to 1, of the curve that leaves towards the control point and arrives from it.</summary>
    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 startPos, Vector3 controlPos, Vector3 endPos)
    {
        var u = 1 - t;
        return u * u * startPos + 2 * u * t * controlPos + t * t * endPos;
    }

    public static Vector3 RotationVecZ(float angle) => new(MathF.Cos(angle), MathF.Sin(angle), 0);
}
