namespace ZMatch3;

/// <summary>The way of a plane: a wide loop that tightens, until the plane faces its target and heads for it.</summary>
internal static class ZPlaneWay
{
    private const float STEP = 15;

    // In degrees: what the turn of a step begins with, gains at each step, and never exceeds.
    private const float FIRST_TURN = 2, TURN_GAIN = 0.05f, MAX_TURN = 5;

    // It loops at least so many steps, however near the target lies, and gives up searching after so many.
    private const int LEAST_STEPS = 48, MOST_STEPS = 181;

    // The cosine of the angle within which it faces the target.
    private const float FACING = 0.94f;

    /// <param name="heading">In degrees, at the start.</param>
    public static List<Vector3> Find(Vector3 start, Vector3 target, float heading, bool clockwise)
    {
        var way = new List<Vector3>(MOST_STEPS + 1);
        var at = start;
        var turn = FIRST_TURN;
        while (true)
        {
            var direction = CommonUtils.RotationVecZ(float.DegreesToRadians(heading));
            at += STEP * direction;
            way.Add(at);
            if (way.Count >= MOST_STEPS || (way.Count >= LEAST_STEPS && Vector3.Dot(Vector3.Normalize(target - at), direction) > FACING))
                break;
            turn += TURN_GAIN;
            heading += clockwise ? -Math.Min(MAX_TURN, turn) : Math.Min(MAX_TURN, turn);
        }
        way.Add(target);
        return way;
    }
}
