using System.Numerics;

namespace Orvane.Engine;

public abstract class Layout : Component
{
    public Vector2 Spacing { get; set; }
    public Align Align { get; set; }
    public bool Fit { get; set; }
    public void Rebuild() => throw new NotImplementedException();
}
