using System.Numerics;

namespace Orvane.Engine;

public sealed class Sprite : ILiving
{
    public Sprite(Texture texture, Rect part, Vector2 pivot, float density, Vector4 border = default) => throw new NotImplementedException();
    public Texture Texture => throw new NotImplementedException();
    public Vector2 Size => throw new NotImplementedException();
    public float Density => throw new NotImplementedException();
    public Vector4 Border => throw new NotImplementedException();
    public bool Removed => throw new NotImplementedException();
    internal static object? Import(AssetFile file) => throw new NotImplementedException();
}
