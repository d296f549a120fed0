/*
 * Plays the same few small boards with one obstacle, cover or floor put in, and checks what a
 * single hit does to it. A match of a and a rocket are the two ways to hit; the theories insert
 * the element's name into the drawings and compare what is left and, where points matter, the
 * score. Falls are off, so cleared cells stay visible as dots. The later tests deal with elements
 * that act together or hit back: cakes, shells, clams, jars, energy bombs and crackers.
 */
namespace Orvane.Game.Tests;

/// <summary>What obstacles, covers and floors do when a match touches them or a rocket flies over them.</summary>
public class ObstacleTests
{
    /// <summary>A blue match beside an obstacle does the same as a rocket.</summary>
    [Theory]
    [InlineData("balloon", ".", "BALLOON", 10)]
    [InlineData("ball", ".", "BALL", 10)]
    [InlineData("tire2", "tire", "TIRE", 0)]
    [InlineData("tire", ".", "TIRE", 10)]
    [InlineData("hanoi3", "hanoi2", "HANOI", 0)]
    [InlineData("hanoi1", ".", "HANOI", 15)]
    [InlineData("stone2", "stone1", "STONE", 0)]
    [InlineData("stone1", ".", "STONE", 15)]
    [InlineData("bulb2", "bulb1", "BULB", 0)]
    [InlineData("bulb1", ".", "BULB", 15)]
    [InlineData("statue3", "statue2", "STATUE", 0)]
    [InlineData("statue1", ".", "STATUE", 20)]
    [InlineData("jewelrybox2", "jewelrybox1", "JEWELRY_BOX", 0)]
    [InlineData("jewelrybox1", ".", "JEWELRY_BOX", 20)]
    [InlineData("shell3", "shell2", "NORMAL_F", 0)]
    [InlineData("giftbox3", "giftbox2", "NORMAL_F", 0)]
    [InlineData("collection2gen2", "collection2gen1", "COLLECTION", 0)]
    [InlineData("jambag3", "jambag2", "JAM", 0)]
    [InlineData("spreadsandjar2", "spreadsandjar1", "SPREAD_SAND", 0)]
    [InlineData("dish(3)", "dish(2)", "PLANT", 10)]
    [InlineData("dish(1)", ".", "PLANT", 10)]
    [InlineData("breadmachine", "breadmachine", "BREAD", 10)]
    [InlineData("mousehole(1)", "mousehole", "MOUSE", 20)]
    [InlineData("mousehole", "mousehole", "MOUSE", 0)]
    [InlineData("gadfly1", ".", "GADFLY", 10)]
    [InlineData("rainbowcake(7)", "rainbowcake(5)", "TOWEL", 15)]
    [InlineData("rainbowcake(3)", ".", "TOWEL", 15)]
    [InlineData("diamond", ".", "DIAMOND", 20)]
    public void One_hit_is_one_step(string obstacle, string left, string target, int score)
    {
        // The a moves down between the two others, and the match ends at (2, 0), right beside the
        // obstacle. Layers show how the rule works: tire2 becomes tire, and only the next hit
        // removes it.
        var match = BoardGame.Start($"""
            b  c  b  d  c
            c [a] c  b  c
            a (b) a  {obstacle} #
            """, targets: target + " 999").Move().Shows($"""
            b  c  b  d  c
            c  b  c  b  c
            .  .  .  {left} #
            """);
        // The a are no target and bring nothing, so the score is the obstacle's alone. For layered
        // ones such as stone2 it comes with the last layer, while a dish gives 10 at each step.
        Assert.Equal(score, match.Runtime.levelScore);

        // The rocket clears b on its left and meets the obstacle on its right, once. Piece and
        // score must come out just as with the match.
        var rocket = BoardGame.Start($"""
            b  c  b  d  c
            b [-] {obstacle} # #
            """, targets: target + " 999").Move().Shows($"""
            b  c  b  d  c
            .  .  {left} # #
            """);
        Assert.Equal(score, rocket.Runtime.levelScore);
    }

