/*
 * Builds a map of walls from a drawing in one line and asks ZPatternUtil.isExploreBlocked whether
 * the way from the blast to the goal is shielded. Only walls are put on the map; the other cells
 * stay as InitMap leaves them.
 */
namespace Orvane.Game.Tests;

/// <summary>What shields a cell from an explosion. W is a wall; the blast comes from X and is to reach O, or the wall Q.</summary>
public class ShieldTests
{
    [Theory]
    [InlineData("X . W O", true)]
    [InlineData("X . . O", false)]
    [InlineData("X . . Q", false)]
    [InlineData("W O|X .", false)]
    [InlineData("W O|X W", true)]
    [InlineData(". O|. .|X .", false)]
    [InlineData(". O|W .|X .", true)]
    [InlineData(". O|. W|X .", true)]
    [InlineData("O .|. W|. X", true)]
    [InlineData(". . O|. W .|X . .", true)]
    [InlineData(". . O|W . .|X . .", false)]
    [InlineData(". . O|W . .|X W .", true)]
    [InlineData(". W O|. . W|X . .", true)]
    [InlineData(". O|. .|W .|X .", true)]
    [InlineData(". O|W .|. W|X .", true)]
    [InlineData(". O|W .|. .|X .", false)]
    [InlineData(". . . O|W W W .|. W . .|X W . .", false)]
    public void Walls_shield_what_lies_behind(string rows, bool shielded)
    {
        GameTables.Load();
        // The last row drawn becomes y = 0. In ". O|W .|X ." the blast is at (0, 0), the wall at
        // (0, 1) and the goal at (1, 2).
        var cells = rows.Split('|').Select(row => row.Split(' ')).Reverse().ToArray();
        var map = new ZEraseMapBase();
        // The width comes from the bottom row, so the rows of a drawing must be equally long.
        map.InitMap(cells[0].Length, cells.Length);
        ZCoordinate blast = default, goal = default;
        for (var y = 0; y < cells.Length; y++)
        {
            for (var x = 0; x < cells[y].Length; x++)
            {
                var co = new ZCoordinate(x, y);
                if (cells[y][x] == "X")
                    blast = co;
                if (cells[y][x] is "O" or "Q")
                    goal = co;
                // Q is goal and wall at once: a wall doesn't shield itself, as "X . . Q" shows.
                if (cells[y][x] is "W" or "Q")
                    map.SetElement(co, ZEraseElementFactory.Create(ZElementName.WOOD_1, null, ZCellShape.CENTER), true);
            }
        }
        Assert.Equal(shielded, ZPatternUtil.isExploreBlocked(blast, goal, map));
    }
}
