namespace Orvane.Game.Tests;

/// <summary>A sound without a row plays too loud, and is made only when it is first heard: in the middle of a move.</summary>
public sealed class SoundRowTests
{
    [Fact]
    public void Every_effect_has_a_row_that_tells_its_volume_and_when_to_load_it()
    {
        var rows = GameTables.Loaded.GetAudio()!.entries.Select(row => row.Resource);
        var effects = Directory.GetFiles(Path.Combine(GameRun.Content, "Resources", "Audios", "en"), "*.sound")
            .Select(file => Path.GetFileNameWithoutExtension(file)).Where(name => !name.StartsWith("music_"));
        Assert.Empty(effects.Except(rows));
    }
}
