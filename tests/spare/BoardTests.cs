/*
 * Asks a board of a single cell for what lies in that cell and beside it, after loading the
 * tables.
 */
namespace Orvane.Spare.Tests;

public class BoardTests
{
    [Fact]
    public void An_empty_slot_has_its_cells_own_element_and_a_place_off_the_board_none()
    {
        GameTables.Load();
        var map = new ZEraseMapBase();
        map.InitMap(1, 1);
        Assert.Null(map.GetElement(new(0, 0), ZElementLayer.OBJECT, ZCellShape.CENTER));
        // GetElement gives null for the empty slot, while this falls back to an element that knows
        // its cell. Outside the board even the fallback is null.
        Assert.Equal(new ZCoordinate(0, 0), map.GetElementOrEmpty(new(0, 0), ZElementLayer.OBJECT, ZCellShape.CENTER)?.coordinate);
        Assert.Null(map.GetElementOrEmpty(new(1, 0), ZElementLayer.OBJECT, ZCellShape.CENTER));
    }
}