    /// <summary>Covers and floors: a match of the piece itself, a match beside it, a rocket.</summary>
    [Theory]
    [InlineData("jelly2", ":jelly1", ":jelly2", ":jelly1")]
    [InlineData("jelly1", "", ":jelly1", "")]
    [InlineData("cirrus3", ":cirrus2", ":cirrus3", ":cirrus2")]
    [InlineData("cirrus1", "", ":cirrus1", "")]
    [InlineData("ice2", null, ":ice1", ":ice1")]
    [InlineData("ice1", null, "", "")]
    [InlineData("wood4", null, ":wood3", ":wood3")]
    [InlineData("wood1", null, "", "")]
    [InlineData("honey", null, "", "")]
    [InlineData("colorbox2(1)", null, ":colorbox1(1)", ":colorbox1(1)")]
    [InlineData("colorbox1(1)", null, "", "")]
    [InlineData("colorbox1(2)", null, ":colorbox1(2)", "")]
    [InlineData("ropebody", null, ":ropebody", ":ropebody")]
    [InlineData("flap(True)", null, ":flap(True)", ":flap(True)")]
    public void A_cover_takes_the_hit_for_its_piece(string cover, string? matched, string beside, string hit)
    {
        // Null means that the case has no match of the covered piece itself, and this board is
        // left out. An empty string is different: it means that the cover is gone.
        if (matched is not null)
        {
            // The covered a takes part in the match but survives it: the hit is spent on the
            // cover, even when that was its last layer.
            BoardGame.Start($"""
                b  c  b  d
                c [a] c  b
                a:{cover} (b) a  c
                """).Move().Shows($"""
                b  c  b  d
                c  b  c  b
                a{matched} .  .  c
                """);
        }
        // The covered c is only a neighbour of the match. Ice and wood lose a layer, jelly and
        // cirrus don't. The number of a colorbox matters as well: a match of a opens colorbox1(1)
        // and leaves colorbox1(2) shut.
        BoardGame.Start($"""
            b  c  b  d
            c [a] c  b
            a (b) a  c:{cover}
            """).Move().Shows($"""
            b  c  b  d
            c  b  c  b
            .  .  .  c{beside}
            """);
        // The rocket has no colour, so it opens both boxes. Rope and a flap that is True withstand
        // it, and c stays in each case, since one hit never takes a cover and its piece together.
        BoardGame.Start($"""
            b  c  b  d
            b [-] c:{cover} #
            """).Move().Shows($"""
            b  c  b  d
            .  .  c{hit} #
            """);
    }

    /// <summary>
    /// Unlike a cover, a floor or bubble does not save its piece: the piece goes and the floor
    /// loses a layer in the same hit. From sand3 that leaves sand2 under an empty cell, with no
    /// points until the last layer is gone.
    /// </summary>
    [Theory]
    [InlineData("sand3", ".:sand2", "SAND", 0)]
    [InlineData("sand1", ".", "SAND", 10)]
    [InlineData("spreadsand", ".", "SPREAD_SAND", 10)]
    [InlineData("bubble", ".", "BUBBLE", 10)]
    public void Floors_and_bubbles_are_hit_with_their_piece_and_only_once(string floor, string left, string target, int score)
    {
        var match = BoardGame.Start($"""
            b  c  b  d
            c [a] c  b
            a:{floor} (b) a  c
            """, targets: target + " 999").Move().Shows($"""
            b  c  b  d
            c  b  c  b
            {left} .  .  c
            """);
        Assert.Equal(score, match.Runtime.levelScore);
        BoardGame.Start($"""
            b  c  b  d
            b [-] c:{floor} #
            """).Move().Shows($"""
            b  c  b  d
            .  .  {left} #
            """);
    }

    /// <summary>The pieces of a wave notify their neighbours together: an obstacle between them loses one layer.</summary>
    [Fact]
    public void Three_neighbours_gone_at_once_are_one_hit() => BoardGame.Start("""
        b  a  c  b
        a  stone2 a  b
        b [@] (a) d
        """).Move().Shows("""
        b  .  c  b
        .  stone1 .  b
        b  .  .  d
        """);

    /// <summary>
    /// The colour of the match decides. The a find no towel of theirs in this cake, so it stays at
    /// 13.
    /// </summary>
    [Fact]
    public void A_cake_gives_the_towel_of_the_match_and_to_others_its_last_one()
    {
        // 13: yellow and white.
        BoardGame.Start("""
            b  c  b  d
            c [a] c  b
            a (b) a  rainbowcake(13)
            """, targets: "TOWEL 9").Move().Shows("""
            b  c  b  d
            c  b  c  b
            .  .  .  rainbowcake(13)
            """);
        // A rocket brings no colour and is given a towel anyway, which turns 13 into 5. The c
        // behind the cake goes as well.
        BoardGame.Start("""
            b  c  b  d
            b [-] rainbowcake(13) c
            """, targets: "TOWEL 9").Move().Shows("""
            b  c  b  d
            .  .  rainbowcake(5) .
            """);
    }

