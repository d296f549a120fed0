/*
 * Tests how level files are read and written, and which faults ZLevelCheck finds in a page. The
 * first half goes through FromJson and ToJson: defaults, round trips and the wording of read
 * errors. The second half starts from SoundPage, a 6 x 6 board without faults; an entry of Broken
 * damages it, partly through Cover and WantAnimals, and names the reason that must follow. The
 * entries hold actions rather than pages, so each case damages a fresh page.
 */
namespace Orvane.Game.Tests;

/// <summary>Reading level files, and what keeps a broken one from being played.</summary>
public class LevelFileTests
{
    public LevelFileTests() => GameTables.Load();

    [Fact]
    public void Absent_keys_keep_their_defaults()
    {
        var page = ZEraseMapData.FromJson("""
            {"version": 1, "limit": 30, "unknown": [1], "creators": null, "targets": [null], "cellWeightConfig": {"special1": 5, "special1Cells": [{"x": 2, "y": 2}]},
             "layers": [{"layer": "OBJECT", "elements": ["NORMAL_A"], "eleParams": null}]}
            """);
        // Version 1 is raised to 3 while reading, but 4 at the end of the test stays 4. The limit
        // of 30 comes from the text, the size 11 x 9 is a default.
        Assert.Equal((3, 11, 9, ZMapMode.MOVE, 30, -1), (page.version, page.width, page.height, page.mode, page.limit, page.jamBagCountLimit));
        Assert.Equal((0, 10, 10), (page.itemBoosterConfig.normal, page.cellWeightConfig.normal, page.giftBoxWeightConfig.normal));
        Assert.Empty(page.creators);
        Assert.Equal("", page.targets[0].name);
        Assert.Empty(page.layers[0].eleParams);

        var weights = page.cellWeightConfig.MakeGrid(page.width, page.height);
        // (2,2) is in special1Cells and gets 5. An unlisted cell gets the normal 10, and so does a
        // coordinate outside the board.
        Assert.Equal((5, 10, 10), (weights.Get(2, 2), weights.Get(4, 4), weights.Get(-1, 0)));
        Assert.Equal(4, ZEraseMapData.FromJson("""{"version": 4}""").version);
    }

    [Fact]
    public void What_is_written_reads_the_same_also_behind_a_byte_order_mark()
    {
        var page = RandomPages.Make(7);
        var text = page.ToJson();
        // The mark is put in by hand because File.ReadAllText would strip it before FromJson sees
        // it.
        Assert.Equal(text, ZEraseMapData.FromJson("\uFEFF" + text).ToJson());
    }

    [Fact]
    public void Every_level_file_that_is_read_and_written_stays_the_same_byte_for_byte()
    {
        var files = Directory.GetFiles(Path.Combine(GameRun.Content, "Resources", "Levels"), "*.json");
        // Without a file the loop would pass without having checked anything.
        Assert.NotEmpty(files);
        foreach (var file in files)
        {
            var bytes = File.ReadAllBytes(file);
            // Bytes are compared, so other spacing, key order or line ends count as a difference.
            // ReadAllText drops a byte order mark and GetBytes writes none, so a file that begins
            // with one fails too.
            Assert.True(bytes.AsSpan().SequenceEqual(System.Text.Encoding.UTF8.GetBytes(ZEraseMapData.FromJson(File.ReadAllText(file)).ToJson())),
                $"{Path.GetFileName(file)} is not written as the level editor writes it");
        }
    }

