/*
 * Collects the candidates for a plan in _notifications, from which Choose later keeps at most one
 * for each moment. Events, full energy and the daily reminders each have a method that works out
 * times and hands them to Add, which looks up the text. Times are compared in UTC by the machine's
 * clock, while calendar days and hours are taken in the player's zone: ToLocal and At lead from
 * one to the other. The noon reminders must be scheduled before the evening ones, because
 * AddOnceADay looks for the noon partner in the list.
 */
using ZNotification;

namespace Orvane;

// What there is to remind of, and when.
public sealed partial class ZNotificationLogic
{
    /// <summary>So many days ahead the player is reminded of gift, tasks and energy.</summary>
    private const int MAX_TIMES_OF_NOTIFICATION_1220 = 6;

    private const int Noon = 12, Evening = 20, Minute = 20;
    private const int DailyBonus = 2001, DailyTasks = 3001, DailyTaskReward = 3002;

    private static readonly int[] _energyFull = [1001, 1002];
    private static readonly TimeSpan _soonest = TimeSpan.FromMinutes(30);
    private static readonly TimeSpan _morning = TimeSpan.FromHours(8), _night = TimeSpan.FromHours(22);

    /// <summary>Events open by the time of the servers, alarms go by the machine's.</summary>
    private static DateTime FromServerTime(DateTime time) => time + (Machine.UtcNow - ZNewTimeUtils.GetServerUTCDateTime());

    /// <summary>The trail that is open now has no step and no chest left for the player.</summary>
    private static bool IsWalkedTrail(ZTableEvent.Entry entry) => ZEventHelper.IsThisTypeEvent(entry.Id, ZOrvaneTreasureHelper.EVENT_TYPE)
        && ZOrvaneTreasureHelper.IsTreasureEventRunning() && ZOrvaneTreasureHelper.OrvaneTreasureData.level > ZOrvaneTreasureHelper.LastStep;

    private void ScheduleNotificationsForEvents()
    {
        foreach (var entry in ZTableManager.Instance.GetEvent().entries)
        {
            // No reminder for an event the player's level can't enter yet, nor for a trail he has
            // finished.
            if (ZGameRuntime.UserData.GetLevel() < entry.NeedLevel || IsWalkedTrail(entry))
                continue;
            var (opening, closing) = ZEventHelper.GetCurrentOrNextRun(entry);
            // If the machine runs five minutes ahead of the servers, an opening at 10:00 server
            // time becomes 10:05 here, which is when the alarm has to go by this clock.
            ScheduleNotificationsForEvent(entry, FromServerTime(opening), FromServerTime(closing));
        }
    }

    private void ScheduleNotificationsForEvent(ZTableEvent.Entry entry, DateTime opening, DateTime closing)
    {
        var (first, last) = (ToLocal(opening), ToLocal(closing));
        if (Machine.UtcNow < opening)
        {
            // The start is announced at 12:20 on the opening day. An event that opens at 15:00
            // would be announced too early, so it moves to 12:20 on the next day, and is dropped
            // if the event has closed by then.
            var start = At(first, Noon);
            if (start < opening)
                start = At(first.AddDays(1), Noon);
            if (start < closing && IsDateTimeAppropriate(start))
                Add(start, entry.NotificationStartId, NotificationType.allEvent);
        }
        // Only a run of more than a day gets a reminder of its end.
        if (opening < closing.AddDays(-1))
        {
            var end = At(last, Evening);
            // An event that closes at 18:00 is over by 20:20, so its last call comes on the
            // evening before.
            if (end >= closing)
                end = At(last.AddDays(-1), Evening);
            if (!IsToday(end) && IsDateTimeAppropriate(end))
                Add(end, entry.NotificationEndId, NotificationType.allEvent);
        }
        // With an opening on day 1 and a closing on day 7 at the same hour, the notices fall on
        // days 2 to 5, as the end of the range is left out.
        if (opening < closing.AddDays(-2))
            ScheduleNotice(entry.NotificationNoticeId ?? "", first.AddDays(1), last.AddDays(-1));
    }

    /// <summary>A word a day between two dates, one text after the other.</summary>
    private void ScheduleNotice(string notificationIds, DateTime from, DateTime to)
    {
        var ids = new List<int>();
        CommonUtils.SplitStringToIds(ids, notificationIds, ',');
        var count = 0;
        // Without ids the loop doesn't run, which also keeps the remainder below from dividing by
        // zero.
        for (var day = from; day < to && ids.Count > 0; day = day.AddDays(1))
        {
            var time = At(day, Noon);
            if (IsToday(time))
                continue;
            // With two texts for days 2 to 5, planned on day 3: day 2 is over and counts, day 3 is
            // skipped uncounted, day 4 gets the second text and day 5 the first. The check for
            // night isn't needed, since the hour is 12:20.
            if (time > Machine.UtcNow)
                Add(time, ids[count % ids.Count], NotificationType.allEvent);
            // Days that are over have had their text.
            count++;
        }
    }

