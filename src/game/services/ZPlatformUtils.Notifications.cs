using ZNotification;

namespace Orvane;

public sealed partial class ZPlatformUtils
{
    /// <summary>A phone has another one, whose notifications come even when the game is closed.</summary>
    public INotifier notifier { get; set; } = new DesktopNotifier();

    public void ScheduleNotifications(List<sNotification> list) => notifier.ScheduleNotifications(list);
    public void ClearNotifications() => notifier.ClearNotifications();
}
