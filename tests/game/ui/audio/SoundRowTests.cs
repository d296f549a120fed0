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

    [Fact]
    public void Nothing_clips_or_clicks_and_the_music_is_long()
    {
        using var game = new GameRun("");
        foreach (var file in Directory.GetFiles(Path.Combine(GameRun.Content, "Resources", "Audios", "en"), "*.sound"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var clip = Assets.Load<AudioClip>("Audios/en/" + name)!;
            var samples = Synthesizer.Play(clip.Recipe);
            // Three decibels are left for what sounds together.
            Assert.True(Math.Max(samples.Max(), -samples.Min()) <= 23300, $"{name} is too loud");
            var end = name.StartsWith("music_") ? samples[0] : 0;
            Assert.True(Math.Abs(end - samples[^clip.Channels]) < 200, $"{name} ends with a click");
            if (name is "music_main" or "music_game" or "music_treasure")
                Assert.True(clip.Length >= 85, $"{name} repeats too soon");
        }
        Assert.Empty(game.Errors);
    }
}
