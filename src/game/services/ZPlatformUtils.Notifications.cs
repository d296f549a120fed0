using ZNotification;

namespace Orvane;

// The system shows the game's notifications while its window is minimised.
public sealed partial class ZPlatformUtils
{
    public void ScheduleNotifications(List<sNotification> list) =>
        Notices.Plan(list.Select(static one => new Notice(ZNewTimeUtils.TimeStampToUtcDateTime(one.endTime), one.title, one.text)));

    public void ClearNotifications() => Notices.Clear();
}
