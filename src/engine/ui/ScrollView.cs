using System.Numerics;

namespace Orvane.Engine;

public class ScrollView : Component, IBeginDrag, IDrag, IEndDrag
{
    public RectNode? Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; }
    public Vector2 Normalized { get; set; }
    public Vector2 Velocity { get; set; }
    public event Action? Changed { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
    public virtual void OnBeginDrag(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDrag(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnEndDrag(PointerEvent e) => throw new NotImplementedException();
}
