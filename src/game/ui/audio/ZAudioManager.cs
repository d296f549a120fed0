namespace Orvane;

/// <summary>
/// Sounds and looped music over a pool of sources below one object. The game asks for both over the bus; see
/// <see cref="ZAudioLogic"/>.
/// </summary>
public sealed class ZAudioManager
{
    /// <summary>When a sound is needed. Common ones belong to every group.</summary>
    public enum PlayType
    {
        Common = 0,
        Lobby = 1,
        Game = 2,
    }

    public const string AUDIOPATH = "Audios/{0}/{1}";

    private const float SameSoundAgain = 0.06f;

    // Longer effects are tunes, in seconds.
    private const float Fanfare = 2, FanfareFade = 0.6f;

    private readonly SceneObject _audioSourceRoot;
    private readonly Dictionary<string, ZTableAudio.Entry> _audioEntries = [];
    private readonly Dictionary<string, AudioClip> _cacheAudioClips = [];
    private readonly Queue<AudioSource> _cacheAudioSources = [];
    private readonly Dictionary<string, Queue<AudioSource>> _playingAudioSources = [];
    private readonly Dictionary<string, double> _audioPlayTimestamps = [];
    private readonly List<PlayType> _preloaded = [];
    private List<AudioSource>? _playingMusicList;
    private int _muted;

    public ZAudioManager(SceneObject root)
    {
        _audioSourceRoot = root;
        foreach (var row in ZTableManager.Instance.GetAudio()?.entries ?? [])
            _audioEntries.TryAdd(row.Resource, row);
    }

    public bool isPlayMusic { get; set; } = true;
    public bool isPlaySound { get; set; } = true;

    /// <summary>
    /// Silence that is no choice of the player's, while a video plays: it counts, and touches no setting. What sounded
    /// as an effect is over by the time it ends; music comes back.
    /// </summary>
    public void Mute(bool mute)
    {
        _muted = Math.Max(0, _muted + (mute ? 1 : -1));
        PauseMusic(!isPlayMusic);
    }

    public void PlayAudio(string clipName)
    {
        if (!isPlaySound || _muted > 0)
            return;
        if (_audioPlayTimestamps.TryGetValue(clipName, out var last) && Clock.RealTime - last < SameSoundAgain)
            return;
        if (GetAudioClip(clipName) is not { } clip || GetAudioSource(clipName) is not { } source)
            return;
        if (clip.Length > Fanfare)
            EndFanfares();
        SetAudioClip(source, clip, false, Volume(clipName));
        source.Play();
        if (!_playingAudioSources.TryGetValue(clipName, out var playing))
            _playingAudioSources[clipName] = playing = [];
        playing.Enqueue(source);
        _audioPlayTimestamps[clipName] = Clock.RealTime;
    }

    /// <summary>Takes back sources that have finished, one of each sound a frame.</summary>
    public void Update()
    {
        foreach (var playing in _playingAudioSources.Values)
            if (playing.TryPeek(out var oldest) && !oldest.Loop && !oldest.IsPlaying)
                PutAudioSource(playing.Dequeue());
    }

    /// <summary>Replaces the music by layers that sound together.</summary>
    /// <param name="rise">Seconds in which they come in; 0 for at once.</param>
    public void PlayMusics(IReadOnlyList<string>? clipNameList, float rise = 0)
    {
        if (clipNameList is null)
            return;
        foreach (var source in _playingMusicList ?? [])
            PutAudioSource(source);
        if (isPlayMusic)
            EndFanfares();
        _playingMusicList = [];
        foreach (var name in clipNameList)
        {
            if (GetAudioClip(name) is not { } clip || GetAudioSource(name) is not { } source)
                continue;
            SetAudioClip(source, clip, true, rise > 0 ? 0 : MusicVolume(name));
            source.Play();
            if (rise > 0)
                Fade(source, MusicVolume(name), rise);
            _playingMusicList.Add(source);
        }
        // What else was prepared is not asked for now.
        foreach (var clip in _cacheAudioClips.Values)
            clip.Release();
    }

    /// <summary>What the loading screen plays outlives it, and fades like all music when the next begins.</summary>
    public void TakeOver(AudioSource[] music)
    {
        foreach (var source in music)
            source.Node.SetParent(_audioSourceRoot.Node);
        _playingMusicList = [.. music];
    }

    // Two tunes at once are none.
    private void EndFanfares()
    {
        foreach (var playing in _playingAudioSources.Values)
            foreach (var source in playing)
                if (source.IsPlaying && source.Clip is { Length: > Fanfare })
                    Fade(source, 0, FanfareFade);
    }

    // In place of one that still goes on. The end of a level stops none of this name.
    private static Tween Fade(AudioSource source, float volume, float seconds)
    {
        Tween.KillTarget(source);
        return source.FadeTo(volume, seconds).Named("audio_stop_fade_tween");
    }

