using System.Numerics;

namespace Orvane.Engine;

public static class Tweens
{
    public static Tween MoveTo(this Node n, Vector2 world, float s) => throw new NotImplementedException();
    public static Tween LocalMoveTo(this Node n, Vector2 local, float s) => throw new NotImplementedException();
    public static Tween AnchoredTo(this RectNode n, Vector2 end, float s) => throw new NotImplementedException();
    public static Tween ScaleTo(this Node n, Vector3 end, float s) => throw new NotImplementedException();
    public static Tween TurnBy(this Node n, float degrees, float s) => throw new NotImplementedException();
    public static Tween Follow(this Node n, IReadOnlyList<Vector3> points, float s, bool smooth, bool world) => throw new NotImplementedException();
    public static Tween FadeTo(this Component c, float end, float s) => throw new NotImplementedException();
    public static Tween ColorTo(this Component c, Color end, float s) => throw new NotImplementedException();
}
