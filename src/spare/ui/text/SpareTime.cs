/*
 * Adds to CommonUtils the ways to show a duration in seconds or a time of day. The duration
 * methods differ in when they change from a clock form to a translated text with days; the texts
 * come from Localization.
 */
using static Orvane.CommonUtils;

namespace Orvane;

public static class SpareTime
{
    extension(CommonUtils)
    {
        public static int ONE_HOUR => 3600;

        public static string DurationToHMSWithDay(int duration)
        {
            // Hours are those left after whole days: 93784 seconds give one day and "02:03:04".
            var span = TimeSpan.FromSeconds(duration);
            var time = $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
            return span.Days <= 0 ? time : Localization("TID_CODE_TIME_MANY_DAYS", span.Days, time);
        }

        public static string DurationToHMSOrDay(int duration)
        {
            // Whole days only; from one day on, the hours left over are not shown.
            var days = TimeSpan.FromSeconds(duration).Days;
            return days <= 0 ? DurationToHMS(duration) : Localization("TID_CODE_TIME_MORE_THAN_ONE_DAY", days);
        }

        /// <summary>From a day on in words: the text DayHourKey takes days and hours, DayKey whole days.</summary>
        public static string DurationToHMSOrDayHour(int duration, string DayHourKey, string DayKey) =>
            DurationToHMSOrDayHourIfDayLessThan(duration, 1, DayHourKey, DayKey);

        public static string DurationToHMSOrDayHourIfDayLessThan(int duration, int day, string DayHourKey, string DayKey)
        {
            var span = TimeSpan.FromSeconds(duration);
            // Below the given number of days the clock form stays: with day 3, two days and five
            // hours are still shown by DurationToHMS. The second test keeps durations under a day
            // there even if day is 0.
            if (span.Days < day || span.Days <= 0)
                return DurationToHMS(duration);
            // Exactly two days use DayKey, two days and five hours DayHourKey; minutes are
            // dropped.
            return span.Hours <= 0 ? Localization(DayKey, span.Days) : Localization(DayHourKey, span.Days, span.Hours);
        }

        public static string DurationToHMSOrDayUnified(int duration)
        {
            var days = TimeSpan.FromSeconds(duration).Days;
            // Words begin at two full days: 172799 seconds still use the clock form, 172800 give 2
            // days.
            return days < 2 ? DurationToHMS(duration) : Localization("TID_CODE_X_DAYS", days);
        }

        /// <summary>Hours and minutes in words, below an hour minutes and seconds.</summary>
        public static string GetFormattedTime(int time) => time >= CommonUtils.ONE_HOUR
            ? Localization("TID_CODE_HOUR_MIN", time / CommonUtils.ONE_HOUR, $"{time % CommonUtils.ONE_HOUR / ONE_MINUTE:D2}")
            : Localization("TID_CODE_MIN_SECOND", $"{time / ONE_MINUTE:D2}", $"{time % ONE_MINUTE:D2}");

        /// <summary>A time of day: with "am" and "pm" in English, else by 24 hours.</summary>
        public static string GetLocalizedTime(int hour, int min, int sec)
        {
            if (CurrentLanguage != "en")
                return $"{hour:D2}:{min:D2}:{sec:D2}";
            // Noon stays 12 and later hours lose 12, so 13:05:00 becomes "01:05:00 pm".
            return hour < 12 ? $"{hour:D2}:{min:D2}:{sec:D2} am" : $"{(hour > 12 ? hour - 12 : 12):D2}:{min:D2}:{sec:D2} pm";
        }

        // The cast keeps the low 32 bits and does not throw, so a count above 2147483647 turns
        // negative.
        public static int GetUnixTimeStamp() => unchecked((int)new DateTimeOffset(Machine.UtcNow, TimeSpan.Zero).ToUnixTimeSeconds());

        // Compares the calendar dates as they stand, without converting time zones, so both must
        // be in the same one.
        public static bool IsSameDay(DateTime dt1, DateTime dt2) => dt1.Date == dt2.Date;
    }
}
