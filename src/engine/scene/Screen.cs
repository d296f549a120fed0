using System.Numerics;

namespace Orvane.Engine;

/// <summary>The picture in canvas units, whatever the window's size. Screen points count from its lower left corner,
/// the world from its middle.</summary>
internal static class Screen
{
    public const int Width = 1920, Height = 1080;
    public static readonly Vector2 Middle = new(Width / 2f, Height / 2f);

    public static Vector2 ToWorld(Vector2 screenPoint) => screenPoint - Middle;
    public static Vector2 FromWorld(Vector2 world) => world + Middle;
    public static Vector2 FromWorld(Vector3 world) => new Vector2(world.X, world.Y) + Middle;
}
