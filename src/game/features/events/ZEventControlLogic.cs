using TimeProps;

namespace Orvane;

/// <summary>
/// Decides once a second which live events are open for this player. An event for newcomers opens once, when the player
/// reaches its level; otherwise, and afterwards, the calendar opens it. Events whose feature is still to come wait.
/// </summary>
public sealed class ZEventControlLogic : ZLogicBase
{
    private const int Day = 86400;
    private const int Opened = 1;
    private const int Closed = 0;

    protected override void registerEvents()
    {
        // Home announces an event as soon as it opens, so whatever begins today has to be open by then.
        GetEventComp().Listen<GameStart>(_ => CheckEvents(ZNewTimeUtils.isTimeValid));
        GetEventComp().Listen<TimeState>(e => CheckEvents(e.isTimeValid));
        CommonUtils.Repeat(Object, 1, () => CheckEvents(ZNewTimeUtils.isTimeValid));
    }

    /// <summary>Without a valid time no new run begins; one already known goes on.</summary>
    public void CheckEvents(bool isTimeValid)
    {
        if (!ZUserDataLogic.IsLoaded)
            return;
        var level = ZGameRuntime.UserData.GetLevel();
        foreach (var entry in ZTableManager.Instance.GetEvent().entries)
        {
            if (level < entry.NeedLevel)
                CloseIfOpen(entry);
            else if (ZEventHelper.HasFeature(entry) && (entry.Isfornewer != 1 || !CheckNewcomer(entry, level, isTimeValid)))
                CheckCalendar(entry, isTimeValid);
        }
    }

    public void Open(EventData eventData, int uniqueId, bool isForNewer)
    {
        eventData.state = Opened;
        var isNew = eventData.begunRun != uniqueId;
        if (isNew || eventData.isForNewer != isForNewer)
        {
            eventData.uniqueId = eventData.begunRun = uniqueId;
            eventData.isForNewer = isForNewer;
            eventData.StartTime = isForNewer ? (int)ZNewTimeUtils.GetServerTime() : -1;
        }
        GetEventComp().Send(EventOpen.Create(eventData.eventId, isNew));
    }

    public void Close(EventData eventData)
    {
        eventData.state = Closed;
        GetEventComp().Send(EventClose.Create(eventData.eventId));
    }

    // True while the event belongs to the newcomer's run or to the pause after it.
    private bool CheckNewcomer(ZTableEvent.Entry entry, int level, bool isTimeValid)
    {
        if (ZEventHelper.EventsData.GetEventData(entry.Id) is not { } data)
        {
            if (level != entry.NeedLevel || !isTimeValid)
                return false;
            Open(ZEventHelper.EventsData.AddEventData(entry.Id), ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetServerUTCDateTime()), true);
            return true;
        }
        if (!data.isForNewer)
            return false;

        var running = ZNewTimeUtils.GetServerTime() - data.StartTime;
        if (running < 0 && isTimeValid)
        {
            // The clock was ahead when the run began.
            data.StartTime = (int)ZNewTimeUtils.GetServerTime();
            running = 0;
        }
        if (running <= (long)entry.Duration * Day)
        {
            if (!data.isRunning)
                Open(data, data.uniqueId, true);
            return true;
        }
        if (data.state == Opened)
            Close(data);
        return running < ((long)entry.Duration + entry.MinInterval) * Day;
    }

    private void CheckCalendar(ZTableEvent.Entry entry, bool isTimeValid)
    {
        var now = ZNewTimeUtils.GetServerUTCDateTime();
        var open = ZEventHelper.GetCurrentOrNextOpenTime(entry);
        if (now < open || (open.AddDays(entry.Duration) - now).TotalSeconds <= ZEventHelper.EVENT_MIN_TIME)
        {
            CloseIfOpen(entry);
            return;
        }
        var run = ZNewTimeUtils.TimeToDateInt(open);
        var data = ZEventHelper.EventsData.GetEventData(entry.Id);
        if (data?.uniqueId == run)
        {
            if (!data.isRunning)
                Open(data, run, false);
        }
        else if (isTimeValid)
        {
            Open(data ?? ZEventHelper.EventsData.AddEventData(entry.Id), run, false);
        }
        else
        {
            CloseIfOpen(entry);
        }
    }

    private void CloseIfOpen(ZTableEvent.Entry entry)
    {
        if (ZEventHelper.EventsData.GetEventData(entry.Id) is { state: Opened } data)
            Close(data);
    }
}