    /// <summary>
    /// A shell at shell1 does not leave by itself; it waits until no shell on the board is at a
    /// higher layer.
    /// </summary>
    [Fact]
    public void Shells_leave_together()
    {
        // The hit opens the shell beside the match, but the one in the far corner is still shell2,
        // so both stay.
        BoardGame.Start("""
            b  c  b  d  shell2
            c [a] c  b  d
            a (b) a  shell2 d
            """).Move().Shows("""
            b  c  b  d  shell2
            c  b  c  b  d
            .  .  .  shell1 d
            """);
        // Here the far one is open already. The same hit opens the last closed shell, and both
        // leave in that move, the far one without being touched.
        BoardGame.Start("""
            b  c  b  d  shell1
            c [a] c  b  d
            a (b) a  shell2 d
            """).Move().Shows("""
            b  c  b  d  .
            c  b  c  b  d
            .  .  .  .  d
            """);
    }

    /// <summary>
    /// Both clams end the move one step from where they began, in opposite directions: the hit
    /// takes jewelrybox2 to jewelrybox1, and the untouched jewelrybox1 closes. The one just opened
    /// must be left out of the closing, or the hit would be undone at once.
    /// </summary>
    [Fact]
    public void A_clam_that_a_move_has_opened_stays_open_while_others_close() => BoardGame.Start("""
        b  c  b  d  jewelrybox1
        c [a] c  b  d
        a (b) a  jewelrybox2 d
        """).Move().Shows("""
        b  c  b  d  jewelrybox2
        c  b  c  b  d
        .  .  .  jewelrybox1 d
        """);

    /// <summary>The grass bag clears its row and column and lays grass there; honey and sand fill the box of their jar.</summary>
    [Theory]
    [InlineData("jambag1", "d c .:jam d", ".:jam .:jam .:jam .:jam")]
    [InlineData("honeyjar", "d c:honey b:honey d:honey", ". .:honey .:honey c:honey")]
    [InlineData("spreadsandjar1", "d c:spreadsand b:spreadsand d:spreadsand", ". .:spreadsand .:spreadsand .:spreadsand")]
    public void Bags_and_jars_spread_what_they_hold(string jar, string beside, string row) => BoardGame.Start($"""
        d  c  b  d
        b [-] {jar} c
        d  c  b  d
        """).Move().Shows($"""
        {beside}
        {row}
        {beside}
        """);

    /// <summary>
    /// The three a of the match each take one from the bomb's energy, so 3 is the highest value at
    /// which this move sets it off and 4 leaves one over.
    /// </summary>
    [Fact]
    public void An_energy_bomb_explodes_with_its_last_charge_and_not_before()
    {
        const string start = """
            b  c  b  d  d
            c [a] c  b  c
            a (b) a  c  A
            """;
        // The blast reaches two steps from (4, 0), counted along rows and columns: (4, 2) and (3,
        // 1) are cleared, while d at (3, 2), three steps away, stays.
        Charge(BoardGame.Start(start), 3).Move().Shows("""
            b  c  b  d  .
            c  b  c  .  .
            .  .  .  .  .
            """);
        Charge(BoardGame.Start(start), 4).Move().Shows("""
            b  c  b  d  d
            c  b  c  b  c
            .  .  .  c  A
            """);

        // Sets the energy of the A at (4, 0), so it fits only drawings that have the bomb there.
        // The game is handed back so that Move can follow directly.
        static BoardGame Charge(BoardGame game, int left)
        {
            ((ZEraseEnergyBombElement)game.Map.GetElement(new(4, 0), ZElementLayer.OBJECT, ZCellShape.CENTER)!).energy = left;
            return game;
        }
    }

    [Fact]
    public void Crackers_fire_lines_from_the_middle_of_every_row_and_column_of_a_large_shape()
    {
        // After the move five crackers form a corner: three along the row at height 1 and three up
        // the third column. They touch the upper three rows and the first three columns, and each
        // of those is cleared along its length. Only (3, 0) and (4, 0) lie outside them all.
        BoardGame.Start("""
            b  b  matchbomb  b  d
            c  c  matchbomb  c  d
            matchbomb matchbomb (b) [matchbomb] c
            b  c  b  d  d
            """).Move().Shows("""
            .  .  .  .  .
            .  .  .  .  .
            .  .  .  .  .
            .  .  .  d  d
            """);
        // Three in a row are not large enough and take only themselves, so c in the same row
        // stays. The cracker above makes just two upright with the moved one and is not part of
        // the match.
        BoardGame.Start("""
            b  b  matchbomb  b
            matchbomb matchbomb (b) c
            b  c  [matchbomb]  d
            """).Move().Shows("""
            b  b  matchbomb  b
            .  .  .  c
            b  c  b  d
            """);
    }
}
