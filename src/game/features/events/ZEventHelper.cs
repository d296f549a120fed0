namespace Orvane;

/// <summary>Lookups of the live events.</summary>
public static class ZEventHelper
{
    /// <summary>A run by the calendar is open only while more than so many seconds of it remain.</summary>
    public static readonly int EVENT_MIN_TIME = 7200;

    public static ZEventsData EventsData => ZGameRuntime.UserData.eventsData;

    // A feature is there when it can announce its event: nobody would play the runs of another.
    private static readonly Dictionary<string, string> _announcements = new(StringComparer.OrdinalIgnoreCase)
    {
        ["mushroom"] = "Dialogs/Main_Mushroom_Open_Dialog",
        ["treasure"] = "Dialogs/Main_Orvane_Treasure_Open_Dialog",
    };

    /// <summary>The game has the feature that an event belongs to.</summary>
    public static bool HasFeature(ZTableEvent.Entry entry) =>
        _announcements.TryGetValue(entry.Type, out var dialog) && Assets.Load<Template>(dialog) is not null;

    /// <summary>The first event of a type, or -1.</summary>
    public static int GetEventIdByType(string eventType)
    {
        foreach (var row in ZTableManager.Instance.GetEvent().entries)
        {
            if (IsType(row, eventType))
                return row.Id;
        }
        return -1;
    }

    public static bool IsThisTypeEvent(int eventId, string eventType) =>
        ZTableManager.Instance.GetEventByID(eventId) is { } row && IsType(row, eventType);

    /// <summary>Midnight UTC at which the running period began or, when none is running, the next one will.</summary>
    public static DateTime GetCurrentOrNextOpenTime(ZTableEvent.Entry entry) => GetCurrentOrNextOpenTime(entry, ZNewTimeUtils.GetServerUTCDateTime());

    /// <summary>
    /// When the event is open for this player, by server time (UTC): the run that goes on, or else the next one. A
    /// newcomer's run has a time of its own, and a pause after it.
    /// </summary>
    public static (DateTime Opening, DateTime Closing) GetCurrentOrNextRun(ZTableEvent.Entry entry)
    {
        var from = ZNewTimeUtils.GetServerUTCDateTime();
        if (EventsData.GetEventData(entry.Id) is { isForNewer: true } run)
        {
            var start = ZNewTimeUtils.TimeStampToUtcDateTime(run.StartTime);
            var end = start.AddDays(entry.Duration);
            if (from <= end)
                return (start, end);
            from = Later(from, end.AddDays(entry.MinInterval));
        }
        var opening = GetCurrentOrNextOpenTime(entry, from);
        if (ClosingOf(opening) <= from)
            opening = GetCurrentOrNextOpenTime(entry, opening.AddDays(entry.Duration));
        var closing = ClosingOf(opening);
        return (from > ZNewTimeUtils.GetServerUTCDateTime() ? Later(opening, from) : opening, closing);

        // A run by the calendar closes while there would still be time for a level or two.
        DateTime ClosingOf(DateTime opening) => opening.AddDays(entry.Duration).AddSeconds(-EVENT_MIN_TIME);
        static DateTime Later(DateTime one, DateTime other) => one > other ? one : other;
    }

    private static DateTime GetCurrentOrNextOpenTime(ZTableEvent.Entry entry, DateTime now)
    {
        if (entry.PeriodType != "week")
            return now.Date;
        var weekday = now.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)now.DayOfWeek;
        var latest = now.Date.AddDays(-((weekday - entry.OpenParam + 7) % 7));
        return now < latest.AddDays(entry.Duration) ? latest : latest.AddDays(7);
    }

    private static bool IsType(ZTableEvent.Entry row, string eventType) => string.Equals(row.Type, eventType, StringComparison.OrdinalIgnoreCase);
}
