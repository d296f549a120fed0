namespace Orvane;

public static class SpareNotifications
{
    private const int MorningHour = 8, NightHour = 22, NoonHour = 12, Minute = 20;

    extension(ZNotificationLogic)
    {
        /// <summary>A local time at which nobody sleeps: by day the same, else the next 12:20.</summary>
        public static DateTime ConvertToNonNightTime(DateTime date)
        {
            var isDay = date.TimeOfDay > TimeSpan.FromHours(MorningHour) && date.TimeOfDay < TimeSpan.FromHours(NightHour);
            return isDay ? date : date.Date.AddDays(date.Hour < NoonHour ? 0 : 1).AddHours(NoonHour).AddMinutes(Minute);
        }
    }
}