    private void ScheduleNotificationsForEnergyFull()
    {
        // Without a time there is nothing to wait for. A moment at night is dropped, not moved;
        // the daily reminders below take up the energy from then on.
        if (ZGameRuntime.UserData.energyData.energyFullDateTime?.ToUniversalTime() is { } full && IsDateTimeAppropriate(full))
            Add(full, CommonUtils.RandomElement(_energyFull), NotificationType.energyFull);
    }

    /// <summary>
    /// Adds up to three candidates for each day at the given hour. They share one moment, so Choose
    /// shows one of them at most, by the order in their rows.
    /// </summary>
    private void ScheduleNotificationsNormal(int hour, NotificationType type)
    {
        var user = ZGameRuntime.UserData;
        var nextRefresh = FromServerTime(ZNewTimeUtils.GetNextRefreshTimeInLocalZone().ToUniversalTime());
        var energyFull = user.energyData.energyFullDateTime?.ToUniversalTime();
        var today = ToLocal(Machine.UtcNow);
        for (var day = 0; day < MAX_TIMES_OF_NOTIFICATION_1220; day++)
        {
            var time = At(today.AddDays(day), hour);
            if (!IsDateTimeAppropriate(time))
                continue;
            // After the next refresh there is a new bonus and new tasks, so what the player has
            // claimed by now only matters for times before it.
            var isNextGameDay = time >= nextRefresh;
            if (ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Daily_Bonus) && (isNextGameDay || user.dailyBonusData.HasNewReward()))
                AddOnceADay(time, DailyBonus, type);
            if (ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Daily_Task))
                AddOnceADay(time, !isNextGameDay && ZDailyTaskHelper.IsRewardNotClaimed() ? DailyTaskReward : DailyTasks, type);
            // False as well when energyFull is null, so then no energy reminder is added.
            if (time >= energyFull)
                AddOnceADay(time, CommonUtils.RandomElement(_energyFull), type);
        }
    }

    /// <summary>What was said at noon isn't said again in the evening, nor the other way round.</summary>
    private void AddOnceADay(DateTime time, int notificationId, NotificationType type)
    {
        // Only an evening reminder looks for a partner: the same id at noon on the same local day.
        var noon = type == NotificationType.notificationOn2020
            ? _notifications.Find(one => one.type == NotificationType.notificationOn1220 && one.notificationId == notificationId
                && ToLocal(ZNewTimeUtils.TimeStampToUtcDateTime(one.notification.endTime)).Date == ToLocal(time).Date)
            : null;
        if (Add(time, notificationId, type) is not { } added || noon is null)
            return;
        // Linked both ways, so that choosing either excludes the other. If the noon one loses its
        // moment to a higher order, the evening one can still be shown.
        added.mutexNotification = noon;
        noon.mutexNotification = added;
    }

    private NotificationWithOrder? Add(DateTime time, int notificationId, NotificationType type)
    {
        // An id without a row in the table adds nothing, and the caller gets null.
        if (ZTableManager.Instance.GetNotificationByID(notificationId) is not { } row)
            return null;
        var texts = ZLocalizationManager.Instance;
        var added = new NotificationWithOrder
        {
            notification = new()
            {
                endTime = ZNewTimeUtils.UtcDateTimeToTimeStamp(time),
                title = texts.Translate(row.Title),
                text = texts.Translate(row.Desc),
            },
            order = row.Order,
            type = type,
            notificationId = notificationId,
        };
        _notifications.Add(added);
        return added;
    }

    /// <summary>Not right after the player has left, and not at night.</summary>
    private bool IsDateTimeAppropriate(DateTime time)
    {
        var local = ToLocal(time);
        // Exactly 30 minutes ahead is still too soon, and so is any time in the past, where the
        // difference is negative. The bounds of the night are strict too: 08:00 and 22:00 sharp
        // are refused, 08:01 is accepted.
        var isSoon = time - Machine.UtcNow <= _soonest;
        if (!isSoon && local.TimeOfDay > _morning && local.TimeOfDay < _night)
            return true;
        Log.Info($"notification ignored: {local:yyyy-MM-dd HH:mm} is {(isSoon ? "too soon" : "at night")}");
        return false;
    }

    private bool IsToday(DateTime time) => ToLocal(time).Date == ToLocal(Machine.UtcNow).Date;

    /// <summary>
    /// ConvertTimeFromUtc throws on a time marked as local, so callers convert with ToUniversalTime
    /// first where needed.
    /// </summary>
    private DateTime ToLocal(DateTime time) => TimeZoneInfo.ConvertTimeFromUtc(time, zone);

    /// <summary>Twenty past the hour on a day of the player's zone, in UTC.</summary>
    private DateTime At(DateTime day, int hour)
    {
        var local = day.Date.AddHours(hour).AddMinutes(Minute);
        // The offset is asked for that very day, so the hour stays 12:20 across a change to summer
        // time: at UTC+1 it gives 11:20 UTC, at UTC+2 10:20.
        return new DateTimeOffset(local, zone.GetUtcOffset(local)).UtcDateTime;
    }
}