    [Theory]
    [InlineData("{\n  \"version\": 4,\n  \"width\": \"wide\"\n}", "line 3, width: a value of another kind belongs here")]
    [InlineData("{\n  \"layers\": [{\"elements\": [\"RANDOM\", 7]}]\n}", "line 2, layers[0].elements[1]: a value of another kind belongs here")]
    [InlineData("{\n  \"version\" 4\n}", "line 2: ")]
    [InlineData("null", "line 1: an object belongs here")]
    public void A_file_that_cannot_be_read_says_where_in_one_line(string text, string start)
    {
        // Assert.Throws takes exactly this type, not a derived one, so faults in syntax and in
        // values must both arrive as a plain JsonException. Lines in the message count from 1,
        // list places from 0: elements[1] is the 7.
        var fault = Assert.Throws<System.Text.Json.JsonException>(() => ZEraseMapData.FromJson(text)).Message;
        Assert.StartsWith(start, fault);
        // The library's own messages end with a path and a LineNumber; that part must be gone, as
        // the message names the place itself.
        Assert.DoesNotContain("LineNumber", fault);
        Assert.DoesNotContain('\n', fault);
    }

    /// <summary>
    /// Elements are listed row by row, so entry 2 is &lt;2,0&gt;, 14 is &lt;2,2&gt; and 35 is
    /// &lt;5,5&gt;. In the two COLLECTION cases total is 8: without a genPos only the one animal on
    /// the board can come, with a genPos and none on the board the 8 can. Removing two of the five
    /// dropped colours leaves 3, one below the 4 that are asked for.
    /// </summary>
    public static TheoryData<string, Action<ZEraseMapData>> Broken => new()
    {
        { "layer \"object\" is unknown", page => page.layers[0].layer = "object" },
        { "kind \"NORMAL_G\" is unknown", page => page.layers[0].elements[3] = "NORMAL_G" },
        { "layer OBJECT has 35 kinds for 36 cells", page => page.layers[0].elements.RemoveAt(0) },
        { "the limit must be 1 or more", page => page.limit = 0 },
        { "there must be a target", page => page.targets.Clear() },
        { "target \"GOLD\" is unknown", page => page.targets[0].name = "GOLD" },
        { "target NORMAL_F must count 1 to 9999", page => page.targets[0].count = 100_000_000 },
        { "target COIN and a time limit belong together", page => page.mode = ZMapMode.TIME },
        { "drop list 3 is used, but it is missing or empty", page => page.genPositions[0].creator = 3 },
        { "a cell is a drop point twice", page => page.genPositions.Add(page.genPositions[0]) },
        { "a drop list names a kind twice", page => page.creators[0].elements.Add(new() { k = "NORMAL_A", v = 1 }) },
        { "with fewer than 4 the board never rests", page => page.creators[0].elements.RemoveRange(0, 2) },
        { "a special drop point must drop 1 to 3 special kinds", page => page.creators[0].creatorType = CreatorType.Special },
        { "a drop list holds what is no piece of one cell", page => page.creators[0].elements.Add(new() { k = "ICEBERG", v = 1 }) },
        { "a drop list holds what is no piece of one cell", page => page.creators[0].elements.Add(new() { k = "SAND_L1", v = 1 }) },
        { "the animals of collectionTarget are missing", page => page.collectionTarget.isTarget = true },
        { "collectionTarget holds what is no animal", page => page.collectionTarget.elements.Add("WOOD_3") },
        { "gift boxes need a list of what they give", page => page.layers[0].elements[0] = "GIFT_BOX2" },
        { "needs <1,0> for itself", page => page.layers[0].elements[0] = "GADFLY_4" },
        { "FLAP at <2,0> can't be made from \"\"", page => Cover(page, "FLAP", 2, "FLAP") },
        { "the rack at <2,0> needs towels", page => page.layers[0].elements[2] = "RAINBOW_CAKE" },
        { "would go and leave its cover behind", page => { page.layers[0].elements[2] = "BOMB"; Cover(page, "JELLY", 2, "JELLY_L1"); } },
        { "JELLY_L1 at <2,0> can't stand in layer OBJECT", page => page.layers[0].elements[2] = "JELLY_L1" },
        { "BUBBLE_MACHINE at <2,0> can't stand in layer SAND", page => Cover(page, "SAND", 2, "BUBBLE_MACHINE") },
        { "the cover at <2,0> needs a piece", page => { page.layers[0].elements[2] = "EMPTY"; Cover(page, "CIRRUS", 2, "CIRRUS_L1"); } },
        { "feeds itself", page => page.wormHole.Add(new() { from = new(0, 0), to = new(0, 3) }) },
        { "two worm holes end in <5,5>", page => page.wormHole.AddRange([new() { from = new(0, 0), to = new(5, 5) }, new() { from = new(1, 0), to = new(5, 5) }]) },
        { "rope 1 has a cell without a piece of rope", page => page.ropeList.Add(new() { ropeIndex = 1, ropeCells = [new(0, 0)] }) },
        { "boosters find no place", page => page.itemBoosterConfig.normal = 0 },
        { "gophers need holes", page => page.targets.Add(new() { name = "MOUSE", count = 3 }) },
        { "no grass to spread from", page => page.targets.Add(new() { name = "JAM", count = 3 }) },
        { "target HONEY asks for 5, the board gives 9", page => { page.layers[0].elements[14] = "HONEY_JAR"; page.targets.Add(new() { name = "HONEY", count = 5 }); } },
        { "shells can't be dropped", page => page.creators[0].elements.Add(new() { k = "SHELL2", v = 1 }) },
        { "target COLLECTION asks for 9, only 1 can come", page => { WantAnimals(page, 9); page.layers[0].elements[35] = "COLLECTION2"; } },
        { "target COLLECTION asks for 9, only 8 can come", page => { WantAnimals(page, 9); page.collectionTarget.min = 2; page.collectionTarget.genPos.Add(new(0, 5)); } },
        { "match at once", page => page.layers[0].elements[0] = page.layers[0].elements[1] = page.layers[0].elements[2] = "NORMAL_B" },
        { "the board offers no move", page => page.layers[0].elements = [.. page.layers[0].elements.Select(_ => "STONE_L1")] },
    };

