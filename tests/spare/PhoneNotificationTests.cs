/*
 * Follows notifications from the plan to the phone, with fakes that write down each call in order.
 * PhoneNotifications turns planned entries into calls on an INotificationService, here Phone, and
 * remembers what it sent so as to cancel it. ZNotificationLogic does this when the host is paused
 * and resumed, and reports when a notification has opened the game. ZRemoteNotifications works
 * with an IPushService, here Push, which answers within the call.
 */
using ZNotification;

namespace Orvane.Spare.Tests;

/// <summary>What a phone is given to show, and what is taken back.</summary>
public sealed class PhoneNotificationTests
{
    [Fact]
    public void What_was_sent_is_taken_back_by_its_id_and_all_else_after_it()
    {
        using var game = GameRun.Empty();
        var phone = new Phone();
        var notifications = new PhoneNotifications(phone, "14");
        notifications.ScheduleNotifications([new() { id = 0, endTime = 60, title = "a" }, new() { id = 1, endTime = 120, title = "b" }]);
        notifications.ClearNotifications();
        notifications.ScheduleNotifications([new() { id = 0, endTime = 180, title = "c" }]);
        notifications.ClearNotifications();
        notifications.ClearNotifications();
        // The channel is registered by the first schedule only. Each clear cancels the ids sent
        // since the clear before it, then everything. The ids are then forgotten, so the last
        // clear, with nothing sent in between, asks only for "-all".
        Assert.Equal(["channel", "0 a 60", "1 b 120", "-0", "-1", "-all", "0 c 180", "-0", "-all", "-all"], phone.Asked);
    }

    [Fact]
    public void A_phone_gets_the_plan_when_the_player_leaves_and_tells_what_has_brought_him_back()
    {
        using var game = GameRun.Empty();
        ZTableManager.Instance.LoadTables("Tables/0");
        ZGameSettings.Instance.Init();
        ZGameRuntime.UserData = new ZUserData();
        ZGameRuntime.UserData.SetLevel(20);
        ZQualityHelper.enableNotify = true;
        new SceneObject("logic").Add<ZNotificationLogic>();
        var phone = new Phone();
        // The logic reaches the phone through this notifier, so it has to be in place before the
        // first pause.
        ZPlatformUtils.Instance.notifier = new PhoneNotifications(phone, "14");
        var opened = 0;
        ZEventManager.Instance.Listen<BI_Notification_Open>(_ => opened++);

        game.Host.Pause(true);
        // Leaving cancels everything old before the new plan is handed over; the other way round,
        // the fresh plan would be wiped out.
        Assert.Equal(["-all", "channel"], phone.Asked.Take(2));
        Assert.NotEmpty(phone.Shown.Title);
        game.Host.Pause(false);
        // Coming back cancels the plan, as the player is here again. No event is sent because the
        // phone does not say that a notification opened the game.
        Assert.Equal((0, "-all"), (opened, phone.Asked[^1]));
        phone.HasOpenedGame = true;
        game.Host.Pause(true);
        game.Host.Pause(false);
        Assert.Equal(1, opened);
    }

    [Fact]
    public void What_is_planned_knows_its_place_and_how_long_it_has_to_wait()
    {
        using var game = GameRun.Empty();
        // endTime is a moment, and seconds is the wait left until it: now + 60 gives 60. No
        // interval is set, so that stays 0, and extra is written from the id.
        var one = new sNotification { id = 3, endTime = ZNewTimeUtils.GetLocalNowTime() + 60 };
        Assert.Equal((3, 60, 0, "{id : 3}"), (one.seqId, one.seconds, one.intervalSeconds, one.extra));
    }

    /// <summary>
    /// The version decides how much is replaced. "10" shows the title as given, "6.0.1" puts the
    /// game's name in its place, and "5.1" also drops the emoji from the text but keeps the blank
    /// after it. An empty version is treated like "6.0.1".
    /// </summary>
    [Theory]
    [InlineData("10", "Gift 🎁", "🎁 It's here")]
    [InlineData("6.0.1", "Orvane", "🎁 It's here")]
    [InlineData("5.1", "Orvane", " It's here")]
    [InlineData("", "Orvane", "🎁 It's here")]
    public void An_old_phone_gets_what_it_can_show(string version, string title, string text)
    {
        using var game = GameRun.Empty();
        ZTableManager.Instance.LoadTables("Tables/0");
        var phone = new Phone();
        new PhoneNotifications(phone, version).ScheduleNotifications([new() { title = "Gift 🎁", text = "🎁 It's here" }]);
        Assert.Equal((title, text), phone.Shown);
    }

    /// <summary>
    /// A daytime hour stays as it is. 07:59 moves to 12:20 on the same day, and 22:00 to 12:20 on
    /// the next, so a moved time never lies before the planned one in these cases.
    /// </summary>
    [Theory]
    [InlineData("2026-01-05 09:00", "2026-01-05 09:00")]
    [InlineData("2026-01-05 07:59", "2026-01-05 12:20")]
    [InlineData("2026-01-05 22:00", "2026-01-06 12:20")]
    public void Nobody_is_woken(string time, string shown) => Assert.Equal(DateTime.Parse(shown), ZNotificationLogic.ConvertToNonNightTime(DateTime.Parse(time)));

    [Fact]
    public void Messages_from_outside_come_once_there_is_a_service()
    {
        using var game = GameRun.Empty();
        ZMainThreadRunner.Init();
        var push = ZRemoteNotifications.Instance;
        // There is no service yet, so this only logs an error. It is not kept for later either:
        // after Init, "+news" is asked once, for the second call.
        push.Subscribe("news");
        Assert.Single(game.Errors);
        var service = new Push();
        push.Init(service);
        push.Subscribe("news");
        push.UnSubscribe("news");
        Assert.Equal(("address", "+news -news"), (push.token, string.Join(' ', service.Asked)));
        Assert.Equal("-news failed", game.Errors[^1]);
    }

    private sealed class Push : IPushService
    {
        public List<string> Asked { get; } = [];

        public void Init(Action<string> onToken) => onToken("address");
        public void Subscribe(string topic, Action<bool, string> onResult) => Ask("+" + topic, true, onResult);
        public void UnSubscribe(string topic, Action<bool, string> onResult) => Ask("-" + topic, false, onResult);

        /// <summary>
        /// Notes the question before answering, and answers at once, so no step of the host is
        /// needed. The question is part of the answer, which is how "-news failed" gets into the
        /// game's errors.
        /// </summary>
        private void Ask(string what, bool works, Action<bool, string> onResult)
        {
            Asked.Add(what);
            onResult(works, what + (works ? " done" : " failed"));
        }
    }

    private sealed class Phone : INotificationService
    {
        public List<string> Asked { get; } = [];
        public bool HasOpenedGame { get; set; }
        public (string Title, string Text) Shown { get; private set; }

        public void RegisterChannel(string id, string name, string description) => Asked.Add("channel");
        public void Send(int id, string channel, string title, string text, DateTime fireTime, string smallIcon, string largeIcon)
        {
            // Turns the fire time back into Unix seconds, so an endTime of 60 shows as "0 a 60"
            // whatever the time zone of the machine.
            Asked.Add($"{id} {title} {new DateTimeOffset(fireTime).ToUnixTimeSeconds()}");
            Shown = (title, text);
        }

        public void Cancel(int id) => Asked.Add("-" + id);
        public void CancelAll() => Asked.Add("-all");
    }
}
