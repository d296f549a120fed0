/*
 * Checks that the text manager fetches a text once and then takes it from disk. Two games run one
 * after the other on the same data folder, with a counter in the fetch function.
 */
namespace Orvane.Spare.Tests;

/// <summary>Texts by their address.</summary>
public sealed class TextDownloadTests
{
    [Fact]
    public void What_was_loaded_once_lies_on_disk()
    {
        using var data = new TempFolder();
        var (text, asked) = ("", 0);
        for (var run = 0; run < 2; run++)
        {
            using var game = new GameRun("", data: data.Path);
            ZWebTransport.Fetch = (_, _) =>
            {
                asked++;
                return Task.FromResult("Grüße"u8.ToArray());
            };
            // Without this the text of the first run would end the wait below at once, and the
            // second run would prove nothing.
            text = "";
            ZTextManager.Instance.GetText("https://letters.example/letter.txt", answer => text = answer);
            game.Until(() => text != "", 60);
        }
        Assert.Equal(("Grüße", 1), (text, asked));
    }

    /// <summary>
    /// Only the last ending is cut off, so "level.old.txt" keeps its ".old". A name without slash
    /// or dot comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("https://a/b/level.old.txt", "level.old")]
    [InlineData("name", "name")]
    public void A_text_has_the_name_of_its_file(string url, string name) => Assert.Equal(name, ZTextManager.GetFileNameWithoutExtFromUrl(url));
}
