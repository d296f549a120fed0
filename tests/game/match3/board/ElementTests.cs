/*
 * Tests elements, cells and coordinates on their own, without a shown board or a running game.
 * xunit makes a new instance for each test, so the constructor loads the tables every time, and
 * Make then has the factory build elements of the CENTER shape. Within a test the order of lines
 * matters, because some questions, such as HandleMsg, also change what is asked.
 */
namespace Orvane.Game.Tests;

/// <summary>Single elements and cells.</summary>
public class ElementTests
{
    public ElementTests() => GameTables.Load();

    private static ZEraseElement Make(ZElementName kind, string? param = null) => ZEraseElementFactory.Create(kind, param, ZCellShape.CENTER);

    [Fact]
    public void An_element_answers_a_wave_once_and_remembers_the_last_ten()
    {
        var e = Make(ZElementName.STONE_L2);
        // Wave 0 is taken twice in a row, so it is not remembered; the numbered waves below are.
        Assert.True(e.HandleMsg(0) && e.HandleMsg(0));
        for (uint wave = 1; wave <= 11; wave++)
            Assert.True(e.HandleMsg(wave));
        // After wave 11 the memory holds 2 to 11, so 2 is refused, while 1 has been pushed out and
        // counts as new. Taking 1 stores it again, so swapping these two lines could change the
        // answer for 2.
        Assert.False(e.HandleMsg(2));
        Assert.True(e.HandleMsg(1));

        // What takes its place has answered the same.
        var next = Make(ZElementName.STONE_L1);
        next.InheritMsgMemory(e);
        Assert.False(next.HandleMsg(11));
    }

    // Which colours an element deals with; 0 is a hit without colour.
    [Theory]
    [InlineData(ZElementName.RAINBOW_CAKE, "6", "0 1 2")]
    [InlineData(ZElementName.RAINBOW_CAKE, "", "0")]
    [InlineData(ZElementName.COLOR_BOX2, "4", "0 4")]
    [InlineData(ZElementName.COLOR_BOX2, null, "0")]
    [InlineData(ZElementName.MOUSE_HOLE, "1", "0 1 2 3 4 5 6")]
    [InlineData(ZElementName.MOUSE_HOLE, "", "")]
    [InlineData(ZElementName.SHELL1, null, "")]
    [InlineData(ZElementName.SHELL2, null, "0 1 2 3 4 5 6")]
    [InlineData(ZElementName.ROPE_BODY, null, "0")]
    public void Some_elements_look_at_the_colour(ZElementName kind, string? param, string colours)
    {
        var e = Make(kind, param);
        Assert.Equal(colours, string.Join(' ', Enumerable.Range(0, 7).Where(colour => e.CanHandleMsgExt("three", colour))));
    }

    [Fact]
    public void Odd_parameters_make_usable_elements()
    {
        Assert.Equal((4, "4"), (((ZEraseDishElement)Make(ZElementName.DISH, "x")).dishCount, Make(ZElementName.DISH).param));
        // The text "false" switches a flap off, while text that is no truth value leaves it
        // active.
        Assert.True(Make(ZElementName.FLAP, "?").isActive);
        Assert.False(Make(ZElementName.FLAP, "false").isActive);
        Assert.True(((ZEraseRainbowCakeElement)Make(ZElementName.RAINBOW_CAKE, "0")).isDone);
    }

    [Fact]
    public void A_large_piece_fills_its_cells_and_leaves_them_together()
    {
        var map = new ZEraseMapBase();
        map.InitMap(4, 4);
        // One of the four cells of the large piece is taken out of the map; SetElement is still
        // called for it below and must cope.
        map.RemoveCell(new(2, 2));
        var tree = Make(ZElementName.GADFLY_4);
        tree.SetCoordinate(new(1, 1));
        Assert.Equal([new(1, 1), new(1, 2), new(2, 1), new(2, 2)], tree.GetCoordinates());
        foreach (var co in tree.GetCoordinates())
            map.SetElement(co, tree, false);
        Assert.False(map.IsObjectCanDrop(new(1, 2)));
        // Removing the piece through (2,1), which is not its own coordinate (1,1), must free (1,2)
        // as well.
        Assert.Equal(tree, map.RemoveElement(new(2, 1), ZElementLayer.OBJECT, ZCellShape.CENTER));
        Assert.True(map.IsObjectCanDrop(new(1, 2)));
    }

