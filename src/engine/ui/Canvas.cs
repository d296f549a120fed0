using System.Numerics;

namespace Orvane.Engine;

public sealed class Canvas : Component
{
    public string SortingLayer { get; set; } = null!;
    public int SortingOrder { get; set; }
    public IReadOnlyList<Graphic> Hit(Vector2 screenPoint) => throw new NotImplementedException();
}
