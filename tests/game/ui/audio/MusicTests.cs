/*
 * Plays music and effects through one ZAudioManager and judges them by the volumes of the
 * AudioSources that play below its root object. Time passes when a test calls Play or Step on the
 * game's host, so the moments chosen there decide whether a fade is still running or over.
 */
namespace Orvane.Game.Tests;

/// <summary>Music in layers, the ways to silence it, and what many sounds at once do.</summary>
public sealed class MusicTests : IDisposable
{
    private readonly GameRun _game = new("");
    private readonly SceneObject _root;
    private readonly ZAudioManager _audio;

    public MusicTests()
    {
        ZStage.Show("UI/Common/GreenButton");
        _root = new SceneObject("music");
        _audio = new ZAudioManager(_root);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A source that plays at volume 0 is listed and a stopped one is left out, so the length tells
    /// what plays and the values tell what is heard.
    /// </summary>
    private float[] Volumes => [.. _root.Below<AudioSource>().Where(source => source.IsPlaying).Select(source => source.Volume)];

    [Fact]
    public void Layers_play_unheard_while_music_is_off_and_a_video_silences_them_for_its_time()
    {
        _audio.isPlayMusic = false;
        _audio.PlayMusics(["music_main", "music_ambient"]);
        Assert.Equal([0, 0], Volumes);
        _audio.isPlayMusic = true;
        _audio.PauseMusic(false);
        float[] heard = [0.35f, 0.4f];
        Assert.Equal(heard, Volumes);
        // Mutes are counted: after two calls with true, the first false leaves both layers at 0
        // and the second brings 0.35 and 0.4 back.
        _audio.Mute(true);
        _audio.Mute(true);
        _audio.Mute(false);
        Assert.Equal([0, 0], Volumes);
        _audio.Mute(false);
        Assert.Equal(heard, Volumes);
    }

    [Fact]
    public void New_music_begins_while_the_old_fades_and_sources_are_used_again()
    {
        _audio.PlayMusics(["music_main", "music_fire"]);
        _audio.StopMusic();
        _audio.PlayMusics(["music_game"]);
        _game.Host.Play(0.5f);
        // Half a second in, the two fading layers and the new one play; after 1.1 seconds the old
        // two have stopped, and the three layers that follow need no fourth source.
        Assert.Equal(3, Volumes.Length);
        Assert.True(_audio.IsMusicPlaying("MUSIC_GAME"));
        _game.Host.Play(0.6f);
        Assert.Single(Volumes);
        _audio.PlayMusics(["music_main", "music_ambient", "music_fire"]);
        Assert.Equal((3, 3), (Volumes.Length, _root.Below<AudioSource>().Count()));
    }

    [Fact]
    public void A_tune_makes_room_for_music()
    {
        _audio.PlayAudio("m3_complete");
        _game.Host.Play(0.1f);
        _audio.PlayMusics(["music_game"]);
        _game.Host.Play(0.7f);
        // The tune's source still plays after 0.7 seconds, but at 0.
        Assert.Equal([0, 0.32f], Volumes);
    }

    [Fact]
    public void Who_skips_the_fireworks_hears_one_tune()
    {
        _audio.PlayAudio("m3_success");
        _game.Host.Play(0.1f);
        _audio.PlayAudio("m3_complete");
        _game.Host.Play(0.7f);
        Assert.Equal([0, 0.8f], Volumes);
    }

    /// <summary>Many pieces that go at once are heard as one, also when the game runs fast.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    public void A_sound_does_not_begin_again_at_once(float speed)
    {
        Clock.Scale = speed;
        for (var i = 0; i < 5; i++)
        {
            _audio.PlayAudio("m3_complete");
            _game.Host.Step();
        }
        // Five requests, one step apart, leave two sources playing at either speed.
        Assert.Equal(2, Volumes.Length);
    }

    [Fact]
    public void A_group_is_loaded_once_and_what_sounds_outlives_its_release()
    {
        var loaded = 0;
        _audio.PreloadAudioAsync(ZAudioManager.PlayType.Lobby, () => loaded++);
        _game.Host.Play(0.1f);
        _audio.PreloadAudioAsync(ZAudioManager.PlayType.Lobby, () => loaded++);
        // The second request calls back too, and before any time is played.
        Assert.Equal(2, loaded);
        _audio.PlayMusics(["music_main"]);
        _audio.UnloadAudioSync(ZAudioManager.PlayType.Lobby);
        _game.Host.Play(0.5f);
        Assert.Single(Volumes);
        _audio.PlayMusics(["music_main"]);
        Assert.Single(Volumes);
        Assert.Empty(_game.Errors);
    }
}