    [Fact]
    public void A_cell_sums_up_what_lies_in_it()
    {
        var cell = new ZEraseCell(0, 0);
        Assert.True(cell is { canDrop: true, canSwap: true, canShuffle: true, canSpreadJam: true, isFrozen: false, exploreBlock: false });
        cell.Set(ZElementLayer.OBJECT, Make(ZElementName.STONE_L1));
        cell.Set(ZElementLayer.ICE, Make(ZElementName.ICE_1));
        Assert.True(cell is { canDrop: false, isFrozen: true, exploreBlock: true, canSpreadJam: false });

        // A cover that is switched off lets everything through once the cell looks again.
        var flap = Make(ZElementName.FLAP, "true");
        cell.Remove(ZElementLayer.ICE, ZCellShape.CENTER);
        cell.Remove(ZElementLayer.OBJECT, ZCellShape.CENTER);
        cell.Set(ZElementLayer.FLAP, flap);
        flap.isActive = false;
        // The cell keeps its summed-up state: switching the flap off changes nothing until
        // UpdateState is called.
        Assert.True(cell.isFrozen);
        cell.UpdateState();
        Assert.True(cell is { isFrozen: false, canDrop: true });

        // Jam goes into the SAND layer, but the cell still has jam after the element is removed.
        cell.Set(ZElementLayer.SAND, Make(ZElementName.JAM));
        cell.Remove(ZElementLayer.SAND, ZCellShape.CENTER);
        Assert.True(cell.hasJam);
    }

    [Fact]
    public void Coordinates_know_their_neighbours()
    {
        var co = new ZCoordinate(2, 3);
        // LEFT_BOTTOM takes 1 from x and from y, so y grows upwards; adding the value 3 leaves the
        // coordinate as it was.
        Assert.Equal((new ZCoordinate(1, 2), co), (co + ZDirection.LEFT_BOTTOM, co + (ZDirection)3));
        Assert.True(co.IsConnect(new(2, 2)));
        Assert.False(co.IsConnect(co) || co.IsConnect(new(3, 4)) || co.IsConnect(new(2, 5)));
        // This MakeDirection goes by the signs of the differences, so 5 right and 1 up is
        // RIGHT_TOP.
        Assert.Equal((ZDirection.RIGHT_TOP, ZDirection.NONE), (ZCoordinate.MakeDirection(new(0, 0), new(5, 1)), ZCoordinate.MakeDirection(co, co)));
        // The one in ZEraseDefine picks a single axis, the longer: (-5,4) gives LEFT, and a tie
        // such as (5,5) goes to TOP.
        Assert.Equal((ZDirection.TOP, ZDirection.LEFT), (ZEraseDefine.MakeDirection(new(0, 0), new(5, 5)), ZEraseDefine.MakeDirection(new(0, 0), new(-5, 4))));
    }

    [Fact]
    public void Kinds_have_their_places()
    {
        Assert.Equal((350, 97, 50), (ZEraseDefine.ElementLayerToOrder(ZElementLayer.JELLY, false), ZEraseDefine.ElementLayerToOrder(ZElementLayer.JELLY, true),
            ZEraseDefine.ElementLayerToOrder(ZElementLayer.SAND, true)));
        Assert.Equal(23, ZEraseDefine.GetSortedTargets().Distinct().Count());
        Assert.Equal([false, true, false, true], new[] { ZElementName.BREAD, ZElementName.DISH, ZElementName.DIAMOND, ZElementName.BALLOON }.Select(ZEraseDefine.IsNeedClean));
    }
}
