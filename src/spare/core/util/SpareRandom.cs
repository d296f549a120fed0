namespace Orvane;

public static class SpareRandom
{
    extension(CommonUtils)
    {
        /// <summary>A direction bent at random, the more the larger the range.</summary>
        public static Vector2 JitterDir(Vector2 dir, float range) => Vector2.Normalize(dir + SharedRandom.InCircle() * range);
    }
}
