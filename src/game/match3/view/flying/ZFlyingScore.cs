/*
 * Moves an effect along a curve and adds its score only on landing. Fly stores the path that Put
 * reads at each step of the tween; Arrive then hides the object and passes the score to the
 * library.
 */
namespace ZMatch3;

/// <summary>An effect that brings a score to the score bar, in a bow.</summary>
public sealed class ZFlyingScore : Component
{
    // Canvas units a second, and seconds.
    private const float SPEED = 1200, SHORTEST = 0.8f, LONGEST = 1.2f;

    private Vector3 _start, _control, _end;
    private int _score;
    private ZPredefinedAnim? _library;
    private Action? _arrive;

    public void Fly(Vector3 start, Vector3 control, Vector3 end, int score, ZPredefinedAnim library)
    {
        (_start, _control, _end, _score, _library) = (start, control, end, score, library);
        // A way of 600 units would take 0.5 seconds and is held at 0.8; 1800 units would take 1.5
        // and are cut to 1.2.
        var duration = Math.Clamp(Vector3.Distance(start, end) / SPEED, SHORTEST, LONGEST);
        Tween.Run(this, 0, 1, duration, static (spark, t) => spark.Put(t)).Eased(Ease.InSine).On(Node).OnDone(_arrive ??= Arrive);
    }

    private void Put(float t) => Node.Position = CommonUtils.CalculateCubicBezierPoint(t, _start, _control, _end);

    private void Arrive()
    {
        Object.Active = false;
        _library!.AddLevelScoreDisplay(_score);
        _library.PlayAudio("m3_add_score");
    }
}
