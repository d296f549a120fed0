using System.Globalization;
using System.Security.Cryptography;

namespace Orvane;

/// <summary>The one bridge between the game and the machine it runs on.</summary>
public sealed partial class ZPlatformUtils
{
    public const string DefaultLanguage = "EN";

    private const string UuidKey = "velmora_orvane_uuid";
    private const string SaveFilePrefix = "userData";
    private const int UuidLength = 10, LongestUuid = 100;

    private static readonly PerRun<ZPlatformUtils> _instance = new(static () => new ZPlatformUtils());

    private string _udid = "";

    private ZPlatformUtils() => RequestIosIDFA = callback => callback?.Invoke(debugState);

    public static ZPlatformUtils Instance => _instance.Value;

    /// <summary>The game's code for each system language that it knows.</summary>
    public static readonly Dictionary<string, string> LangMap = new()
    {
        ["zhs"] = "CHS",
        ["zh"] = "CH",
        ["en"] = "EN",
        ["de"] = "DE",
        ["fr"] = "FR",
        ["it"] = "IT",
        ["ja"] = "JP",
        ["ko"] = "KR",
        ["es"] = "ES",
        ["ru"] = "RU",
        ["th"] = "TH",
        ["pt"] = "PT",
        ["in"] = "IN",
        ["id"] = "IN",
        ["nl"] = "DU",
        ["tr"] = "TR",
    };

    public static string SystemLangToLanguageCode(string sysLang) => LangMap.GetValueOrDefault(sysLang, DefaultLanguage);

    /// <summary>So many random small letters.</summary>
    public static string GenUUID(int len) => RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz", len);

    /// <summary>This installation's id, made once and kept. The save file bears it in its name.</summary>
    public string GetUUID()
    {
        if (_udid != "")
            return _udid;
        var known = KeyValueStore.GetString(UuidKey);
        // It becomes part of a file's name. Players pass on whole folders, and such settings must not choose another place.
        if (known.Length > LongestUuid || !known.All(char.IsAsciiLetterOrDigit))
            known = "";
        _udid = FindUuidOfSave(known) ?? (known == "" ? GenUUID(UuidLength) : known);
        if (_udid != known)
        {
            KeyValueStore.Set(UuidKey, _udid);
            KeyValueStore.Save();
        }
        return _udid;
    }

    /// <summary>Forgets all settings but this id: the save file goes by it.</summary>
    public void ClearSettings()
    {
        var id = GetUUID();
        KeyValueStore.Clear();
        KeyValueStore.Set(UuidKey, id);
        KeyValueStore.Save();
    }

    /// <summary>
    /// The id in the name of the save that is there, the known one before all others, else the latest: who has lost the
    /// settings, or copied the save of another machine into this folder, goes on with that game.
    /// </summary>
    private static string? FindUuidOfSave(string known)
    {
        var saves = new DirectoryInfo(Files.Data).EnumerateFiles(SaveFilePrefix + "*")
            .Select(file => (Id: IdOfSave(file.Name), Time: file.LastWriteTimeUtc))
            .Where(save => save.Id != "")
            .OrderByDescending(save => save.Time)
            .ToList();
        return saves.Exists(save => save.Id == known) ? known : saves.FirstOrDefault().Id;
    }

    // What was set aside as broken, or never finished, is no save.
    private static string IdOfSave(string file)
    {
        var parts = file[SaveFilePrefix.Length..].Split('.');
        return parts is [_] or [_, "bak"] ? parts[0] : "";
    }

    /// <summary>The machine's language as a code of the game.</summary>
    public string GetSystemLanguage()
    {
        var language = Machine.Language;
        // Where Chinese is written in its old characters the system says no more than "zh" and the country.
        if (language == "zh" && GetCountryCode() is not ("TW" or "HK" or "MO"))
            language = "zhs";
        return SystemLangToLanguageCode(language);
    }

    public string GetCountryCode() => Machine.Country;

    public string GetPlatform() =>
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    public string GetPlatformVersion() => Environment.OSVersion.Version.ToString();

    /// <summary>Milliseconds since the machine started.</summary>
    public long GetSystemUpTime() => Machine.Uptime;

    /// <summary>The zone's whole hours from UTC, such as "UTC+8".</summary>
    public string GetTimeZone()
    {
        var offset = TimeZoneInfo.Local.GetUtcOffset(Machine.UtcNow);
        return "UTC" + ((int)offset.TotalHours).ToString("+#;-#;+0", CultureInfo.InvariantCulture);
    }

    /// <summary>Opens a letter in the player's mail program.</summary>
    public void SendEmail(string title, string body, string address) => OpenAddress(MailAddress(title, body, address));

    /// <summary>The letter as an address; whatever the texts hold, they stay what they are.</summary>
    internal static string MailAddress(string title, string body, string address)
    {
        var to = string.Join('@', address.Split('@').Select(Uri.EscapeDataString));
        return $"mailto:{to}?subject={Uri.EscapeDataString(title)}&body={Uri.EscapeDataString(body)}";
    }

    public void OpenStoreUrl(string url) => OpenAddress(url);
    public void RateApp(string url) => OpenAddress(url);

    private static void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto")
            Files.Open(address);
        else
            Log.Error("This address is not opened: " + address);
    }

    public void SetClipboard(string content) => Machine.Clipboard = content;

    /// <summary>The part of the screen that nothing covers.</summary>
    public Rect GetSafeArea() => new(0, 0, 1920, 1080);

    public void NeverSleep() => Host.Current.KeepAwake = true;

    /// <summary>What the platform wants to do itself when the player quits; the engine ends the program.</summary>
    public void Exit() { }
}
