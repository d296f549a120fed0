namespace Orvane;

/// <summary>
/// The game clock. Once a network time has arrived the clock is that time plus the machine's up-time since, so that
/// changing the device's clock moves nothing; until then it is the device's clock. Times are Unix seconds (UTC).
/// </summary>
public static partial class ZNewTimeUtils
{
    /// <summary>The game day turns at 19:00 UTC: its clock runs five hours ahead.</summary>
    public const int REFRESH_HOUR_UTC = -5;

    public const string KEY_SERVER_TIME_OFFSET = "serverTimeOffset";

    /// <summary>The Unix epoch as the device's zone writes it.</summary>
    public static readonly DateTime local1970 = DateTime.UnixEpoch.ToLocalTime();

    private const int RefreshHour = REFRESH_HOUR_UTC + 24;
    private const int SecondsPerDay = 86400;

    private sealed class State
    {
        public long LoginNetworkTime;
        public int LoginSystemUpTime;
        public bool IsTimeValid;
        public string TimeSlot = "";
    }

    private static readonly PerRun<State> _state = new(static () => new State());

    /// <summary>Whether a time source has set the clock.</summary>
    public static bool isTimeValid => _state.Value.IsTimeValid;

    /// <summary>The source that has set the clock: "ntp" or "firebase".</summary>
    public static string timeSlot => _state.Value.TimeSlot;

    /// <summary>Sets the clock by a time server; only the first time counts.</summary>
    public static void SyncNtpTime(long time)
    {
        if (!isTimeValid)
            SetFirst(time, "ntp");
    }

    /// <summary>Sets the clock by the game server, or corrects it when it is off by more than a minute.</summary>
    public static void SyncServerTime(long time)
    {
        if (!isTimeValid)
        {
            SetFirst(time, "firebase");
        }
        else if (Math.Abs(time - GetServerTime()) > 60)
        {
            Anchor(time);
            ZEventManager.Instance.Send(BI_BadTime.Create());
        }
    }

    private static void SetFirst(long time, string slot)
    {
        Anchor(time);
        _state.Value.IsTimeValid = true;
        _state.Value.TimeSlot = slot;
        Log.Note($"The clock is set by a server ({slot})");
        ZEventManager.Instance.Send(NetworkTimeAvailable.Create());
    }

    private static void Anchor(long time)
    {
        _state.Value.LoginNetworkTime = time;
        _state.Value.LoginSystemUpTime = GetSystemUpTime();
    }

    /// <summary>Whole seconds since the machine started; no change of a clock moves it.</summary>
    public static int GetSystemUpTime() => (int)(Machine.Uptime / 1000);

    /// <summary>Moves the clock for good, for development.</summary>
    public static void SetServerTimeOffset(int offsetDay, int offsetSec) =>
        KeyValueStore.Set(KEY_SERVER_TIME_OFFSET, KeyValueStore.GetInt(KEY_SERVER_TIME_OFFSET) + offsetDay * SecondsPerDay + offsetSec);

    public static long GetServerTime()
    {
        var state = _state.Value;
        var now = state.IsTimeValid
            ? state.LoginNetworkTime + (GetSystemUpTime() - state.LoginSystemUpTime)
            : UtcDateTimeToTimeStamp(Machine.UtcNow);
        return now + KeyValueStore.GetInt(KEY_SERVER_TIME_OFFSET);
    }

    public static DateTime GetServerUTCDateTime() => GetServerUTCDateTime(0);
    public static DateTime GetServerUTCDateTime(long offsetTime) => TimeStampToUtcDateTime(GetServerTime() + offsetTime);

    /// <summary>The clock of the game day: its date is the game date.</summary>
    public static DateTime GetRefreshDataTime() => GetServerUTCDateTime().AddHours(-REFRESH_HOUR_UTC);

    /// <summary>When the next game day begins, as the device's zone writes it.</summary>
    public static DateTime GetNextRefreshTimeInLocalZone()
    {
        var now = GetServerUTCDateTime();
        return now.Date.AddDays(now.Hour < RefreshHour ? 0 : 1).AddHours(RefreshHour).ToLocalTime();
    }

    /// <summary>The device's own clock in seconds, for what follows the player's wall clock.</summary>
    public static long GetLocalNowTime() => (long)(Machine.UtcNow.ToLocalTime() - local1970).TotalSeconds;

    public static DateTime TimeStampToUtcDateTime(long timeStamp) => DateTime.UnixEpoch.AddSeconds(timeStamp);
    public static long UtcDateTimeToTimeStamp(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>A date as a number whose digits read year, month and day.</summary>
    public static int TimeToDateInt(DateTime time) => time.Year * 10000 + time.Month * 100 + time.Day;

    /// <summary>Monday 0 to Sunday 6.</summary>
    public static int GetDayFromMonday(DayOfWeek dayOfWeek) => dayOfWeek switch
    {
        DayOfWeek.Sunday => 6,
        >= DayOfWeek.Monday and <= DayOfWeek.Saturday => (int)dayOfWeek - 1,
        _ => 0,
    };

    /// <summary>Days to the next Sunday: Monday 6 to Sunday 0.</summary>
    public static int GetDayOfWeek(DayOfWeek dayOfWeek) => 6 - GetDayFromMonday(dayOfWeek);

    /// <summary>The Sunday that ends the date's week, at the same time of day.</summary>
    public static DateTime GetSundayOfTheWeek(DateTime date) => date.AddDays(GetDayOfWeek(date.DayOfWeek));
}
