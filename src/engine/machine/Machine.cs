using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>The computer that the game runs on.</summary>
public static class Machine
{
    /// <summary>Milliseconds since the machine started; counts sleep and knows no wall clock.</summary>
    public static long Uptime => Host.Existing?.Uptime ?? BootClock.Milliseconds;
    public static int MemoryMb { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public static int MaxTexture => Host.Current.MaxTexture;
    public static string Model { get; } = $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    /// <summary>Connected to some network; that doesn't promise that a server answers.</summary>
    public static bool Online => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Two letters, "zh" or "en".</summary>
    public static string Language => Host.Existing?.Options.Language ?? SystemCulture.TwoLetterISOLanguageName;

    /// <summary>Two letters, "CN"; empty if the system names none.</summary>
    public static string Country { get; } = FindCountry();
    public static string Clipboard { get => Host.Current.Clipboard; set => Host.Current.Clipboard = value; }

    /// <summary>The only wall clock of the game.</summary>
    public static DateTime UtcNow => Host.Existing?.WallClock ?? DateTime.UtcNow;

    // Hosts change the culture of numbers and dates alone.
    private static CultureInfo SystemCulture => CultureInfo.CurrentUICulture;

    private static string FindCountry()
    {
        try
        {
            return SystemCulture.IsNeutralCulture || SystemCulture.Equals(CultureInfo.InvariantCulture)
                ? "" : new RegionInfo(SystemCulture.Name).TwoLetterISORegionName;
        }
        catch (ArgumentException)
        {
            return "";
        }
    }
}
