using System.Numerics;

namespace Orvane.Engine;

public sealed class Box : Component
{
    public Vector2 Size { get; set; }
    public Vector2 Offset { get; set; }
    public static Box? At(Vector2 world) => throw new NotImplementedException();
}
