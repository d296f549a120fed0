/*
 * Checks the project's content: the tables must have no faults, and text ids quoted in the source
 * must stand in the English table. A third test damages a temporary copy of the tables and expects
 * the checker to name each fault with its place. The project folder is found once by walking up
 * from the test binaries, and the tests only read from it.
 */
using System.Text.RegularExpressions;

namespace Orvane.Game.Tests;

/// <summary>The game's own content, as it will be shipped.</summary>
public partial class ContentCheckTests
{
    private static readonly string _root = Root();

    private static string Root()
    {
        // The parent of a root folder is null, which ends the walk and leads to the exception.
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "Orvane.slnx")))
                return folder;
        throw new DirectoryNotFoundException("the tests don't run inside the project");
    }

    [Fact]
    public void All_tables_are_sound()
    {
        var check = ContentCheck.Run(Path.Combine(_root, "content"));
        Assert.Empty(check.Faults);
    }

    /// <summary>
    /// An id may not end in an underscore, so a quoted beginning such as "TID_ITEM_" that code
    /// completes later is not taken for one.
    /// </summary>
    [GeneratedRegex("\"(TID_[A-Z0-9_]*[A-Z0-9])\"")]
    private static partial Regex TextId();

    [Fact]
    public void Every_text_that_the_code_names_exists()
    {
        var texts = new ZTableString();
        texts.LoadTable(File.ReadAllText(Path.Combine(_root, "content/Resources/Tables/0/string_en.json")));
        var missing =
            from file in Directory.EnumerateFiles(Path.Combine(_root, "src/game"), "*.cs", SearchOption.AllDirectories)
            where !file.Contains("/obj/")
            from Match id in TextId().Matches(File.ReadAllText(file))
            where texts.GetEntryByID(id.Groups[1].Value) is null
            select $"{Path.GetFileName(file)}: {id.Groups[1].Value}";
        Assert.Empty(missing);
    }

    [Fact]
    public void What_is_wrong_or_missing_is_named_once_with_its_place()
    {
        var folder = Directory.CreateTempSubdirectory("orvane-content-").FullName;
        try
        {
            var tables = Directory.CreateDirectory(Path.Combine(folder, "Resources/Tables/0")).FullName;
            // Only the tables are copied, so the test looks up a single entry among the missing
            // files and doesn't compare them all.
            foreach (var file in Directory.EnumerateFiles(Path.Combine(_root, "content/Resources/Tables/0")))
                File.Copy(file, Path.Combine(tables, Path.GetFileName(file)));
            Change("item.json", "Icon/Item/coin", "Icon/Item/lost");
            Change("item.json", "TID_ITEM_GEM_DESC", "TID_LOST");
            Change("daily_task.json", "\"dropid\":101", "\"dropid\":999999");
            var check = ContentCheck.Run(folder);
            // A text or drop that doesn't exist is a fault, while a picture without a file is
            // listed apart, by kind and path, with the place that names it.
            Assert.Equal(["Table item, row 2, column desc: there is no text \"TID_LOST\"", "Table daily_task, row 1, column dropid: there is no drop 999999"], check.Faults);
            Assert.Equal("table item, row 1, column icon", check.MissingFiles["pictures"]["Icon/Item/lost"]);

            // Without its closing brackets the file can no longer be parsed. The earlier damage is
            // still in the copy, yet only two faults are expected: while tables can't be read,
            // references between them are not reported.
            Change("event.json", "]", "");
            File.Delete(Path.Combine(tables, "drop.json"));
            check = ContentCheck.Run(folder);
            Assert.Equal(2, check.Faults.Count);
            Assert.Equal("Table not found: drop", check.Faults[0]);
            Assert.StartsWith("Table event, line ", check.Faults[1]);

            // Replaces every occurrence. If the text isn't found the file stays as it was, and the
            // expected fault is then missing above.
            void Change(string file, string from, string to)
            {
                var path = Path.Combine(tables, file);
                File.WriteAllText(path, File.ReadAllText(path).Replace(from, to));
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
