namespace Orvane;

// Durations in whole seconds, clock times and numbers as the player reads them.
public static partial class CommonUtils
{
    public const int ONE_MINUTE = 60;
    public const int ONE_HOUR = 3600;

    /// <summary>"mm:ss" below an hour, else "hh:mm:ss" with the hours of all days.</summary>
    public static string DurationToHMS(int duration)
    {
        var span = TimeSpan.FromSeconds(duration);
        var hours = span.Days * 24 + span.Hours;
        return hours <= 0 ? $"{span.Minutes:D2}:{span.Seconds:D2}" : $"{hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
    }

    /// <summary>"mm:ss"; the minutes may pass 59.</summary>
    public static string DurationToMS(int duration) => $"{duration / ONE_MINUTE:D2}:{duration % ONE_MINUTE:D2}";

    public static string DurationToHMSWithDay(int duration)
    {
        var span = TimeSpan.FromSeconds(duration);
        var time = $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
        return span.Days <= 0 ? time : Localization("TID_CODE_TIME_MANY_DAYS", span.Days, time);
    }

    public static string DurationToHMSOrDay(int duration)
    {
        var days = TimeSpan.FromSeconds(duration).Days;
        return days <= 0 ? DurationToHMS(duration) : Localization("TID_CODE_TIME_MORE_THAN_ONE_DAY", days);
    }

    /// <summary>From a day on in words: the text DayHourKey takes days and hours, DayKey whole days.</summary>
    public static string DurationToHMSOrDayHour(int duration, string DayHourKey, string DayKey) =>
        DurationToHMSOrDayHourIfDayLessThan(duration, 1, DayHourKey, DayKey);

    public static string DurationToHMSOrDayHourIfDayLessThan(int duration, int day, string DayHourKey, string DayKey)
    {
        var span = TimeSpan.FromSeconds(duration);
        if (span.Days < day || span.Days <= 0)
            return DurationToHMS(duration);
        return span.Hours <= 0 ? Localization(DayKey, span.Days) : Localization(DayHourKey, span.Days, span.Hours);
    }

    public static string DurationToHMSOrDayUnified(int duration)
    {
        var days = TimeSpan.FromSeconds(duration).Days;
        return days < 2 ? DurationToHMS(duration) : Localization("TID_CODE_X_DAYS", days);
    }

    /// <summary>Hours and minutes in words, below an hour minutes and seconds.</summary>
    public static string GetFormattedTime(int time) => time >= ONE_HOUR
        ? Localization("TID_CODE_HOUR_MIN", time / ONE_HOUR, $"{time % ONE_HOUR / ONE_MINUTE:D2}")
        : Localization("TID_CODE_MIN_SECOND", $"{time / ONE_MINUTE:D2}", $"{time % ONE_MINUTE:D2}");

    /// <summary>A time of day: with "am" and "pm" in English, else by 24 hours.</summary>
    public static string GetLocalizedTime(int hour, int min, int sec)
    {
        if (CurrentLanguage != "en")
            return $"{hour:D2}:{min:D2}:{sec:D2}";
        return hour < 12 ? $"{hour:D2}:{min:D2}:{sec:D2} am" : $"{(hour > 12 ? hour - 12 : 12):D2}:{min:D2}:{sec:D2} pm";
    }

    public static int GetUnixTimeStamp() => unchecked((int)new DateTimeOffset(Machine.UtcNow, TimeSpan.Zero).ToUnixTimeSeconds());

    public static bool IsSameDay(DateTime dt1, DateTime dt2) => dt1.Date == dt2.Date;

    /// <summary>A number with the digits and marks of the player's language; "F0" is a whole one.</summary>
    public static string ToLocalizedString<T>(T num, string specifier) where T : IFormattable =>
        num.ToString(specifier, ZLocalizationManager.Instance.CurrentCulture);

    /// <summary>
    /// A price in tenths of the full one as the language counts: 8.5 stays "8.5" in Chinese, where one names what is
    /// left to pay, and is "15" elsewhere, where one names the per cent off.
    /// </summary>
    public static string ConvertDiscountByLanguage(float discount)
    {
        if (CurrentLanguage is not ("ch" or "chs"))
            return $"{100 - (int)(discount * 10):D2}";
        var whole = MathF.Round(discount);
        return MathF.Abs(discount - whole) > 0.02f ? discount.ToString("F1") : whole.ToString("F0");
    }

    private static string CurrentLanguage => ZLocalizationManager.Instance.CurrentLang.ToLowerInvariant();
}
