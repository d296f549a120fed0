using System.Numerics;

namespace Orvane.Engine;

/// <summary>Gives all children one size and fills rows with them, from the top left.</summary>
public sealed class GridLayout : Layout
{
    public Vector2 CellSize { get; set; } = new(100, 100);

    /// <summary>0: as many as fit.</summary>
    public int Columns { get; set; }

    /// <summary>A last row that isn't full stands in the middle below the others.</summary>
    public bool CenterLast { get; set; }

    private protected override void Arrange(RectNode node, List<RectNode> children)
    {
        var step = CellSize + Spacing;
        var columns = Columns > 0 ? Columns : step.X <= 0 ? 1 : Math.Max(1, (int)((node.Size.X + Spacing.X + 0.01f) / step.X));
        var rows = (children.Count + columns - 1) / columns;
        var widest = Math.Min(columns, children.Count);
        var block = new Vector2(widest, rows) * step - (children.Count > 0 ? Spacing : default);

        if (Fit && node.Size.Y != block.Y)
            node.Size = node.Size with { Y = block.Y };

        var place = node.Rect;
        var corner = new Vector2(place.X + (place.Width - block.X) * Align.X(), place.Y + place.Height - (place.Height - block.Y) * Align.Y());
        var lastRow = (rows - 1) * columns;
        var lastShift = CenterLast ? (widest - (children.Count - lastRow)) / 2f : 0;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].Size != CellSize)
                children[i].Size = CellSize;
            var column = i % columns + (i >= lastRow ? lastShift : 0);
            Place(children[i], corner + new Vector2(column * step.X, -(i / columns) * step.Y), CellSize);
        }
    }
}
