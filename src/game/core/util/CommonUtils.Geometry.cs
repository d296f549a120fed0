namespace Orvane;

// Points, curves and comparisons that forgive rounding. Angles are in radians.
public static partial class CommonUtils
{
    public const float kFloatEpsilon = 1e-6f;
    public const float kFloatApproximateEpsilon = 0.01f;
    public const double kDoubleEpsilon = 1e-8f;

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

    /// <summary>From a to b, slow at both ends; factor 0.5 follows a circle.</summary>
    public static float CircBoth(float a, float b, float t, float factor)
    {
        t = Math.Clamp(t, 0, 1);
        var c = t < 0.5f ? 1 - MathF.Pow(1 - 4 * t * t, factor) : MathF.Pow(1 - (2 * t - 2) * (2 * t - 2), factor) + 1;
        return a + (b - a) * 0.5f * c;
    }

    public static Vector3 RotationVecZ(float angle) => new(MathF.Cos(angle), MathF.Sin(angle), 0);

    public static Vector2 Rotate(Vector2 v, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    /// <summary>The turn from the x axis to a direction, plus some degrees.</summary>
    public static Quaternion DirToQuat(float x, float y, float addAngle = 0) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(y, x) + float.DegreesToRadians(addAngle));

    /// <summary>About the length of (xDiff, zDiff), in whole numbers and without a root.</summary>
    public static int FastDistance(float xDiff, float zDiff)
    {
        var x = Math.Abs((int)xDiff);
        var z = Math.Abs((int)zDiff);
        var min = Math.Min(x, z);
        return x + z - (min >> 1) - (min >> 2) + (min >> 4);
    }

    public static int FastDistance(Vector3 src, Vector3 dst) => FastDistance(dst.X - src.X, dst.Z - src.Z);

    public static float DistSqVector2(Vector3 a, Vector3 b) => Vector2.DistanceSquared(ConvertToV2(a), ConvertToV2(b));

    public static Vector3 ConvertToV3(Vector4 v) => new(v.X, v.Y, v.Z);
    public static Vector2 ConvertToV2(Vector3 v) => new(v.X, v.Y);
    public static Vector2 ConvertToXZ(Vector3 v) => new(v.X, v.Z);

    /// <summary>The middle of what the node's mesh covers in the world; without a mesh the node's place.</summary>
    public static Vector3 GetMeshCenter(Node node) =>
        node.Object.Get<MeshView>() is { Bounds: var b } ? new(b.X + b.Width / 2, b.Y + b.Height / 2, node.Position.Z) : node.Position;

    /// <summary>The middle of its upper edge.</summary>
    public static Vector3 GetMeshTop(Node node) =>
        node.Object.Get<MeshView>() is { Bounds: var b } ? new(b.X + b.Width / 2, b.Y + b.Height, node.Position.Z) : node.Position;

    public static bool NearlyVectorZero(Vector3 vec)
    {
        vec = Vector3.Abs(vec);
        return vec.X < kFloatApproximateEpsilon && vec.Y < kFloatApproximateEpsilon && vec.Z < kFloatApproximateEpsilon;
    }

    public static bool FloatEqual(float left, float right) => MathF.Abs(left - right) <= kFloatEpsilon;
    public static bool FloatApproximateEqual(float left, float right) => MathF.Abs(left - right) <= kFloatApproximateEpsilon;
    public static bool DoubleEqual(double left, double right) => Math.Abs(left - right) <= kDoubleEpsilon;

    public static bool VectorEqual(Vector3 left, Vector3 right) =>
        FloatEqual(left.X, right.X) && FloatEqual(left.Y, right.Y) && FloatEqual(left.Z, right.Z);

    public static bool VectorApproximateEqual(Vector3 left, Vector3 right) =>
        FloatApproximateEqual(left.X, right.X) && FloatApproximateEqual(left.Y, right.Y) && FloatApproximateEqual(left.Z, right.Z);
}
