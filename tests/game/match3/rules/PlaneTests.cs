namespace Orvane.Game.Tests;

/// <summary>Where planes fly: to the cell whose hit helps the goal of the level most.</summary>
public class PlaneTests
{
    [Theory]
    // Nothing here helps: planks before obstacles before pieces, never a special piece.
    [InlineData("b:wood1", "COIN 9", 3)]
    [InlineData("b:colorbox3(2)", "HANOI 9", 3)]
    [InlineData("hanoi2", "TIRE 9", 2)]
    [InlineData("b", "TIRE 9", 1)]
    [InlineData("*", "TIRE 9", 0)]
    [InlineData("breadmachine", "TIRE 9", 0)]
    [InlineData("shell1", "TIRE 9", 0)]
    // The fewer layers are left, the better.
    [InlineData("hanoi1", "HANOI 9", 40000)]
    [InlineData("hanoi3", "HANOI 9", 8000)]
    [InlineData("b:wood4", "WOOD 9", 3000)]
    [InlineData("b:jelly2", "TIRE 9, JELLY 9", 18000)]
    [InlineData("b:jelly2:wood1", "JELLY 9", 2)]
    [InlineData("jambag2", "JAM 9", 8000)]
    [InlineData("diamond:ice2", "DIAMOND 9", 18000)]
    // The floor is hit only through what passes it on.
    [InlineData("b:sand1", "SAND 9", 40000)]
    [InlineData(".:sand2", "SAND 9", 18000)]
    [InlineData("tire2:sand1", "SAND 9", 20000)]
    [InlineData("*:sand1", "SAND 9", 900)]
    // What holds the goods.
    [InlineData("dish(3)", "PLANT 9", 40000)]
    [InlineData("rainbowcake(7)", "TOWEL 9", 40000)]
    [InlineData("honeyjar", "HONEY 9", 40000)]
    [InlineData("spreadsandjar2", "SPREAD_SAND 9", 40000)]
    [InlineData("breadmachine", "BREAD 9", 39990)]
    [InlineData("mousehole(1)", "MOUSE 9", 39990)]
    [InlineData("mousehole", "MOUSE 9", 0)]
    [InlineData("jewelrybox1", "JEWELRY_BOX 9", 40400)]
    [InlineData("jewelrybox2", "JEWELRY_BOX 9", 7990)]
    [InlineData("b:ropehead2", "ROPE_HEAD 9", 40200)]
    [InlineData("b:bubble", "BUBBLE 9", 40000)]
    [InlineData("shell2", "TIRE 9", 40100)]
    public void A_cell_is_rated_by_what_its_hit_is_worth(string cell, string targets, int score)
    {
        var game = BoardGame.Start($"""
            {cell} c *
            b      d c
            """, targets: targets);
        Assert.Equal(score, ZMapPickUtil.GetRocketScore(game.Runtime, game.Map, new(0, 1), false));
    }

    /// <summary>What comes down when the cell is cleared counts, also around a corner.</summary>
    [Fact]
    public void Animals_are_helped_from_below()
    {
        var game = BoardGame.Start("""
            collection1 collection3 c *
            b           stone1      # collection2
            collection2 b           c d
            b           c           b c
            """, targets: "COLLECTION 9", setUp: page => page.collectionTarget.collectPos = [new(0, 0)]);
        Assert.Equal([80000, 40002, 40000, 20000, 1], new[] { (0, 0), (1, 2), (0, 2), (2, 1), (2, 3) }
            .Select(c => ZMapPickUtil.GetRocketScore(game.Runtime, game.Map, new(c.Item1, c.Item2), false)));
    }

    [Fact]
    public void The_best_cells_come_first_and_chance_decides_among_equals()
    {
        var game = BoardGame.Start("""
            hanoi1 b hanoi1 *
            b      c d      hanoi2
            """, targets: "HANOI 9");
        var seen = new HashSet<ZCoordinate>();
        for (var i = 0; i < 20; i++)
            seen.Add(ZMapPickUtil.GetRocketTarget(game.Runtime, game.Map, false, 1, null)[0]);
        Assert.Equal([new(0, 1), new(2, 1)], seen.OrderBy(co => co.x));

        var all = ZMapPickUtil.GetRocketTarget(game.Runtime, game.Map, false, 99, [new(0, 1)]).ToArray();
        Assert.Equal([new(2, 1), new(3, 0)], all[..2]);
        Assert.Equal(6, all.Length);
    }

    /// <summary>It flies to the bush at the left, for nothing is left to hit beside the match.</summary>
    [Theory]
    // The last strawberry of a tree, and the last hit that a shell takes.
    [InlineData("gadfly4 gadfly4", "gadfly4 gadfly4")]
    [InlineData("c       shell2 ", "b       d      ")]
    public void A_bird_that_is_swapped_into_a_match_leaves_it_what_it_finishes(string upper, string lower)
    {
        var game = BoardGame.Start($"""
            c      d b       c       b d   c b
            hanoi2 c d       b       d [a] c b
            b      c {upper}         a (+) a d
            c      d {lower}         b c   d b
            """, targets: "GADFLY 99");
        if (game.Map.GetPiece(new(2, 0)) is ZEraseGadflyElement tree)
            tree.hpCount = 1;
        game.Move();
        Assert.Equal(1, game.Map.GetPiece(new(0, 2))!.level);
    }

    [Fact]
    public void Planes_land_in_the_order_of_their_start_a_little_apart()
    {
        ZPatternHelper.Reset();
        Assert.Equal([100u, 110u, 115u], new[] { 5u, 5u, 10u }.Select(ZPatternHelper.GetNextRocketDelay));

        // Moves that are only tried out don't keep the planes of the board waiting.
        ZPatternHelper.RecorderValue();
        ZPatternHelper.GetNextRocketDelay(10);
        ZPatternHelper.RecoveryValue();
        Assert.Equal(125u, ZPatternHelper.GetNextRocketDelay(10));
    }
}
