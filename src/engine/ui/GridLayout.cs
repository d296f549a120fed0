using System.Numerics;

namespace Orvane.Engine;

public sealed class GridLayout : Layout
{
    public Vector2 CellSize { get; set; }
    public int Columns { get; set; }
}
