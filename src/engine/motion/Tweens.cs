using System.Numerics;

namespace Orvane.Engine;

/// <summary>The usual tweens. The first argument becomes the tween's target.</summary>
public static class Tweens
{
    public static Tween MoveTo(this Node n, Vector2 world, float s)
    {
        Vector3 start = default;
        return new Tween(s, () => start = n.Position, u => n.Position = Between(start, new Vector3(world, start.Z), u)).On(n);
    }

    public static Tween LocalMoveTo(this Node n, Vector2 local, float s)
    {
        Vector3 start = default;
        return new Tween(s, () => start = n.LocalPosition, u => n.LocalPosition = Between(start, new Vector3(local, start.Z), u)).On(n);
    }

    public static Tween AnchoredTo(this RectNode n, Vector2 end, float s)
    {
        Vector2 start = default;
        return new Tween(s, () => start = n.AnchoredPosition, u => n.AnchoredPosition = start + (end - start) * u).On(n);
    }

    public static Tween ScaleTo(this Node n, Vector3 end, float s)
    {
        Vector3 start = default;
        return new Tween(s, () => start = n.LocalScale, u => n.LocalScale = Between(start, end, u)).On(n);
    }

    /// <summary>Adds degrees, also several turns.</summary>
    public static Tween TurnBy(this Node n, float degrees, float s)
    {
        float start = 0;
        return new Tween(s, () => start = n.LocalAngle, u => n.LocalAngle = start + degrees * u).On(n);
    }

    /// <summary>From the present place through the points, evenly along the way before easing.</summary>
    /// <param name="smooth">On a curve, else straight from point to point.</param>
    /// <param name="world">Whether the points lie in the world, else relative to the parent.</param>
    public static Tween Follow(this Node n, IReadOnlyList<Vector3> points, float s, bool smooth, bool world)
    {
        Way? way = null;
        return new Tween(s, () => way = new Way(world ? n.Position : n.LocalPosition, points, smooth), u =>
        {
            if (world) n.Position = way!.At(u);
            else n.LocalPosition = way!.At(u);
        }).On(n);
    }

    /// <summary>The alpha of a renderer, graphic, outline or canvas group, or the volume of an audio source.</summary>
    public static Tween FadeTo(this Component c, float end, float s) =>
        Tween.To(() => Looks.AlphaOf(c), a => Looks.SetAlpha(c, a), end, s).On(c);

    public static Tween ColorTo(this Component c, Color end, float s)
    {
        Vector4 start = default, goal = new(end.R, end.G, end.B, end.A);
        return new Tween(s, () =>
        {
            Color c0 = Looks.ColorOf(c);
            start = new Vector4(c0.R, c0.G, c0.B, c0.A);
        }, u =>
        {
            Vector4 now = start + (goal - start) * u;
            Looks.SetColor(c, new Color(now.X, now.Y, now.Z, now.W));
        }).On(c);
    }

    // An ease may lead beyond both ends.
    private static Vector3 Between(Vector3 from, Vector3 to, float u) => from + (to - from) * u;
}
