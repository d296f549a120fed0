namespace Orvane.Engine.Tests;

public class ColorTests
{
    [Fact]
    public void A_colour_is_opaque_unless_told_otherwise() => Assert.Equal(1f, new Color(0.1f, 0.2f, 0.3f).A);
}
