namespace Orvane;

/// <summary>Shows on its label how long a live event stays open.</summary>
public sealed class ZEventCountDown : ZComponentBase
{
    private const int Day = 86400;

    /// <summary>As the event table writes it.</summary>
    [Authored] public string eventType { get; set; } = "";
    [Authored] public Label label { get; set; } = null!;

    /// <summary>Seconds until the event closes; 0 when it is not open.</summary>
    public static int GetSecondsLeft(string eventType)
    {
        var id = ZEventHelper.GetEventIdByType(eventType);
        if (ZTableManager.Instance.GetEventByID(id) is not { } row || ZEventHelper.EventsData.GetEventData(id) is not { state: 1 } run)
            return 0;
        var length = (long)row.Duration * Day;
        // A run by the calendar closes while there would still be time for a level or two.
        var closing = run.isForNewer
            ? run.StartTime + length
            : ZNewTimeUtils.UtcDateTimeToTimeStamp(ZEventHelper.GetCurrentOrNextOpenTime(row)) + length - ZEventHelper.EVENT_MIN_TIME;
        return (int)Math.Clamp(closing - ZNewTimeUtils.GetServerTime(), 0, length);
    }

    /// <summary>Shows the time of this moment.</summary>
    public void UpdateOneSecond() => label.Text = CommonUtils.DurationToHMS(GetSecondsLeft(eventType));

    // Routines end with their object being switched off, so each appearance begins a new one.
    protected override void OnEnable() => StartRoutine(Count());

    private IEnumerator<Wait> Count()
    {
        while (true)
        {
            UpdateOneSecond();
            yield return Wait.RealSeconds(1);
        }
    }
}
