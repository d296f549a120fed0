namespace Orvane.Engine;

public sealed class RowLayout : Layout
{
    public bool Vertical { get; set; }
}
