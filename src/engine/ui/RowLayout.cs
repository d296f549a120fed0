/*
 * Adds up the children's sizes and the gaps between them, fits the node to that length if Fit is
 * set, then places the children in list order from the left or the top.
 */
namespace Orvane.Engine;

/// <summary>Puts children side by side, or one below the other, in their own sizes.</summary>
public sealed class RowLayout : Layout
{
    public bool Vertical { get; set; }

    private protected override void Arrange(RectNode node, List<RectNode> children)
    {
        var length = 0f;
        foreach (var child in children)
            length += Vertical ? child.Size.Y + Spacing.Y : child.Size.X + Spacing.X;
        // No gap follows the last child; without children the length stays 0 instead of going
        // negative.
        if (children.Count > 0)
            length -= Vertical ? Spacing.Y : Spacing.X;

        if (Fit && (Vertical ? node.Size.Y : node.Size.X) != length)
            node.Size = Vertical ? node.Size with { Y = length } : node.Size with { X = length };

        // Read only now, since the node may just have been resized. Y grows upwards, so y starts
        // at the top edge.
        var place = node.Rect;
        var (x, y) = (place.X, place.Y + place.Height);
        if (Vertical)
            y -= (place.Height - length) * Align.Y();
        else
            x += (place.Width - length) * Align.X();
        // Width 100, children 30 and 40, spacing 10: length 80, so Align.X() of 0.5 starts them at
        // 10 and 50.
        foreach (var child in children)
        {
            var size = child.Size;
            if (Vertical)
            {
                Place(child, new(x + (place.Width - size.X) * Align.X(), y), size);
                y -= size.Y + Spacing.Y;
            }
            else
            {
                Place(child, new(x, y - (place.Height - size.Y) * Align.Y()), size);
                x += size.X + Spacing.X;
            }
        }
    }
}
