using ZSettingEvents;

namespace Orvane;

/// <summary>The player's settings: kept in the key-value store, and sent as properties to whoever listens.</summary>
public sealed class ZGameSettings : Singleton<ZGameSettings>
{
    public const string KEY_SOUND = "settings.sound";
    public const string KEY_MUSIC = "settings.music";
    public const string KEY_NOTIFICATION = "settings.notification";
    public const string KEY_HIGH_QUALITY = "settings.highQuality";
    public const string KEY_INTER_AD = "settings.interAd";
    public const string KEY_LANGUAGE = "settings.lang";

    private const string VersionKey = "GameSetting__";

    // The language with which this run started: the first look marks it as settled for this version.
    private static readonly PerRun<string?> _savedLanguage = new(static () => null);

    private bool _soundEnabled;
    private bool _musicEnabled;
    private bool _notificationEnabled;
    private bool _highQualityEnabled;
    private bool _interAdEnable;
    private string _currLanguage = "";

    /// <summary>Reads everything and defines the properties; start-up does it before anybody listens.</summary>
    public void Init()
    {
        _soundEnabled = Read(KEY_SOUND);
        _musicEnabled = Read(KEY_MUSIC);
        _notificationEnabled = Read(KEY_NOTIFICATION);
        _highQualityEnabled = Read(KEY_HIGH_QUALITY);
        _interAdEnable = Read(KEY_INTER_AD);

        var language = GetSavedLanguage();
        Log.Info("system language is " + language);
        SetLanguage(language);

        var events = GetEventComp();
        events.DefineProperty(() => SoundEnabled.Create(_soundEnabled));
        events.DefineProperty(() => MusicEnabled.Create(_musicEnabled));
        events.DefineProperty(() => NotificationEnabled.Create(_notificationEnabled));
        events.DefineProperty(() => CurrentLanguage.Create(_currLanguage));
        events.DefineProperty(() => HighQualityEnabled.Create(_highQualityEnabled));
        events.DefineProperty(() => InterAdEnabled.Create(_interAdEnable));
    }

    public bool soundEnabled
    {
        get => _soundEnabled;
        set => Write<SoundEnabled>(KEY_SOUND, _soundEnabled = value);
    }

    public bool musicEnabled
    {
        get => _musicEnabled;
        set => Write<MusicEnabled>(KEY_MUSIC, _musicEnabled = value);
    }

    /// <summary>No music in this run; the next one plays it again if the player wants it.</summary>
    public void SilenceMusic()
    {
        _musicEnabled = false;
        GetEventComp().NotifyProperty<MusicEnabled>();
    }

    public bool notificationEnabled
    {
        get => _notificationEnabled;
        set => Write<NotificationEnabled>(KEY_NOTIFICATION, _notificationEnabled = value);
    }

    /// <summary>The full frame rate: on in a level, off at home.</summary>
    public bool highQualityEnabled
    {
        get => _highQualityEnabled;
        set => Write<HighQualityEnabled>(KEY_HIGH_QUALITY, _highQualityEnabled = value);
    }

    /// <summary>Whether interstitials may be shown after levels.</summary>
    public bool interAdEnable
    {
        get => _interAdEnable;
        set => Write<InterAdEnabled>(KEY_INTER_AD, _interAdEnable = value);
    }

    /// <summary>A language code; one that is not supported becomes "CHS".</summary>
    public string currentLanguage
    {
        get => _currLanguage;
        set
        {
            SetLanguage(value);
            GetEventComp().NotifyProperty<CurrentLanguage>();
        }
    }

    public string GetCurrentLanguage() => _currLanguage != "" ? _currLanguage : _currLanguage = GetSavedLanguage();

    /// <summary>
    /// The language to start with: the stored one, but the device's in the first run of each version of the game.
    /// </summary>
    public static string GetSavedLanguage() => _savedLanguage.Value ??= FindSavedLanguage();

    public static int Bool2Int(bool b) => b ? 1 : 0;
    public static bool Int2Bool(int i) => i != 0;

    private static string FindSavedLanguage()
    {
        var device = ZPlatformUtils.Instance.GetSystemLanguage();
        if (!ZGameConfig.LanguageSupported.ContainsKey(device))
            device = device == "CH" ? "CHS" : "EN";

        var versionKey = VersionKey + ZGameConfig.NativeVersion;
        if (KeyValueStore.Has(KEY_LANGUAGE) && KeyValueStore.GetInt(versionKey) == 1)
        {
            var saved = KeyValueStore.GetString(KEY_LANGUAGE, device);
            Log.Info("Restore saved system language: " + saved);
            return saved;
        }
        KeyValueStore.Set(versionKey, 1);
        return device;
    }

    private void SetLanguage(string value)
    {
        var localization = ZLocalizationManager.Instance;
        localization.CurrentLang = value;
        _currLanguage = localization.CurrentLang;
        KeyValueStore.Set(KEY_LANGUAGE, _currLanguage);
    }

    private static bool Read(string key) => Int2Bool(KeyValueStore.GetInt(key, 1));

    private void Write<T>(string key, bool value) where T : ZGameEvent
    {
        KeyValueStore.Set(key, Bool2Int(value));
        GetEventComp().NotifyProperty<T>();
    }
}
