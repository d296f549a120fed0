namespace Orvane.Engine;

/// <param name="Time">When it is due by the wall clock (UTC).</param>
public readonly record struct Notice(DateTime Time, string Title, string Text);

/// <summary>The system's own notifications. They are shown while the window is minimised, as long as the game runs; a click on
/// one brings the window back.</summary>
public static class Notices
{
    private static NoticeList List => Host.Current.Notices;

    /// <summary>The system can show them.</summary>
    public static bool Available => Host.Current.CanNotify;

    /// <summary>The window came back by a click on one.</summary>
    public static bool Clicked => List.Clicked;

    /// <summary>Takes the place of what was planned before.</summary>
    public static void Plan(IEnumerable<Notice> notices) => List.Plan(notices);

    /// <summary>Forgets what was planned, and takes off the screen what still stands there.</summary>
    public static void Clear() => List.Clear();
}

/// <summary>What is to be shown while the game is paused, and what was.</summary>
internal sealed class NoticeList(Host host)
{
    /// <summary>A machine that slept past a notification shows it no later.</summary>
    private static readonly TimeSpan longestDelay = TimeSpan.FromMinutes(10);
    private readonly List<Notice> planned = [];
    private readonly List<uint> shown = [];

    public bool Clicked { get; set; }
    public IReadOnlyList<Notice> Planned => planned;

    public void Plan(IEnumerable<Notice> notices)
    {
        planned.Clear();
        if (host.CanNotify)
            planned.AddRange(notices.OrderBy(static notice => notice.Time));
    }

    public void Clear()
    {
        planned.Clear();
        foreach (var id in shown)
            host.Withdraw(id);
        shown.Clear();
    }

    /// <summary>Shows what has fallen due; of several, after a sleep, only the newest. For a paused host to call now and then.</summary>
    public void ShowDue()
    {
        var now = host.WallClock;
        var due = 0;
        while (due < planned.Count && planned[due].Time <= now)
            due++;
        if (due == 0)
            return;
        var newest = planned[due - 1];
        planned.RemoveRange(0, due);
        if (now - newest.Time <= longestDelay && host.Notify(newest) is var id and not 0)
            shown.Add(id);
    }
}
