/*
 * Checks when live events open, close and count down, with small event tables and a clock set to a
 * known day. Start builds the run, its table and its time; Hear then records the open and close
 * messages. The events themselves are driven by ZEventControlLogic, which a test adds by hand, and
 * no new run begins before TimeArrives has supplied a valid time. Sleep jumps to the next
 * interesting moment and Play lets the logic notice it.
 */
namespace Orvane.Game.Tests;

/// <summary>When live events open and close.</summary>
public class LiveEventTests
{
    // 5 January 2026 is a Monday.
    [Theory]
    [InlineData("week", 5, 3, "2026-01-08 12:00", "2026-01-09")] // Friday for 3 days, asked on Thursday
    [InlineData("week", 5, 3, "2026-01-09 00:00", "2026-01-09")]
    [InlineData("week", 5, 3, "2026-01-11 23:59", "2026-01-09")] // Sunday
    [InlineData("week", 5, 3, "2026-01-12 00:00", "2026-01-16")] // over at Monday's midnight
    [InlineData("week", 6, 4, "2026-01-13 10:00", "2026-01-10")] // runs past the end of the week
    [InlineData("week", 6, 4, "2026-01-14 00:00", "2026-01-17")]
    [InlineData("week", 1, 7, "2026-01-11 10:00", "2026-01-05")] // all week
    [InlineData("week", 7, 7, "2026-01-10 10:00", "2026-01-04")]
    [InlineData("week", 1, 2, "2026-01-07 10:00", "2026-01-12")]
    [InlineData("day", 0, 1, "2026-01-07 10:00", "2026-01-07")]
    public void The_calendar_knows_the_running_or_next_run(string period, int weekday, int days, string now, string expected)
    {
        using var run = Start($$"""[{"id":1,"type":"treasure","period_type":"{{period}}","open_param":{{weekday}},"duration":{{days}}}]""", now);
        // Weekdays count from 1 for Monday to 7 for Sunday, and a run may cross into the next
        // week. Saturday the 10th for 4 days lasts through Tuesday the 13th, so that day still
        // answers with the 10th, and Wednesday with the 17th.
        Assert.Equal(DateTime.Parse(expected), ZEventHelper.GetCurrentOrNextOpenTime(ZTableManager.Instance.GetEventByID(1)!));
    }

    [Fact]
    public void A_daily_event_opens_at_midnight_and_closes_two_hours_before_the_next()
    {
        using var run = Start("""[{"id":1,"type":"treasure","period_type":"day","duration":1,"need_level":1}]""", "2026-01-07 00:00");
        var heard = Hear();
        run.Add<ZEventControlLogic>();
        run.Game.Host.Play(3);
        Assert.Empty(heard); // no valid time, no new run
        run.TimeArrives();
        // Still before 22:00, so the event stays open. The next jump ends at about 22:06, after
        // closing time, and the one after that at 00:06 of the next day.
        run.Game.Host.Sleep(21.9 * 3600);
        run.Game.Host.Play(2);
        Assert.Equal(["open new"], heard);
        run.Game.Host.Sleep(0.2 * 3600);
        run.Game.Host.Play(2);
        Assert.Equal(["open new", "close"], heard);
        run.Game.Host.Sleep(2 * 3600);
        run.Game.Host.Play(2);
        Assert.Equal(["open new", "close", "open new"], heard);
    }

