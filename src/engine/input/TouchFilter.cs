using System.Numerics;

namespace Orvane.Engine;

public abstract class TouchFilter : Component
{
    public abstract bool Catches(Vector2 screenPoint);
}
