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
        if (ZTableManager.Instance.GetEventByID(id) is not { } row || ZEventHelper.EventsData.GetEventData(id) is not { state: 1 })
            return 0;
        var closing = ZEventHelper.GetCurrentOrNextRun(row).Closing;
        return (int)Math.Clamp((closing - ZNewTimeUtils.GetServerUTCDateTime()).TotalSeconds, 0, row.Duration * Day);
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
