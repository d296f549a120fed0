using System.Numerics;

namespace Orvane.Engine;

/// <summary>The usual tweens. The first argument becomes the tween's target.</summary>
public static class Tweens
{
    public static Tween MoveTo(this Node n, Vector2 world, float s) => Begin(n, new(world, 0, 0), s,
        static m => ReadPlace(m, NodeOf(m).Position),
        static (m, u) => NodeOf(m).Position = m.At(u).AsVector3());

    public static Tween LocalMoveTo(this Node n, Vector2 local, float s) => Begin(n, new(local, 0, 0), s,
        static m => ReadPlace(m, NodeOf(m).LocalPosition),
        static (m, u) => NodeOf(m).LocalPosition = m.At(u).AsVector3());

    public static Tween AnchoredTo(this RectNode n, Vector2 end, float s) => Begin(n, new(end, 0, 0), s,
        static m => m.Start = new(((RectNode)m.Subject!).AnchoredPosition, 0, 0),
        static (m, u) => ((RectNode)m.Subject!).AnchoredPosition = m.At(u).AsVector2());

    public static Tween ScaleTo(this Node n, Vector3 end, float s) => Begin(n, new(end, 0), s,
        static m => m.Start = new(NodeOf(m).LocalScale, 0),
        static (m, u) => NodeOf(m).LocalScale = m.At(u).AsVector3());

    /// <summary>Adds degrees, also several turns.</summary>
    public static Tween TurnBy(this Node n, float degrees, float s) => Begin(n, new(degrees, 0, 0, 0), s,
        static m => m.Start.X = NodeOf(m).LocalAngle,
        static (m, u) => NodeOf(m).LocalAngle = m.Start.X + m.Goal.X * u);

    /// <summary>From the present place through the points, evenly along the way before easing.</summary>
    /// <param name="smooth">On a curve, else straight from point to point.</param>
    /// <param name="world">Whether the points lie in the world, else relative to the parent.</param>
    public static Tween Follow(this Node n, IReadOnlyList<Vector3> points, float s, bool smooth, bool world)
    {
        Way? way = null;
        return Tween.Run(0f, 1f, s, u =>
        {
            way ??= new Way(world ? n.Position : n.LocalPosition, points, smooth);
            if (world)
                n.Position = way.At(u);
            else
                n.LocalPosition = way.At(u);
        }).On(n);
    }

    /// <summary>The alpha of a renderer, graphic, outline or canvas group, or the volume of an audio source.</summary>
    public static Tween FadeTo(this Component c, float end, float s) => Begin(c, new(end, 0, 0, 0), s,
        static m => m.Start.X = Looks.AlphaOf((Component)m.Subject!),
        static (m, u) => Looks.SetAlpha((Component)m.Subject!, m.At(u).X));

    public static Tween ColorTo(this Component c, Color end, float s) => Begin(c, new(end.R, end.G, end.B, end.A), s,
        static m =>
        {
            var start = Looks.ColorOf((Component)m.Subject!);
            m.Start = new(start.R, start.G, start.B, start.A);
        },
        static (m, u) =>
        {
            var now = m.At(u);
            Looks.SetColor((Component)m.Subject!, new Color(now.X, now.Y, now.Z, now.W));
        });

    private static Tween Begin(object subject, Vector4 goal, float seconds, Action<Motion> read, Action<Motion, float> show)
    {
        var motion = Host.Current.Tweens.Begin(seconds);
        (motion.Subject, motion.Target, motion.Goal, motion.Read, motion.Show) = (subject, subject, goal, read, show);
        return new(motion);
    }

    private static Node NodeOf(Motion m) => (Node)m.Subject!;

    // Tweens move in the plane: the depth stays.
    private static void ReadPlace(Motion m, Vector3 place)
    {
        m.Start = new(place, 0);
        m.Goal.Z = place.Z;
    }
}
