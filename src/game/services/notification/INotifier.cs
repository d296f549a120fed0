using ZNotification;

namespace Orvane;

/// <summary>Shows the player what was planned for the time in which he doesn't play.</summary>
public interface INotifier
{
    /// <summary>He has come back by a click on one of them.</summary>
    bool Clicked { get; }

    void ScheduleNotifications(List<sNotification> list);

    /// <summary>Forgets what was planned, and takes off the screen what still stands there.</summary>
    void ClearNotifications();
}

/// <summary>The system's notifications, which come while the window is minimised.</summary>
internal sealed class DesktopNotifier : INotifier
{
    public bool Clicked => Notices.Clicked;

    public void ScheduleNotifications(List<sNotification> list) =>
        Notices.Plan(list.Select(static one => new Notice(ZNewTimeUtils.TimeStampToUtcDateTime(one.endTime), one.title, one.text)));

    public void ClearNotifications() => Notices.Clear();
}