    [Theory, MemberData(nameof(Broken))]
    public void A_page_that_breaks_a_rule_is_refused_with_its_reason(string reason, Action<ZEraseMapData> damage)
    {
        var page = SoundPage();
        // The page must be without faults first, otherwise the reason could come from SoundPage
        // and not from the damage. Afterwards other faults may come along, so only the expected
        // one is looked for.
        Assert.Empty(ZLevelCheck.Faults(page));
        damage(page);
        Assert.Contains(ZLevelCheck.Faults(page), fault => fault.Contains(reason));
    }

    [Fact]
    public void A_fault_names_its_cells()
    {
        var page = SoundPage();
        page.layers[0].elements[2] = "BOMB";
        Cover(page, "JELLY", 2, "JELLY_L1");
        Assert.Equal([new(2, 0)], Assert.Single(ZLevelCheck.Find(page)).cells);
    }

    private static ZEraseMapData SoundPage()
    {
        var page = Boards.Page(string.Join('\n', Enumerable.Repeat("? ? ? ? ? ?", 6)), drops: "a b c d e");
        // The default is 0, with which the check says that boosters find no place, so a page
        // without faults needs this line.
        page.itemBoosterConfig.normal = 1;
        return page;
    }

    private static void WantAnimals(ZEraseMapData page, int count)
    {
        // The wanted count is independent of the total of 8 below, so a caller can ask for more
        // than can come.
        page.targets.Add(new() { name = "COLLECTION", count = count });
        page.collectionTarget = new() { isTarget = true, total = 8, elements = ["COLLECTION2"], collectPos = [new(0, 0)] };
    }

    private static void Cover(ZEraseMapData page, string layer, int cell, string kind)
    {
        // 36 is the cell count of SoundPage; a list of another length would be a fault of its own.
        var cover = new ZEraseMapData.LayerData { layer = layer, elements = [.. Enumerable.Repeat("EMPTY", 36)] };
        cover.elements[cell] = kind;
        page.layers.Add(cover);
    }
}
