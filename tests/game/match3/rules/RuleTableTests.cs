/*
 * Reads the loaded rule tables and checks relations between their columns that the rules rely on.
 * Kinds supplies the element rows to test, and Cell looks up how a group answers a named message.
 * Four of the tests compare table entries alone; the one about planes also puts each kind on a
 * small board and hits it there.
 */
namespace Orvane.Game.Tests;

/// <summary>What the rows of the rule tables must keep together, or boards hang, loop or lose pieces unseen.</summary>
public class RuleTableTests
{
    /// <summary>
    /// Takes the values strictly between NONE and COUNT, so a new pattern is covered here as long
    /// as it stands between these two in the enum.
    /// </summary>
    private static readonly string[] patterns = [.. Enumerable.Range((int)PatternName.NONE + 1, PatternName.COUNT - PatternName.NONE - 1).Select(p => ZEraseDefine.MsgFromPattern((PatternName)p))];
    private static readonly string[] hits = ["line_erase", "bomb_erase", "same_color_erase", "square_erase", "rocket_erase", "spade_item_normal", "spade_tap"];
    private static readonly string[] planeEffects = ["square_line_h", "square_line_v", "square_bomb"];

    private static ZTableManager Tables => GameTables.Loaded;
    private static IEnumerable<ZTableM3Element.Entry> Kinds => Tables.GetM3Element().entries
        .Where(kind => kind.Group is not (ZElementGroup.NULL or ZElementGroup.EMPTY or ZElementGroup.MOUSE));

    /// <summary>
    /// The group names the row and the message gives the index of the column. A group without a row
    /// makes the test fail by an exception. The tests below treat both "" and "ignore" as no
    /// answer, but compare with one of them where the difference matters.
    /// </summary>
    private static string Cell(ZElementGroup group, string msg) =>
        Tables.GetM3MsgByID(ZEraseDefine.GetGroupString(group))!.strCol[ZGameTools.GetMsgEnumByString(msg)];

    [Fact]
    public void Only_what_the_pieces_are_decides_who_hears_a_message()
    {
        foreach (var kind in Kinds)
        {
            var isPiece = kind.Layer == ZElementLayer.OBJECT;
            var isSpecial = ZEraseDefine.IsSpecialElement(kind.Group);
            // This holds in both directions: a SpreadJam of 0 requires "ignore", and any other
            // value forbids it. Changing only one of the two columns fails here.
            if (kind.Layer <= ZElementLayer.OBJECT)
                Assert.True((kind.SpreadJam == 0) == (Cell(kind.Group, "create_jam") == "ignore"), $"{kind.Id}: grass");
            // The floor is hit through the piece on it, so every piece lets that pass.
            if (isPiece)
                Assert.Equal(("", ""), (Cell(kind.Group, "other_level_notify"), Cell(kind.Group, "object_level_erase")));
            // A special that bonus time can't reach would be tried for ever.
            if (!isPiece)
                Assert.Equal("", Cell(kind.Group, "bonus_time"));
            // Specials need a real answer to a double tap, and the other kinds must have none, so
            // a new special has to be entered here as well.
            Assert.Equal(isSpecial, Cell(kind.Group, "double_tap") is not ("" or "ignore"));
        }
        Assert.All(hits, hit => Assert.Equal("", Cell(ZElementGroup.EMPTY, hit)));
    }

    [Fact]
    public void A_swap_means_the_same_from_both_sides()
    {
        var columns = Tables.GetM3Swap().entries.Select(row => row.Id).ToArray();
        // Each ordered pair is compared, so the entry in row a, column b must equal the one in row
        // b, column a. A changed combination therefore has to be entered twice.
        foreach (var a in columns)
        {
            foreach (var b in columns)
                Assert.Equal(Swap(a, b), Swap(b, a));
        }
        // A piece that can be swapped needs its group in the swap table, or its swap would have no
        // row to look up.
        Assert.All(Kinds.Where(kind => kind is { CanSwap: 1, Layer: ZElementLayer.OBJECT }), kind => Assert.Contains(ZEraseDefine.GetGroupString(kind.Group), columns));

        static string Swap(string from, string to) => Tables.GetM3SwapByID(from)!.strCol[ZGameTools.GetSwapEnumByString(to)];
    }

