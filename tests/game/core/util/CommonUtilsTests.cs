/*
 * Calls static helpers with fixed inputs and compares their results, without a game run or shared
 * state.
 */
namespace Orvane.Game.Tests;

/// <summary>The helpers that need no scene.</summary>
public class CommonUtilsTests
{
    /// <summary>
    /// The hours appear from 3600 seconds on and don't roll over into days: 90061 seconds are
    /// 25:01:01.
    /// </summary>
    [Theory]
    [InlineData(59 * 60 + 59, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(86400 + 3661, "25:01:01")]
    public void Durations_count_all_hours(int seconds, string text) => Assert.Equal(text, CommonUtils.DurationToHMS(seconds));

    /// <summary>
    /// An opening tag without its "&gt;" is cut off, while a missing or half-typed closing tag is
    /// completed.
    /// </summary>
    [Theory]
    [InlineData("Hello <color=#ff", "Hello ")]
    [InlineData("a<color=#ffffff>red</co", "a<color=#ffffff>red</color>")]
    [InlineData("a<color=#ffffff>red", "a<color=#ffffff>red</color>")]
    [InlineData("<color=#ffffff>red</color> b", "<color=#ffffff>red</color> b")]
    [InlineData("plain", "plain")]
    public void A_text_typed_letter_by_letter_stays_well_formed(string typed, string shown) =>
        Assert.Equal(shown, CommonUtils.CheckRichTextComplete(typed));

    [Theory]
    [InlineData(null, true)]
    [InlineData("  ", true)]
    [InlineData(" _null ", true)]
    [InlineData("0", false)]
    public void A_table_cell_can_name_nothing(string? cell, bool nothing) => Assert.Equal(nothing, CommonUtils.IsConfigStringNull(cell));

    [Fact]
    public void Names_become_values()
    {
        Assert.Equal(ZLvTarget.NORMAL_A, CommonUtils.ParseEnum<ZLvTarget>("normal_a", true));
        // Without the second argument upper and lower case must match.
        Assert.Throws<ArgumentException>(() => CommonUtils.ParseEnum<ZLvTarget>("normal_a"));
        Assert.Equal(2, ZGameTools.GetMsgEnumByString("three"));
        Assert.Throws<ArgumentException>(() => ZGameTools.GetMsgEnumByString("four"));
    }

    /// <summary>
    /// The second argument is the distance: (1, 2) lies two below the point and (6, 1) one above.
    /// Numbers 7 and -3 stay at the point itself.
    /// </summary>
    [Fact]
    public void Things_spread_around_a_point()
    {
        Assert.Equal(Vector3.Zero, CommonUtils.GetCirclePosOffset(7, 3));
        Assert.Equal(Vector3.Zero, CommonUtils.GetCirclePosOffset(-3, 5));
        Assert.True(Vector3.Distance(new(0, -2, 0), CommonUtils.GetCirclePosOffset(1, 2)) < 0.01f);
        Assert.True(Vector3.Distance(new(0, 1, 0), CommonUtils.GetCirclePosOffset(6, 1)) < 0.01f);
    }

    /// <summary>
    /// With a single handle, halfway is a quarter of each end plus half the handle: x = 1 + 1, y =
    /// 2.
    /// </summary>
    [Fact]
    public void A_curve_passes_beside_its_handle() =>
        Assert.Equal(new Vector3(2, 2, 0), CommonUtils.CalculateCubicBezierPoint(0.5f, Vector3.Zero, new(2, 4, 0), new(4, 0, 0)));
}
