/*
 * Lays out a node's children in two passes: one sums their lengths and the gaps, the other walks
 * from minus half that sum and puts each child's middle in its own stretch. Callers run Center
 * themselves, or centerOnStart runs it one frame after the start.
 */
namespace Orvane;

/// <summary>Puts its children side by side, or one below the other, with their middle at its own origin.</summary>
public sealed class ZHorizonMidCenter : Component
{
    public enum Direction
    {
        Horizon = 0,
        Vertical = 1,
    }

    [Authored] public Direction dir { get; set; }
    [Authored] public float space { get; set; }
    [Authored] public bool centerOnStart { get; set; }

    /// <summary>Answers the length of the row.</summary>
    public int Center()
    {
        var total = space * Math.Max(0, Node.Children.Count - 1);
        foreach (var child in Node.Children)
            total += Length(child);
        // With lengths 100 and 50 and a space of 10, total is 160, so the walk starts at -80 and
        // the middles land at -30 and 55.
        var place = -total / 2;
        foreach (var child in Node.Children)
        {
            var middle = place + Length(child) / 2;
            // Only the chosen axis is written. Vertical negates it, so the first child gets the
            // greatest Y.
            child.LocalPosition = dir == Direction.Horizon
                ? child.LocalPosition with { X = middle }
                : child.LocalPosition with { Y = -middle };
            place += Length(child) + space;
        }
        return (int)total;
    }

    protected override void OnStart()
    {
        if (centerOnStart)
            StartRoutine(CenterNextFrame());
    }

    private IEnumerator<Wait> CenterNextFrame()
    {
        yield return Wait.Frame;
        Center();
    }

    /// <summary>
    /// A child that isn't a RectNode counts as length 0 but still takes a gap.
    /// </summary>
    private float Length(Node child) => child is not RectNode rect ? 0 : dir == Direction.Horizon ? rect.Size.X : rect.Size.Y;
}
