/*
 * Listens on the event bus for sound and music requests and passes them to a ZAudioManager, which
 * owns the clips and sources. registerEvents chooses the manager and must run before any handler
 * can work; OnFrame then drives it. The music of each scene is a list of clips that sound
 * together.
 */
using ZSettingEvents;

namespace Orvane;

/// <summary>Turns what the bus asks for into sounds and music.</summary>
public sealed class ZAudioLogic : ZLogicBase
{
    internal static readonly string[] TreasureMusic = ["music_treasure"];
    private static readonly string[] HomeMusic = ["music_main", "music_ambient", "music_fire"];
    private static readonly string[] LevelMusic = ["music_game"];

    // Home is near: its wind and its fire, below the tune of a win and after it.
    private static readonly string[] EndingMusic = HomeMusic[1..];
    private const float EndingRise = 3;

    /// <summary>
    /// Null until registerEvents has run, which OnFrame allows for.
    /// </summary>
    private ZAudioManager? _audioManager;

    protected override void registerEvents()
    {
        // The level editor has no runtime root, so it gets a sound of its own.
        _audioManager = ZEraseManager.Instance.isEditor ? new ZAudioManager(Object) : ZGameRuntime.audioManager;
        var events = GetEventComp();
        events.Listen<SoundEnabled>(e => _audioManager.isPlaySound = e.enabled);
        events.Listen<MusicEnabled>(e =>
        {
            // The flag is set as well as the volume, because music that starts later reads it.
            // Music switched off goes on at volume 0 and can be brought back.
            _audioManager.isPlayMusic = e.enabled;
            _audioManager.PauseMusic(!e.enabled);
        });
        events.Listen<PlayAudio>(e => _audioManager.PlayAudio(e.audioName));
        events.Listen<PauseMusic>(_ => _audioManager.StopMusic());
        events.Listen<EditorPreLoadSound>(_ =>
        {
            _audioManager.PreloadAudioSync(ZAudioManager.PlayType.Lobby);
            _audioManager.PreloadAudioSync(ZAudioManager.PlayType.Game);
        });
        events.Listen<PreLoadSound>(e =>
        {
            // Loading comes first, since PrepareMusic touches only clips that are already in the
            // cache.
            _audioManager.PreloadAudioSync(e.playType);
            _audioManager.PrepareMusic(e.playType);
        });
        events.Listen<UnloadSound>(e =>
        {
            // Where the quality setting says no, the clips stay in memory and the request does
            // nothing.
            if (ZQualityHelper.unloadSound)
                _audioManager.UnloadAudioSync(e.playType);
        });
        // An unknown scene gives null, which leaves the present music playing. Only Ending rises,
        // over 3 seconds; the others start at full volume at once.
        events.Listen<PlayMusic>(e => _audioManager.PlayMusics(e.sceneType switch
        {
            PlayMusic.SceneType.Orvane => HomeMusic,
            PlayMusic.SceneType.Game or PlayMusic.SceneType.Treasure_Game => LevelMusic,
            PlayMusic.SceneType.Treasure => TreasureMusic,
            PlayMusic.SceneType.Ending => EndingMusic,
            _ => null,
        }, e.sceneType == PlayMusic.SceneType.Ending ? EndingRise : 0));
    }

    /// <summary>
    /// Returns finished sources to the pool; without it each new sound would soon need another copy
    /// of the source template.
    /// </summary>
    protected override void OnFrame() => _audioManager?.Update();
}
