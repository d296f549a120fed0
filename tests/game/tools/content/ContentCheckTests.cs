/*
 * The shipped tables, texts and lessons are checked as they stand, and ContentCheck and
 * LayoutCheck are themselves tried on content that is broken on purpose. For that the tables are
 * copied to a temporary folder, changed there by replacing text, and the full list of faults is
 * compared. Faults hold what is wrong in the tables, MissingFiles the pictures and other files
 * they name in vain. A fault in the shipped content therefore fails the first tests, and one in
 * the checks the later ones.
 */
using System.Text;
using System.Text.RegularExpressions;
using ZMatch3Editor;

namespace Orvane.Game.Tests;

/// <summary>The game's own content, as it will be shipped.</summary>
public partial class ContentCheckTests
{
    private static readonly string _source = Path.Combine(GameRun.Content, "../src/game");
    private static readonly string _tables = Path.Combine(GameRun.Content, "Resources/Tables/0");

    [Fact]
    public void All_tables_are_sound()
    {
        var check = ContentCheck.Run(GameRun.Content);
        Assert.Empty(check.Faults);
        Assert.Empty(check.MissingFiles);
    }

    /// <summary>
    /// A name must end in a letter or digit, so a beginning such as "TID_ITEM_", to which code adds
    /// the rest, is not taken for a text. Group 1 leaves out the quotes.
    /// </summary>
    [GeneratedRegex("\"(TID_[A-Z0-9_]*[A-Z0-9])\"")]
    private static partial Regex TextId();

    [Fact]
    public void Every_text_that_the_code_names_exists()
    {
        var texts = new ZTableString();
        texts.LoadTable(File.ReadAllText(Path.Combine(_tables, "string_en.json")));
        var missing =
            from file in Directory.EnumerateFiles(_source, "*.cs", SearchOption.AllDirectories)
            where !file.Contains("/obj/")
            from Match id in TextId().Matches(File.ReadAllText(file))
            where texts.GetEntryByID(id.Groups[1].Value) is null
            select $"{Path.GetFileName(file)}: {id.Groups[1].Value}";
        Assert.Empty(missing);
    }

    [Fact]
    public void What_is_wrong_or_missing_is_named_once_with_its_place()
    {
        using var content = new TempFolder();
        foreach (var file in Directory.EnumerateFiles(_tables))
            content.Write("Resources/Tables/0/" + Path.GetFileName(file), File.ReadAllText(file));
        // The icon is the one change here that shows up in MissingFiles. The other five make seven
        // faults, since times_price and m3_element cause two each.
        Change("item", "Icon/Item/coin", "Icon/Item/lost");
        Change("item", "TID_ITEM_GEM_DESC", "TID_LOST");
        Change("daily_task", "\"dropid\":101", "\"dropid\":999999");
        // One replacement, two faults: the price is now in quotes and counts as 0, and the column
        // after it has a name the table doesn't know.
        Change("times_price", "\"cost_gem\":15,\"new_cost_gem\"", "\"cost_gem\":\"15\",\"new_cost\"");
        Change("event", "\"need_level\":45", "\"need_level\":5");
        // A piece that can be swapped needs both a row and a column in m3_swap, and the balloon
        // has neither.
        Change("m3_element", "\"resource\":\"BALLOON\",\"ground_layer\":\"\",\"can_swap\":0", "\"resource\":\"BALLOON\",\"ground_layer\":\"\",\"can_swap\":1");
        var check = ContentCheck.Run(content.Path);
        Assert.Equal(
            [
                "Table times_price, row 2, column new_cost: the table has no such column",
                "Table times_price, row 2, column cost_gem: \"15\" is no whole number and counts as 0",
                "Table item, row 2, column desc: there is no text \"TID_LOST\"",
                "Table daily_task, row 1, column dropid: there is no drop 999999",
                "Table event, row 2, column need_level: a player at level 5 knows too few levels for the trail's 15 steps: 0",
                "Table m3_swap: row balloon is missing",
                "Table m3_swap: column balloon is missing, here and in ZTableM3Swap",
            ], check.Faults);
        Assert.Equal("table item, row 1, column icon", check.MissingFiles["pictures"]["Icon/Item/lost"]);

        Change("times_price", "\"15\",\"new_cost\"", "15,\"new_cost_gem\"");
        // Every closing bracket goes, so the file is no longer valid JSON and the table can't be
        // read at all.
        Change("event", "]", "");
        File.Delete(FileOf("drop"));
        // In Latin-1 the é is the single byte E9, which with a quote after it is not valid UTF-8.
        File.WriteAllText(FileOf("string_chs"), """[{"id":"A","value":"é"}]""", Encoding.Latin1);
        File.WriteAllText(FileOf("string_en"), """[{"id":"A","value":"a"},{"id":"A","value":"b"}]""");
        check = ContentCheck.Run(content.Path);
        // The lost text and the balloon are still wrong but no longer told: what tables say about
        // one another is left out while some of them can't be read.
        Assert.Equal(4, check.Faults.Count);
        Assert.Equal("Table not found: drop", check.Faults[0]);
        Assert.StartsWith("Table event, line ", check.Faults[1]);
        Assert.Equal("Table string_chs: the file is not written in UTF-8", check.Faults[2]);
        Assert.Equal("Table string_en, row 2, column id: \"A\" stands in an earlier row too", check.Faults[3]);

        string FileOf(string table) => Path.Combine(content.Path, "Resources/Tables/0", table + ".json");
        // Replace does nothing when the text isn't found. If a table's wording changes, the sign
        // of it is an expected fault that fails to appear.
        void Change(string table, string from, string to) => File.WriteAllText(FileOf(table), File.ReadAllText(FileOf(table)).Replace(from, to));
    }

    [Fact]
    public void What_a_layout_names_and_nobody_has_is_told_with_its_line()
    {
        using var content = new TempFolder();
        content.Write("Resources/Dialogs/Sign.xml", "<Object name=\"Sign\">\n  <Image sprite=\"Icon/lost\"/>\n</Object>");
        using var host = new HeadlessHost(new("", content.Path, content.Path, false, "en"));
        // The path is given relative to Resources, and the line is counted from 1: the image
        // stands on the second.
        Assert.Equal(["Dialogs/Sign.xml:2: no Sprite at \"Icon/lost\""], LayoutCheck.FindFaults(host, content.Path));
    }

    /// <summary>One piece changed on the board of the first lesson, and what the check says then.</summary>
    [Theory]
    [InlineData(3, 3, "NORMAL_B", "MoveDown at <3,3> leads to nothing")]
    [InlineData(1, 2, "NORMAL_A", "the match takes <1,2> as well, where it is dark")]
    [InlineData(0, 0, "NULL", null)]
    public void A_lesson_whose_move_fails_on_its_board_is_told(int x, int y, string kind, string? fault)
    {
        var lesson = Lesson.ReadAll(Path.Combine(GameRun.Content, "Resources")).Find(one => one.Name == nameof(IntroName.Intro_Level_1))!;
        var board = new LevelFiles(GameRun.Content).Read("1");
        // The cells lie row by row in one array, so <1,2> is at 1 + 2 * width.
        board.layers[0].elements[x + y * board.width] = kind;
        Assert.Equal(fault is null ? null : "level_1_1: " + fault, lesson.TryOn(board, 1));
    }
}
