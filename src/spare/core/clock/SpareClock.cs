namespace Orvane;

public static class SpareClock
{
    private const int RefreshHour = ZNewTimeUtils.REFRESH_HOUR_UTC + 24;

    extension(ZNewTimeUtils)
    {
        /// <summary>When the next game week begins (Monday), as the device's zone writes it.</summary>
        public static DateTime GetNextLocalWeeklyRefreshDate()
        {
            var now = ZNewTimeUtils.GetServerUTCDateTime();
            var days = now.DayOfWeek == DayOfWeek.Monday && now.Hour < RefreshHour ? 0 : 7 - ZNewTimeUtils.GetDayFromMonday(now.DayOfWeek);
            return now.Date.AddDays(days).AddHours(RefreshHour).ToLocalTime();
        }

        /// <summary>Whether both dates fall in one week from Sunday to Saturday.</summary>
        public static bool IsInSameWeek(DateTime date1, DateTime date2) =>
            date1.Date.AddDays(-(int)date1.DayOfWeek) == date2.Date.AddDays(-(int)date2.DayOfWeek);

        public static int GetMonthDaysCount(DateTime dt) => DateTime.DaysInMonth(dt.Year, dt.Month);
    }
}