    [Fact]
    public void Reaching_an_events_level_opens_it_once_for_the_newcomer()
    {
        using var run = Start("""[{"id":1,"type":"treasure","isfornewer":1,"need_level":10,"duration":3,"min_interval":4,"period_type":"week","open_param":1}]""", "2026-01-07 10:00");
        var heard = Hear();
        run.TimeArrives();
        run.Add<ZEventControlLogic>();
        run.Game.Host.Play(2);
        Assert.Empty(heard);
        run.User.SetLevel(10);
        run.Game.Host.Play(2);
        Assert.Equal(["open new"], heard);
        // The newcomer's run starts when the level is reached, not at the calendar's Monday; five
        // seconds are allowed for the frames played since.
        Assert.Equal(ZNewTimeUtils.GetServerTime(), run.User.eventsData.GetEventData(1)!.StartTime, 5d);

        run.Game.Host.Sleep(3.1 * 86400); // Saturday
        run.Game.Host.Play(3);
        Assert.Equal(["open new", "close"], heard);
        // The calendar would open today, but min_interval asks for four days after the run that
        // ended on Saturday at 10:00, which is Wednesday at 10:00.
        run.Game.Host.Sleep(2 * 86400); // Monday: still the pause after the newcomer's run
        run.Game.Host.Play(3);
        Assert.Equal(2, heard.Count);
        run.Game.Host.Sleep(2 * 86400); // Wednesday: the calendar's run is on
        run.Game.Host.Play(3);
        Assert.Equal(["open new", "close", "open new"], heard);
        // Falling below the needed level closes a running event at once.
        run.User.SetLevel(9);
        run.Game.Host.Play(2);
        Assert.Equal("close", heard[^1]);
    }

    /// <summary>
    /// Both runs cover the 7th to the 9th, so one ends where the other does. Opening is over before
    /// Hear starts, which leaves room for at most one close and one open around the end.
    /// </summary>
    [Fact]
    public void A_newcomers_run_that_ends_on_an_open_day_of_the_calendar_does_not_flicker()
    {
        using var run = Start("""[{"id":1,"type":"treasure","isfornewer":1,"need_level":1,"duration":3,"period_type":"week","open_param":3}]""", "2026-01-07 00:00");
        run.TimeArrives();
        run.Add<ZEventControlLogic>();
        run.Game.Host.Play(1.5f);
        var heard = Hear();
        run.Game.Host.Sleep(2.95 * 86400);
        run.Game.Host.Play(10);
        run.Game.Host.Sleep(0.1 * 86400);
        run.Game.Host.Play(10);
        Assert.True(heard.Count <= 2, string.Join(", ", heard));
    }

    /// <summary>
    /// The calendar's run from Monday closes on Wednesday at 22:00, two hours before its last
    /// midnight; from Tuesday 17:12 that is 28.8 hours or 1.2 days. A newcomer gets three full days
    /// from now.
    /// </summary>
    [Theory]
    [InlineData(0, 1.2)]
    [InlineData(1, 3)]
    public void The_count_down_ends_when_the_event_does(int forNewcomers, double days)
    {
        using var run = Start($$"""[{"id":1,"type":"treasure","isfornewer":{{forNewcomers}},"need_level":1,"duration":3,"period_type":"week","open_param":1}]""", "2026-01-06 17:12");
        Assert.Equal(0, ZEventCountDown.GetSecondsLeft("treasure"));
        run.TimeArrives();
        run.Add<ZEventControlLogic>();
        run.Game.Host.Play(2);
        var heard = Hear();
        var left = ZEventCountDown.GetSecondsLeft("treasure");
        Assert.Equal(days, left / 86400d, 0.001);
        // Stops three seconds short: after one second nothing may have happened, after four more
        // the event must be closed.
        run.Game.Host.Sleep(left - 3);
        run.Game.Host.Play(1);
        Assert.Empty(heard);
        run.Game.Host.Play(4);
        Assert.Equal(["close"], heard);
        Assert.Equal(0, ZEventCountDown.GetSecondsLeft("treasure"));
    }

    /// <summary>
    /// The newcomer, the level and the calendar would all allow this run. Without a feature for its
    /// type there must be neither a message nor a record, so that the run can still begin later.
    /// </summary>
    [Fact]
    public void An_event_waits_for_its_feature()
    {
        using var run = Start("""[{"id":1,"type":"picnic","isfornewer":1,"need_level":1,"duration":3,"period_type":"week","open_param":1}]""", "2026-01-06 10:00");
        var heard = Hear();
        run.TimeArrives();
        run.Add<ZEventControlLogic>();
        run.Game.Host.Play(3);
        Assert.Empty(heard);
        Assert.Null(run.User.eventsData.GetEventData(1));
    }

