/*
 * Overfills the log behind the on-screen debug logger, then switches the display on, lets it
 * follow a new line, and switches it off again.
 */
namespace Orvane.Game.Tests;

public sealed class DebugLoggerTests
{
    [Fact]
    public void The_last_sixty_lines_of_the_log_show_once_it_is_switched_on()
    {
        using var game = GameRun.Empty(development: true);
        var output = new SceneObject("output", null, rect: true).Add<Label>();
        ZDebugLogger.Instance.Init();
        for (var i = 0; i < 61; i++)
            Log.Info("line " + i);
        Assert.True(ZDebugLogger.Instance.Switch(output));
        Assert.StartsWith("line 1\nline 2\n", output.Text);
        Log.Info("one more");
        Assert.EndsWith("line 60\none more", output.Text);
        Assert.False(ZDebugLogger.Instance.Switch(output));
        Assert.False(output.Object.Active);
    }
}