    [Fact]
    public void Kinds_fit_the_way_the_rules_count_and_move_them()
    {
        foreach (var kind in Kinds)
        {
            var isLarge = kind.Width > 1 || kind.Height > 1;
            Assert.False(isLarge && (kind.CanSwap == 1 || kind.CanDrop == 1 || kind.CanShuffle == 1), $"{kind.Id} is too large to move");
            Assert.InRange(kind.Level, 1, kind.Group is ZElementGroup.JAM_BAG or ZElementGroup.COLLECTION_GEN ? 4 : 5);
            if (kind.Layer == ZElementLayer.SAND)
                Assert.Equal((0, 0), (kind.Frozen, kind.HideObject));

            // A hit replaces a kind by the one numbered one lower.
            if (kind.Level > 1 && kind.Group is not (ZElementGroup.BUBBLE_MACHINE or ZElementGroup.GADFLY))
            {
                // For example, a kind of level 3 needs level 2 of the same group at its own id
                // less one. Level 1 has nothing below it and is left out.
                var lower = Tables.GetM3ElementByID(kind.Id - 1)!;
                Assert.Equal((kind.Group, kind.Level - 1), (lower.Group, lower.Level));
            }
        }
    }

    /// <summary>The effect of a plane takes the piece off the screen, so the next hit must take it off the board or change it.</summary>
    [Fact]
    public void Whoever_takes_the_effect_of_a_plane_goes_with_the_next_hit()
    {
        // One board serves all kinds: each is put on the cell in the middle, hit once and taken
        // off again.
        var game = BoardGame.Start("b c *");
        foreach (var kind in Kinds.Where(kind => planeEffects.Any(effect => Cell(kind.Group, effect) is not ("" or "ignore"))))
        {
            var piece = ZEraseElementFactory.Create(kind.Id, "1", ZCellShape.CENTER);
            game.Map.SetElement(new(1, 0), piece, true);
            // A rope head gets a rope that consists of its own cell alone, since the drawn board
            // has no ropes.
            if (piece is ZEraseRopeElement head)
                head.Init(1, [new() { ropeCells = [new(1, 0)] }], game.Map);
            var response = ZMsgUtil.SendMsg(piece, ZPatternHelper.CreateEraseMsg("line_erase", new ZCoordinate(1, 0)), game.Flow, new());
            Assert.True(response.erases.Contains(piece) || response.modifies.Exists(modify => modify.element == piece), $"{kind.Id} stays");
            // Removal goes by the layer and shape of the piece, so that the next kind is not
            // tested on top of this one.
            game.Map.RemoveElement(new(1, 0), piece.layer, piece.shape);
        }
    }

    /// <summary>A match that changes nothing is found again for ever.</summary>
    [Fact]
    public void A_match_always_takes_something_away()
    {
        foreach (var kind in Kinds)
        {
            // For a normal piece each pattern but "three" must start with "gen"; "three", and
            // every pattern for other kinds that match, must start with "default".
            if (kind.CanMatch == 1)
                Assert.All(patterns, pattern => Assert.StartsWith(kind.Group == ZElementGroup.NORMAL && pattern != "three" ? "gen" : "default", Cell(kind.Group, pattern)));
            // Kinds on the layers before OBJECT that don't freeze the piece may only stay silent
            // or answer with exactly "default".
            if (kind is { Layer: < ZElementLayer.OBJECT, Frozen: 0 })
                Assert.All(patterns, pattern => Assert.Contains(Cell(kind.Group, pattern), new[] { "", "default" }));
        }
    }
}
