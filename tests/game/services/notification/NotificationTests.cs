/*
 * Checks which reminders ZNotificationLogic plans, and for what local time. The constructor loads
 * tables, texts and settings and then adds the logic; a test changes the state it cares about and
 * calls PlanAt, which sets clock, zone and level and minimises the window. The plan is then read
 * back from the host as lines such as "Mon 20:20 Today's gift".
 */
namespace Orvane.Game.Tests;

/// <summary>What calls the player back, seen from the moment at which he minimises the window.</summary>
public sealed class NotificationTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly ZNotificationLogic _logic;

    public NotificationTests()
    {
        ZTableManager.Instance.LoadTables("Tables/0");
        ZLocalizationManager.Instance.Init();
        ZGameSettings.Instance.Init();
        ZGameRuntime.UserData = new ZUserData();
        ZQualityHelper.enableNotify = true;
        _logic = new SceneObject("logic").Add<ZNotificationLogic>();
    }

    public void Dispose() => _game.Dispose();

    // What is planned first. 5 January 2026 is a Monday; mushrooms are up from Friday to Sunday, the trail is open from Monday to Wednesday.
    [Theory]
    [InlineData("2026-01-05 11:55", "Europe/Berlin", 12, "Mon 20:20 Today's gift", "Tue 12:20 Today's gift", "Tue 20:20 New little tasks")]
    [InlineData("2026-01-05 21:50", "Europe/Berlin", 12, "Tue 12:20 New little tasks", "Tue 20:20 Today's gift")]
    [InlineData("2026-03-27 21:00", "Europe/Berlin", 12, "Sat 12:20 New little tasks", "Sat 20:20 Today's gift", "Sun 12:20 Today's gift")] // the clocks change
    [InlineData("2026-01-05 13:00", "Europe/Berlin", 70, "Mon 20:20 Today's gift", "Tue 12:20 The chest is near", "Tue 20:20 Today's gift",
        "Wed 12:20 Today's gift", "Wed 20:20 The treasure trail closes soon", "Thu 12:20 Today's gift", "Thu 20:20 New little tasks",
        "Fri 12:20 Mushrooms are up", "Fri 20:20 Today's gift", "Sat 12:20 So many mushrooms", "Sat 20:20 Today's gift", "Sun 20:20 Mushroom days end soon")]
    [InlineData("2026-01-08 22:00", "America/Sao_Paulo", 20, "Fri 12:20 So many mushrooms", "Fri 20:20 Today's gift", "Sat 12:20 Today's gift", "Sat 20:20 Mushroom days end soon")]
    public void Each_moment_has_its_plan(string now, string zone, int level, params string[] expected) =>
        Assert.Equal(expected, PlanAt(now, zone, level).Take(expected.Length));

    [Fact]
    public void A_newcomers_event_is_told_by_its_own_time()
    {
        var run = ZEventHelper.EventsData.AddEventData(1);
        run.isForNewer = true;
        // The run starts on Tuesday at 10:00 and is over on Friday at 10:00, hence the warning on
        // Thursday evening. After two days of pause the next starts on Sunday at 10:00, and 12:20
        // that day is the first reminder of it.
        run.StartTime = (int)ZNewTimeUtils.UtcDateTimeToTimeStamp(new(2026, 1, 6, 10, 0, 0));
        // Three days, then a pause of two: it is over before the calendar's run closes.
        Assert.Equal(["Wed 12:20 So many mushrooms", "Thu 20:20 Mushroom days end soon"], Mushrooms("2026-01-06 15:00"));
        Assert.Equal(["Sun 12:20 Mushrooms are up"], Mushrooms("2026-01-09 15:00"));

        // The first letter is left out so that titles with "Mushroom" and "mushrooms" both match.
        IEnumerable<string> Mushrooms(string now) => PlanAt(now, "UTC", 20).Where(one => one.Contains("ushroom"));
    }

    [Fact]
    public void Who_has_walked_the_whole_trail_is_not_called_to_its_chests()
    {
        ZEventHelper.EventsData.AddEventData(2).state = 1;
        ZOrvaneTreasureHelper.OrvaneTreasureData.level = ZOrvaneTreasureHelper.LastStep;
        // On the last step there is still a chest ahead; one step further the trail is done, and
        // its reminders must be gone.
        Assert.Contains("Tue 12:20 The chest is near", PlanAt("2026-01-05 13:00", "UTC", 70));
        ZOrvaneTreasureHelper.OrvaneTreasureData.level++;
        Assert.DoesNotContain(PlanAt("2026-01-05 13:00", "UTC", 70), one => one.Contains("chest") || one.Contains("trail"));
    }

    [Fact]
    public void An_event_without_a_word_for_each_day_keeps_the_other_reminders()
    {
        // The event lasts three days but names a text for its start and its end, none for the day
        // between. The gift has to fill Tuesday 12:20, where the full table has the chest.
        ZTableManager.Instance.LoadOneTable("event", """
            [{"id":2,"need_level":45,"type":"treasure","period_type":"week","open_param":1,"duration":3,"notification_start_id":5001,"notification_end_id":5003}]
            """);
        Assert.Equal(["Mon 20:20 Today's gift", "Tue 12:20 Today's gift"], PlanAt("2026-01-05 13:00", "UTC", 70).Take(2));
        Assert.Empty(_game.Errors);
        // The table was replaced in a shared manager, so it is put back for whatever runs next.
        GameTables.Restore();
    }

    [Fact]
    public void With_the_switch_off_nothing_is_planned()
    {
        ZGameSettings.Instance.notificationEnabled = false;
        Assert.Empty(PlanAt("2026-01-05 11:55", "UTC", 70));
    }

    private IEnumerable<string> PlanAt(string now, string zone, int level)
    {
        _logic.zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        // Parse gives a time of unspecified kind, which the conversion accepts for a zone other
        // than the machine's. 11:55 in Berlin in January becomes 10:55 UTC.
        _game.Host.UtcNow = TimeZoneInfo.ConvertTimeToUtc(DateTime.Parse(now), _logic.zone);
        ZGameRuntime.UserData.SetLevel(level);
        // Planning happens on minimising. Coming back first ends the pause of an earlier call, so
        // a test can plan several times.
        _game.Host.Pause(false);
        _game.Host.Pause(true);
        // The lines are formatted when the caller reads them, with the zone of that moment, so a
        // result should be used up before the next call. Day names follow the current culture, and
        // the tests expect English ones.
        return _game.Host.PlannedNotices.Select(one => $"{TimeZoneInfo.ConvertTimeFromUtc(one.Time, _logic.zone):ddd HH:mm} {one.Title}");
    }
}
