/*
 * Adds easing, rotation, distance, mesh position and tolerance helpers to CommonUtils as static
 * members. They keep no state. The comparisons of floats and vectors rest on the epsilons declared
 * at the top, so changing one of those shifts the result of each check built on it. Which two axes
 * count as the plane differs between the distance helpers.
 */
namespace Orvane;

public static class SpareGeometry
{
    extension(CommonUtils)
    {
        public static double kDoubleEpsilon => 1e-8f;
        public static float kFloatEpsilon => 1e-6f;
        public static float kFloatApproximateEpsilon => 0.01f;

        /// <summary>From a to b, slow at both ends; factor 0.5 follows a circle.</summary>
        public static float CircBoth(float a, float b, float t, float factor)
        {
            // Outside 0 to 1 the base of the power below could turn negative, and a fractional
            // factor would then give NaN.
            t = Math.Clamp(t, 0, 1);
            // Runs from 0 to 2, which the next line halves. With factor 0.5, t = 0.25 gives 1 -
            // sqrt(0.75) = 0.134, so from 0 to 10 the result is about 0.67; t = 0.75 gives 1.866
            // and about 9.33.
            var c = t < 0.5f ? 1 - MathF.Pow(1 - 4 * t * t, factor) : MathF.Pow(1 - (2 * t - 2) * (2 * t - 2), factor) + 1;
            return a + (b - a) * 0.5f * c;
        }

        public static Vector2 Rotate(Vector2 v, float angle)
        {
            // The angle is in radians; a quarter turn takes (1, 0) to (0, 1).
            var (sin, cos) = MathF.SinCos(angle);
            return new(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
        }

        /// <summary>The turn from the x axis to a direction, plus some degrees.</summary>
        public static Quaternion DirToQuat(float x, float y, float addAngle = 0) =>
            Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(y, x) + float.DegreesToRadians(addAngle));

        /// <summary>About the length of (xDiff, zDiff), in whole numbers and without a root.</summary>
        public static int FastDistance(float xDiff, float zDiff)
        {
            // The cast cuts off fractions first, so a difference below 1 counts as 0.
            var x = Math.Abs((int)xDiff);
            var z = Math.Abs((int)zDiff);
            var min = Math.Min(x, z);
            // For 30 and 40 this is 70 - 15 - 7 + 1 = 49, where the exact length is 50.
            return x + z - (min >> 1) - (min >> 2) + (min >> 4);
        }

        // Measures in the XZ plane; a difference in Y is ignored.
        public static int FastDistance(Vector3 src, Vector3 dst) => FastDistance(dst.X - src.X, dst.Z - src.Z);

        // Measures in the XY plane and stays squared, so compare it with a squared limit.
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
            return vec.X < CommonUtils.kFloatApproximateEpsilon && vec.Y < CommonUtils.kFloatApproximateEpsilon && vec.Z < CommonUtils.kFloatApproximateEpsilon;
        }

        public static bool DoubleEqual(double left, double right) => Math.Abs(left - right) <= CommonUtils.kDoubleEpsilon;

        public static bool VectorEqual(Vector3 left, Vector3 right) =>
            FloatEqual(left.X, right.X) && FloatEqual(left.Y, right.Y) && FloatEqual(left.Z, right.Z);

        public static bool VectorApproximateEqual(Vector3 left, Vector3 right) =>
            FloatApproximateEqual(left.X, right.X) && FloatApproximateEqual(left.Y, right.Y) && FloatApproximateEqual(left.Z, right.Z);

        // The tolerance is absolute. From 16 upward neighbouring floats lie more than 1e-6 apart,
        // so there only identical values pass. NaN equals nothing.
        public static bool FloatEqual(float left, float right) => MathF.Abs(left - right) <= CommonUtils.kFloatEpsilon;
        public static bool FloatApproximateEqual(float left, float right) => MathF.Abs(left - right) <= CommonUtils.kFloatApproximateEpsilon;
    }
}
