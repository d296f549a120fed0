namespace ZSettingEvents;

/// <summary>Whether sounds play.</summary>
public sealed class SoundEnabled : ZGameEventBase<SoundEnabled>
{
    public bool enabled;

    public static SoundEnabled Create(bool enabled)
    {
        var e = Create();
        e.enabled = enabled;
        return e;
    }
}

/// <summary>Whether music plays.</summary>
public sealed class MusicEnabled : ZGameEventBase<MusicEnabled>
{
    public bool enabled;

    public static MusicEnabled Create(bool enabled)
    {
        var e = Create();
        e.enabled = enabled;
        return e;
    }
}

/// <summary>Whether the game may plan notifications.</summary>
public sealed class NotificationEnabled : ZGameEventBase<NotificationEnabled>
{
    public bool enabled;

    public static NotificationEnabled Create(bool enabled)
    {
        var e = Create();
        e.enabled = enabled;
        return e;
    }
}

/// <summary>Whether the screen runs at the full frame rate.</summary>
public sealed class HighQualityEnabled : ZGameEventBase<HighQualityEnabled>
{
    public bool enabled;

    public static HighQualityEnabled Create(bool enabled)
    {
        var e = Create();
        e.enabled = enabled;
        return e;
    }
}

/// <summary>Whether interstitials may be shown.</summary>
public sealed class InterAdEnabled : ZGameEventBase<InterAdEnabled>
{
    public bool enabled;

    public static InterAdEnabled Create(bool enabled)
    {
        var e = Create();
        e.enabled = enabled;
        return e;
    }
}

/// <summary>The language of the game, a code such as "CHS".</summary>
public sealed class CurrentLanguage : ZGameEventBase<CurrentLanguage>
{
    public string lang = null!;

    public static CurrentLanguage Create(string lang)
    {
        var e = Create();
        e.lang = lang;
        return e;
    }
}
