/*
 * Plays small drawn boards and compares them with the drawing expected once the chain is over. A
 * test acts either on the cells marked in its drawing, through Move, or on one chosen cell,
 * through Hammer. Drawings list the top row first while coordinates count from the bottom left, so
 * (0, 2) is the top left cell of three rows. What a drawing can't say, such as the course of a
 * rope or the content of a gift, is set on the page by setUp.
 */
namespace Orvane.Game.Tests;

/// <summary>Obstacles that reach further than their neighbours: dens, gifts, bubbles, ropes, grass.</summary>
public class SenderTests
{
    /// <summary>Only an uncovered piece above the bottom row gives way.</summary>
    [Fact]
    public void A_den_puts_its_animal_where_a_piece_may_give_way() => BoardGame.Start("""
        b:ice2 e               c:ice2 *:ice2
        [-]    collection3gen1 #      #
        c      d               c      d
        """).Move().Shows("""
        b:ice2 collection3 c:ice2 *:ice2
        .      .           #      #
        c      d           c      d
        """);

    /// <summary>
    /// All pieces in the top row are iced, and the bare c and d stand in the bottom row, which
    /// doesn't count. No cell is left to choose, so the animal appears where the den stood.
    /// </summary>
    [Fact]
    public void A_den_without_a_place_becomes_its_animal() => BoardGame.Start("""
        b:ice2 c:ice2          c:ice2 *:ice2
        [-]    collection1gen1 #      #
        c      d               c      d
        """).Move().Shows("""
        b:ice2 c:ice2      c:ice2 *:ice2
        .      collection1 #      #
        c      d           c      d
        """);

    /// <summary>
    /// Above the bottom row only the two e are bare. The one at (3, 1) lies in the way of the
    /// rocket, so the gift lands on the other at (2, 2). The page offers HANOI_L3 as the only
    /// content, which makes the result certain.
    /// </summary>
    [Fact]
    public void A_gift_falls_on_a_piece_that_nothing_is_about_to_hit() => BoardGame.Start("""
        b:ice2 c:ice2   e *:ice2 c:ice2
        [-]    giftbox1 # e      b:ice2
        c      d        c d      c
        """, setUp: page => page.magicBoxCreator = new() { elements = [new() { k = nameof(ZElementName.HANOI_L3), v = 1 }] }).Move().Shows("""
        b:ice2 c:ice2 hanoi3 *:ice2 c:ice2
        .      .      #      .      b:ice1
        c      d      c      d      c
        """);

    /// <summary>The tutorial chooses the cell once; without it the top row would be as good.</summary>
    [Theory]
    [InlineData("collection_gen", "collection1gen1", "collection1")]
    [InlineData("giftbox", "giftbox1", "hanoi3")]
    public void A_lesson_says_where_the_first_one_lands(string key, string sender, string sent)
    {
        var game = BoardGame.Start($"""
            b c d b c d b c d *
            c b {sender} c b d c b d b
            """, setUp: page =>
            {
                // The key says which sender the lesson is about, and the cell (9, 0) is the last
                // of the bottom row. A den would not choose that row by itself, so an animal there
                // can only come from the lesson.
                page.introCellKey = key;
                page.introCells = [new(9, 0)];
                page.magicBoxCreator = new() { elements = [new() { k = nameof(ZElementName.HANOI_L3), v = 1 }] };
            });
        Hammer(game, 2, 0).Shows($"""
            b c d b c d b c d *
            c b . c b d c b d {sent}
            """);
    }

