/*
 * Checks how durations and times of day are written in Chinese and in English. The constructor
 * loads the tables before it starts the localization, and Say then formats the same values under
 * whichever language is set.
 */
namespace Orvane.Spare.Tests;

/// <summary>Times as the player would read them, in both languages.</summary>
public sealed class TimeTextTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();

    public TimeTextTests()
    {
        ZTableManager.Instance.LoadTables("Tables/0");
        ZLocalizationManager.Instance.Init();
    }

    public void Dispose()
    {
        // Sets the language back while the game still runs, so that the "EN" of the test does not
        // stay behind.
        ZLocalizationManager.Instance.CurrentLang = "CHS";
        _game.Dispose();
    }

    [Fact]
    public void Times_follow_the_language()
    {
        const int day = 86400;
        // Two full days are given as days, but 86400 + 18000 + 367 seconds as 29:06:07. 3900
        // seconds are 1 hour 5 minutes, and 129 are 2 minutes 9 seconds.
        Assert.Equal(["2天", "29:06:07", "1小时05分", "02分09秒", "23:01:02"], Say());
        ZLocalizationManager.Instance.CurrentLang = "EN";
        Assert.Equal(["2 days", "29:06:07", "1 h 05 min", "02 min 09 s", "11:01:02 pm"], Say());
        // In English, 23 becomes 11 pm and noon stays 12 pm, while the hour after midnight is
        // written 00, not 12.
        Assert.Equal(("00:05:09 am", "12:00:00 pm"), (CommonUtils.GetLocalizedTime(0, 5, 9), CommonUtils.GetLocalizedTime(12, 0, 0)));

        static string[] Say() =>
        [
            CommonUtils.DurationToHMSOrDayUnified(2 * day), CommonUtils.DurationToHMSOrDayUnified(day + 5 * 3600 + 367), CommonUtils.GetFormattedTime(3900),
            CommonUtils.GetFormattedTime(129), CommonUtils.GetLocalizedTime(23, 1, 2),
        ];
    }
}
