namespace Orvane.Engine;

public class Tween
{
    public static Tween Run(float from, float to, float seconds, Action<float> step) => throw new NotImplementedException();
    public static Tween Run(long from, long to, float seconds, Action<long> step) => throw new NotImplementedException();
    public static Tween To(Func<float> get, Action<float> set, float end, float seconds) => throw new NotImplementedException();
    public Tween Eased(Func<float, float> ease) => throw new NotImplementedException();
    public Tween After(float delay) => throw new NotImplementedException();
    public Tween Looped(int times) => throw new NotImplementedException();
    public Tween On(object target) => throw new NotImplementedException();
    public Tween Named(string id) => throw new NotImplementedException();
    public Tween OnStep(Action step) => throw new NotImplementedException();
    public Tween OnDone(Action done) => throw new NotImplementedException();
    public Tween Play() => throw new NotImplementedException();
    public Tween Pause() => throw new NotImplementedException();
    public void Kill(bool complete = false) => throw new NotImplementedException();
    public bool Alive => throw new NotImplementedException();
    public float Delay => throw new NotImplementedException();
    public float Duration => throw new NotImplementedException();
    public static void KillTarget(object target, bool complete = false) => throw new NotImplementedException();
    public static void KillNamed(string id) => throw new NotImplementedException();
    public static void KillAllBut(params string[] ids) => throw new NotImplementedException();
}
