using ZNotification;

namespace Orvane;

// A desktop shows no notifications of a program that does not run: what is planned is kept for the debug panel.
public sealed partial class ZPlatformUtils
{
    private readonly List<sNotification> _planned = [];

    /// <summary>What the game last planned, in its order.</summary>
    public IReadOnlyList<sNotification> PlannedNotifications => _planned;

    public void ScheduleNotifications(List<sNotification> list, string receiverClassName = "")
    {
        _planned.Clear();
        _planned.AddRange(list);
    }

    public void ClearNotifications(string receiverClassName = "") => _planned.Clear();
}
