namespace ZMatch3;

/// <summary>A board: a rectangle of cells, some of which may be missing.</summary>
public class ZEraseMapBase
{
    // Column by column, the order in which scans walk the board.
    private ZEraseCell?[] _cells = [];

    public int width { get; private set; }
    public int height { get; private set; }

    /// <summary>Every place of the rectangle, column by column; none where the board has a hole.</summary>
    public ReadOnlySpan<ZEraseCell?> cells => _cells;

    /// <summary>Places without a cell through which pieces fall.</summary>
    public List<ZCoordinate> airCells { get; private set; } = [];

    public virtual void InitMap(int width, int height)
    {
        this.width = width;
        this.height = height;
        airCells = [];
        _cells = new ZEraseCell?[width * height];
        for (var i = 0; i < _cells.Length; i++)
            _cells[i] = new(i / height, i % height);
    }

    public bool IsInBox(ZCoordinate co) => co.IsInBox(width, height);
    public bool IsInside(ZCoordinate co) => GetCell(co) is not null;

    public bool IsInside(ZCoordinate co, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ZEraseCell? cell)
    {
        cell = GetCell(co);
        return cell is not null;
    }

    public ZEraseCell? GetCell(ZCoordinate co) => GetCell(co.x, co.y);

    /// <summary>The cell, or none off the board and in its holes.</summary>
    public ZEraseCell? GetCell(int x, int y) => (uint)x < (uint)width && (uint)y < (uint)height ? _cells[x * height + y] : null;

    /// <summary>Fills a hole of the board.</summary>
    public void AddCell(ZCoordinate co)
    {
        if (IsInBox(co))
            _cells[co.x * height + co.y] ??= new(co.x, co.y);
    }

    public void RemoveCell(ZCoordinate co)
    {
        if (IsInBox(co))
            _cells[co.x * height + co.y] = null;
    }

    public bool IsAirCell(ZCoordinate co) => airCells.Contains(co);

    public ZEraseElement? GetPiece(ZCoordinate co) => GetCell(co)?.piece;

    public ZEraseElement? GetElement(ZCoordinate co, ZElementLayer layer, ZCellShape shape) => GetCell(co)?.Get(layer, shape);

    public ZEraseElement? GetElementCanBeLinked(ZCoordinate co, ZElementLayer layer, ZCellShape shape) =>
        GetCell(co) is { isFrozen: false } cell ? cell.Get(layer, shape) : null;

    /// <summary>Patterns may run through the cell.</summary>
    public bool IsObjectCanLink(ZCoordinate co) => GetCell(co) is { isFrozen: false };
    public bool IsObjectCanDrop(ZCoordinate co) => GetCell(co) is { canDrop: true };

    public ZEraseElement? GetTopElement(ZCoordinate co) => GetCell(co)?.GetTopElement(ZElementLayer.SAND);
    public bool IsTopElement(ZEraseElement element) => GetTopElement(element.coordinate) == element;

    /// <summary>
    /// Stores the element in one cell. A larger one is stored in each cell that it covers, with its coordinate set only once.
    /// </summary>
    public void SetElement(ZCoordinate co, ZEraseElement element, bool setCoordinate)
    {
        var cell = GetCell(co);
        if (cell is null)
            return;
        if (setCoordinate)
            element.SetCoordinate(co);
        cell.Set(element.layer, element);
    }

    /// <summary>Takes the element in that slot off every cell that it covers.</summary>
    public ZEraseElement? RemoveElement(ZCoordinate co, ZElementLayer layer, ZCellShape shape)
    {
        var cell = GetCell(co);
        var element = cell?.Get(layer, shape);
        if (element is null)
            return null;
        if (element.width == 1 && element.height == 1)
            return cell!.Remove(layer, shape);
        foreach (var covered in element.GetCoordinates())
            GetCell(covered)?.Remove(layer, shape);
        return element;
    }
}
