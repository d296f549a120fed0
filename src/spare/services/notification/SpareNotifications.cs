using ZNotification;

namespace Orvane;

public static class SpareNotifications
{
    private const int MorningHour = 8, NightHour = 22, NoonHour = 12, Minute = 20;

    extension(sNotification one)
    {
        /// <summary>Its place in the plan, as the id is.</summary>
        public int seqId => one.id;

        /// <summary>Until it is due.</summary>
        public long seconds => one.endTime - ZNewTimeUtils.GetLocalNowTime();

        /// <summary>None comes twice.</summary>
        public int intervalSeconds => 0;

        /// <summary>What a phone keeps with it.</summary>
        public string extra => $"{{id : {one.id}}}";
    }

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
