using System.Numerics;

namespace Orvane.Engine;

public sealed class MeshView : Renderer
{
    public Sprite? Sprite { get; set; }
    public void SetShape(Vector2[] vertices, int[] triangles) => throw new NotImplementedException();
    public void SetUv(Vector2[] uv) => throw new NotImplementedException();
}
