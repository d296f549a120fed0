/*
 * Checks the two kinds of week in ZNewTimeUtils, the game's, which turns on Monday at 19:00 UTC,
 * and the calendar's, which begins on Sunday.
 */
using System.Globalization;

namespace Orvane.Spare.Tests;

/// <summary>Weeks of the game and of the calendar.</summary>
public sealed class ClockTests
{
    /// <summary>
    /// At 18:59 the change is a minute away, but at 19:00 sharp it is already next week's. The
    /// later rows cross a leap day and the end of a year.
    /// </summary>
    [Theory]
    [InlineData("2026-02-01 00:00", "2026-02-02 19:00")]   // a Sunday
    [InlineData("2026-02-02 18:59", "2026-02-02 19:00")]   // the Monday after
    [InlineData("2026-02-02 19:00", "2026-02-09 19:00")]
    [InlineData("2028-02-28 23:00", "2028-03-06 19:00")]
    [InlineData("2039-12-31 19:30", "2040-01-02 19:00")]
    public void A_game_week_begins_on_Monday(string now, string nextWeek)
    {
        using var game = GameRun.Empty();
        game.Host.UtcNow = Utc(now);
        Assert.Equal(Utc(nextWeek), ZNewTimeUtils.GetNextLocalWeeklyRefreshDate().ToUniversalTime());
    }

    /// <summary>
    /// 1 February 2026 is a Sunday, so its week runs to Saturday the 7th and the 8th begins a new
    /// one.
    /// </summary>
    [Theory]
    [InlineData("2026-02-02", "2026-02-01", true)]     // Monday and Sunday
    [InlineData("2026-02-08", "2026-02-07", false)]
    [InlineData("2026-02-02", "2026-02-08", false)]
    public void A_week_of_the_calendar_begins_on_Sunday(string date, string other, bool sameWeek) =>
        Assert.Equal(sameWeek, ZNewTimeUtils.IsInSameWeek(Utc(date), Utc(other)));

    /// <summary>
    /// The first style reads the text as UTC. The second keeps it so, since parsing would otherwise
    /// turn it into the local time of the machine.
    /// </summary>
    private static DateTime Utc(string text) =>
        DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
}
