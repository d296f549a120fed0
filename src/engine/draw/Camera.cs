using System.Numerics;

namespace Orvane.Engine;

public sealed class Camera : Component
{
    public static Camera? Main => throw new NotImplementedException();
    public Vector3 ToWorld(Vector2 screenPoint) => throw new NotImplementedException();
    public Vector2 ToScreen(Vector3 world) => throw new NotImplementedException();
    public Material? Effect { get; set; }
    public Texture Draw(int width, int height) => throw new NotImplementedException();
}