    [Theory]
    [InlineData(false, 20260105)]
    [InlineData(true, 20260104)]
    public void A_run_that_opened_before_there_was_a_feature_begins_on_loading(bool forNewcomers, int opened)
    {
        using var folder = new TempFolder();
        // Saves a record that is marked as open although no feature has ever heard of it.
        using (var run = new PlayerRun(folder.Path))
        {
            var data = run.User.eventsData.AddEventData(1);
            (data.state, data.uniqueId, data.isForNewer, data.StartTime) = (1, opened, forNewcomers, forNewcomers ? 1_767_607_200 /* the fifth, 10:00 */ : -1);
        }
        // The first visit announces the run as new and saves that, so the second visit, from the
        // same folder, must stay silent.
        for (var visit = 0; visit < 2; visit++)
        {
            using var run = Start($$"""[{"id":1,"type":"treasure","isfornewer":{{(forNewcomers ? 1 : 0)}},"need_level":1,"duration":3,"period_type":"week","open_param":1}]""", "2026-01-06 10:00", folder.Path);
            var heard = Hear();
            run.TimeArrives();
            run.Add<ZEventControlLogic>();
            run.Game.Host.Play(3);
            // On Tuesday at 10:00 the calendar's run has 36 hours left until Wednesday 22:00,
            // which is 1.5 days. A newcomer's old start would leave two days, so 3 shows that the
            // start was moved.
            Assert.Equal(visit == 0 ? ["open new"] : [], heard);
            // A newcomer's days count from here.
            Assert.Equal(forNewcomers ? 3 : 1.5, ZEventCountDown.GetSecondsLeft("treasure") / 86400d, 0.01);
        }
    }

    [Fact]
    public void What_begins_today_has_begun_before_the_player_is_home()
    {
        using var data = new TempFolder();
        // Leaves a record from the day before, so that Friday's start is a new day for a known
        // player.
        using (var thursday = Days.AtHome(30, data.Path, now: new(2026, 1, 8, 10, 0, 0, DateTimeKind.Utc)))
            thursday.Wait(1);

        using var friday = new GameRun("Main", data: data.Path);
        friday.Host.UtcNow = new(2026, 1, 9, 10, 0, 0, DateTimeKind.Utc);
        // The time is supplied while the game is still loading, as soon as the logic for it
        // exists, so the event can open before home appears.
        friday.Until(() => ZGameRuntime.Instance.GetLogic<ZNetCheckLogic>() is not null);
        ZNewTimeUtils.SyncNtpTime(ZNewTimeUtils.UtcDateTimeToTimeStamp(friday.Host.UtcNow));
        var heard = Hear();
        // What the record is told before it is read for good is lost.
        ZEventManager.Instance.Listen<LoadLocalUserData>(_ => heard.Clear());
        ZEventManager.Instance.Listen<NormalDayRefresh>(_ => heard.Add("new day"));
        ZEventManager.Instance.Listen<GameToHome>(_ => heard.Add("home"));
        friday.Until(() => heard.Contains("home"));
        // The order matters: the event opens, then the day changes, and both are done when the
        // player arrives.
        Assert.Equal(["open new", "new day", "home"], heard);
    }

    /// <summary>
    /// The table is replaced after the run has been built, because building it loads the game's own
    /// data. Dates are read as UTC, whatever the zone of the machine.
    /// </summary>
    private static PlayerRun Start(string events, string now, string? data = null)
    {
        var run = new PlayerRun(data);
        ZTableManager.Instance.LoadOneTable("event", events);
        run.Game.Host.UtcNow = DateTime.SpecifyKind(DateTime.Parse(now), DateTimeKind.Utc);
        return run;
    }

    /// <summary>
    /// Listens from the moment of the call, so call it after Start and before whatever should be
    /// heard. The list goes on filling after it has been returned.
    /// </summary>
    private static List<string> Hear()
    {
        var heard = new List<string>();
        ZEventManager.Instance.Listen<EventOpen>(e => heard.Add(e.isNew ? "open new" : "open"));
        ZEventManager.Instance.Listen<EventClose>(_ => heard.Add("close"));
        return heard;
    }
}
