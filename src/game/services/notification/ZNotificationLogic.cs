using ZNotification;

namespace Orvane;

/// <summary>
/// Calls the player back while the window is minimised: when the energy is full, for gift, tasks and events. Everything is
/// planned anew with each pause, by the machine's own clock and the dates of its time zone.
/// </summary>
public sealed partial class ZNotificationLogic : ZLogicBase
{
    private const int MAX_NOTIFICATION_COUNT = 30;

    /// <summary>What might be shown, with the row of its text.</summary>
    public sealed class NotificationWithOrder
    {
        public required sNotification notification { get; init; }

        /// <summary>Of those due at one time the highest wins.</summary>
        public required int order { get; init; }
        public required NotificationType type { get; init; }
        public required int notificationId { get; init; }

        /// <summary>When this one is shown, that one isn't.</summary>
        public NotificationWithOrder? mutexNotification { get; set; }
    }

    public enum NotificationType
    {
        allEvent = 1,
        energyFull = 2,
        notificationOn1220 = 3,
        notificationOn2020 = 4,
    }

    private readonly List<NotificationWithOrder> _notifications = [];

    /// <summary>Where the player's days begin and end.</summary>
    public TimeZoneInfo zone { get; set; } = TimeZoneInfo.Local;

    protected override void registerEvents() => GetEventComp().Listen<DebugNotification>(_ =>
    {
        ZPlatformUtils.Instance.ClearNotifications();
        ScheduleNotifications();
    });

    protected override void OnPause(bool paused)
    {
        if (!ZQualityHelper.enableNotify)
            return;
        if (!paused)
            TrackNotify();
        ZPlatformUtils.Instance.ClearNotifications();
        if (paused)
            ScheduleNotifications();
    }

    public void ScheduleNotifications()
    {
        _notifications.Clear();
        if (!ZGameSettings.Instance.notificationEnabled)
            return;
        ScheduleNotificationsForEvents();
        ScheduleNotificationsForEnergyFull();
        ScheduleNotificationsNormal(12, NotificationType.notificationOn1220);
        ScheduleNotificationsNormal(20, NotificationType.notificationOn2020);

        var chosen = Choose();
        ZPlatformUtils.Instance.ScheduleNotifications(chosen);
        foreach (var one in chosen)
            Log.Info($"notification planned: {ToLocal(ZNewTimeUtils.TimeStampToUtcDateTime(one.endTime)):yyyy-MM-dd HH:mm} {one.title}");
    }

    private void TrackNotify()
    {
        if (!ZPlatformUtils.Instance.notifier.Clicked)
            return;
        Log.Info("TrackNotify");
        GetEventComp().Send(BI_Notification_Open.Create());
    }

    /// <summary>One for each moment: of the most important, any.</summary>
    private List<sNotification> Choose()
    {
        var excluded = new HashSet<NotificationWithOrder>();
        var chosen = new List<sNotification>();
        foreach (var moment in _notifications.GroupBy(static one => one.notification.endTime).OrderBy(static moment => moment.Key))
        {
            var free = moment.Where(one => !excluded.Contains(one)).ToList();
            if (free.Count == 0)
                continue;
            var highest = free.Max(static one => one.order);
            var pick = CommonUtils.RandomElement(free.FindAll(one => one.order == highest));
            if (pick.mutexNotification is { } partner)
                excluded.Add(partner);
            pick.notification.id = chosen.Count;
            chosen.Add(pick.notification);
            if (chosen.Count == MAX_NOTIFICATION_COUNT)
                break;
        }
        return chosen;
    }
}
