/*
 * Checks which player id ZPlatformUtils settles on for a data folder, and two of its helpers. A
 * GameRun stands for one start of the game, so a test opens several in turn on the same TempFolder
 * to see what is remembered. Write fills the folder first and dates the files in list order.
 */
namespace Orvane.Game.Tests;

/// <summary>What the game learns from the machine, and what it keeps of it.</summary>
public class PlatformTests
{
    /// <summary>
    /// A save's ending is cut off, so userDataabc.bak alone gives abc, but the newer
    /// userDataxyz.new and userDataxyz.broken1 do not beat abc.
    /// </summary>
    [Theory]
    [InlineData("", "[a-z]{10}")]
    [InlineData("userDataabc", "abc")]
    [InlineData("userDataabc.bak", "abc")]
    [InlineData("userDataabc userDataabc.bak userDataxyz.broken1 userDataxyz.new log.txt", "abc")]
    [InlineData("userDataxyz userDataabc userDatadef", "def")] // the latest
    public void A_player_finds_the_save_that_is_there(string files, string id)
    {
        using var folder = new TempFolder();
        Write(folder, files);
        string first;
        using (new GameRun("", data: folder.Path))
            first = ZPlatformUtils.Instance.GetUUID();
        Assert.Matches($"^{id}$", first);
        using (new GameRun("", data: folder.Path))
            Assert.Equal(first, ZPlatformUtils.Instance.GetUUID());

        // The folder has an id by now, and may have a save of its own: that one comes before those of others.
        Write(folder, "userDatacopied");
        // With no files the first id was made up and has no save, so userDatacopied wins;
        // otherwise the id's own save does.
        using (new GameRun("", data: folder.Path))
            Assert.Equal(files == "" ? "copied" : first, ZPlatformUtils.Instance.GetUUID());
    }

    [Theory]
    [InlineData("a/../../elsewhere")]
    [InlineData("a\\u0000")]
    public void Settings_from_others_choose_no_file(string id)
    {
        using var folder = new TempFolder();
        folder.Write("store.json", $$"""{"velmora_orvane_uuid":"{{id}}"}""");
        using var game = new GameRun("", data: folder.Path);
        Assert.Matches("^[a-z]{10}$", ZPlatformUtils.Instance.GetUUID());
    }

    private static void Write(TempFolder folder, string files)
    {
        // Dates are set by hand, a minute apart, because files written in quick succession could
        // share one.
        var time = DateTime.UtcNow.AddDays(-1);
        foreach (var file in files.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            folder.Write(file, "");
            File.SetLastWriteTimeUtc(Path.Combine(folder.Path, file), time = time.AddMinutes(1));
        }
    }

    [Fact]
    public void Ids_made_at_the_same_moment_differ() =>
        Assert.Equal(100, Enumerable.Range(0, 100).Select(_ => ZPlatformUtils.GenUUID(10)).Distinct().Count());

    [Fact]
    public void A_letter_keeps_its_texts_whatever_they_hold() =>
        Assert.Equal(
            "mailto:help@orvane.example?subject=a%26b&body=1%2B1%3F%0Ax%20%25",
            ZPlatformUtils.MailAddress("a&b", "1+1?\nx %", "help@orvane.example"));
}
