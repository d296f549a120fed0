/*
 * JSON text is given to the table classes, and the rows or the exact messages that come out are
 * checked. Three outcomes are kept apart: oddities that are passed over, values that count as 0
 * with a warning, and faults that throw a ZTableException and leave the loaded rows as they were.
 * ZTableManager stands above the single tables, picking one by its key and, for the texts of a
 * language, logging an error where a table would throw.
 */
namespace Orvane.Game.Tests;

/// <summary>How the files of the data tables are read, and what a broken one says.</summary>
public class TableTests
{
    [Fact]
    public void A_row_is_read_by_its_columns_types()
    {
        // One row holds many oddities: a null before it, a column nobody knows, a type in small
        // letters and a second id. The null makes no entry, and the first id, 205, wins over 9.
        var table = new ZTableItem();
        table.LoadTable("""
            [null, {"sell_price":-7, "id":205, "type":"booster", "unknown":[{}], "type_param":"a\nb", "id":9, "obtain_2":"shop"}]
            """);

        var row = Assert.Single(table.entries);
        Assert.Same(row, table.GetEntryByID(205));
        Assert.Equal((205, -7, 0), (row.Id, row.SellPrice, row.Quality));
        Assert.Equal(ZUserData.ItemType.BOOSTER, row.Type);
        // TypeParam keeps the line break as a backslash and an n, while GetValue and strCol give
        // the real character.
        Assert.Equal(("a\\nb", "a\nb", "a\nb"), (row.TypeParam, row.GetValue("type_param"), row.strCol[(int)ZTableItem._ID.ID_TYPE_PARAM]));
        Assert.Null(row.Name);
        // A missing text is null as a property but empty through GetValue. Indices start at 0, so
        // obtain_2 is index 1, and an index out of range gives an empty text, not an exception.
        Assert.Equal(("", "shop", "", ""), (row.GetValue("name"), row.GetObtainByIndex(1), row.GetObtainByIndex(2), row.GetObtainByIndex(-1)));
        Assert.Equal((2, -1), (row.OperationCount, row.GetOperationByIndex(2)));
        Assert.Null(new ZTableNewFeature().GetEntryByID(row.GetObtainByIndex(0)));
    }

    /// <summary>
    /// Blanks around the number and exponents are accepted. The comma parts thousands and is no
    /// decimal sign: "1,200" is 1200.
    /// </summary>
    [Theory]
    [InlineData("\"0.5\"", 0.5f)]
    [InlineData("\" 2 \"", 2f)]
    [InlineData("\"1e-1\"", 0.1f)]
    [InlineData("\"1,200\"", 1200f)]
    public void Decimal_numbers_stand_in_quotes(string written, float read)
    {
        var table = new ZTableLevel();
        table.LoadTable($$"""[{"id":1,"pass_rate":{{written}}}]""");
        Assert.Equal(read, table.entries[0].PassRate);
    }

    /// <summary>
    /// Lines and rows are counted from 1. The id 4294967303 is 2^32 + 7: cut to 32 bits it would
    /// pass for 7, so it has to be refused and not wrapped.
    /// </summary>
    [Theory]
    [InlineData("", "Table level: Invalid Input data error, not valid json array! type is NULL")]
    [InlineData("{}", "Table level: Invalid Input data error, not valid json array! type is OBJECT")]
    [InlineData("""[{"id":1,"pass_rate":"0"}""", "Table level, line 1: ")]
    [InlineData("[\n{\"id\":1,\"pass_rate\":\"0\"},\n{\"id\":2,\"pass", "Table level, line 3: ")]
    [InlineData("""[{"id":1,"pass_rate":"0"},{"id":1,"pass_rate":"0"}]""", "Table level, row 2, column id: \"1\" stands in an earlier row too")]
    [InlineData("""[{"id":4294967303,"pass_rate":"0"}]""", "Table level, row 1, column id: 4294967303 is beyond 32 bits")]
    [InlineData("""[{"id":1,"pass_rate":0.5}]""", "Table level, row 1, column pass_rate: \"\" is no number (write it in quotes)")]
    public void A_broken_file_says_what_is_wrong_and_changes_nothing(string content, string message)
    {
        var table = new ZTableLevel();
        // This good row is loaded first so that the end of the test can show it untouched. A table
        // must therefore read the new content whole before it replaces its entries.
        table.LoadTable("""[{"id":7,"pass_rate":"1"}]""");

        var fault = Assert.Throws<ZTableException>(() => table.LoadTable(content));

        Assert.StartsWith(message, fault.Message);
        Assert.DoesNotContain('\n', fault.Message);
        Assert.Equal(7, Assert.Single(table.entries).Id);
        Assert.NotNull(table.GetEntryByID(7));
    }

    [Theory]
    [InlineData("item", """[{"id":1,"type":"BOSTER"}]""", "Table item, row 1, column type: \"BOSTER\" is no ItemType")]
    [InlineData("item", """[{"id":1}]""", "Table item, row 1, column type: \"\" is no ItemType")]
    [InlineData("booster", """[{"name":"x"}]""", "Table booster, row 1, column id: the row has none")]
    [InlineData("string", """[{"id":"A","value":"\ud83d"}]""", "Table string, row 1, column value: an escape stands for half a character")]
    public void A_row_that_cannot_be_read_is_a_fault(string key, string content, string message)
    {
        var manager = ZTableManager.Instance;
        Assert.Equal(message, Assert.Throws<ZTableException>(() => manager.LoadOneTable(key, content)).Message);
    }

    /// <summary>
    /// How the number is written decides, not its worth: 7.0 and 1e3 are whole in value and still
    /// count as 0. Loading goes on, so the only trace is the warning.
    /// </summary>
    [Theory]
    [InlineData("\"7\"")]
    [InlineData("7.0")]
    [InlineData("1e3")]
    [InlineData("true")]
    public void A_value_that_is_no_whole_number_counts_as_0_and_is_told(string written)
    {
        var warnings = new List<string>();
        Log.Written += Note;
        try
        {
            var table = new ZTableLevel();
            table.LoadTable($$"""[{"id":1,"coin":{{written}},"pass_rate":"0"}]""");
            Assert.Equal(0, table.entries[0].Coin);
            Assert.Equal([$"Table level, row 1, column coin: {written} is no whole number and counts as 0"], warnings);
        }
        finally
        {
            // Log.Written is static, so a handler left behind would go on collecting the messages
            // of later tests.
            Log.Written -= Note;
        }

        void Note(string text, string stack, LogKind kind) => warnings.Add(text);
    }

    [Fact]
    public void A_language_without_good_texts_keeps_the_old_ones()
    {
        using var content = new TempFolder();
        using var game = new GameRun("", content.Path);
        const string file = "Resources/Tables/0/string_chs.json";
        var tables = new ZTableManager();
        content.Write(file, """[{"id":"A","value":"one"}]""");
        tables.LoadStringTable("Tables/0");
        content.Write(file, """[{"id":"A","value":"two"},{"id":"B",""");
        tables.LoadStringTable("Tables/0");
        File.Delete(Path.Combine(content.Path, file));
        tables.LoadStringTable("Tables/0");
        Assert.Equal("one", tables.GetStringByID("A")?.GetValue("value"));
        // One error for the file that breaks off and one for the file that is gone. Neither
        // empties the texts of the first load.
        Assert.Equal(2, game.Errors.Count);
    }
}
