/*
 * Plans three notices on the host's own clock and checks which of them are shown after a sleep or
 * while the window is minimised.
 */
namespace Orvane.Engine.Tests;

/// <summary>Notifications of the system, which come while the window is minimised.</summary>
[Collection("host")]
public sealed class NoticeTests : IDisposable
{
    private readonly Play _play = new();
    private readonly HeadlessHost _host;

    public NoticeTests()
    {
        _host = _play.Start();
        // Not in order of time, so the order of showing can't come from the plan.
        Notices.Plan(new[] { 60, 5, 20 }.Select(minutes => new Notice(_host.UtcNow.AddMinutes(minutes), minutes.ToString(), "")));
    }

    public void Dispose() => _play.Dispose();

    private string Shown => string.Join(" ", _host.ShownNotices.Values.Select(notice => notice.Title));

    /// <summary>
    /// After 14 minutes the notice of 5 is 9 old and told; after 19 it is 14 old and dropped. After
    /// 29 only 20 is told, not 5 as well.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(19, "")] // the first is too old by then
    [InlineData(14, "5")]
    [InlineData(29, "20")]
    [InlineData(65, "60")]
    [InlineData(90, "")]
    public void After_a_sleep_only_the_newest_is_told_if_it_is_news(int minutes, string shown)
    {
        _host.Pause(true);
        _host.Sleep(minutes * 60);
        _host.Step();
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void They_come_while_the_window_is_minimised_and_a_click_brings_it_back()
    {
        _host.Step(300);
        Assert.Equal("", Shown);
        _host.Pause(true);
        for (var minute = 0; minute < 20; minute++)
            _host.Step(60);
        Assert.Equal("5 20", Shown);
        _host.ClickNotice();
        Assert.True(Notices.Clicked);
        // Takes back the plan too: the notice of 60 stays away in the hour that follows.
        Notices.Clear();
        _host.Pause(true);
        _host.Step(3600);
        Assert.Equal(("", false), (Shown, Notices.Clicked));
    }
}
