/*
 * Tries Color.TryParse on six and eight hex digits behind a #, and on texts it must refuse.
 */
namespace Orvane.Engine.Tests;

public class ColorTests
{
    [Theory]
    [InlineData("#ff0080", 1, 0, 0.502f, 1)]
    [InlineData("#FF008000", 1, 0, 0.502f, 0)]
    public void A_colour_is_opaque_unless_told_otherwise(string text, float r, float g, float b, float a)
    {
        Assert.True(Color.TryParse(text, out var color));
        // 80 in hex is 128 of 255, about 0.502, so a small distance is allowed.
        Assert.Equal(new Vector4(r, g, b, a), new Vector4(color.R, color.G, color.B, color.A), (x, y) => Vector4.Distance(x, y) < 0.001f);
    }

    [Theory]
    [InlineData("ff0080")]
    [InlineData("#ff008")]
    [InlineData("#ff00g0")]
    [InlineData("#+f0080")]
    [InlineData("red")]
    [InlineData("")]
    public void Anything_else_is_no_colour(string text) => Assert.False(Color.TryParse(text, out _));
}