    /// <summary>Lets the music fade away; new music may start meanwhile.</summary>
    public void StopMusic()
    {
        foreach (var source in _playingMusicList ?? [])
            Fade(source, 0, 1).OnDone(() => PutAudioSource(source));
        _playingMusicList = null;
    }

    /// <summary>Silences the music, which goes on unheard, or brings it back.</summary>
    public void PauseMusic(bool pause)
    {
        foreach (var source in _playingMusicList ?? [])
        {
            Tween.KillTarget(source);
            source.Volume = pause || _muted > 0 || source.Clip is null ? 0 : Volume(source.Clip.Name);
        }
    }

    public void PreloadAudioSync(PlayType type)
    {
        if (_preloaded.Contains(type))
            return;
        _preloaded.Add(type);
        foreach (var name in ClipsOf(type))
            if (!_cacheAudioClips.ContainsKey(name))
                Cache(name, Assets.Load<AudioClip>(GetAudioClipPath(name)));
    }

    /// <summary>The music of a group will be asked for in a moment.</summary>
    public void PrepareMusic(PlayType type)
    {
        foreach (var row in _audioEntries.Values)
            if (row.Playtype == (int)type)
                _cacheAudioClips.GetValueOrDefault(row.Resource)?.Prepare();
    }

    /// <summary>Loads the sounds of a group in the background; the callback always comes, once.</summary>
    public void PreloadAudioAsync(PlayType type, Action? preLoadCallBack)
    {
        if (_preloaded.Contains(type))
        {
            preLoadCallBack?.Invoke();
            return;
        }
        _preloaded.Add(type);
        var left = 1;
        foreach (var name in ClipsOf(type))
        {
            if (_cacheAudioClips.ContainsKey(name))
                continue;
            left++;
            ZResourceManager.Instance.CreateAsync<AudioClip>(GetAudioClipPath(name), false, clip =>
            {
                if (!_cacheAudioClips.ContainsKey(name))
                    Cache(name, clip);
                Done();
            });
        }
        Done();

        void Done()
        {
            if (--left == 0)
                preLoadCallBack?.Invoke();
        }
    }

    /// <summary>Frees the sounds of a group; one that still sounds is freed when it has ended.</summary>
    public void UnloadAudioSync(PlayType type)
    {
        if (!_preloaded.Remove(type))
            return;
        foreach (var row in _audioEntries.Values)
            if (row.Playtype == (int)type && _cacheAudioClips.Remove(row.Resource, out var clip))
                Assets.Unload(clip);
    }

    public bool IsMusicPlaying(string clipName) =>
        _playingMusicList?.Exists(source => string.Equals(source.Clip?.Name, clipName, StringComparison.InvariantCultureIgnoreCase)) ?? false;

    public static string GetAudioClipPath(string clipName) => string.Format(AUDIOPATH, "en", clipName);

    public AudioClip? GetAudioClip(string clipName)
    {
        if (_cacheAudioClips.TryGetValue(clipName, out var clip))
            return clip;
        var path = GetAudioClipPath(clipName);
        clip = Assets.Load<AudioClip>(path);
        if (clip is null)
            Log.Error("[Audio]Can't load audioPath =" + path);
        else
            _cacheAudioClips[clipName] = clip;
        return clip;
    }

    public AudioSource? GetAudioSource(string clipName) =>
        _cacheAudioSources.TryDequeue(out var source) ? source
            : Assets.Load<Template>("Prefabs/Audio/BaseAudio")?.Copy(_audioSourceRoot).Get<AudioSource>();

    public void PutAudioSource(AudioSource audioSource)
    {
        audioSource.Stop();
        Tween.KillTarget(audioSource);
        audioSource.Clip = null;
        _cacheAudioSources.Enqueue(audioSource);
        audioSource.Volume = 1;
    }

    public void SetAudioClip(AudioSource audioSource, AudioClip audioClip, bool loop, float volume)
    {
        audioSource.Clip = audioClip;
        audioSource.Auto = false;
        audioSource.Loop = loop;
        audioSource.Volume = volume;
    }

    private float Volume(string clipName) => _audioEntries.TryGetValue(clipName, out var row) ? row.Volume : 1;

    private float MusicVolume(string clipName) => isPlayMusic && _muted == 0 ? Volume(clipName) : 0;

    private IEnumerable<string> ClipsOf(PlayType type) => _audioEntries.Values
        .Where(row => row.Playtype == (int)PlayType.Common || row.Playtype == (int)type)
        .Select(row => row.Resource);

    private void Cache(string name, AudioClip? clip)
    {
        if (clip is null)
            Log.Error("[Audio]PreloadAudio Failed,audioPath = " + GetAudioClipPath(name));
        else
            _cacheAudioClips[name] = clip;
    }
}
