namespace Orvane;

/// <summary>What this build is and where its outside addresses lie.</summary>
public static class ZGameConfig
{
    public const string BUILD_ENV_ALPHA = "alpha";
    public const string BUILD_ENV_BETA = "beta";
    public const string BUILD_ENV_PRODUCTION = "production";

    /// <summary>"alpha" in a development run: values set on the debug panel count there.</summary>
    public static string BuildEnv => Host.Current.Development ? BUILD_ENV_ALPHA : BUILD_ENV_PRODUCTION;

    /// <summary>The build's number. Saves and settings remember the one that wrote them.</summary>
    public static int NativeVersion { get; set; } = 3;
    public static string AppVersion { get; set; } = "1.0." + NativeVersion;

    /// <summary>No clock is right that is behind this: December 2026, in Unix seconds.</summary>
    public const long BuildTime = 1796083200;
    public const string AppId = "com.velmora.orvane";
    /// <summary>The page of any game; its id follows.</summary>
    public const string StorePage = "https://orvane.example/apps/details?id=";
    public const string AppStoreUrl = StorePage + AppId;
    public const string SupportEmail = "support@orvane.example";
    public const string PrivacyPage = "https://orvane.example/privacy";

    /// <summary>Whether an address leads somewhere. Those in ".example" only let a development run show what uses them.</summary>
    public static bool IsKnown(string address) => address != "" && (Host.Current.Development || !address.Contains(".example", StringComparison.Ordinal));

    /// <summary>Servers of the debug login, name=address.</summary>
    public static readonly string[] Servers =
    [
        "Local=http://127.0.0.1:3000",
        "Alpha=http://alpha.orvane.example:3000",
    ];

    /// <summary>The font of each language; one without an entry uses that of "CHS".</summary>
    public static readonly Dictionary<string, string> FontByLanguage = new()
    {
        ["CHS"] = "Signika-Bold",
        ["DE"] = "Signika-Bold",
        ["FR"] = "Signika-Bold",
        ["IT"] = "Signika-Bold",
        ["KR"] = "GodoB",
        ["TR"] = "Turkish",
    };

    /// <summary>The languages a player can choose, with their own names. Any other code becomes "CHS".</summary>
    public static readonly Dictionary<string, string> LanguageSupported = new()
    {
        ["CHS"] = "简体中文",
        ["EN"] = "English",
    };
}
