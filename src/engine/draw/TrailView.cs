using System.Numerics;

namespace Orvane.Engine;

/// <summary>Draws the way that its node has taken in the last seconds, thinning to nothing.</summary>
public sealed class TrailView : Renderer, IAnimated
{
    private readonly List<(Vector2 At, float Age)> way = new(32);

    public float Time { get; set; } = 0.5f;
    public float Width { get; set; } = 20;

    public void Clear() => way.Clear();

    internal override Rect LocalBounds => default;

    void IAnimated.Animate(float delta)
    {
        for (var i = 0; i < way.Count; i++)
            way[i] = (way[i].At, way[i].Age + delta);
        // The first point too old stays as the end towards which the tail draws in.
        while (way.Count > 1 && way[1].Age > Time)
            way.RemoveAt(0);
        var at = new Vector2(Node.Position.X, Node.Position.Y);
        if (way.Count == 0 || Vector2.DistanceSquared(way[^1].At, at) > 4)
            way.Add((at, 0));
        else if (way.Count == 1)
            way[0] = (at, 0);
    }

    /// <summary>Only adds its band to the pen's ribbon: those of many sparks are drawn in one go.</summary>
    internal override void Draw(Pen pen)
    {
        if (way.Count == 0 || Time <= 0)
            return;
        var ribbon = pen.Ribbon;
        ribbon.Begin();
        ribbon.Add(new(Node.Position.X, Node.Position.Y), Width, Shade);
        for (var i = way.Count - 1; i >= 0; i--)
        {
            var (at, age) = way[i];
            if (age > Time && i + 1 < way.Count)
            {
                var newer = way[i + 1];
                var share = (Time - newer.Age) / (age - newer.Age);
                (at, age) = (Vector2.Lerp(newer.At, at, share), Time);
            }
            var left = Math.Max(0, 1 - age / Time);
            ribbon.Add(at, Width * left, Shade with { A = Shade.A * left });
        }
    }

    internal override void SwitchedOff() => Clear();
}
