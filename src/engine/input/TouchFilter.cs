using System.Numerics;

namespace Orvane.Engine;

/// <summary>Decides whether its object, and all below it, catches a touch. One that it doesn't catch goes to what lies
/// beneath.</summary>
public abstract class TouchFilter : Component
{
    public abstract bool Catches(Vector2 screenPoint);
}
