namespace Orvane;

// Durations in whole seconds, clock times and numbers as the player reads them.
public static partial class CommonUtils
{
    public const int ONE_MINUTE = 60;

    /// <summary>"mm:ss" below an hour, else "hh:mm:ss" with the hours of all days.</summary>
    public static string DurationToHMS(int duration)
    {
        var span = TimeSpan.FromSeconds(duration);
        var hours = span.Days * 24 + span.Hours;
        return hours <= 0 ? $"{span.Minutes:D2}:{span.Seconds:D2}" : $"{hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
    }

    /// <summary>"mm:ss"; the minutes may pass 59.</summary>
    public static string DurationToMS(int duration) => $"{duration / ONE_MINUTE:D2}:{duration % ONE_MINUTE:D2}";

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

    internal static string CurrentLanguage => ZLocalizationManager.Instance.CurrentLang.ToLowerInvariant();
}