    /// <summary>Bare pieces come first, then coated ones, frozen ones never.</summary>
    [Fact]
    public void With_every_third_hit_a_bubble_machine_wraps_up_to_four_pieces()
    {
        // The four bubblemachine cells are one machine of two by two, at (2, 0) to (3, 1).
        const string start = """
            b c:ice2   d:wood4       b:honey
            c *        bubblemachine bubblemachine
            d c:jelly2 bubblemachine bubblemachine
            """;
        var game = BoardGame.Start(start);
        // These two hits fall on different cells but count for the same machine. The board must
        // look untouched until the third.
        Hammer(Hammer(game, 2, 0), 3, 1).Shows(start);
        // The bare b, c and d come first and the piece on jelly is the fourth. Ice, planks, honey
        // and the special piece stay without a bubble.
        Hammer(game, 2, 1).Shows("""
            b:bubble c:ice2          d:wood4       b:honey
            c:bubble *               bubblemachine bubblemachine
            d:bubble c:jelly2:bubble bubblemachine bubblemachine
            """);
    }

    [Fact]
    public void A_lock_opens_then_its_rope_falls_but_not_where_another_crosses_it()
    {
        // Rope 0 runs along the top row and rope 1 up the second column, so both hold the cell (1,
        // 2).
        var game = BoardGame.Start("""
            b:ropehead2 c:ropebody  d:ropebody *
            c           b:ropebody  c          b
            d           c:ropehead1 b          c
            """, setUp: page => page.ropeList =
            [
                new() { ropeIndex = 0, color = 1, ropeCells = [new(0, 2), new(1, 2), new(2, 2)] },
                new() { ropeIndex = 1, color = 2, ropeCells = [new(1, 0), new(1, 1), new(1, 2)] },
            ]);
        // The lock has level 2 and needs both hits. Its rope then leaves (0, 2) and (2, 2), but
        // (1, 2) still shows a rope body because rope 1 holds it.
        Hammer(Hammer(game, 0, 2), 0, 2).Shows("""
            b c:ropebody  d *
            c b:ropebody  c b
            d c:ropehead1 b c
            """);
        // The second lock has level 1, so one hit frees the rest of its rope, the crossing
        // included.
        Hammer(game, 1, 0).Shows("""
            b c d *
            c b c b
            d c b c
            """);
    }

    /// <summary>Only a match in the colour of its rope opens a lock.</summary>
    [Theory]
    [InlineData(1, "ropehead1")]
    [InlineData(2, "ropehead2")]
    public void A_lock_knows_its_colour(int color, string left) => BoardGame.Start("""
        b c   b d
        c [a] c b
        a (b) a c:ropehead2
        """, setUp: page => page.ropeList = [new() { ropeIndex = 0, color = color, ropeCells = [new(3, 0)] }]).Move().Shows($"""
        b c b d
        c b c b
        . . . c:{left}
        """);

    /// <summary>Grass runs along a rocket's way from where it grows, and under all pieces of a match that touches it.</summary>
    [Theory]
    [InlineData("d [-] c b:jam c e", ". . . .:jam .:jam .:jam")]
    [InlineData("d:jam [-] c b c e", ".:jam . . . . .")]
    [InlineData("d [-:jam] c b stone1:ice1 e", ".:jam .:jam .:jam .:jam stone1 e")]
    public void Grass_rides_on_rockets(string row, string left) => BoardGame.Start($"""
        {row}
        b c b c b c
        """).Move().Shows($"""
        {left}
        b c b c b c
        """);

    /// <summary>
    /// The swap brings an a down to (1, 0) and completes the bottom row. Only the piece at (2, 0)
    /// had grass, yet all three cells have it afterwards.
    /// </summary>
    [Fact]
    public void A_match_carries_grass_under_all_its_pieces() => BoardGame.Start("""
        b c   b d
        c [a] c b
        a (b) a:jam c
        """, targets: "JAM 9").Move().Shows("""
        b c b d
        c b c b
        .:jam .:jam .:jam c
        """);

    /// <summary>
    /// Fails if the hit is refused, and returns the game only after it has settled. Calls can
    /// therefore be nested; the inner hit comes first.
    /// </summary>
    private static BoardGame Hammer(BoardGame game, int x, int y)
    {
        Assert.True(game.Flow.Spade(new(x, y)));
        return game.Settle();
    }
}
