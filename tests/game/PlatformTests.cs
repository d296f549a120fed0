/*
 * Checks how a player's id is found or made, and how a mail link is put together.
 */
namespace Orvane.Game.Tests;

/// <summary>What the game learns from the machine, and what it keeps of it.</summary>
public class PlatformTests
{
    /// <summary>
    /// The id is what follows "userData" in the file names, without endings such as .bak. Two
    /// different ids leave no clear owner, so ten new letters are made.
    /// </summary>
    [Theory]
    [InlineData("", "[a-z]{10}")]
    [InlineData("userDataabc", "abc")]
    [InlineData("userDataabc.bak", "abc")]
    [InlineData("userDataabc userDataabc.bak userDataabc.broken1 log.txt", "abc")]
    [InlineData("userDataabc userDatadef", "[a-z]{10}")]
    public void A_player_whose_settings_are_lost_finds_the_save_again(string files, string id)
    {
        using var folder = new TempFolder();
        foreach (var file in files.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            folder.Write(file, "");

        string first;
        using (new GameRun("", data: folder.Path))
            first = ZPlatformUtils.Instance.GetUUID();
        Assert.Matches($"^{id}$", first);

        // A further save must not change the id: the second run, on the same folder, keeps the
        // first answer.
        folder.Write("userDatazzz", "");
        using (new GameRun("", data: folder.Path))
            Assert.Equal(first, ZPlatformUtils.Instance.GetUUID());
    }

    [Fact]
    public void Ids_made_at_the_same_moment_differ() =>
        Assert.Equal(100, Enumerable.Range(0, 100).Select(_ => ZPlatformUtils.GenUUID(10)).Distinct().Count());

    /// <summary>
    /// A space becomes %20, not a plus sign.
    /// </summary>
    [Fact]
    public void A_letter_keeps_its_texts_whatever_they_hold() =>
        Assert.Equal(
            "mailto:help@orvane.example?subject=a%26b&body=1%2B1%3F%0Ax%20%25",
            ZPlatformUtils.MailAddress("a&b", "1+1?\nx %", "help@orvane.example"));
}
