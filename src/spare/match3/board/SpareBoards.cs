namespace Orvane;

public static class SpareBoards
{
    extension(ZEraseMapBase map)
    {
        /// <summary>The element in that slot, or the cell's own EMPTY element; none where there is no cell.</summary>
        public ZEraseElement? GetElementOrEmpty(ZCoordinate co, ZElementLayer layer, ZCellShape shape) => map.GetCell(co)?.GetOrEmpty(layer, shape);
    }
}
