namespace Orvane;

/// <summary>The game's clock: network time once it has been got, the device's before.</summary>
public static class ZNewTimeUtils
{
    public static bool isTimeValid { get; set; }

    public static long GetServerTime() => UtcDateTimeToTimeStamp(Machine.UtcNow);

    /// <summary>Seconds since the machine started; no change of a clock moves it.</summary>
    public static int GetSystemUpTime() => (int)(Machine.Uptime / 1000);

    public static DateTime GetServerUTCDateTime() => TimeStampToUtcDateTime(GetServerTime());

    /// <summary>The clock of the game day, which turns at 19:00 UTC.</summary>
    public static DateTime GetRefreshDataTime() => GetServerUTCDateTime().AddHours(5);

    public static int TimeToDateInt(DateTime date) => date.Year * 10000 + date.Month * 100 + date.Day;

    public static DateTime GetSundayOfTheWeek(DateTime date) => date.Date.AddDays((7 - (int)date.DayOfWeek) % 7);

    public static long UtcDateTimeToTimeStamp(DateTime date) => (long)(date - DateTime.UnixEpoch).TotalSeconds;

    public static DateTime TimeStampToUtcDateTime(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);
}
