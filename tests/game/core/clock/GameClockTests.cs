/*
 * Sets the host's clock by hand and checks what the game makes of it: the game's date, the next
 * turn of the day, the end of the week and the time after a sync. A sync takes the clock over from
 * the machine, and events tell others about it, so some tests count those too.
 */
namespace Orvane.Game.Tests;

/// <summary>The game clock: by which clock it goes, and where its days and weeks turn.</summary>
public sealed class GameClockTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();

    public void Dispose() => _game.Dispose();

    private static DateTime Utc(string text) => DateTime.SpecifyKind(DateTime.Parse(text), DateTimeKind.Utc);
    private static long Seconds(string text) => ZNewTimeUtils.UtcDateTimeToTimeStamp(Utc(text));

    /// <summary>
    /// The game's date runs five hours ahead of UTC: 19:00 on January 31 already counts as February
    /// 1, and the next turn is 24 hours later. Month, leap day and year ends are covered.
    /// </summary>
    [Theory]
    [InlineData("2026-01-31 18:59:59", 20260131, "2026-01-31 19:00")]
    [InlineData("2026-01-31 19:00:00", 20260201, "2026-02-01 19:00")]
    [InlineData("2026-02-01 00:00:00", 20260201, "2026-02-01 19:00")]
    [InlineData("2026-02-02 18:59:59", 20260202, "2026-02-02 19:00")]
    [InlineData("2026-02-02 19:00:00", 20260203, "2026-02-03 19:00")]
    [InlineData("2028-02-28 23:00:00", 20280229, "2028-02-29 19:00")]
    [InlineData("2039-12-31 19:30:00", 20400101, "2040-01-01 19:00")]
    public void The_day_turns_at_19_UTC(string now, int gameDate, string nextDay)
    {
        _game.Host.UtcNow = Utc(now);
        Assert.Equal(gameDate, ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime()));
        // The method answers in local time, so it is converted to hold in whatever zone the test
        // runs.
        Assert.Equal(Utc(nextDay), ZNewTimeUtils.GetNextRefreshTimeInLocalZone().ToUniversalTime());
    }

    [Fact]
    public void Once_set_by_a_server_the_clock_follows_no_change_of_the_machines()
    {
        var told = 0;
        ZEventManager.Instance.Listen<NetworkTimeAvailable>(_ => told++);

        _game.Host.UtcNow = Utc("2026-03-01 12:00:00");
        Assert.Equal((false, Seconds("2026-03-01 12:00:00")), (ZNewTimeUtils.isTimeValid, ZNewTimeUtils.GetServerTime()));

        // From 12:07 the clock goes on by the 60 seconds slept, to 12:08. The machine's jump to
        // 2030 and the second sync change nothing, and the event is raised once.
        ZNewTimeUtils.SyncNtpTime(Seconds("2026-03-01 12:07:00"));
        _game.Host.UtcNow = Utc("2030-01-01 00:00:00");
        _game.Host.Sleep(60);
        ZNewTimeUtils.SyncNtpTime(5);
        Assert.Equal((true, "ntp", 1), (ZNewTimeUtils.isTimeValid, ZNewTimeUtils.timeSlot, told));
        Assert.Equal(Seconds("2026-03-01 12:08:00"), ZNewTimeUtils.GetServerTime());

        // The offset is given in days and seconds.
        ZNewTimeUtils.SetServerTimeOffset(1, 30);
        Assert.Equal(Seconds("2026-03-02 12:08:30"), ZNewTimeUtils.GetServerTime());
    }

    [Theory]
    [InlineData(60, 0, 0)]
    [InlineData(-60, 0, 0)]
    [InlineData(61, 61, 1)]
    [InlineData(-100, -100, 1)]
    public void The_game_server_corrects_a_clock_that_is_off_by_more_than_a_minute(int off, int moved, int reports)
    {
        var told = 0;
        ZEventManager.Instance.Listen<BI_BadTime>(_ => told++);
        var now = Seconds("2026-03-01 12:00:00");
        // The first sync sets the clock without a report; the second is the one that may correct
        // it.
        ZNewTimeUtils.SyncServerTime(now);
        ZNewTimeUtils.SyncServerTime(now + off);
        Assert.Equal((now + moved, reports, "firebase"), (ZNewTimeUtils.GetServerTime(), told, ZNewTimeUtils.timeSlot));
    }

    /// <summary>
    /// A Sunday closes its own week, and the time of day is kept.
    /// </summary>
    [Theory]
    [InlineData("2026-02-02 08:00", "2026-02-08 08:00")]     // Monday
    [InlineData("2026-02-08 08:00", "2026-02-08 08:00")]     // Sunday
    public void Weeks_end_on_Sunday(string date, string sunday) => Assert.Equal(Utc(sunday), ZNewTimeUtils.GetSundayOfTheWeek(Utc(date)));
}
