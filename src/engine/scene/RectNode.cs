using System.Numerics;

namespace Orvane.Engine;

public sealed class RectNode : Node
{
    public Vector2 AnchorMin { get; set; }
    public Vector2 AnchorMax { get; set; }
    public Vector2 Pivot { get; set; }
    public Vector2 AnchoredPosition { get; set; }
    public Vector2 ExtraSize { get; set; }
    public Vector2 Size { get; set; }
    public Rect Rect => throw new NotImplementedException();
    public Vector3[] Corners => throw new NotImplementedException();
    public void Inset(Vector2 leftTop, Vector2 size) => throw new NotImplementedException();
    public bool Contains(Vector2 screenPoint) => throw new NotImplementedException();
}
