namespace Orvane;

/// <summary>Assets could come anew over the network. They don't: what the game shows comes with it.</summary>
public static class ZOTAConfig
{
    public const int OTAVersion = 1;
    public const string kPlatform = "android";

    public static bool useOTA { get; set; }
    public static string OTAServer { get; set; } = "ASSETS_URL";
    public static int otaVersion { get; set; }
}
