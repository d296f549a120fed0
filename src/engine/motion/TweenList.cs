namespace Orvane.Engine;

/// <summary>All running tweens, oldest first.</summary>
internal sealed class TweenList
{
    private readonly List<Tween> tweens = [];

    public void Add(Tween tween) => tweens.Add(tween);

    public void Run()
    {
        if (Clock.Delta > 0)
        {
            int count = tweens.Count;
            for (int i = 0; i < count; i++) tweens[i].Advance(Clock.Delta);
        }
        tweens.RemoveAll(static t => !t.Alive || t.Inside);
    }

    public void KillTarget(object target, bool complete)
    {
        int count = tweens.Count;
        for (int i = 0; i < count; i++)
        {
            if (ReferenceEquals(tweens[i].Target, target) && !tweens[i].Inside) tweens[i].Kill(complete);
        }
    }

    public void KillNamed(string id)
    {
        foreach (Tween tween in tweens)
        {
            if (tween.Id == id && !tween.Inside) tween.Kill();
        }
    }

    public void KillAllBut(string[] ids)
    {
        foreach (Tween tween in tweens)
        {
            if (!tween.Inside && (tween.Id is null || !ids.Contains(tween.Id))) tween.Kill();
        }
    }

    public void Clear() => tweens.Clear();
}
