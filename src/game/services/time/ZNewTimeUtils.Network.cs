using NTP;

namespace Orvane;

// Where the clock gets its time.
public static partial class ZNewTimeUtils
{
    private static readonly PerRun<ZNtpTimeManager> _network = new(static () => new ZNtpTimeManager());

    /// <summary>Asks the time servers; the first answer sets the clock.</summary>
    public static void GetNtpTime() => _network.Value.GetNTPTimeAsync();
}
